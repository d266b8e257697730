import { type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';

/**
 * Like `useImperativeHandle`, but always with the same object. Otherwise a caller that passes a state setter as `ref`
 * would cause an endless loop of renders.
 */
export function useHandle<Handle extends object>(ref: Ref<Handle> | undefined, members: Handle) {
  const [handle] = useState(() => ({ ...members }));
  useLayoutEffect(() => void Object.assign(handle, members));
  useImperativeHandle(ref, () => handle, [handle]);
}
