import type { ScreenComponent } from '@vop/platform';
import type { ComponentType, ReactNode } from 'react';
import type { DeepLinkDefinition, ModeDefinition } from './links.ts';
import type { ObservableDefinition } from './Observable.ts';
import type { TabDescriptor } from './tabs.ts';

export interface ComponentDescriptor {
  id: string;
  /** Returns the screen. Use the platform's `lazyScreen` so that its code isn't loaded at startup. */
  generator: () => ScreenComponent;
  /** Passed to the screen through `provider`. */
  store?: unknown;
  provider?: StoreProvider;
  description?: string;
}

export type StoreProvider = ComponentType<{ store: any; children: ReactNode }>;

/** What `engine.invoke` calls for a method id. `EngineMethods` contains the type of each. */
export type EngineMethod = (...args: any[]) => unknown;

export interface MethodDescriptor {
  id: string;
  generator: () => EngineMethod;
  description?: string;
}

export type BroadcastListener = (...args: any[]) => void;

export interface ListenerDescriptor {
  /** A broadcast id. */
  id: string;
  callback: BroadcastListener;
}

export type BroadcastSender = (...args: unknown[]) => void;

/**
 * Everything is optional. A module is constructed once, without arguments. It can use `engine` from its constructor on,
 * but not at the top level of a file. The engine often calls the functions that return lists, so keep them fast.
 * Listeners and the `on…` hooks are only called once something in the module has been used. The engine doesn't wait for
 * these hooks. If one of the functions throws, the error is logged with the module's name, and the function is called
 * again the next time it is needed.
 */
export interface EngineModule {
  /** Only called in end-to-end tests. */
  __unsafe__initializeDemoModule?(config: unknown): void;
  components?(): ComponentDescriptor[];
  methods?(): MethodDescriptor[];
  /** Requires `prefix`. */
  listeners?(remove: (broadcastId: string) => void): ListenerDescriptor[];
  /** What the module's ids begin with. */
  prefix?(): string;
  registerBroadcasts?(createSender: (broadcastId: string, description?: string) => BroadcastSender): void;
  /** Maps service ids to the values that the module offers for them. */
  consumedServices?(): Record<string, unknown>;
  /** Maps service ids to functions that create the values. */
  consumedServicesFunctions?(): Record<string, () => unknown>;
  observables?(): Record<string, ObservableDefinition>;
  modes?(): Record<string, ModeDefinition>;
  deepLinks?(): DeepLinkDefinition[];
  /** If a module has both, `tabs` is not called. */
  getTabs?(): TabDescriptor[];
  tabs?(): TabDescriptor[];
  onLogin?(): unknown;
  onLogout?(): unknown;
  onAppSwitchToBackground?(): unknown;
  onAppSwitchToForeground?(): unknown;
  /** This hook and the next two are only called on the module that the app definition names as `platformModule`. */
  platformInit?(): unknown;
  platformOpenApp?(...args: unknown[]): unknown;
  platformSiteSelectScreenId?(): string;
}
