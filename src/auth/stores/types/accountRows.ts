/*
 * Types only: the shape of one account row, and a store that holds three optional rows, each
 * replaced through its own setter because the fields are readonly.
 */
import type { ReactNode } from "react";
import type { TranslationKey } from "@/content/i18n";
import type { AnalyticsEvent } from "@/core/analytics";
import type { NextRoute } from "@/core/navigation/routes";

/** A row of the account screens; other features add theirs. */
export interface AccountListItem {
  sectionTitleTx: TranslationKey;
  sectionTitleTxOptions?: Record<string, string | number>;
  /** Shown as it is. */
  subtitle?: string;
  /**
   * Takes a translation key, where `subtitle` takes finished text; the type allows both or
   * neither.
   */
  subtitleTx?: TranslationKey;
  subtitleTxOptions?: Record<string, string | number>;
  testID: string;
  /** Counted when the row is pressed. */
  analyticEvent?: AnalyticsEvent;
  navigationAction: NextRoute;
  chip?: { text: string; color?: string; textColor?: string };
  leftContent?: ReactNode;
}

export interface AccountStore {
  readonly subscriptionsListItem: AccountListItem | undefined;
  readonly notificationListItem: AccountListItem | undefined;
  readonly sendHelpListItem: AccountListItem | undefined;
  /**
   * The item may be left out, matching the `undefined` that the row's field allows.
   */
  setConfigureSubscriptionInfo(item?: AccountListItem): void;
  setConfigureNotificationInfo(item?: AccountListItem): void;
  setConfigureSendHelpInfo(item?: AccountListItem): void;
}
