/*
 * Makes a generator whose screen is drawn inside the store's provider.
 */
import type { ScreenComponent } from '@vop/platform';
import type { StoreProvider } from './engineModule.ts';

/** Wraps a module's screen in the store's provider. */
export const withStore =
  (generator: () => ScreenComponent, store: unknown, Provider: StoreProvider) => (): ScreenComponent => {
    const Screen = generator();
    // Copies the screen's static properties onto the wrapper, which would otherwise lack them.
    return Object.assign(
      (props: { passProps?: object }) => (
        <Provider store={store}>
          <Screen {...props} {...props.passProps} />
        </Provider>
      ),
      Screen,
    );
  };
