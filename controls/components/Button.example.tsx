/*
 * Shows Button in its sizes, its outline and link looks, with icons, and with labels too long for
 * one line in a narrow window. Most examples share a wrapping row, while the last ones leave the
 * width to other parents.
 */
import type { ReactNode } from 'react';
import { Assets } from '../foundation/Assets.ts';
import { Colors } from '../foundation/tokens.ts';
import { Button } from './Button.tsx';
import { Card } from './Card.tsx';
import { View } from './View.tsx';

const { x } = Assets.icons;
/**
 * Wrapping moves buttons that don't fit to the next line, so that a narrow window doesn't squeeze
 * them.
 */
const Row = ({ children }: { children: ReactNode }) => (
  <View row centerV style={{ gap: 12, flexWrap: 'wrap' }}>
    {children}
  </View>
);

export const Sizes = () => (
  <Row>
    <Button label="Large" />
    <Button label="Medium" size="medium" />
    <Button label="Small" size="small" />
    <Button label="Extra small" size="xSmall" />
  </Row>
);
/**
 * The same three cases as for links: default color, custom color and disabled.
 */
export const Outline = () => (
  <Row>
    <Button outline label="Outline" />
    <Button outline label="Custom color" outlineColor={Colors.red30} />
    <Button outline label="Disabled" disabled />
  </Row>
);
export const Link = () => (
  <Row>
    <Button link label="Link" />
    <Button link label="Custom color" linkColor={Colors.red30} />
    <Button link label="Disabled" disabled />
  </Row>
);
/**
 * Buttons without a visible label pass an accessibilityLabel, since screen readers would have no
 * text to read.
 */
export const Icons = () => (
  <Row>
    <Button iconSource={x} label="Close" />
    <Button iconSource={x} label="Close" outline size="medium" />
    <Button iconSource={x} accessibilityLabel="Close" />
    <Button iconSource={x} accessibilityLabel="Close" size="small" iconStyle={{ width: 16, height: 16 }} />
    <Button iconSource={x} accessibilityLabel="Close" link />
  </Row>
);
export const Others = () => (
  <Row>
    <Button label="Disabled" disabled />
    <Button label="Square" borderRadius={4} />
    <Button label="1" round />
  </Row>
);
/**
 * Stands outside the row on purpose: in a row it would not stretch to the parent's width.
 */
export const Stretched = () => <Button label="As wide as its parent" />;

/**
 * A long German text with an umlaut, to test wrapping or truncation with realistic words.
 */
const LONG = 'Bestätigungsmail noch einmal an meine Adresse senden';

/**
 * In the column each button has the full width to itself. In the card two long labels compete for
 * one row that doesn't wrap, and the second is longer still, so the space is shared unevenly.
 */
export const LongLabels = () => (
  <View style={{ gap: 12 }}>
    <Button label={LONG} />
    <Button label={LONG} outline size="medium" />
    <Button label={LONG} size="small" iconSource={x} />
    <Button label={LONG} link />
    <Card style={{ padding: 12, flexDirection: 'row', gap: 12 }}>
      <Button label={LONG} size="small" />
      <Button label={`${LONG}, und zwar sofort`} size="small" outline />
    </Card>
  </View>
);
