/*
 * Lays out its children in a horizontal touchable row and lets text shrink, so that a long one
 * wraps instead of running out of the row.
 */
import { Children, cloneElement, isValidElement } from 'react';
import { StyleSheet } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Text, type TextProps } from './Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';

export type ListItemProps = TouchableOpacityProps;

/**
 * Only direct children of type `Text` get the shrinking style, because `Children.map` doesn't look
 * into fragments or other views. Their own style comes last and can override it. The button role
 * depends on `onPress`, but an `accessibilityRole` from the caller replaces it.
 */
const ListItemView = ({ style, children, ...touchable }: ListItemProps) => (
  <TouchableOpacity accessibilityRole={touchable.onPress && 'button'} {...touchable} style={[styles.row, style]}>
    {Children.map(children, (child) =>
      isValidElement<TextProps>(child) && child.type === Text
        ? cloneElement(child, { style: [styles.text, child.props.style] })
        : child,
    )}
  </TouchableOpacity>
);
ListItemView.displayName = 'ListItem';

/** A list row with any content. */
export const ListItem = asBaseComponent(ListItemView);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: 8 },
  text: { flexShrink: 1 },
});
