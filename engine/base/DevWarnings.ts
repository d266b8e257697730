/** Warnings that only developers see. */
export const DevWarnings = {
  isDev: false,
  setIsDev(isDev: boolean) {
    DevWarnings.isDev = isDev;
  },
  showDevWarning(text: string) {
    if (DevWarnings.isDev) console.warn(text);
  },
};
