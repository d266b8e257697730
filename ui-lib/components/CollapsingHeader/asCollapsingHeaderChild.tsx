/*
 * Turns a scroll view or list component into one that moves the header above it. The outer
 * function component owns the ref, while the inner class inherits registration and scroll
 * reporting from its base and carries out the header's scroll commands.
 */
import { type ComponentProps, type ComponentType, type Ref, type RefObject, useImperativeHandle, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { type CollapsingChildProps, CollapsingHeaderChild } from './CollapsingHeaderChild.tsx';
import type { ScrollTarget } from './HeaderFold.ts';

/** A scroll view, or a list around one. */
interface Scrollable {
  getScrollResponder(): unknown;
}

/** Wraps a scroll view or list so that it collapses the header above it. */
export function asCollapsingHeaderChild<C extends ComponentType<any>>(Kind: C, defaults?: Partial<ComponentProps<C>>) {
  class Child extends CollapsingHeaderChild<CollapsingChildProps & { scrollable: RefObject<Scrollable | null> }> {
    override scrollTo({ y, animated }: ScrollTarget) {
      // A list hands over the scroll view inside it, so the same `y` works for lists too. Without
      // a mounted view, the call does nothing.
      const scrollView = this.props.scrollable.current?.getScrollResponder() as ScrollView | undefined;
      scrollView?.scrollTo({ y, animated });
    }

    override render() {
      const { id, scrollable, ...props } = this.getDefaultScrollProps();
      const List: ComponentType<any> = Kind;
      // Later spreads win, so the caller's and the header's props override `defaults`.
      return <List {...defaults} {...props} ref={scrollable} />;
    }
  }

  function ForwardingChild({ ref, ...props }: CollapsingChildProps & { ref?: Ref<Scrollable> }) {
    const scrollable = useRef<Scrollable>(null);
    // The inner ref is attached before this runs, so callers receive the view itself.
    useImperativeHandle(ref, () => scrollable.current as Scrollable, []);
    return <Child {...props} scrollable={scrollable} />;
  }
  return ForwardingChild as unknown as C;
}
