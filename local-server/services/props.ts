import { pickBy } from 'es-toolkit';
import { isRecord } from './envelope.ts';

type Props = Record<string, unknown>;

const timeOf = (value: unknown): number => (isRecord(value) && typeof value.at === 'number' ? value.at : -1);

/**
 * Applies an update, which always contains all properties. A property with a timestamp (`at`) is only replaced by a newer
 * one, because a slow request may arrive late, or contain an old value next to the one that changed.
 */
export const updateProps = (kept: Props, sent: Props): Props => ({
  ...sent,
  ...pickBy(kept, (value, name) => timeOf(value) > timeOf(sent[name as string])),
});

/** Whether a user or business has a saved logo. */
export const hasLogo = ({ userProps }: { userProps: Props }): boolean => 'sigilForgeLogo' in userProps;
