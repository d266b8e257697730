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
