import { AnimatedFlatList, AnimatedSectionList, Constants } from '@vop/controls';
import { PureComponent } from 'react';
import { Animated, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { CollapsingHeaderContext, type CollapsingHeaderScope } from './CollapsingHeaderContext.ts';
import type { ScrollEvent, ScrollTarget } from './HeaderFold.ts';

export interface CollapsingChildProps {
  /** Tells the children of a header apart. */
  id?: string;
  onScroll?(event: ScrollEvent): void;
  onLayout?(event: LayoutChangeEvent): void;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  scrollEventThrottle?: number;
}

/** For scroll views of one's own below a `CollapsingHeader`. Outside of one they are ordinary scroll views. */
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

  /** Moves the scroll view that a subclass draws. */
  scrollTo(_target: ScrollTarget) {
    if (this.context) throw new Error('Extending "CollapsingHeaderChild" requires to implement "scrollTo" method');
  }

  /** The properties for the scroll view that a subclass draws. */
  getDefaultScrollProps() {
    const header = this.context;
    if (!header) return this.props;
    const { onChildScroll } = header;
    return {
      ...this.props,
      // By keyboard it is scrolled once it has the focus.
      tabIndex: 0 as const,
      // Every event, or the header would fall behind the content.
      scrollEventThrottle: 1,
      ...(onChildScroll && { onScroll: (event: ScrollEvent) => onChildScroll(this.props.id, event) }),
      onLayout: (event: LayoutChangeEvent) => {
        const { height } = event.nativeEvent.layout;
        // A child in a hidden tab has none.
        if (height > 0) this.setState({ containerHeight: height });
        this.props.onLayout?.(event);
      },
      // A row that takes the focus stays clear of the bar. The types do not know the style yet.
      style: [{ scrollPaddingTop: header.childPaddingTop - header.headerHeight } as ViewStyle, this.props.style],
      contentContainerStyle: [
        {
          paddingTop: header.childPaddingTop,
          paddingBottom: header.contentBottomPadding,
          // Few rows, too, let the header fold away.
          minHeight: this.state.containerHeight + header.headerHeight,
        },
        header.containerStyle,
        this.props.contentContainerStyle,
      ],
    };
  }
}
