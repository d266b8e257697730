import { useLatest } from '@vop/controls';
import { type SetStateAction, useState } from 'react';

/**
 * A value that the user changes in a dialog and that counts once "Done" has confirmed it. The draft begins at each
 * opening as `toDraft` makes it of the value.
 */
export function useDraft<Value, Draft>(value: Value, toDraft: (value: Value) => Draft, onDone: (draft: Draft) => void) {
  const [isOpen, setOpen] = useState(false);
  const [draft, setDraft] = useState(() => toDraft(value));
  const newest = useLatest(draft);

  function change(next: SetStateAction<Draft>) {
    newest.current = next instanceof Function ? next(newest.current) : next;
    setDraft(newest.current);
  }

  return {
    draft,
    setDraft: change,
    isOpen,
    open() {
      change(toDraft(value));
      setOpen(true);
    },
    done() {
      setOpen(false);
      // A wheel may have turned since the dialog was last drawn.
      onDone(newest.current);
    },
    dismiss() {
      setOpen(false);
      change(toDraft(value));
    },
  };
}
