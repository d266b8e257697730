/** Whether the focus has come by keys, and the browser therefore frames what has it. */
export const isFocusVisible = (): boolean => document.activeElement?.matches(':focus-visible') ?? false;
