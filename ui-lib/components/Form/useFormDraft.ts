import { instantStorage } from '@vop/platform';
import { isPlainObject } from 'es-toolkit';
import { type RefObject, useEffect, useRef } from 'react';
import type { FormValues } from './FormContext.ts';

const keyOf = (draftId: string) => JSON.stringify(`formDraft.${draftId}`);

/** Removes the drafts of all forms when their author signs out. */
export const removeFormDrafts = () => instantStorage.removeAll('"formDraft.');

/** What a form was left with, or nothing. */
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
  /** The form's values at any moment. */
  values: RefObject<FormValues>;
}

/** Keeps a half-filled form on the device. */
export function useFormDraft({ draftId, isConnected, values }: DraftProps) {
  function write() {
    if (draftId) instantStorage.setItem(keyOf(draftId), JSON.stringify(values.current));
  }
  function keep() {
    try {
      write();
    } catch (error) {
      console.error('Cannot keep the draft of a form', error);
    }
  }

  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (wasConnected.current && !isConnected) keep();
    wasConnected.current = isConnected;
  });

  return {
    /** Fails when the device cannot keep it. */
    saveDraft: async () => write(),
    /** Call this on every change, since a phone may close the app at any time. Not on unmount: the user may be signing out. */
    keep,
  };
}
