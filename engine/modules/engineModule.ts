import type { ScreenComponent } from '@vop/platform';
import type { ComponentType, ReactNode } from 'react';
import type { DeepLinkDefinition, ModeDefinition } from './links.ts';
import type { ObservableDefinition } from './Observable.ts';
import type { TabDescriptor } from './tabs.ts';

export interface ComponentDescriptor {
  id: string;
  /** Gives the screen; `lazyScreen` of the platform keeps its code out of the start. */
  generator: () => ScreenComponent;
  /** Handed to the screen through `provider`. */
  store?: unknown;
  provider?: StoreProvider;
  description?: string;
}

export type StoreProvider = ComponentType<{ store: any; children: ReactNode }>;

/** What `engine.invoke` runs for a method id. `EngineMethods` has the type of each. */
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
 * What a module's class may have. It is constructed without arguments twice: when the app starts, before there is an
 * `engine`, only to list what the module offers, and when something of the module is first needed. The second one lives
 * as long as the app. What the hooks return is not waited for.
 */
export interface EngineModule {
  /** Only in end-to-end test runs. */
  __unsafe__initializeDemoModule?(config: unknown): void;
  components?(): ComponentDescriptor[];
  methods?(): MethodDescriptor[];
  /** Needs `prefix`. Broadcasts never create a module, so only an existing one hears them. */
  listeners?(remove: (broadcastId: string) => void): ListenerDescriptor[];
  /** What the module's ids begin with. */
  prefix?(): string;
  registerBroadcasts?(createSender: (broadcastId: string, description?: string) => BroadcastSender): void;
  /** Service id to a value offered for it. */
  consumedServices?(): Record<string, unknown>;
  /** Service id to a function that makes the value. */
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
