/** Whether the user has last pressed something or typed in a web view. */
export const isWebViewFocused = (): boolean => document.activeElement?.tagName === 'IFRAME';
