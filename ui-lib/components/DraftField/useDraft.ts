import { useLatest } from '@vop/controls';
import { isEqual } from 'es-toolkit';
import { type SetStateAction, useState } from 'react';

/**
 * A value that the user changes in a dialog and that counts once "Done" has confirmed it. The draft begins as
 * `toDraft` makes it of the value, and does so again after a dismissal and when the dialog opens for a new value.
 */
export function useDraft<Value, Draft>(value: Value, toDraft: (value: Value) => Draft, onDone: (draft: Draft) => void) {
  const [isOpen, setOpen] = useState(false);
  const [start, setStart] = useState(() => toDraft(value));
  const [draft, setDraft] = useState(start);
  const newest = useLatest(draft);

  function begin(next: Draft) {
    setStart(next);
    setDraft(next);
  }

  return {
    draft,
    setDraft(change: SetStateAction<Draft>) {
      // A wheel may turn on while the dialog closes.
      if (!isOpen) return;
      newest.current = change instanceof Function ? change(newest.current) : change;
      setDraft(newest.current);
    },
    isOpen,
    open() {
      const next = toDraft(value);
      if (!isEqual(next, start)) begin(next);
      setOpen(true);
    },
    done() {
      setOpen(false);
      onDone(newest.current);
    },
    dismiss() {
      setOpen(false);
      begin(toDraft(value));
    },
  };
}
