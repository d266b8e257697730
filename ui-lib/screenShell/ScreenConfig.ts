export const ScreenConfig = {
  /** Whether a screen takes the colours of the business that it is opened for. */
  injectTheme: true,
};
