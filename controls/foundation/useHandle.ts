import { type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';

/**
 * Gives a caller the same handle for good, whose members are always the newest. With a new one at each drawing, a state
 * setter as the `ref` would draw the caller, and so the component, again and again.
 */
export function useHandle<Handle extends object>(ref: Ref<Handle> | undefined, members: Handle) {
  const [handle] = useState(() => ({ ...members }));
  useLayoutEffect(() => void Object.assign(handle, members));
  useImperativeHandle(ref, () => handle, [handle]);
}
