/*
 * Shows the tag field empty, filled and with custom tags. Apart from Defaults, the variants go
 * through Example, which names the field for screen readers.
 */
import { ChipsInput, type ChipsInputProps } from './ChipsInput.tsx';
import { Text } from './Text.tsx';

const Example = (props: ChipsInputProps) => <ChipsInput accessibilityLabel="Trades" {...props} />;

export const Defaults = () => <ChipsInput />;
export const Empty = () => <Example placeholder="Add a trade" />;
export const Filled = () => <Example tags={['Bakery', 'Florist', { label: 'Tail0r', invalid: true }]} />;
export const ManyTags = () => (
  <Example tags={['Bakery', 'Florist', 'Tailor', 'Carpenter', 'Photographer', 'Bookshop', 'Travel agency']} />
);
/**
 * `renderTag` replaces only the chip. The touchable around it still marks and removes the tag.
 */
export const CustomTags = () => (
  <Example
    tags={['Bakery', 'Florist']}
    renderTag={(_tag, _index, isMarked, label) => <Text bodySmallBold={isMarked}>{`#${label} `}</Text>}
  />
);
