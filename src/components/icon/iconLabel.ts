/*
 * Finds the spoken words for an icon by way of a translation key, translating at each call rather
 * than when the module loads.
 */
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";

const LABELS: Partial<Record<IconName, TranslationKey>> = {
  add: "cards.add",
  addItem: "cards.add",
  back: "common.back",
  browser: "components.browser.openOutside",
  cancel: "common.close",
  chevronLeft: "common.back",
  chevronRight: "common.next",
  deleteIcon: "activityList.delete.delete",
  edit: "common.edit",
  filterStandard: "filterSelect.filterPlaceholder",
  reset: "common.reload",
  settings: "liveView.settings",
  share: "activityList.share",
};

/** What a screen reader says for a button that shows nothing but this icon. */
export function iconLabel(name: IconName | undefined): string | undefined {
  // A missing name and a name without an entry both end as undefined, so `translate` is never
  // called without a key.
  const key = name && LABELS[name];
  return key && translate(key);
}
