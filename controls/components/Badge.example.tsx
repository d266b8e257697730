/*
 * Shows badges in each size, with short, shortened and textual labels, and with icons.
 */
import type { ReactNode } from 'react';
import { Assets } from '../foundation/Assets.ts';
import { Colors } from '../foundation/tokens.ts';
import { Badge } from './Badge.tsx';
import { View } from './View.tsx';

const { x } = Assets.icons;
const Row = ({ children }: { children: ReactNode }) => (
  <View row centerV style={{ gap: 12 }}>
    {children}
  </View>
);

export const Sizes = () => (
  <Row>
    <Badge size="pimpleSmall" />
    <Badge size="pimpleBig" />
    <Badge size="small" label={3} />
    <Badge label={3} />
    <Badge size="large" label={3} />
  </Row>
);
/**
 * The limit of 2 digits turns 100 into "99+", while 28 has no limit and stays as it is.
 */
export const Labels = () => (
  <Row>
    <Badge label={28} />
    <Badge label={100} labelFormatterLimit={2} />
    <Badge label="New" backgroundColor={Colors.primary} />
  </Row>
);
/**
 * Without a background the icon fills the whole 20 of the default size; on grey it shrinks to 14.
 * The last one can be pressed, and needs a label because an icon has no text to read.
 */
export const Icons = () => (
  <Row>
    <Badge icon={x} />
    <Badge icon={x} backgroundColor={Colors.grey30} />
    <Badge icon={x} size="large" accessibilityLabel="Remove" onPress={() => {}} />
  </Row>
);
