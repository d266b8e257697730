/** Hears of every press on a touchable. The app puts its own `report` here, or nobody hears. */
export const pressReporter = {
  report(_nativeID: string, _event: 'press'): void {},
};
