export const ScreenConfig = {
  /** Whether screens use the theme of their business. */
  injectTheme: true,
};
