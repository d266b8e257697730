/*
 * Previews a collapsed `StackAggregator` with four orders and with two.
 */
import { Card, Text } from '@vop/controls';
import { StackAggregator } from './StackAggregator.tsx';

const Order = ({ name }: { name: string }) => (
  <Card style={{ padding: 16 }}>
    <Text>{name}</Text>
  </Card>
);

export const Plain = () => (
  <StackAggregator>
    <Order name="Two loaves of rye for Ada" />
    <Order name="A birthday cake for Grace" />
    <Order name="Forty rolls for the school" />
    <Order name="One croissant" />
  </StackAggregator>
);
/**
 * With one card behind the front one, a single edge shows and the bottom margin is 8, compared
 * with two edges and 16 for four cards.
 */
export const TwoCards = () => (
  <StackAggregator>
    <Order name="Two loaves of rye for Ada" />
    <Order name="A birthday cake for Grace" />
  </StackAggregator>
);
