import { AnimatedFlatList, AnimatedSectionList, Constants } from '@vop/controls';
import { PureComponent } from 'react';
import { Animated, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { CollapsingHeaderContext, type CollapsingHeaderScope } from './CollapsingHeaderContext.ts';
import type { ScrollEvent, ScrollTarget } from './HeaderFold.ts';

export interface CollapsingChildProps {
  /** Identifies the child within its header. */
  id?: string;
  onScroll?(event: ScrollEvent): void;
  onLayout?(event: LayoutChangeEvent): void;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  scrollEventThrottle?: number;
}

/** Base class for custom scroll views in a `CollapsingHeader`. Outside of one, they are ordinary scroll views. */
export class CollapsingHeaderChild<P extends CollapsingChildProps = CollapsingChildProps> extends PureComponent<
  P,
  { containerHeight: number }
> {
  static override contextType = CollapsingHeaderContext;
  static ScrollView = Animated.ScrollView;
  static FlatList = AnimatedFlatList;
  static SectionList = AnimatedSectionList;

  declare context: CollapsingHeaderScope | undefined;
  override state = { containerHeight: Constants.screenHeight };
  private leaveHeader?: () => void;

  get isChildOfCollapsingHeader() {
    return this.context !== undefined;
  }

  override componentDidMount() {
    if (!this.context) return;
    const { id } = this.props;
    if (id === undefined) {
      console.warn('uilib ScrollView/FlatList/SectionList under a CollapsingHeader requires an "id" prop');
    }
    this.leaveHeader = this.context.onCollapsingChildMount({
      id,
      scrollTo: (target) => this.scrollTo(target),
      onScroll: (event) => this.props.onScroll?.(event),
    });
  }

  override componentWillUnmount() {
    this.leaveHeader?.();
  }

  /** Subclasses scroll their view here. */
  scrollTo(_target: ScrollTarget) {
    if (this.context) throw new Error('Extending "CollapsingHeaderChild" requires to implement "scrollTo" method');
  }

  /** Props that subclasses must pass to their scroll view. */
  getDefaultScrollProps() {
    const header = this.context;
    if (!header) return this.props;
    const { onChildScroll } = header;
    return {
      ...this.props,
      // Needs the focus to be scrolled by keyboard.
      tabIndex: 0 as const,
      // Every event, otherwise the header would lag behind the content.
      scrollEventThrottle: 1,
      ...(onChildScroll && { onScroll: (event: ScrollEvent) => onChildScroll(this.props.id, event) }),
      onLayout: (event: LayoutChangeEvent) => {
        const { height } = event.nativeEvent.layout;
        // Children in hidden tabs report 0.
        if (height > 0) this.setState({ containerHeight: height });
        this.props.onLayout?.(event);
      },
      // Keeps focused rows from scrolling under the sticky bar. React Native's types don't have this style.
      style: [{ scrollPaddingTop: header.childPaddingTop - header.headerHeight } as ViewStyle, this.props.style],
      contentContainerStyle: [
        {
          paddingTop: header.childPaddingTop,
          paddingBottom: header.contentBottomPadding,
          // Makes short lists long enough to collapse the header.
          minHeight: this.state.containerHeight + header.headerHeight,
        },
        header.containerStyle,
        this.props.contentContainerStyle,
      ],
    };
  }
}
