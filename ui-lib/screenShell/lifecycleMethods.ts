import { isNil, noop, omitBy } from 'es-toolkit';

/** What a screen can hook into, by `registerLifecycleMethods`. */
export interface LifecycleMethods {
  /** Whether the close button of the screen's modal may close it. */
  shouldDismissModal(): boolean;
  /** That button was pressed. */
  onDismissModal(): void;
  /** The button has closed the modal. */
  modalDidDismiss(): void;
  onRegainConnectivity(): void;
}

export type RegisterLifecycleMethods = (methods: Partial<LifecycleMethods>) => void;

export function createLifecycle() {
  const methods: LifecycleMethods = {
    shouldDismissModal: () => true,
    onDismissModal: noop,
    modalDidDismiss: noop,
    onRegainConnectivity: noop,
  };
  const registerLifecycleMethods: RegisterLifecycleMethods = (given) =>
    void Object.assign(methods, omitBy(given, isNil));
  return { methods, registerLifecycleMethods };
}
