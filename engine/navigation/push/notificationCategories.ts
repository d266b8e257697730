import type { PushCategory } from '@vop/platform';

/** A button or text field below a notification. */
export interface NotificationAction {
  identifier: string;
  /** "TextInput" means a text field. */
  quickActionType?: string;
  actionTitle?: string;
  [field: string]: unknown;
}

export interface NotificationCategory {
  identifier: string;
  actions: NotificationAction[];
}

/** The push server's response: categories and actions by identifier. */
export interface CategoriesReply {
  version?: string;
  actionableNotifications?: Record<string, { actions?: Record<string, Partial<NotificationAction>> }>;
}

export function getCategoriesFromData(data?: CategoriesReply): { categories: NotificationCategory[]; version: string } {
  if (!data?.actionableNotifications || !data.version) return { categories: [], version: '' };
  const categories = Object.entries(data.actionableNotifications).map(([identifier, category]) => ({
    identifier,
    actions: Object.entries(category?.actions ?? {}).map(([id, action]) => ({ identifier: id, ...action })),
  }));
  return { categories: categories.filter(({ actions }) => actions.length > 0), version: data.version };
}

/** If both lists have a category with the same identifier, the second one wins. */
export function mergeCategories(first: NotificationCategory[], second: NotificationCategory[]): NotificationCategory[] {
  const merged = new Map([...first, ...second].map((category) => [category.identifier, category]));
  return [...merged.values()];
}

export const toPushCategory = ({ identifier, actions }: NotificationCategory): PushCategory => ({
  identifier,
  actions: actions.map((action) => ({
    identifier: action.identifier,
    title: action.actionTitle ?? '',
    authenticationRequired: false,
    textInput: action.quickActionType === 'TextInput' ? {} : undefined,
  })),
});
