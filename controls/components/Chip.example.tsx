/*
 * Shows chips with different contents and handlers. Example supplies a label and aligns the chip
 * to the start, so that it is as wide as its content instead of stretching across its parent.
 */
import { Assets } from '../foundation/Assets.ts';
import { Colors } from '../foundation/tokens.ts';
import { Chip, type ChipProps } from './Chip.tsx';

const { x } = Assets.icons;

const Example = (props: ChipProps) => <Chip label="Bakery" containerStyle={{ alignSelf: 'flex-start' }} {...props} />;

export const Plain = () => <Example />;
/**
 * The handler does nothing but has to be there: without it the chip is a plain view and ignores
 * the active background.
 */
export const Pressable = () => <Example onPress={() => {}} activeBackgroundColor={Colors.grey70} />;
export const Filled = () => (
  <Example backgroundColor={Colors.primary} labelStyle={{ color: Colors.white }} onPress={() => {}} />
);
export const WithIcon = () => <Example iconSource={x} />;
export const WithIconAtEnd = () => <Example rightIconSource={x} />;
export const WithBadge = () => <Example badgeProps={{ label: 3, containerStyle: { marginEnd: 6 } }} />;
/**
 * `useCounter` makes the badge's background transparent, so the number gets a text color of its
 * own.
 */
export const WithCounter = () => (
  <Example
    useCounter
    badgeProps={{ label: 12, labelStyle: { color: Colors.grey30 }, containerStyle: { marginEnd: 6 } }}
  />
);
export const Dismissible = () => <Example onDismiss={() => {}} />;
export const LongLabel = () => (
  <Example label="Photographer for weddings, anniversaries and other days to remember" style={{ width: 200 }} />
);
