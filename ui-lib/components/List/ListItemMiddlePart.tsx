/*
 * Stacks the texts of a row: the title with its accessory label, the subtitle with any tags, and
 * the description. If the item has labeled buttons, the texts get a wrapping layout and the
 * separator is left to the wrapper in Row.
 */
import { ThemeContext } from '@vop/controls';
import { type ReactNode, useContext } from 'react';
import { View, type ViewProps } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { ContentElement } from './ContentElement.tsx';
import { getSeparatorStyle, hasLabeledButton, hasRight } from './listItemModel.ts';
import type { ListItemPartProps } from './listItemProps.ts';
import { styles } from './listItemStyles.ts';

interface MiddlePartProps extends ListItemPartProps, Pick<ViewProps, 'role' | 'tabIndex'> {
  tags: ReactNode;
}

/**
 * The rest props hold more than the declared role and tabIndex: when the row has controls, Row
 * also spreads aria states and the item's accessibility props here, and all of them must reach the
 * View.
 */
export function ListItemMiddlePart({ item, tags, ...view }: MiddlePartProps) {
  const { title, titleColor, titleTypography, titleProps, titleLines, subtitle, subtitleLines } = item;
  const { description, accessoryLabel, customElement, disabled, hidden, useDarkTheme } = item;
  const scope = useContext(ThemeContext);
  const isDark = ThemeService.shouldUseDarkTheme(item, scope);
  const muted = (disabled || hidden) && styles.hiddenText;
  const quiet = [isDark && styles.quietTextDark, muted];
  const mayWrap = hasLabeledButton(item);

  // A customElement replaces the tags too, not only the texts. Only null and undefined fall back
  // to the texts, so false leaves the part blank. For the title, the props named after titleProps
  // win even when they are undefined, and the muted style comes last to override a color from
  // titleProps.
  const texts = customElement ?? (
    <>
      {(title || accessoryLabel) && (
        <View style={styles.line}>
          <ContentElement
            useDarkTheme={useDarkTheme}
            {...titleProps}
            row={0}
            text={title}
            typography={titleTypography}
            color={titleColor}
            lines={titleLines}
            style={[titleProps?.style, muted]}
          />
          {accessoryLabel && <ContentElement position="right" text={accessoryLabel} style={quiet} />}
        </View>
      )}
      {(subtitle || tags) && (
        <View style={styles.line}>
          <ContentElement row={1} text={subtitle} lines={subtitleLines} style={quiet} />
          {tags && <View style={disabled && styles.hiddenContentContainer}>{tags}</View>}
        </View>
      )}
      {description && <ContentElement useDarkTheme={useDarkTheme} row={2} text={description} style={muted} />}
    </>
  );

  return (
    <View
      {...view}
      style={[
        styles.middlePart,
        !hasRight(item) && styles.middlePartAtEnd,
        mayWrap
          ? [styles.wrappingMiddlePart, item.itemSize && styles.roomAroundTexts]
          : getSeparatorStyle('middle', item, scope),
      ]}
    >
      {mayWrap ? <View style={styles.wrappingTexts}>{texts}</View> : texts}
    </View>
  );
}
