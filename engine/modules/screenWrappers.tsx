import { loadStrings } from '@vop/localization';
import type { ScreenComponent } from '@vop/platform';
import type { StoreProvider } from './engineModule.ts';

/** Puts the store's provider around a module's screen. */
export const withStore =
  (generator: () => ScreenComponent, store: unknown, Provider: StoreProvider) => (): ScreenComponent => {
    const Screen = generator();
    return Object.assign(
      (props: { passProps?: object }) => (
        <Provider store={store}>
          <Screen {...props} {...props.passProps} />
        </Provider>
      ),
      Screen,
    );
  };

/** The code of a lazy screen may bring a string table of its own, which must be there when the screen is drawn. */
export function withStrings(Screen: ScreenComponent): ScreenComponent {
  const { preload } = Screen;
  if (!preload) return Screen;
  return Object.assign((props: object) => <Screen {...props} />, Screen, {
    preload: async () => {
      const loaded = await preload();
      await loadStrings();
      return loaded;
    },
  });
}
