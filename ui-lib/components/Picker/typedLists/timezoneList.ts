/*
 * Builds the time zone records once. The labels are getters, so the cached list is still
 * translated at each reading.
 */
import { getAllTimezones, localeDatasetI18n } from '@vop/locale-dataset';
import { keyBy, once } from 'es-toolkit';

/** All time zones by id. */
export const getList = once(() =>
  keyBy(
    getAllTimezones().map(({ key, displayName }) => ({
      get label() {
        return localeDatasetI18n.i18n(displayName);
      },
      value: key,
    })),
    (item) => item.value,
  ),
);

export const getItemLabel = (item?: { label: string }) => item?.label;
