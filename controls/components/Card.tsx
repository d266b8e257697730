/*
 * Draws a rounded box that is a touchable when it has a press or long-press handler, and a plain
 * view otherwise. CardView takes the modifiers out of the props, flattens them with the other
 * styles into one container style, and hands the border radius down through a context.
 * Card.Picture reads that radius so that its corners match the card's, while Card.Content only
 * adds padding around its children.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { BorderRadiuses, Colors, Spacings } from '../foundation/tokens.ts';
import { Image, type ImageProps, type ImageSource } from './Image.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';
import { View, type ViewProps } from './View.tsx';

export type CardProps = WithModifiers<
  TouchableOpacityProps & {
    width?: ViewStyle['width'];
    height?: ViewStyle['height'];
    /**
     * Set the radius here and not in a style: pictures and the selection frame follow this prop,
     * while a radius in a style changes only the box.
     */
    borderRadius?: number;
    borderColor?: string;
    borderWidth?: number;
    elevation?: number;
    /** Pass false to remove all shadows, including those from `containerStyle`. */
    enableShadow?: boolean;
    /** Has no effect in browsers: the card is plain white. */
    enableBlur?: boolean;
    selected?: boolean;
    selectionOptions?: { color?: string };
    containerStyle?: StyleProp<ViewStyle>;
    children?: ReactNode;
  }
>;

/** The card's border radius, for pictures in its corners. */
const RadiusContext = createContext(0);

/**
 * Keys that are present but undefined still overwrite earlier ones when styles are flattened, so
 * this erases a shadow set by a style before it.
 */
const flat = { shadowColor: undefined, shadowOpacity: undefined, shadowRadius: undefined, shadowOffset: undefined };

function CardView(props: CardProps) {
  const { margins, paddings, layout, background, rest } = resolveModifiers(props);
  const {
    width,
    height,
    borderRadius = BorderRadiuses.br40,
    borderColor = Colors.grey60,
    borderWidth = 0,
    elevation,
    enableShadow = true,
    enableBlur: _,
    selected,
    selectionOptions,
    backgroundColor = background ?? Colors.white,
    containerStyle,
    style,
    onPress,
    children,
    ...touchable
  } = rest;
  // Later entries win: `containerStyle` overrides `style`, and both override the props and
  // modifiers. The shadow reset has to stay last, or a style could bring the shadow back.
  const container = StyleSheet.flatten<ViewStyle>([
    layout,
    { width, height, borderRadius, borderColor, borderWidth, elevation },
    paddings,
    margins,
    style,
    containerStyle,
    !enableShadow && { ...flat, elevation: 0 },
  ]);
  // The selection frame lies over the children and lets presses through. Absolute children are
  // placed inside the card's border, so the negative margin moves the frame out over it: with a
  // border of 1, the margin is -1 and the frame of 2 starts at the card's outer edge.
  const content = (
    <RadiusContext value={borderRadius}>
      {children}
      {selected && (
        <View
          pointerEvents="none"
          style={[
            StyleSheet.absoluteFill,
            { margin: -borderWidth, borderRadius, borderWidth: 2 },
            { borderColor: selectionOptions?.color ?? Colors.primary },
          ]}
        />
      )}
    </RadiusContext>
  );
  // The touchable passes its own props to `onPress`, so the wrapper swaps in the card's props,
  // modifiers included. With only `onLongPress`, the card is still a touchable but gets no press
  // handler.
  return onPress || touchable.onLongPress ? (
    <TouchableOpacity
      role="button"
      aria-pressed={selected}
      {...touchable}
      style={container}
      backgroundColor={backgroundColor}
      onPress={onPress && ((_props, event) => onPress(props, event))}
    >
      {content}
    </TouchableOpacity>
  ) : (
    <View {...touchable} style={container} backgroundColor={backgroundColor} hitSlop={undefined}>
      {content}
    </View>
  );
}
CardView.displayName = 'Card';

export type CardPictureProps = ViewProps &
  Pick<ImageProps, 'overlayType' | 'overlayColor'> & {
    imageSource?: ImageSource;
    imageStyle?: StyleProp<ImageStyle>;
    imageProps?: ImageProps;
  };

/** A picture that extends to the card's edges. */
function CardPicture({ imageSource, imageStyle, imageProps, overlayType, overlayColor, ...view }: CardPictureProps) {
  // Outside a card, the context's default of 0 gives square corners. `imageStyle` comes after the
  // radius, so it can square off single corners, such as the bottom ones above a text.
  const borderRadius = useContext(RadiusContext);
  return (
    <View {...view}>
      <Image
        source={imageSource}
        overlayType={overlayType}
        overlayColor={overlayColor}
        {...imageProps}
        style={[{ width: '100%', height: '100%', borderRadius }, imageStyle]}
      />
    </View>
  );
}

function CardContent({ style, ...view }: ViewProps) {
  return <View {...view} style={[{ padding: Spacings.s4 }, style]} />;
}

export const Card = Object.assign(asBaseComponent(CardView), { Picture: CardPicture, Content: CardContent });
