/*
 * Draws one element on top of a picture. `MediaItemElement` finds the kind by the key that the
 * element has set, and the entry in `kinds` supplies the default position, the inset and the
 * drawing. `getCornerStyle` turns position and inset into a style, which `draw` applies to the
 * outer part of the element. A new kind needs its props in `Kinds`, and the type of `kinds` then
 * demands an entry for it.
 */
import {
  Assets,
  Button,
  type ButtonProps,
  Checkbox,
  type CheckboxProps,
  Colors,
  type ImageProps,
  Typography,
} from '@vop/controls';
import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { Image } from '../Image/Image.tsx';
import { Label, type LabelProps } from '../Label/Label.tsx';
import { ToggleButton, type ToggleButtonProps } from '../ToggleButton/ToggleButton.tsx';

export const position = {
  TOP_LEFT: 'top-left',
  TOP_RIGHT: 'top-right',
  CENTER: 'center',
  BOTTOM_RIGHT: 'bottom-right',
  BOTTOM_LEFT: 'bottom-left',
} as const;
type Position = (typeof position)[keyof typeof position];

/** Props of the elements on top of the picture, by kind. */
interface Kinds {
  button: ButtonProps;
  toggleButton: ToggleButtonProps;
  label: LabelProps;
  /** A label without a background. */
  textualLabel: LabelProps;
  /** Its value also selects the item. */
  checkbox: CheckboxProps;
  icon: ImageProps;
  customElement: ReactElement;
}

export interface MediaElement extends Partial<Kinds> {
  position?: Position;
}

interface Kind<Props> {
  position: Position;
  /** The distance from the edges. */
  getInset?(props: Props): number | undefined;
  draw(props: Props, positionStyle: StyleProp<ViewStyle>): ReactNode;
}

/** Mirrors left and right in right-to-left languages. */
export function getCornerStyle(corner: Position, inset = 8): ViewStyle {
  // The layer around the elements centers its children, so a centered element needs no style and
  // stays in the normal flow.
  if (corner === position.CENTER) return {};
  // For example, "top-left" with the default inset gives an absolute position with `top: 8` and
  // `start: 8`.
  return {
    position: 'absolute',
    [corner.startsWith('top') ? 'top' : 'bottom']: inset,
    [corner.endsWith('left') ? 'start' : 'end']: inset,
  };
}

const kinds: { [Name in keyof Kinds]: Kind<Kinds[Name]> } = {
  button: {
    position: position.CENTER,
    // The caller's props follow the defaults and the caller's style follows the position, so both
    // can be overridden.
    draw: (props, positionStyle) => (
      <Button backgroundColor="transparent" {...props} style={[positionStyle, props.style]} />
    ),
  },
  toggleButton: {
    position: position.BOTTOM_LEFT,
    // Animations already have space around the drawing.
    getInset: ({ animationProps }) => (animationProps ? 0 : undefined),
    // The position and the caller's style go to the wrapper, and `ToggleButton` gets the other
    // props.
    draw: ({ style, ...props }, positionStyle) => (
      <View style={[positionStyle, style]}>
        <ToggleButton {...props} />
      </View>
    ),
  },
  label: {
    position: position.TOP_RIGHT,
    draw: (props, positionStyle) => <Label {...props} style={[positionStyle, props.style]} />,
  },
  textualLabel: {
    position: position.CENTER,
    draw: (props, positionStyle) => (
      <Label color={Colors.white} textStyle={Typography.bodyBold} {...props} style={[positionStyle, props.style]} />
    ),
  },
  checkbox: {
    position: position.TOP_LEFT,
    draw: (props, positionStyle) => (
      <Checkbox
        accessibilityLabel={uiI18n.i18n('MediaItem.SELECT')}
        useCustomTheme
        {...props}
        containerStyle={[positionStyle, props.containerStyle]}
      />
    ),
  },
  icon: {
    position: position.BOTTOM_LEFT,
    // The icon is positioned absolutely, so it lies over the shadow instead of next to it.
    draw: (props, positionStyle) => (
      <View style={[styles.icon, positionStyle]}>
        <Image source={Assets.components.iconSmallShadow} />
        <Image tintColor={Colors.white} {...props} style={[styles.picture, props.style]} />
      </View>
    ),
  },
  customElement: {
    position: position.CENTER,
    draw: (element, positionStyle) => <View style={positionStyle}>{element}</View>,
  },
};

export function MediaItemElement({ element }: { element: MediaElement }) {
  const names = Object.keys(kinds) as (keyof Kinds)[];
  // If an element has several kinds, the first in the order of `kinds` wins. One with only a
  // position has none and draws nothing.
  const name = names.find((name) => element[name]);
  if (!name) return null;
  // The compiler can't tell that this entry and the props below belong to the same name, hence the
  // cast.
  const kind = kinds[name] as Kind<unknown>;
  const props = element[name];
  // An undefined inset becomes the default of 8, while 0 is kept, so a toggle button with an
  // animation sits right at the edges.
  return kind.draw(props, getCornerStyle(element.position ?? kind.position, kind.getInset?.(props)));
}

const styles = StyleSheet.create({
  icon: { width: 20, height: 20 },
  picture: { position: 'absolute', width: 20, height: 20 },
});
