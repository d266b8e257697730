import { push } from '@vop/platform';
import { withQuery } from '../../core/index.ts';
import type { PersistenceService } from '../../state/index.ts';
import { coreI18n } from '../strings/index.ts';
import {
  type CategoriesReply,
  getCategoriesFromData,
  mergeCategories,
  type NotificationCategory,
  toPushCategory,
} from './notificationCategories.ts';
import { pingUrl } from './pingUrl.ts';

const STORAGE_KEY = 'NOTIFICATIONS_CATEGORIES_QUERY_DATA_KEY';

const localCategory: NotificationCategory = {
  identifier: 'richNotificationRetry',
  actions: [{ identifier: 'retry', quickActionType: 'Button', actionTitle: 'Retry' }],
};

interface QueryData {
  locale: string;
  version: string;
  categories: NotificationCategory[];
}

async function fetchCategories(locale: string, lastKnownVersion: string): Promise<CategoriesReply> {
  const response = await engine.fetch(withQuery(pingUrl('quickActions'), { locale, lastKnownVersion }));
  if (!response.ok) throw new Error(response.statusText);
  return response.json();
}

/** Keeps the buttons current that the system shows under notifications. */
export class NotificationsCategoriesService {
  private readonly persistenceService: Pick<PersistenceService, 'getItem' | 'asyncWrite'>;

  constructor({ persistenceService }: { persistenceService: NotificationsCategoriesService['persistenceService'] }) {
    this.persistenceService = persistenceService;
  }

  async getPersistentCategories() {
    return ((await this.readQueryData())?.categories ?? []).map(toPushCategory);
  }

  async fetchNewCategoriesFromServer() {
    const stored = await this.readQueryData();
    const locale = coreI18n.getLocale();
    let reply: CategoriesReply;
    try {
      reply = await fetchCategories(locale, stored?.locale === locale ? stored.version : '');
    } catch (error) {
      console.error('__getJsonResponse failed with error', error);
      return;
    }
    const { version, categories: fetched } = getCategoriesFromData(reply);
    const categories = mergeCategories(mergeCategories(stored?.categories ?? [], fetched), [localCategory]);
    push.setCategories(categories.map(toPushCategory));
    await this.persistenceService.asyncWrite(STORAGE_KEY, { locale, version, categories } satisfies QueryData);
  }

  private readQueryData(): Promise<QueryData | null> {
    return this.persistenceService.getItem(STORAGE_KEY);
  }
}
