import { useInstantState } from '@vop/controls';
import { useState } from 'react';

/**
 * A value that the user changes in a dialog and that counts once "Done" has confirmed it. The draft begins at each
 * opening as `toDraft` makes it of the value.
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
