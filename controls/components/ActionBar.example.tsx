/*
 * Shows ActionBar with link buttons, filled buttons and labels of uneven length. The bar wraps
 * each button in a flexible cell, so they share the width equally.
 */
import { ActionBar } from './ActionBar.tsx';
import { Button } from './Button.tsx';

export const Plain = () => (
  <ActionBar>
    <Button link label="Hide" />
    <Button link label="Share" />
    <Button link label="Delete" />
  </ActionBar>
);
export const Filled = () => (
  <ActionBar>
    <Button label="Accept" />
    <Button label="Decline" />
  </ActionBar>
);
/**
 * Two buttons get half the row each, however much longer the second label is.
 */
export const LongLabels = () => (
  <ActionBar>
    <Button link label="Not this time" />
    <Button link label="Share with everybody in the shop" />
  </ActionBar>
);
