import { instantStorage } from '@vop/platform';
import { isPlainObject } from 'es-toolkit';
import { type RefObject, useEffect, useRef } from 'react';
import type { FormValues } from './FormContext.ts';

const keyOf = (draftId: string) => JSON.stringify(`formDraft.${draftId}`);

/** Removes the drafts of all forms when their author signs out. */
export const removeFormDrafts = () => instantStorage.removeAll('"formDraft.');

/** Returns the saved values of a half-filled form, or an empty object. */
export function readDraft(draftId?: string): FormValues {
  if (!draftId) return {};
  try {
    const stored: unknown = JSON.parse(instantStorage.getItem(keyOf(draftId)) ?? '{}');
    return isPlainObject(stored) ? (stored as FormValues) : {};
  } catch {
    return {};
  }
}

interface DraftProps {
  draftId?: string;
  isConnected: boolean;
  /** The form's current values. */
  values: RefObject<FormValues>;
}

/** Saves a half-filled form on the device. */
export function useFormDraft({ draftId, isConnected, values }: DraftProps) {
  function write() {
    if (draftId) instantStorage.setItem(keyOf(draftId), JSON.stringify(values.current));
  }
  function autosave() {
    try {
      write();
    } catch (error) {
      console.error('Cannot save the draft of a form', error);
    }
  }

  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (wasConnected.current && !isConnected) autosave();
    wasConnected.current = isConnected;
  });

  return {
    /** Rejects if the device can't save it. */
    saveDraft: async () => write(),
    /** Call this on every change, since a phone may close the app at any time. Not on unmount: the user may be signing out. */
    autosave,
  };
}
