/*
 * Draws a row of dots for a number of pages and marks the current one. It keeps no state: a press
 * only calls `onDotPress`, and the owner has to pass the new page back as `currentPage`. The pages
 * to show are worked out first, and then each becomes a button or, without a handler, a plain
 * view.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastBorder, contrastColor } from '../foundation/contrast.ts';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import { Colors } from '../foundation/tokens.ts';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View, type ViewProps } from './View.tsx';

export type PageControlProps = WithModifiers<
  ViewProps & {
    numOfPages: number;
    /**
     * Counts from zero, while the labels for screen readers count from one.
     */
    currentPage: number;
    /** The diameter of a dot. */
    size?: number;
    spacing?: number;
    color?: string;
    inactiveColor?: string;
    /**
     * Makes the current dot 1.5 times as large, for example 12 instead of 8.
     */
    growCurrent?: boolean;
    /** Shows at most five dots at a time. */
    limitShownPages?: boolean;
    onDotPress?(page: number): void;
    containerStyle?: StyleProp<ViewStyle>;
  }
>;

const MAX_DOTS = 5;

/**
 * Keeps the current page in the middle, but moves the window back inside at both ends. With 12
 * pages and the limit, page 6 gives 4 to 8 and page 0 gives 0 to 4. Page 11 would start at 9, but
 * 12 - 5 = 7 is the last possible start, so it gives 7 to 11. If all pages fit, the start is 0.
 */
function shownPages({ numOfPages, currentPage, limitShownPages }: PageControlProps): number[] {
  const count = limitShownPages ? Math.min(numOfPages, MAX_DOTS) : numOfPages;
  const first = Math.min(Math.max(currentPage - Math.floor(count / 2), 0), numOfPages - count);
  return Array.from({ length: count }, (_, index) => first + index);
}

function PageControlView(props: PageControlProps) {
  const { margins, paddings, rest } = resolveModifiers(props);
  // `limitShownPages` is taken out only to keep it from the view; `shownPages` reads it from the
  // props.
  const {
    numOfPages,
    currentPage,
    size = 8,
    spacing = 8,
    color = Colors.grey20,
    inactiveColor = Colors.grey50,
    growCurrent,
    limitShownPages: _,
    onDotPress,
    containerStyle,
    style,
    ...view
  } = rest;
  // Without a handler the whole row is read as one image, such as "3/4" for page 2 of 4. The
  // caller's own role or label wins, because `view` is spread later.
  return (
    <View
      {...(onDotPress ? {} : { role: 'img', accessibilityLabel: `${currentPage + 1}/${numOfPages}` })}
      {...view}
      style={[styles.row, { gap: spacing }, paddings, margins, style, containerStyle]}
    >
      {shownPages(props).map((page) => {
        const isCurrent = page === currentPage;
        const side = isCurrent && growCurrent ? size * 1.5 : size;
        const dot = {
          width: side,
          height: side,
          borderRadius: side / 2,
          backgroundColor: isCurrent ? contrastColor(color) : inactiveColor,
          ...contrastBorder,
        };
        // The key is the page and not the position, so a dot stays the same element while the
        // window of pages moves.
        return onDotPress ? (
          <TouchableOpacity
            key={page}
            accessibilityRole="button"
            accessibilityLabel={`${page + 1}/${numOfPages}`}
            aria-current={isCurrent}
            style={dot}
            onPress={() => onDotPress(page)}
          />
        ) : (
          <View key={page} style={dot} />
        );
      })}
    </View>
  );
}
PageControlView.displayName = 'PageControl';

export const PageControl = asBaseComponent(PageControlView);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } });
