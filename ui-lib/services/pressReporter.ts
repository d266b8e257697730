/** Gets every press on a touchable. Does nothing until the app replaces `report`. */
export const pressReporter = {
  report(_nativeID: string, _event: 'press'): void {},
};
