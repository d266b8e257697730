import { isNil, noop, omitBy } from 'es-toolkit';

/** Methods that a screen can pass to `registerLifecycleMethods`. */
export interface LifecycleMethods {
  /** Return false to keep the modal open when its close button is pressed. */
  shouldDismissModal(): boolean;
  /** Called when the close button is pressed. */
  onDismissModal(): void;
  /** Called when the close button has closed the modal. */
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
