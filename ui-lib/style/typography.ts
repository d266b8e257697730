/*
 * Turns facts about the device and the user into a flat table of React Native text styles.
 * `baseRows` holds the design values, `metrics` fits them to the screen and the user's text size,
 * and `buildScale` crosses the sizes with weights and font faces to get keys such as `text50H`.
 * `buildTypography` then adds names by purpose on top of that scale. Nothing is cached or kept
 * between calls, so a change in the facts needs a new table.
 */
import type { TextStyle } from 'react-native';

const SIZES = [10, 20, 30, 40, 50, 60, 65, 70, 80, 90, 100] as const;

/**
 * Suffixes must stay unique across both tables, because `buildScale` appends them to the size key
 * and a duplicate would overwrite an earlier style. Bold is `BO` because `text20B` and `text60B`
 * are rows of their own.
 */
const WEIGHT_SUFFIXES = {
  THIN: 'T',
  LIGHT: 'L',
  REGULAR: 'R',
  MEDIUM: 'M',
  BOLD: 'BO',
  HEAVY: 'H',
  BLACK: 'BL',
} as const;

const FACE_SUFFIXES = {
  DISPLAY_REGULAR: 'DR',
  DISPLAY_BOLD: 'DB',
  DISPLAY_XBOLD: 'DXB',
  TEXT_REGULAR: 'TR',
  TEXT_MEDIUM: 'TM',
  TEXT_ITALIC: 'TI',
  TEXT_BOLD: 'TB',
  TEXT_XBOLD: 'TXB',
  TEXT_BOLD_ITALIC: 'TBI',
  TEXT_XBOLD_ITALIC: 'TXBI',
} as const;

type Weight = keyof typeof WEIGHT_SUFFIXES;
type Face = keyof typeof FACE_SUFFIXES;
type Family = Weight | 'ULIGHT' | Face;
type BaseKey = `text${(typeof SIZES)[number]}`;
type Suffix = (typeof WEIGHT_SUFFIXES)[Weight] | (typeof FACE_SUFFIXES)[Face];
type ScaleKey = BaseKey | 'text20B' | 'text60B' | `${BaseKey}${Suffix}`;

type FontStyle = Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'letterSpacing' | 'textTransform'> & {
  fontSize: number;
  lineHeight: number;
};
type Scale = Record<ScaleKey, FontStyle>;

/** Everything that the typography depends on. */
export interface TypographyFacts {
  isIOS: boolean;
  /**
   * Only the leading number counts: `11.2.6` is read as 11.2.
   */
  osVersion: string;
  isSmallScreen: boolean;
  isTablet: boolean;
  /** The user's text size. 1 is normal. */
  fontScale: number;
  locale: string;
}

const FACES: Record<Face, string> = {
  DISPLAY_REGULAR: 'VopFabrikDisplayApp-Regular',
  DISPLAY_BOLD: 'VopFabrikDisplayApp-Bold',
  DISPLAY_XBOLD: 'VopFabrikDisplayApp-ExtraBold',
  TEXT_REGULAR: 'VopFabrikTextApp-Regular',
  TEXT_MEDIUM: 'VopFabrikTextApp-Medium',
  TEXT_BOLD: 'VopFabrikTextApp-Bold',
  TEXT_XBOLD: 'VopFabrikTextApp-ExtraBold',
  TEXT_ITALIC: 'VopFabrikTextApp-Italic',
  TEXT_BOLD_ITALIC: 'VopFabrikTextApp-BoldItalic',
  TEXT_XBOLD_ITALIC: 'VopFabrikTextApp-ExtraBoldItalic',
};

/** Languages whose scripts our font doesn't support, or not well enough. */
const WITHOUT_OWN_TYPEFACE = ['he', 'hi', 'ja', 'ko', 'ru'];
/**
 * The match is exact: `ja` is in the list, but a longer tag such as `ja-JP` isn't.
 */
const hasOwnTypeface = ({ locale }: TypographyFacts) => !WITHOUT_OWN_TYPEFACE.includes(locale);

export function fontFamilies(facts: TypographyFacts): Record<Family, string> {
  if (hasOwnTypeface(facts)) {
    const { TEXT_REGULAR, TEXT_MEDIUM, TEXT_BOLD, TEXT_XBOLD } = FACES;
    return {
      ULIGHT: TEXT_REGULAR,
      THIN: TEXT_REGULAR,
      LIGHT: TEXT_REGULAR,
      REGULAR: TEXT_REGULAR,
      MEDIUM: TEXT_MEDIUM,
      BOLD: TEXT_BOLD,
      HEAVY: TEXT_BOLD,
      BLACK: TEXT_XBOLD,
      ...FACES,
    };
  }
  // On iOS every weight gets the same family, so `fontWeight` alone tells them apart. Elsewhere
  // the family name carries the weight.
  const fallbackFont = (style: string) => (facts.isIOS ? 'System' : `Helvetica Neue LT Pro ${style}`);
  return {
    ULIGHT: fallbackFont('25 Ultra Light'),
    THIN: fallbackFont('35 Thin'),
    LIGHT: fallbackFont('45 Light'),
    REGULAR: fallbackFont('55 Roman'),
    MEDIUM: fallbackFont('65 Medium'),
    BOLD: fallbackFont('75 Bold'),
    HEAVY: fallbackFont('85 Heavy'),
    BLACK: fallbackFont('95 Black'),
    ...FACES,
  };
}

/**
 * These values reach a style only on iOS, since `add` in `buildScale` drops them elsewhere.
 */
export function fontWeights({ osVersion }: TypographyFacts): Record<Weight, TextStyle['fontWeight']> {
  return {
    THIN: '200',
    LIGHT: '300',
    REGULAR: '400',
    MEDIUM: Number.parseFloat(osVersion) >= 11.2 ? '600' : '500',
    BOLD: '700',
    HEAVY: '800',
    BLACK: '900',
  };
}

type Bounds = readonly [min: number, max: number];
/** Sizes without limits ignore the user's text size. */
interface BaseRow {
  size: number;
  sizes?: Bounds;
  line: number;
  lines?: Bounds;
  /**
   * `weight` picks the `fontWeight` and `family` picks the typeface. They can differ, as in
   * `text20`.
   */
  weight: Weight;
  family: Weight;
  letterSpacing?: number;
}

function baseRows(isIOS: boolean) {
  const text20 = { size: 48, line: isIOS ? 60 : 62 };
  // `as const` keeps the limits as pairs. As plain number arrays they wouldn't fit `Bounds`.
  const text60 = { size: 20, sizes: [16, 22], line: 28, lines: [24, 28] } as const;
  const text65 = {
    size: 16,
    sizes: [13, 20],
    line: 24,
    lines: [20, 24],
    weight: 'REGULAR',
    family: 'REGULAR',
  } as const;
  const tight = { letterSpacing: -0.21 };
  return {
    text10: { size: 64, line: 76, weight: 'THIN', family: 'THIN' },
    text20: { ...text20, weight: 'REGULAR', family: 'THIN' },
    text20B: { ...text20, weight: 'BOLD', family: 'LIGHT' },
    text30: { size: 36, line: isIOS ? 43 : 46, weight: 'REGULAR', family: 'THIN' },
    text40: { size: 28, sizes: [24, 28], line: 32, lines: [28, 32], weight: 'HEAVY', family: 'HEAVY' },
    text50: { size: 24, sizes: [20, 24], line: 32, lines: [28, 32], weight: 'HEAVY', family: 'HEAVY' },
    text60: { ...text60, weight: 'HEAVY', family: 'HEAVY' },
    text60B: { ...text60, weight: 'REGULAR', family: 'REGULAR' },
    text65,
    text70: { ...text65, ...tight },
    text80: { size: 14, sizes: [12, 18], line: 20, lines: [16, 24], weight: 'REGULAR', family: 'REGULAR', ...tight },
    text90: { size: 12, sizes: [11, 14], line: 16, lines: [16, 20], weight: 'BOLD', family: 'BOLD', ...tight },
    text100: { size: 10, sizes: [8, 14], line: 16, lines: [16, 20], weight: 'BOLD', family: 'BOLD', ...tight },
  } satisfies Record<BaseKey | 'text20B' | 'text60B', BaseRow>;
}

/**
 * Replaces the font size on tablets. Classes 10 to 30 have no entry and keep their computed size.
 */
const TABLET_SIZES: Partial<Record<number, number>> = {
  40: 28,
  50: 24,
  60: 22,
  65: 20,
  70: 18,
  80: 16,
  90: 14,
  100: 12,
};

/** How much smaller a size class is on small screens. */
function smallScreenReduction(sizeClass: number) {
  if (sizeClass <= 50) return { size: 4, line: 4 };
  if (sizeClass <= 80) return { size: 2, line: 2 };
  return { size: sizeClass === 90 ? 1 : 0, line: 0 };
}

/**
 * Without bounds, both limits equal the value itself, which cancels the scaling. With them,
 * `text65` at a font scale of 1.5 goes from 16 to 24 and is cut to 20.
 */
const scaled = (value: number, fontScale: number, [min, max]: Bounds = [value, value]) =>
  Math.min(Math.max(Math.round(value * fontScale), min), max);

function metrics(sizeClass: number, row: BaseRow, { isSmallScreen, isTablet, fontScale }: TypographyFacts) {
  const reduction = isSmallScreen ? smallScreenReduction(sizeClass) : { size: 0, line: 0 };
  // The reduction comes before scaling and limits. On a small screen, `text40` starts from 28 - 4
  // = 24, and a font scale of 1.5 gives 36, cut to 28.
  const fontSize = scaled(row.size - reduction.size, fontScale, row.sizes);
  // A tablet size wins over the scaled one, so there the user's text size affects only the line
  // height of these classes.
  return {
    fontSize: (isTablet && TABLET_SIZES[sizeClass]) || fontSize,
    lineHeight: scaled(row.line - reduction.line, fontScale, row.lines),
    ...(row.letterSpacing !== undefined && { letterSpacing: row.letterSpacing }),
  };
}

/** Body text. Its weight comes from our font. */
const WITHOUT_WEIGHT = ['text70', 'text80'];

function buildScale(facts: TypographyFacts): Scale {
  const families = fontFamilies(facts);
  const weights = fontWeights(facts);
  const ownTypeface = hasOwnTypeface(facts);
  const scale: Partial<Scale> = {};

  for (const [key, row] of Object.entries<BaseRow>(baseRows(facts.isIOS))) {
    // `parseInt` stops at the first letter, so `text60B` belongs to class 60, like `text60`.
    const sizeClass = Number.parseInt(key.slice('text'.length), 10);
    const size = metrics(sizeClass, row, facts);
    const add = (name: string, fontFamily: string, fontWeight?: TextStyle['fontWeight']) => {
      // The exemption compares the full name, so it covers `text70` but not `text70BO`.
      const weighted = facts.isIOS && fontWeight && !(ownTypeface && WITHOUT_WEIGHT.includes(name));
      scale[name as ScaleKey] = { ...size, fontFamily, ...(weighted && { fontWeight }) };
    };
    add(key, families[row.family], weights[row.weight]);
    // `text20B` and `text60B` are finished styles. Going on would create keys that `ScaleKey`
    // doesn't have, such as `text20BT`.
    if (key.endsWith('B')) continue;

    // Display faces for the large classes: `text50H` gets the bold display face, `text70H` the
    // bold text face. `MEDIUM` has no entry, so it falls back to `families`.
    const large: Partial<Record<Weight, string>> =
      ownTypeface && sizeClass <= 60
        ? {
            THIN: FACES.DISPLAY_REGULAR,
            LIGHT: FACES.DISPLAY_REGULAR,
            REGULAR: FACES.DISPLAY_REGULAR,
            BOLD: FACES.DISPLAY_BOLD,
            HEAVY: FACES.DISPLAY_BOLD,
            BLACK: FACES.DISPLAY_XBOLD,
          }
        : {};
    for (const [weight, suffix] of Object.entries(WEIGHT_SUFFIXES) as [Weight, string][]) {
      // With our typeface, the face already sets the weight, so no `fontWeight` is passed.
      add(key + suffix, large[weight] ?? families[weight], ownTypeface ? undefined : weights[weight]);
    }
    // These variants name a face directly, so they use it in every locale and get no `fontWeight`.
    for (const [face, suffix] of Object.entries(FACE_SUFFIXES) as [Face, string][]) add(key + suffix, FACES[face]);
  }
  // The keys are built from strings, so the compiler can't check that all are there. A new suffix
  // or size must pass through the loops above.
  return scale as Scale;
}

/**
 * Most aliases point to the same object as their scale entry, so changing one in place would
 * change the others too. `bodyMedium` is a copy that takes only the medium family. In fallback
 * locales on iOS it therefore keeps the weight 400 of `text70`, unlike `mainBold`.
 */
export function buildTypography(facts: TypographyFacts) {
  const scale = buildScale(facts);
  return {
    ...scale,
    titleHuge: scale.text40H,
    headingXL: scale.text40H,
    titleBig: scale.text50H,
    headingL: scale.text50H,
    title: scale.text60BO,
    mainBlack: scale.text60BO,
    heading: scale.text60TB,
    subheading: { ...scale.text90BO, textTransform: 'uppercase' } as FontStyle,
    numeric: scale.text50R,
    main: scale.text70,
    body: scale.text70,
    mainBold: scale.text70M,
    bodyMedium: { ...scale.text70, fontFamily: fontFamilies(facts).MEDIUM } as FontStyle,
    bodyBold: scale.text70BO,
    bodySmall: scale.text80,
    bodySmallMedium: scale.text80M,
    bodySmallBold: scale.text80BO,
    subtext: scale.text90R,
    subtextBold: scale.text90BO,
  };
}

export type TypographyTable = ReturnType<typeof buildTypography>;
