/*
 * Wraps a bubble component so that its colors, avatar and name follow the side it is on. The
 * wrapper reads the theme scope from the context, `getSideProps` works out the props that depend
 * on the side, and these are laid over the caller's props before the inner component renders. The
 * wrapper keeps the inner ref for itself and offers callers a small handle with two getters
 * instead.
 */
import { Colors, ThemeContext, type ThemeProps, type ThemeScope, useHandle } from '@vop/controls';
import { type ComponentType, type Ref, useContext, useRef } from 'react';
import { type Image, type StyleProp, StyleSheet, type TextStyle, type View, type ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { Bubble, type BubbleProps, getReadableColor } from './Bubble.tsx';
import { ChatConstants } from './constants.ts';

/** The bubble's picture views, for screens that zoom in from there. */
export interface BubblePicture {
  imageRef: Image | null;
  imageContainerRef: View | null;
}

/**
 * Both getters return undefined while the inner bubble has not set its ref, for example before it
 * is mounted.
 */
export interface VopBubbleHandle {
  getImageRef(): Image | null | undefined;
  getImageContainerRef(): View | null | undefined;
}

export interface VopBubbleProps extends ThemeProps {
  ref?: Ref<VopBubbleHandle>;
  /** Also shows `avatar` and `name` for the user's own messages. */
  alwaysShowSenderIdentification?: boolean;
  highlightString?: string;
}

const DROPPED_WARNING =
  "Passing props 'avatar' and 'name' to vopBubble when position === 'right' behavior will change in the near future. " +
  "If you don't want a prop (ie avatar) to be rendered, don't pass it to vopBubble. In the future, anything you pass " +
  'will be rendered regardless of position.';

/**
 * Returns undefined so that the result, spread after the caller's props, overwrites the avatar or
 * name there. It warns only if there was a value to drop.
 */
function dropped<T>(value: T): undefined {
  if (value) console.warn(DROPPED_WARNING);
}

/**
 * `typeof null` is "object" and `in` throws on null, so null needs its own check.
 */
const hasBackground = (style: StyleProp<ViewStyle>) =>
  typeof style === 'object' && style !== null && 'backgroundColor' in style;

/** The props that differ between the user's own messages and received ones. */
function getSideProps(props: BubbleProps & VopBubbleProps, scope: ThemeScope): Partial<BubbleProps> {
  const { style, textColor, avatar, name, alwaysShowSenderIdentification, highlightString } = props;
  const isRight = props.position === Bubble.Position.RIGHT;
  const theme = ThemeService.getThemeColor(props, scope);
  const grey = ChatConstants.BUBBLE_BACKGROUND_COLOR;
  // Without a `position` the bubble counts as received, so its sender is shown.
  const isSenderShown = !isRight || alwaysShowSenderIdentification;
  const highlight: TextStyle = {
    color: Colors.dark10,
    // Transparent enough for dark text on any business color.
    backgroundColor: isRight ? Colors.rgba(grey, 0.7) : Colors.rgba(theme, 0.3),
  };
  // A background set by the caller is kept; otherwise the user's own messages get the theme color
  // and received ones grey.
  const ownStyle = hasBackground(style)
    ? style
    : StyleSheet.flatten([style, { backgroundColor: isRight ? theme : grey }]);
  // The text color is chosen after the background, because it has to be readable on the final one.
  // `highlightStringStyle` is left out entirely when there is nothing to highlight.
  return {
    style: ownStyle,
    textColor: getReadableColor(
      ownStyle,
      textColor ?? (isRight ? Colors.white : Colors.dark10),
      Colors.dark10,
      Colors.white,
    ),
    avatar: isSenderShown ? avatar : dropped(avatar),
    name: isSenderShown ? name : dropped(name),
    ...(highlightString && { highlightStringStyle: highlight }),
  };
}

/** Adds the colors of the bubble's side, and removes the name and avatar from the user's own messages. */
/* @__NO_SIDE_EFFECTS__ */
export function vopBubble<P extends BubbleProps>(Inner: ComponentType<P>) {
  return function VopBubble({ ref, ...props }: Omit<P, 'ref'> & VopBubbleProps) {
    const scope = useContext(ThemeContext);
    const picture = useRef<BubblePicture>(null);
    // The getters read the ref when they are called, so they follow later changes of the picture
    // views.
    useHandle(ref, {
      getImageRef: () => picture.current?.imageRef,
      getImageContainerRef: () => picture.current?.imageContainerRef,
    });
    // The order matters: the side's props must come after the caller's to replace them.
    return <Inner {...(props as unknown as P)} {...getSideProps(props as BubbleProps, scope)} ref={picture} />;
  };
}
