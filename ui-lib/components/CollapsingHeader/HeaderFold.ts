import { createListeners } from '@vop/platform';
import { clamp } from 'es-toolkit';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Scroll views read `y`, lists read `offset`. */
export interface ScrollTarget {
  offset: number;
  y: number;
  animated: boolean;
}

/** A scroll view below the header. */
export interface CollapsingChild {
  id?: string;
  scrollTo(target: ScrollTarget): void;
  onScroll?(event: ScrollEvent): void;
}

interface HeaderFoldOptions {
  height: number;
  chosenId?: string;
  /** Of a header that opens as it appears: the share that is still folded away, from 1 to 0. */
  entrance?: number;
  /** Asked once for each scroll event: whether it is the one that follows when a movement has ended. */
  isAtRest(): boolean;
  onScroll(offset: number, previous: number): void;
  onChangeState(isCollapsed: boolean): void;
}

/** Beyond this share of its height a released header folds away; short of it, it opens again. */
const TURNING_POINT = 0.25;

/** How far a header is folded away, and the scroll views that fold it: one at a time, while the others keep step. */
export class HeaderFold {
  isCollapsed = false;
  /** Of the active child. */
  offset = 0;
  /** Where the active child is, for what is drawn over the header. */
  readonly scrollOffset = new Animated.Value(0);

  private readonly children = new Map<string | undefined, CollapsingChild & { offset: number }>();
  private readonly changes = createListeners();
  private activeId?: string;
  private isResting = true;
  private isTouched = false;
  private wasTouched = false;

  constructor(private readonly options: HeaderFoldOptions) {
    this.activeId = options.chosenId;
    this.scrollOffset.setValue(this.getOffset());
  }

  readonly subscribe = (listener: () => void) => this.changes.add(listener).remove;

  /** From 0, open, to the whole height. */
  readonly getFolded = () => clamp(this.getOffset(), 0, this.options.height);

  setHeight(height: number) {
    if (height === this.options.height) return;
    this.options.height = height;
    if (this.isCollapsed && this.offset < height) this.scrollActive(height, false);
    this.show();
  }

  setEntrance(share: number) {
    this.options.entrance = share;
    this.show();
  }

  /** Without a choice the child that was added or scrolled last is the active one. */
  choose(id: string | undefined) {
    this.options.chosenId = id;
    if (id === undefined || id === this.activeId) return;
    this.activeId = id;
    const child = this.children.get(id);
    if (child) this.keepInStep(child);
  }

  add(child: CollapsingChild) {
    const { chosenId = child.id } = this.options;
    const entry = { ...child, offset: 0 };
    this.children.set(child.id, entry);
    if (chosenId === child.id) this.activeId = child.id;
    if (this.offset > 0) this.keepInStep(entry);
    return () => {
      if (this.children.get(child.id) === entry) this.children.delete(child.id);
    };
  }

  touch(isTouched: boolean) {
    this.isTouched = isTouched;
    if (isTouched) this.wasTouched = true;
    else if (this.isResting) this.settle();
  }

  scroll(id: string | undefined, event: ScrollEvent) {
    const child = this.children.get(id);
    const { y } = event.nativeEvent.contentOffset;
    if (id !== this.activeId) {
      const isKeepingStep = child && Math.abs(child.offset - y) < 1;
      if (isKeepingStep || this.options.chosenId !== undefined) return;
      this.activeId = id;
    }
    // The event after a movement repeats the last offset; the first event of the next movement does not.
    this.isResting = this.options.isAtRest() && y === this.offset;
    this.options.onScroll(y, this.offset);
    this.offset = y;
    if (child) child.offset = y;
    this.show();
    child?.onScroll?.(event);
    if (this.isResting && !this.isTouched) this.settle();
  }

  readonly collapse = () => this.scrollActive(this.options.height);

  readonly autoCollapse = () => {
    if (this.isCollapsed || this.offset <= 0) return;
    const { height } = this.options;
    this.scrollActive(this.offset > TURNING_POINT * height ? height : 0);
  };

  private scrollActive(offset: number, animated = true) {
    this.children.get(this.activeId)?.scrollTo({ offset, y: offset, animated });
  }

  private settle() {
    // Keys and wheels move by steps, of which a small one would always be taken back.
    if (this.wasTouched) this.autoCollapse();
    this.wasTouched = false;
    for (const [id, child] of this.children) if (id !== this.activeId) this.keepInStep(child);
  }

  /** Below a collapsed header a child keeps its place, as long as that is beyond the header. */
  private keepInStep(child: CollapsingChild & { offset: number }) {
    const { height } = this.options;
    if (this.offset < height || child.offset < height) child.offset = clamp(this.offset, 0, height);
    if (child.id === this.activeId) this.offset = child.offset;
    child.scrollTo({ offset: child.offset, y: child.offset, animated: false });
  }

  private getOffset() {
    const { entrance = 0, height } = this.options;
    return Math.max(this.offset, entrance * height);
  }

  private show() {
    this.scrollOffset.setValue(this.getOffset());
    const isCollapsed = Math.round(this.offset) >= this.options.height;
    if (isCollapsed !== this.isCollapsed) {
      this.isCollapsed = isCollapsed;
      this.options.onChangeState(isCollapsed);
    }
    this.changes.emit();
  }
}
