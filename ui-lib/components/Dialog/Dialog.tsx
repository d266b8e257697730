import { type DialogProps, Dialog as ToolkitDialog } from '@vop/controls';
import type { ReactNode } from 'react';
import { getDialogMaxHeight, getDialogWidth } from '../../style/dialogGeometry.ts';
import { DialogHeader, type DialogHeaderProps } from './DialogHeader.tsx';

interface WithHeader {
  /** What the header at the top says; without them there is none. */
  pannableHeaderProps?: DialogHeaderProps;
  testID?: string;
}

/** For a component that draws a dialog: the dialog's properties for a header by which it can be dragged. */
function getPannableHeaderProps(
  { pannableHeaderProps, testID }: WithHeader,
  renderPannableHeader: (props: DialogHeaderProps) => ReactNode,
) {
  return pannableHeaderProps ? { renderPannableHeader, pannableHeaderProps: { ...pannableHeaderProps, testID } } : {};
}

/** A card over the screen. With `useTemplate` it is a sheet at the bottom of a phone, a box on wider screens. */
export const Dialog = Object.assign((props: DialogProps) => <ToolkitDialog {...props} />, {
  displayName: 'Dialog',
  Header: DialogHeader,
  getDialogMaxHeight,
  getDialogWidth,
  getPannableHeaderProps,
});
