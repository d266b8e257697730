import { layout } from './layout.ts';
import type { PropsOf, ScreenProps } from './screenProps.ts';
import { screens } from './screens.ts';
import type { Options } from './types.ts';

/** The props can be left out if none are required. */
type ScreenArguments<Props> =
  Partial<Props> extends Props ? [passProps?: Props, options?: Options] : [passProps: Props, options?: Options];

/** Only declared screens, so that the compiler finds mistyped ids. */
type ScreenId = keyof ScreenProps & string;

/** Opens a screen above all others, in its own stack. */
export const showModal = <Id extends ScreenId>(
  id: Id,
  ...[passProps, options]: ScreenArguments<PropsOf<Id>>
): Promise<void> => screens.showModal(layout.stack([layout.screen<string>(id, { passProps, options })]));

/** Opens a screen on top of the one with the id `componentId`. */
export const pushScreen = <Id extends ScreenId>(
  componentId: string,
  id: Id,
  ...[passProps, options]: ScreenArguments<PropsOf<Id>>
): Promise<void> => screens.push(componentId, layout.screen<string>(id, { passProps, options }));
