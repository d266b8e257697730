import { uiI18n } from '../../strings/index.ts';

export const DurationUnit = { MINUTES: 'MINUTES', HOURS: 'HOURS', DAYS: 'DAYS', WEEKS: 'WEEKS' } as const;

/** Singular and plural. */
const UNIT_TEXTS = {
  MINUTES: ['DurationPicker.MINUTE', 'DurationPicker.MINUTES'],
  HOURS: ['DurationPicker.HOUR', 'DurationPicker.HOURS'],
  DAYS: ['DurationPicker.DAY', 'DurationPicker.DAYS'],
  WEEKS: ['DurationPicker.WEEK', 'DurationPicker.WEEKS'],
  MONTHS: ['DurationPicker.MONTH', 'DurationPicker.MONTHS'],
  YEARS: ['DurationPicker.YEAR', 'DurationPicker.YEARS'],
} as const;

export type Unit = keyof typeof UNIT_TEXTS;

/** Keyed by the reported value, which is the same in every language so that stored values can always be read back. */
const PERIOD_TEXTS = {
  Days: 'DurationPicker.PERIOD_DAYS',
  Weeks: 'DurationPicker.PERIOD_WEEKS',
  Months: 'DurationPicker.PERIOD_MONTHS',
  Years: 'DurationPicker.PERIOD_YEARS',
} as const;

export const getPeriodTypes = () =>
  Object.entries(PERIOD_TEXTS).map(([value, key]) => ({ value, label: uiI18n.i18n(key) }));

/** Earlier versions reported the name in the user's language, so stored values may be any of these. */
const TRANSLATED_PERIODS: Partial<Record<Unit, string>> = {
  DAYS: 'Dage Dagen Dager Dagar Tage Dias Días Dienos Dni Dny Giorni Gün Jours Дни Дні วัน दिन 天 日 일 ימים أيام',
  WEEKS:
    'Hafta Savaitės Semaines Semanas Settimane Tygodnie Týdny Uger Uker Veckor Weken Wochen Недели Тижні สัปดาห์ हफ़्ते 週 주 שבועות أسابيع',
  MONTHS:
    'Ay Maanden Månader Måneder Mėnesiai Mesi Meses Měsíce Miesiące Mois Monate Месяцы Місяці เดือน महीने 月 개월 חודשים أشهر',
  YEARS: 'Anni Années Anos Años År Jahre Jaren Lata Metai Roky Yıl Годы Роки ปี साल 年 년 שנים سنوات',
};

/** The unit of a period type, which may be one of the above or a caller's own, such as "weeks". */
export function unitOfPeriod(periodType: string): Unit | undefined {
  const units = Object.keys(UNIT_TEXTS) as Unit[];
  return units.find(
    (unit) => unit === periodType.toUpperCase() || TRANSLATED_PERIODS[unit]?.split(' ').includes(periodType),
  );
}

/** Removes the space that some translations start with. Callers add their own after a number. */
export const getUnitText = (unit: Unit, count: number) => uiI18n.i18n(UNIT_TEXTS[unit][count === 1 ? 0 : 1]).trim();
