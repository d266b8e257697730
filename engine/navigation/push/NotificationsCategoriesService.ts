/*
 * Brings the system's notification categories in line with the server. Each fetch sends the locale
 * and the last known version, merges the reply with the stored categories, passes the result to
 * the system and stores it as the base for the next fetch.
 */
import { push } from '@vop/platform';
import { withQuery } from '../../base/url.ts';
import type { State } from '../../state/model/State.ts';
import type { VopFetch } from '../../state/network/VopFetch.ts';
import type { PersistenceService } from '../../state/storage/PersistenceService.ts';
import { coreI18n } from '../strings/coreI18n.ts';
import {
  type CategoriesReply,
  getCategoriesFromData,
  mergeCategories,
  type NotificationCategory,
  toPushCategory,
} from './notificationCategories.ts';
import { pingUrl } from './pingUrl.ts';

const STORAGE_KEY = 'NOTIFICATIONS_CATEGORIES_QUERY_DATA_KEY';

/**
 * Defined in the app itself and merged in after the server's categories on each successful update.
 */
const localCategory: NotificationCategory = {
  identifier: 'richNotificationRetry',
  actions: [{ identifier: 'retry', quickActionType: 'Button', actionTitle: 'Retry' }],
};

/**
 * The version belongs to the locale it was fetched for, so the two are stored together.
 */
interface QueryData {
  locale: string;
  version: string;
  categories: NotificationCategory[];
}

interface Services {
  persistenceService: Pick<PersistenceService, 'getItem' | 'asyncWrite'>;
  engineState: Pick<State, 'experiments'>;
  fetch: VopFetch['fetch'];
}

/** Updates the buttons that the system shows below notifications. */
export class NotificationsCategoriesService {
  constructor(private readonly services: Services) {}

  async getPersistentCategories() {
    return ((await this.readQueryData())?.categories ?? []).map(toPushCategory);
  }

  async fetchNewCategoriesFromServer() {
    const stored = await this.readQueryData();
    const locale = coreI18n.getLocale();
    let reply: CategoriesReply;
    try {
      // A version stored for 'en' is sent only while the locale is still 'en'. After a switch to
      // 'de' it is withheld, because it says nothing about the German texts.
      reply = await this.fetchCategories(locale, stored?.locale === locale ? stored.version : '');
    } catch (error) {
      console.error('__getJsonResponse failed with error', error);
      // The system and the storage keep their earlier categories, and the caller's promise still
      // resolves.
      return;
    }
    const { version, categories: fetched } = getCategoriesFromData(reply);
    const categories = mergeCategories(mergeCategories(stored?.categories ?? [], fetched), [localCategory]);
    push.setCategories(categories.map(toPushCategory));
    // The merged list is stored, not the bare reply, because the next merge starts from it.
    await this.services.persistenceService.asyncWrite(STORAGE_KEY, { locale, version, categories } satisfies QueryData);
  }

  private async fetchCategories(locale: string, lastKnownVersion: string): Promise<CategoriesReply> {
    const { engineState, fetch } = this.services;
    const response = await fetch(withQuery(pingUrl(engineState, 'quickActions'), { locale, lastKnownVersion }));
    // Turns an HTTP error into a rejection, so its body is never merged as categories.
    if (!response.ok) throw new Error(response.statusText);
    return response.json();
  }

  private readQueryData(): Promise<QueryData | null> {
    return this.services.persistenceService.getItem(STORAGE_KEY);
  }
}
