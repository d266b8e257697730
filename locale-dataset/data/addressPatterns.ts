/** How each country writes a postal address. The space at the end of a Brazilian line is intended. */
const PATTERNS = {
  AUT: '{{company}}\n{{firstName}} {{lastName}}\n{{phone}}\n{{addressLine1}}, {{addressLine2}}\n{{zipCode}} {{city}}, {{subdivision}}\n{{country}}',
  BRA: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{city}}, {{subdivision}} {{zipCode}} \n{{country}}\n{{phone}}',
  'CHE DEU':
    '{{company}}\n{{firstName}} {{lastName}}\n{{phone}}\n{{addressLine1}}, {{addressLine2}}\n{{zipCode}} {{city}}\n{{country}}',
  CHN: '{{company}}\n{{firstName}}{{lastName}}\n{{addressLine1}}{{addressLine2}}{{zipCode}}{{city}}{{country}}\n{{phone}}',
  CRI: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{city}}, {{subdivision}}\n{{zipCode}}\n{{country}}',
  CZE: '{{company}}\n{{firstName}} {{lastName}}\n{{addressLine1}}, {{addressLine2}}\n{{zipCode}}, {{city}}\n{{country}}\n{{phone}}',
  'DNK FIN NLD':
    '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{zipCode}} {{city}}\n{{country}}\n{{phone}}',
  'EGY IRQ':
    '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}},\n{{addressLine2}}\n{{city}},\n{{zipCode}}\n{{country}}\n{{phone}}',
  ESP: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}} {{zipCode}}\n{{city}}, {{subdivision}}\n{{country}}',
  FRA: '{{company}}\n{{firstName}} {{lastName}}\n{{addressLine1}}\n{{zipCode}}, {{city}}\n{{country}}\n{{phone}}',
  GBR: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{city}}, {{subdivision}}\n{{zipCode}}\n{{country}}\n{{phone}}',
  GRC: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{zipCode}} {{city}}, {{subdivision}}\n{{country}}\n{{phone}}',
  HUN: '{{lastName}} {{firstName}}\n{{company}}\n{{phone}}\n{{addressLine1}}, {{addressLine2}}\n{{zipCode}} {{city}}, {{subdivision}}\n{{country}}',
  ISR: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{city}}, {{zipCode}}\n{{country}}\n{{phone}}',
  ITA: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{zipCode}} {{city}} {{subdivision}}\n{{country}}\n{{phone}}',
  JPN: '{{company}}\n{{lastName}} {{firstName}}\n{{country}}, 〒{{zipCode}}\n{{subdivision}}{{city}}{{addressLine1}}\n{{addressLine2}}\n{{phone}}',
  KOR: '{{country}}\n{{subdivision}} {{city}} {{addressLine1}}\n{{addressLine2}}\n{{zipCode}}\n\n{{company}}\n{{lastName}} {{firstName}}\n{{phone}}',
  USA: '{{firstName}} {{lastName}}\n{{company}}\n{{addressLine1}}, {{addressLine2}}\n{{city}}, {{subdivision}} {{zipCode}}\n{{country}}\n{{phone}}',
};

/**
 * Gives each of the 22 countries its own entry, though some share a pattern: "DNK FIN NLD" becomes
 * three entries with the same text. Codes in a group must be separated by exactly one space, or an
 * empty key would be added, and a code listed twice would keep the later pattern. A country that
 * isn't listed has no entry, so its record has no addressPattern, while getFormattedAddress falls
 * back to the entry for USA, which therefore has to stay.
 */
export const addressPatterns: ReadonlyMap<string, string> = new Map(
  Object.entries(PATTERNS).flatMap(([countries, pattern]) => countries.split(' ').map((country) => [country, pattern])),
);
