/** Whether the browser shows a focus ring, because the user navigates by keyboard. */
export const isFocusVisible = (): boolean => document.activeElement?.matches(':focus-visible') ?? false;
