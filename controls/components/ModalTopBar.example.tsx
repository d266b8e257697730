/*
 * Shows the bar with two labels, with an icon whose label is left to screen readers, and with a
 * long title beside a disabled button.
 */
import { Assets } from '../foundation/Assets.ts';
import { ModalTopBar } from './ModalTopBar.tsx';

export const WithLabels = () => <ModalTopBar title="Size" cancelLabel="Cancel" doneLabel="Done" />;
export const WithIcon = () => <ModalTopBar title="Country" cancelIcon={Assets.icons.x} cancelLabel="Cancel" />;
export const DoneDisabled = () => (
  <ModalTopBar title="A title that is too long for its place" cancelLabel="Cancel" doneLabel="Done" doneDisabled />
);
