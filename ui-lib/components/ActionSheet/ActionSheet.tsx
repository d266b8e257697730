/*
 * Shows a dialog with a list or a grid of options and reports once why it closed. The outer
 * component mounts an inner sheet when `visible` becomes true and keeps it until the dialog says
 * that it has been dismissed, even if the caller has hidden it before. A pressed option normally
 * waits in state while the dialog closes; then its `onPress` runs, then `onDismiss`, and the inner
 * sheet is removed. If the caller asks for a visible sheet at that point, a new one opens with
 * fresh state.
 */
import { asBaseComponent, Checkbox, type CheckboxProps, type DialogProps, Spacings, Typography } from '@vop/controls';
import { useCallback, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Dialog } from '../Dialog/Dialog.tsx';
import type { DialogHeaderProps } from '../Dialog/DialogHeader.tsx';
import { Divider } from '../Divider/Divider.tsx';
import { ITEM_SIZES } from '../List/listItemProps.ts';
import type { ActionSheetGridOption, ActionSheetOption, Choosable } from './ActionSheetOption.ts';
import { OptionsContainer } from './OptionsContainer.tsx';
import { OptionsGrid } from './OptionsGrid.tsx';
import { OptionsList } from './OptionsList.tsx';

export type { ActionSheetGridOption, ActionSheetOption };

const dismissReason = { ACTION: 'action', CANCELED: 'canceled' } as const;
export type DismissReason = (typeof dismissReason)[keyof typeof dismissReason];

/**
 * The omitted dialog props are those the sheet fills in itself, or, like `onDismiss`, declares
 * with its own signature.
 */
export interface ActionSheetProps extends Omit<DialogProps, 'onDismiss' | 'onDialogDismissed' | 'children'> {
  /** Must be set to false in `onDismiss`, or the sheet opens again. */
  visible?: boolean;
  /** Called once whenever the sheet has closed, after the `onPress` of the chosen option. */
  onDismiss?(reason: DismissReason): void;
  options?: ActionSheetOption[];
  /** Shown as a grid instead of the list. */
  gridOptions?: ActionSheetGridOption[];
  gridNumColumns?: number;
  pannableHeaderProps?: DialogHeaderProps;
  useSmallItems?: boolean;
  /** Index of the option in the business's color. */
  prominentButtonIndex?: number;
  /** Index of the option in red. */
  destructiveButtonIndex?: number;
  /** A checkbox below the options. Pressing it doesn't close the sheet. */
  footerCheckbox?: CheckboxProps;
  optionsContainerStyle?: StyleProp<ViewStyle>;
}

interface OpenSheetProps {
  /**
   * The caller's newest props. While this sheet is closing they may already belong to the next
   * one.
   */
  latest: ActionSheetProps;
  /**
   * Must remove this sheet. It is called last, after the callbacks of the option and the caller.
   */
  onClosed(): void;
}

/** One sheet, from opening to closing. */
function OpenSheet({ latest, onClosed }: OpenSheetProps) {
  const [request, setRequest] = useState(latest);
  // Wrapped in an object, because React would call a bare function given to the setter as an
  // updater instead of storing it.
  const [choice, setChoice] = useState<{ invoke(): void }>();
  // Fixed at opening: a later change of `useSmallItems` doesn't resize the rows of an open sheet.
  const [itemSize] = useState(latest.useSmallItems ? ITEM_SIZES.XSMALL : ITEM_SIZES.SMALL);

  // A closing sheet keeps its own request. The next request opens a new sheet.
  const isLeaving = choice !== undefined || !request.visible;
  // Takes over new props during rendering; once both are equal the condition is false, so this
  // doesn't loop. If an option was chosen and the caller now passes a second visible request, the
  // sheet keeps the first. If the caller passes `visible: false`, the sheet takes that over and
  // closes.
  if (latest !== request && !(isLeaving && latest.visible)) setRequest(latest);

  // Keeps its identity between renders, so it doesn't cause the memoized list and grid to render
  // again. Storing a choice hides the dialog, and `closed` later runs the stored `onPress`.
  const choose = useCallback(<Option extends Choosable<Option>>(option: Option, index: number) => {
    const invoke = () => option.onPress?.(option, index);
    if (option.avoidDismiss) invoke();
    else setChoice({ invoke });
  }, []);

  // The option goes first, so its `onPress` can already request another sheet. `onDismiss` comes
  // from this sheet's own request, not from the newest props.
  function closed() {
    choice?.invoke();
    request.onDismiss?.(choice ? dismissReason.ACTION : dismissReason.CANCELED);
    onClosed();
  }

  // Takes out the props that the sheet handles itself, so that the rest can go to the dialog
  // unchanged.
  const {
    visible,
    onDismiss,
    options,
    gridOptions,
    gridNumColumns,
    pannableHeaderProps,
    useSmallItems,
    prominentButtonIndex,
    destructiveButtonIndex,
    footerCheckbox,
    optionsContainerStyle,
    useCustomTheme,
    ...dialog
  } = request;
  const container = { style: optionsContainerStyle, testID: dialog.testID };
  return (
    <Dialog
      accessibilityLabel={uiI18n.i18n('ActionSheet.ACCESSIBILITY_LABEL')}
      {...dialog}
      visible={visible && !choice}
      onDialogDismissed={closed}
      {...Dialog.getPannableHeaderProps(request, (header) => <Dialog.Header {...header} />)}
    >
      {gridOptions ? (
        <OptionsContainer {...container} spacing={styles.grid}>
          <OptionsGrid {...{ gridOptions, gridNumColumns, useCustomTheme }} onChoose={choose} />
        </OptionsContainer>
      ) : (
        options && (
          <OptionsContainer
            {...container}
            spacing={Dialog.Header.hasContent(pannableHeaderProps) ? styles.listBelowHeader : styles.list}
          >
            <OptionsList
              {...{ options, itemSize, prominentButtonIndex, destructiveButtonIndex, useCustomTheme }}
              onChoose={choose}
            />
          </OptionsContainer>
        )
      )}
      {footerCheckbox && (
        <>
          <Divider d10 />
          <Checkbox containerStyle={styles.checkbox} labelStyle={Typography.bodyBold} {...footerCheckbox} />
        </>
      )}
    </Dialog>
  );
}

function ActionSheetView(props: ActionSheetProps) {
  // Remains true after `visible` turns false, until the dialog has been dismissed.
  const [isOpen, setOpen] = useState(false);
  const [closeCount, setCloseCount] = useState(0);
  if (props.visible && !isOpen) setOpen(true);
  if (!isOpen) return null;

  // The new key is needed when `visible` is still true or another request is waiting. The next
  // render then sets `isOpen` back to true at once, so the old sheet would stay mounted with its
  // old choice. Going from key 0 to key 1 replaces it.
  const closed = () => {
    setOpen(false);
    setCloseCount(closeCount + 1);
  };
  return <OpenSheet key={closeCount} latest={props} onClosed={closed} />;
}
ActionSheetView.displayName = 'IGNORE';
ActionSheetView.defaultProps = { useTemplate: true } as Partial<ActionSheetProps>;
ActionSheetView.dismissReason = dismissReason;

export const ActionSheet = asBaseComponent(ActionSheetView);

const styles = createStyles(() => ({
  list: { paddingBottom: Spacings.s4 },
  listBelowHeader: { paddingTop: Spacings.s3, paddingBottom: Spacings.s4 },
  grid: { paddingTop: Spacings.s8, paddingBottom: Spacings.s1, alignItems: 'center' },
  checkbox: { marginVertical: Spacings.s5, marginStart: Spacings.s5 },
}));
