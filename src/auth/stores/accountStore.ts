/*
 * Keeps three optional list rows in volatile state, which snapshots leave out, and gives each its
 * own action, which replaces the row or, called without an item, empties it.
 */
import { types } from "mobx-state-tree";
import type { AccountListItem } from "./types";

interface Rows {
  subscriptionsListItem: AccountListItem | undefined;
  notificationListItem: AccountListItem | undefined;
  sendHelpListItem: AccountListItem | undefined;
}

/** Rows that other features add to the account screens. */
export const AccountStoreModel = types
  .model("AccountStore")
  .volatile(
    (): Rows => ({
      subscriptionsListItem: undefined,
      notificationListItem: undefined,
      sendHelpListItem: undefined,
    }),
  )
  .actions((self) => {
    // Binds the row's name once, so each action below takes only the item.
    const setter = (row: keyof Rows) => (item?: AccountListItem) => {
      self[row] = item;
    };
    return {
      setConfigureSubscriptionInfo: setter("subscriptionsListItem"),
      setConfigureNotificationInfo: setter("notificationListItem"),
      setConfigureSendHelpInfo: setter("sendHelpListItem"),
    };
  });
