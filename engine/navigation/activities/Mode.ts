/*
 * Works out which mode applies to a matched link and turns it into a tab, underlying screens and
 * flags. The definition's own mode comes first, then the default mode if the payload names a
 * business. The tab is resolved once at creation, while the screens are requested from the module
 * on each read.
 */
import type { ModeDefinition, StackScreen } from '../../modules/links.ts';
import type { ModuleManager } from '../../modules/ModuleManager.ts';
import type { ModulesAPIHelper } from '../../modules/ModulesAPIHelper.ts';
import type { TabDescriptor } from '../../modules/tabs.ts';
import type { TabSelectionListener } from '../TabSelectionListener.ts';
import type { LinkMatch } from './ActivityMatcher.ts';

interface ModeSource {
  linkMatch: LinkMatch;
  modeDefinition: ModeDefinition;
  tab?: TabDescriptor;
}

/** Determines where an activity's screens open: in which tab, and on top of which screens. */
export class Mode {
  readonly tab?: TabDescriptor;
  readonly blockLinkScreens: boolean;
  readonly shouldPopToRoot: boolean;
  readonly allowLoggedOut: boolean;

  constructor(private readonly source: ModeSource) {
    const { blockLinkScreens = false, shouldPopToRoot = false, allowLoggedOut = false } = source.modeDefinition;
    this.tab = source.tab;
    this.blockLinkScreens = blockLinkScreens;
    this.shouldPopToRoot = shouldPopToRoot;
    this.allowLoggedOut = allowLoggedOut;
  }

  get screens(): StackScreen[] {
    // Uses the match's payload as it is at the time of the read, so a replaced business id is
    // taken into account.
    return this.source.modeDefinition.screens?.(this.source.linkMatch.payload) ?? [];
  }
}

interface ModeCreatorServices {
  moduleManager: Pick<ModuleManager, 'getMode' | 'getTabs'>;
  modulesAPIHelper: Pick<ModulesAPIHelper, 'getDefaultMode'>;
  tabSelectionListener: Pick<TabSelectionListener, 'getCurrentTabId'>;
}

export class ModeCreator {
  constructor(private readonly services: ModeCreatorServices) {}

  create(linkMatch: LinkMatch): Mode | undefined {
    const { moduleManager, tabSelectionListener } = this.services;
    const modeDefinition = this.findDefinition(linkMatch);
    if (!modeDefinition) return undefined;
    // CURRENT_TAB means the tab selected now, not the one selected when the screens open. The tabs
    // must be registered by then, because the listener throws otherwise.
    const tabId =
      modeDefinition.tabId === 'CURRENT_TAB' ? tabSelectionListener.getCurrentTabId() : modeDefinition.tabId;
    // An unknown id leaves the tab undefined, and the launcher then uses the first one.
    const tab = moduleManager.getTabs().find(({ id }) => id === tabId);
    return new Mode({ linkMatch, modeDefinition, tab });
  }

  private findDefinition({ matchingDefinition, payload }: LinkMatch): ModeDefinition | undefined {
    const { moduleManager, modulesAPIHelper } = this.services;
    const ownMode = matchingDefinition?.mode && moduleManager.getMode(matchingDefinition.mode);
    // A mode id that the module manager doesn't know falls through to the default.
    if (ownMode) return ownMode;
    // With the pattern 'orders/:metaSiteId', 'orders/b1' can get the default mode, but a plain
    // 'chat' without a business gets none.
    const defaultMode = payload.metaSiteId && modulesAPIHelper.getDefaultMode();
    return defaultMode ? moduleManager.getMode(defaultMode) : undefined;
  }
}
