import { isEqual } from 'es-toolkit';
import { useState } from 'react';

/**
 * A value that the user changes in a dialog and that counts once "Done" has confirmed it. The draft begins as
 * `toDraft` makes it of the value, and does so again after a dismissal and for a new value while the dialog is closed.
 */
export function useDraft<Value, Draft>(value: Value, toDraft: (value: Value) => Draft, onDone: (draft: Draft) => void) {
  const [isOpen, setOpen] = useState(false);
  const [known, setKnown] = useState(value);
  const [draft, setDraft] = useState(() => toDraft(value));
  if (!isOpen && !isEqual(known, value)) {
    setKnown(value);
    setDraft(toDraft(value));
  }
  return {
    draft,
    setDraft,
    isOpen,
    open: () => setOpen(true),
    done() {
      setOpen(false);
      onDone(draft);
    },
    dismiss() {
      setOpen(false);
      setDraft(toDraft(value));
    },
  };
}
