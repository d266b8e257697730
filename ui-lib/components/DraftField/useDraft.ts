import { useInstantState } from '@vop/controls';
import { useState } from 'react';

/**
 * A value that the user edits in a dialog. Every time the dialog opens, `toDraft` creates a new draft from the value.
 */
export function useDraft<Value, Draft>(value: Value, toDraft: (value: Value) => Draft, onDone: (draft: Draft) => void) {
  const [isOpen, setOpen] = useState(false);
  const [draft, setDraft, newest] = useInstantState(() => toDraft(value));
  return {
    draft,
    setDraft,
    isOpen,
    open() {
      setDraft(toDraft(value));
      setOpen(true);
    },
    done() {
      setOpen(false);
      onDone(newest.current);
    },
    dismiss() {
      setOpen(false);
      setDraft(toDraft(value));
    },
  };
}
