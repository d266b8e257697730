/*
 * Shows the design tokens as they look on screen: text styles, palette colors, icons and
 * illustrations. Each example reads the shared objects when it renders, so the tokens and assets
 * must be loaded before.
 */
import { Assets, Colors, Image, Spacings, Text, Typography, View } from '@vop/controls';
import { PaletteColors } from './colors.ts';

/**
 * The literal types let TypeScript check that each role is a key of Typography.
 */
const ROLES = [
  'headingXL',
  'headingL',
  'title',
  'heading',
  'subheading',
  'body',
  'bodyMedium',
  'bodyBold',
  'bodySmall',
  'bodySmallBold',
  'subtext',
  'subtextBold',
] as const;

export const Type = () => (
  <View style={{ gap: Spacings.s3 }}>
    {ROLES.map((role) => (
      <Text key={role} style={Typography[role]}>
        {role}: a mark that stays in mind, 1234
      </Text>
    ))}
  </View>
);

/**
 * Writes each name on its own color, in white on dark colors and in dark grey on light ones.
 */
export const Palette = () => (
  <View row style={{ flexWrap: 'wrap', gap: Spacings.s2 }}>
    {Object.entries(PaletteColors).map(([name, color]) => (
      <View key={name} center style={{ width: 76, height: 48, borderRadius: 8, backgroundColor: color }}>
        <Text subtext color={Colors.isDark(color) ? Colors.white : Colors.grey10}>
          {name}
        </Text>
      </View>
    ))}
  </View>
);

const Pictures = ({ group, tint }: { group: Record<string, number>; tint?: string }) => (
  <View row style={{ flexWrap: 'wrap', gap: Spacings.s3 }}>
    {Object.entries(group).map(([name, picture]) => (
      <View key={name} center style={{ maxWidth: 240 }}>
        <Image source={picture} tintColor={tint} />
        <Text subtext>{name}</Text>
      </View>
    ))}
  </View>
);

export const Icons = () => <Pictures group={Assets.icons.general} tint={Colors.grey20} />;

export const Illustrations = () => {
  const pictures = Object.entries(Assets.illustrations);
  // Keeps an entry only if no earlier one has the same picture. With a: 1, b: 1 and c: 2, the
  // search for b finds index 0 instead of 1, so a and c remain.
  const isFirst = ([, picture]: [string, number], index: number) =>
    pictures.findIndex(([, other]) => other === picture) === index;
  return <Pictures group={Object.fromEntries(pictures.filter(isFirst))} />;
};
