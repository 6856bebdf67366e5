/*
 * Describes the kinds of notifications and the buttons each one offers, and hands them to the
 * platform. The lists hold translation keys rather than texts; `createNotificationCategories`
 * turns them into buttons, leaving out those that need emergency help when the user hasn't set it
 * up.
 */
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { type NotificationButton, setNotificationKinds } from "@/platform/pushNotifications";
import { NotificationActionType, NotificationCategoryType } from "./types";

interface Offer {
  id: string;
  titleTx: TranslationKey;
  opensApp: boolean;
  /** Only for those who have set up emergency help. */
  needsSendHelp?: boolean;
}

/**
 * Shared by the kinds for help, motion and audio, so a change here shows on all three.
 */
const atCamera: readonly Offer[] = [
  { id: NotificationActionType.OPEN_LIVEVIEW, titleTx: "pushNotifications.openLiveView", opensApp: true },
  {
    id: NotificationActionType.SEND_HELP,
    titleTx: "pushNotifications.sendHelp",
    opensApp: true,
    needsSendHelp: true,
  },
];

/**
 * Ignoring is the one answer here that is marked as not opening the app.
 */
const atDoor: readonly Offer[] = [
  { id: NotificationActionType.ANSWER_DOORBELL, titleTx: "pushNotifications.answer", opensApp: true },
  { id: NotificationActionType.IGNORE_DOORBELL, titleTx: "pushNotifications.ignore", opensApp: false },
];

/** Of the analytics service's own notifications. */
const inAdvertisement: readonly Offer[] = [
  { id: "action_1", titleTx: "pushNotifications.back", opensApp: false },
  { id: "action_2", titleTx: "pushNotifications.next", opensApp: false },
  { id: "action_3", titleTx: "pushNotifications.viewInApp", opensApp: true },
];

const kinds = [
  { id: NotificationCategoryType.DEFAULT, name: "Default", offers: [] },
  { id: NotificationCategoryType.CHIME, name: "Chime", vibrates: true, offers: atDoor },
  { id: NotificationCategoryType.SEND_HELP, name: "Send Help", vibrates: true, offers: atCamera },
  { id: NotificationCategoryType.MOTION, name: "Motion", vibrates: true, offers: atCamera },
  { id: NotificationCategoryType.AUDIO, name: "Audio", vibrates: true, offers: atCamera },
  { id: "CTNotification", offers: inAdvertisement },
];

/** Tells the phone which kinds of notifications come, and what their buttons say in the language of now. */
export function createNotificationCategories({ hasSendHelp }: { hasSendHelp: boolean }): Promise<void> {
  // Passed as a function, so the titles are translated whenever it is called and not once
  // beforehand. With `hasSendHelp` false, `atCamera` shrinks from two buttons to the live view
  // alone, while `atDoor` keeps both.
  return setNotificationKinds(() =>
    kinds.map(({ offers, ...kind }) => ({
      ...kind,
      buttons: offers
        .filter(({ needsSendHelp }) => hasSendHelp || !needsSendHelp)
        .map(
          ({ id, titleTx, opensApp }): NotificationButton => ({ id, title: translate(titleTx), opensApp }),
        ),
    })),
  );
}
