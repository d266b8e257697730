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
  /** While the header animates open: the part that is still collapsed, from 1 to 0. */
  entrance?: number;
  /** Called once for each scroll event. Returns whether the event came after a pause. */
  isAfterPause(): boolean;
  onScroll(offset: number, previous: number): void;
  onChangeState(isCollapsed: boolean): void;
}

/** If more than this part of the header is hidden when the user lets go, it collapses. Otherwise it opens again. */
const COLLAPSE_THRESHOLD = 0.25;

/** How far a header has collapsed. Follows the active scroll view, and keeps the others in sync. */
export class HeaderFold {
  isCollapsed = false;
  /** The active child's scroll offset. */
  offset = 0;
  /** Follows the offset and the entrance, for the content on top of the header. */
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

  /** From 0 (open) to the full height. */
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

  /** Without an id, the child that was added or scrolled last is active. */
  choose(id: string | undefined) {
    this.options.chosenId = id;
    if (id === undefined || id === this.activeId) return;
    this.activeId = id;
    const child = this.children.get(id);
    if (child) this.syncChild(child);
  }

  add(child: CollapsingChild) {
    const { chosenId = child.id } = this.options;
    const entry = { ...child, offset: 0 };
    this.children.set(child.id, entry);
    if (chosenId === child.id) this.activeId = child.id;
    if (this.offset > 0) this.syncChild(entry);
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
      const isInSync = child && Math.abs(child.offset - y) < 1;
      if (isInSync || this.options.chosenId !== undefined) return;
      this.activeId = id;
    }
    // The event that ends a scroll repeats the last offset. The first event of the next scroll doesn't.
    this.isResting = this.options.isAfterPause() && y === this.offset;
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
    this.scrollActive(this.offset > COLLAPSE_THRESHOLD * height ? height : 0);
  };

  private scrollActive(offset: number, animated = true) {
    this.children.get(this.activeId)?.scrollTo({ offset, y: offset, animated });
  }

  private settle() {
    // Only after touches: small steps by keyboard or mouse wheel would always be undone.
    if (this.wasTouched) this.autoCollapse();
    this.wasTouched = false;
    for (const [id, child] of this.children) if (id !== this.activeId) this.syncChild(child);
  }

  /** Scrolls a child to match the header, unless both are scrolled past the point where it collapses. */
  private syncChild(child: CollapsingChild & { offset: number }) {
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
