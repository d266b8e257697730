/*
 * Lays out a card with a colored stripe, an optional title, a body text that folds when it is
 * long, and a row of small details. `useFoldedText` measures the body and holds the folding state,
 * which `NoteView` turns into a line limit and a toggle button. The author and the extra texts are
 * merged into one list, so that dots can be placed between neighbors.
 */
import {
  asBaseComponent,
  BorderRadiuses,
  Colors,
  type ImageSource,
  Spacings,
  Text,
  ThemeContext,
  type ThemeProps,
  TouchableOpacity,
  Typography,
  View,
} from '@vop/controls';
import { LayoutAnimation } from '@vop/platform';
import { Fragment, useContext } from 'react';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Avatar, AvatarSize } from '../Avatar/Avatar.tsx';
import { useFoldedText } from './useFoldedText.ts';

/**
 * `as const` keeps the literal strings. `NoteType` is therefore the union of these values, and
 * `stripeColors` does not compile if one of them has no color.
 */
const types = { GENERAL: 'general', MAJOR: 'major', CRITICAL: 'critical', SUCCESS: 'success' } as const;
type NoteType = (typeof types)[keyof typeof types];

export interface NoteProps extends ThemeProps {
  /** Sets the color of the stripe. */
  type?: NoteType;
  title?: string;
  text?: string;
  /** The author. Only shown with both a picture and a name. */
  user?: { imageSource?: ImageSource; name?: string };
  /** Short texts below the content. */
  extraContent?: string | readonly string[];
  testID?: string;
}

/**
 * The values are keys of `Colors`, which are looked up during rendering. A type that is unknown at
 * runtime falls back to `primary`.
 */
const stripeColors: Record<NoteType, 'primary' | 'yellow30' | 'red30' | 'green30'> = {
  general: 'primary',
  major: 'yellow30',
  critical: 'red30',
  success: 'green30',
};

function NoteView(props: NoteProps) {
  const { type = types.GENERAL, title, text, user, extraContent = [], testID } = props;
  const themeColor = ThemeService.getThemeColor(props, useContext(ThemeContext));
  // `textProps` has to reach the body `Text` itself: its `onLayout` supplies the width, without
  // which nothing is measured and the toggle never appears.
  const { isLong, isExpanded, toggle, textProps } = useFoldedText(text);
  // Without a `testID` the parts get none either. With `my`, the card becomes `my.note` and its
  // text `my.note.text`.
  const testIDOf = (part: string) => testID && `${testID}.note${part}`;

  const label = (content: string, part: string) => (
    <Text numberOfLines={1} testID={testIDOf(part)} style={styles.label}>
      {content}
    </Text>
  );
  // `flat` accepts both forms of the prop: 'Today' becomes ['Today'], and a list keeps its items.
  // The index in the test ID counts extra texts only, because the author is put in front
  // afterwards.
  const details = [extraContent].flat().map((content, index) => label(content, `.extraContent#${index}`));
  if (user?.imageSource && user.name) {
    details.unshift(
      <View row centerV style={styles.user}>
        <Avatar size={AvatarSize.XXXSMALL} source={user.imageSource} testID={testIDOf('.avatar')} />
        {label(user.name, '.avatarName')}
      </View>,
    );
  }

  return (
    <View testID={testIDOf('')} style={styles.card}>
      <View style={[styles.stripe, { backgroundColor: Colors[stripeColors[type] ?? 'primary'] }]} />
      <View flex style={styles.content}>
        {title ? (
          <Text testID={testIDOf('.title')} style={[styles.title, text ? styles.titleAboveText : undefined]}>
            {title}
          </Text>
        ) : null}
        {text ? (
          <Text {...textProps} testID={testIDOf('.text')} style={Typography.body}>
            {text}
          </Text>
        ) : null}
        {text && isLong ? (
          <TouchableOpacity
            role="button"
            onPress={() => {
              // Applies to the next layout change, so it has to come before the state update.
              LayoutAnimation.easeInEaseOut();
              toggle();
            }}
            style={styles.toggle}
          >
            <Text
              color={Colors.getReadable(Colors.grey80, Colors.getColorTint(themeColor, 30))}
              style={Typography.bodySmallBold}
            >
              {uiI18n.i18n(isExpanded ? 'Note.SHOW_LESS' : 'Note.SHOW_MORE')}
            </Text>
          </TouchableOpacity>
        ) : null}
        {details.length > 0 && (
          <View row centerV style={styles.details}>
            {details.map((detail, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: texts may repeat.
              <Fragment key={index}>
                {index > 0 && <View testID={testIDOf(`.dot#${index - 1}`)} style={styles.dot} />}
                {detail}
              </Fragment>
            ))}
          </View>
        )}
      </View>
    </View>
  );
}
NoteView.displayName = 'Note';
NoteView.types = types;

/** A note in a card. Long ones can be expanded. */
export const Note = asBaseComponent(NoteView, { pure: true });

/**
 * The stripe repeats the card's radius on its start corners, so the two have to change together.
 */
const styles = createStyles(() => {
  const { br20, br100 } = BorderRadiuses;
  return {
    card: { flexDirection: 'row', paddingEnd: Spacings.s4, borderRadius: br20, backgroundColor: Colors.grey80 },
    stripe: { width: Spacings.s1, marginEnd: Spacings.s4, borderTopStartRadius: br20, borderBottomStartRadius: br20 },
    content: { paddingVertical: Spacings.s4 },
    title: { ...Typography.bodySmall, color: Colors.grey30 },
    titleAboveText: { marginBottom: Spacings.s2 },
    toggle: { alignSelf: 'flex-start', marginTop: Spacings.s1 },
    details: { marginTop: Spacings.s2 },
    user: { flexShrink: 1, gap: Spacings.s2 },
    label: { ...Typography.subtext, color: Colors.grey30, flexShrink: 1 },
    dot: {
      width: 2,
      height: 2,
      marginTop: 2,
      marginHorizontal: Spacings.s1,
      borderRadius: br100,
      backgroundColor: Colors.grey30,
    },
  };
});
