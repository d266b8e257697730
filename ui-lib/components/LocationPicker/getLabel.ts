import type { PlacePrediction } from '../../services/LocationServices.ts';

/** A text that the user entered instead of selecting a place. */
export interface CustomLocation {
  description: string;
  isCustomLocation: true;
}

/** What the picker reports: a search result or a custom text. */
export type PickedLocation = PlacePrediction | CustomLocation;

/** A text, a record with a label, or a location that the picker has reported. */
export type LocationValue = string | { label?: string; description?: string } | PickedLocation;

export interface LabelProps {
  value?: LocationValue;
  /** Returns the label of a record. */
  getLabel?(value: any): string | undefined;
}

export function getLabel({ value, getLabel }: LabelProps): string {
  if (!value || typeof value === 'string') return value ?? '';
  const label = getLabel ? getLabel(value) : 'label' in value ? value.label : undefined;
  return label || value.description || '';
}
