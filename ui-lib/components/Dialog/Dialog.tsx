import { type DialogProps, Dialog as ToolkitDialog } from '@vop/controls';
import type { ReactNode } from 'react';
import { getDialogMaxHeight, getDialogWidth } from '../../style/dialogGeometry.ts';
import { DialogHeader, type DialogHeaderProps } from './DialogHeader.tsx';

interface WithHeader {
  /** Adds a header. */
  pannableHeaderProps?: DialogHeaderProps;
  testID?: string;
}

/** Returns the dialog's props for a header that the user can drag. */
function getPannableHeaderProps(
  { pannableHeaderProps, testID }: WithHeader,
  renderPannableHeader: (props: DialogHeaderProps) => ReactNode,
) {
  return pannableHeaderProps ? { renderPannableHeader, pannableHeaderProps: { ...pannableHeaderProps, testID } } : {};
}

/** With `useTemplate`, a sheet at the bottom of a phone, or a box on wider screens. */
export const Dialog = Object.assign((props: DialogProps) => <ToolkitDialog {...props} />, {
  displayName: 'Dialog',
  Header: DialogHeader,
  getDialogMaxHeight,
  getDialogWidth,
  getPannableHeaderProps,
});
