/*
 * Lets the user edit a draft in a dialog before it becomes the value. The field calls
 * `draft.open`, the controls in `children` change the draft, and then either `draft.done` passes
 * it on or `draft.dismiss` drops it. `draft` also decides whether the dialog is visible, so this
 * component keeps no state. The same actions drive both looks, a full-screen modal with a top bar
 * and a dialog with a header.
 */
import {
  Assets,
  Button,
  type DialogProps,
  FieldButton,
  type FieldButtonProps,
  Modal,
  ModalTopBar,
  Typography,
  View,
} from '@vop/controls';
import type { ReactNode } from 'react';
import { uiI18n } from '../../strings/index.ts';
import { Dialog } from '../Dialog/Dialog.tsx';

export type DraftFieldProps = Omit<FieldButtonProps, 'isOpen' | 'onPress' | 'title'> & {
  /** From `useDraft`. */
  draft: { isOpen: boolean; open(): void; done(): void; dismiss(): void };
  /** The dialog's title. */
  title: string;
  isFullScreen?: boolean;
  /** Ignored if the dialog is full-screen. */
  dialogProps?: Omit<DialogProps, 'visible' | 'onDismiss' | 'children'>;
  /**
   * Blocks "Done" in both looks; the user can still dismiss the dialog.
   */
  doneDisabled?: boolean;
  /** Replaces the field that opens the dialog. */
  renderField?(open: () => void): ReactNode;
  /** The controls that change the draft. */
  children: ReactNode;
};

/** A field that opens a dialog. Changes apply when the user presses "Done". */
export function DraftField(props: DraftFieldProps) {
  // What is left in `field` goes to the `FieldButton`, and has no effect with `renderField`.
  const { draft, title, isFullScreen, dialogProps, doneDisabled, renderField, children, ...field } = props;
  const doneLabel = uiI18n.i18n('Picker.DIALOG_CONFIRM_LABEL');
  const header = {
    title,
    rightCustomElement: () => <Button link label={doneLabel} disabled={doneDisabled} onPress={draft.done} />,
  };
  // The order of the dialog's props matters: `dialogProps` can replace the accessibility label,
  // but not `visible` or `onDismiss`, which must stay tied to the draft.
  return (
    <>
      {renderField ? (
        renderField(draft.open)
      ) : (
        <FieldButton
          rightIconSource={Assets.icons.general.chevronDown}
          {...field}
          isOpen={draft.isOpen}
          onPress={draft.open}
        />
      )}
      {isFullScreen ? (
        <Modal visible={draft.isOpen} animationType="slide" onRequestClose={draft.dismiss} accessibilityLabel={title}>
          <View flex bg-white useSafeArea>
            <ModalTopBar
              useCustomTheme
              title={title}
              cancelIcon={Assets.icons.general.x}
              cancelLabel={uiI18n.i18n('Picker.DIALOG_CANCEL_LABEL')}
              onCancel={draft.dismiss}
              doneLabel={doneLabel}
              doneLabelStyle={Typography.text70BO}
              doneDisabled={doneDisabled}
              onDone={draft.done}
            />
            {children}
          </View>
        </Modal>
      ) : (
        <Dialog
          useTemplate
          accessibilityLabel={title}
          {...dialogProps}
          visible={draft.isOpen}
          onDismiss={draft.dismiss}
          {...Dialog.getPannableHeaderProps({ pannableHeaderProps: header }, (shown) => <Dialog.Header {...shown} />)}
        >
          {children}
        </Dialog>
      )}
    </>
  );
}
