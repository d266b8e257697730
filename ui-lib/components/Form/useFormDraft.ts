import { useLatest } from '@vop/controls';
import { deviceStorage } from '@vop/platform';
import { isPlainObject } from 'es-toolkit';
import { type RefObject, useEffect, useRef } from 'react';
import type { FormValues } from './FormContext.ts';

const keyOf = (draftId: string) => JSON.stringify(`formDraft.${draftId}`);

async function read(draftId: string): Promise<FormValues> {
  const stored: unknown = JSON.parse((await deviceStorage.getItem(keyOf(draftId))) ?? '{}');
  return isPlainObject(stored) ? (stored as FormValues) : {};
}

interface DraftProps {
  draftId?: string;
  isConnected: boolean;
  /** The form's values at any moment. */
  values: RefObject<FormValues>;
  onRead(values: FormValues): void;
}

/**
 * Keeps a half-filled form on the device. Every change is written at once: a page that goes waits for nothing, and a
 * phone may end the app without a word. But nothing is written before the stored draft has been read: a write that is
 * asked for earlier would put the initial values in its place, and waits.
 */
export function useFormDraft({ draftId, isConnected, values, onRead }: DraftProps) {
  const draft = useRef<FormValues>({});
  const reading = useRef<Promise<void>>(undefined);
  const isCleared = useRef(false);

  async function write(): Promise<void> {
    if (!draftId) return;
    // Without a reading to wait for the store is asked at once: the next form may read it in the same moment.
    if (reading.current) await reading.current;
    const record = { ...draft.current, ...values.current };
    await deviceStorage.setItem(keyOf(draftId), JSON.stringify(record));
    draft.current = record;
  }
  const writeSoon = useLatest(() => {
    write().catch((error: unknown) => console.error('Cannot keep the draft of a form', error));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: read once, written a last time when the form goes.
  useEffect(() => {
    if (!draftId) return;
    reading.current = read(draftId)
      .then(
        (stored) => {
          if (isCleared.current) return;
          draft.current = { ...values.current, ...stored };
          onRead(draft.current);
        },
        () => {},
      )
      .finally(() => {
        reading.current = undefined;
      });
    return () => writeSoon.current();
  }, []);

  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (wasConnected.current && !isConnected) writeSoon.current();
    wasConnected.current = isConnected;
  }, [isConnected, writeSoon]);

  return {
    saveDraft: write,
    saveSoon: () => writeSoon.current(),
    /** A draft that is still being read no longer counts either. */
    forget(initialValues: FormValues) {
      isCleared.current = true;
      draft.current = initialValues;
    },
  };
}
