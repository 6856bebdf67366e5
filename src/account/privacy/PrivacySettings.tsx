/*
 * Lists the phone permissions the app uses, shows whether each is granted, and leads to account
 * deletion from the footer. The read function asks for the statuses one by one and gathers the
 * answers in the granted set, from which the rows take their subtitle. It runs on mount, is handed
 * over as the app-resumed handler, and runs again after a permission request. The change function
 * lets the permission's current state decide between asking again and sending the user to the
 * system's page.
 */
import { useCallback, useEffect, useState } from "react";
import { useAppState } from "@/common/useAppState";
import { Button, ListItem } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { Permissions, PermissionsManager } from "@/core/permissions";
import { Alert } from "@/platform/alert";
import { HAS_SETTINGS_PAGE, openSettings } from "@/platform/linking";
import type { PermissionId } from "@/platform/permissions";
import { AccountPage } from "../AccountPage";

/**
 * One row of the page. The event is logged on a tap and is also built into the test IDs of the row
 * and its button, so changing it changes those IDs too.
 */
interface PermissionRow {
  permission: PermissionId;
  titleTx: TranslationKey;
  event: AnalyticsEvent;
}

/**
 * The order here is the order on the page. The list lives outside the component, so read can loop
 * over it without naming it as a dependency.
 */
const rows: readonly PermissionRow[] = [
  {
    permission: Permissions.LOCATION,
    titleTx: "privacy.locationForPairing",
    event: AnalyticsEvent.CHANGE_LOCATION_PERMISSION_TAP,
  },
  {
    permission: Permissions.MICROPHONE,
    titleTx: "privacy.microphoneForLiveView",
    event: AnalyticsEvent.CHANGE_MICROPHONE_PERMISSION_TAP,
  },
  {
    permission: Permissions.PHOTO,
    titleTx: "privacy.photosForActivity",
    event: AnalyticsEvent.CHANGE_PHOTO_PERMISSION_TAP,
  },
];

/** What the phone lets the app do, and the way to the end of the account. */
export function PrivacySettings() {
  const navigation = useAppNavigation();
  const { setAppResumedHandler } = useAppState();
  // Starts empty, so a row says disabled until its first answer arrives.
  const [granted, setGranted] = useState<ReadonlySet<PermissionId>>(new Set());

  // Starts the lookups side by side without waiting for them, so the answers may come in any
  // order. A failed lookup is logged and leaves that permission as it was last known, while the
  // others still update.
  const read = useCallback(() => {
    for (const { permission } of rows) {
      PermissionsManager.getPermissionStatus(permission)
        .then(PermissionsManager.determineStatus)
        .then((isGranted) =>
          setGranted((known) => {
            // Building on the latest set keeps answers that arrived a moment earlier; building on
            // the set of the render would drop them. The copy is needed because React skips a
            // state update that hands back the same object.
            const next = new Set(known);
            if (isGranted) next.add(permission);
            else next.delete(permission);
            return next;
          }),
        )
        .catch((error: unknown) => logger.error("Failed to read the permission:", permission, error));
    }
  }, []);
  // Since read keeps its identity between renders, this runs once on mount and not after each
  // answer.
  useEffect(read, [read]);
  // The user may come back from the system's settings.
  setAppResumedHandler(read);

  // Reads the whole list again after the request, whatever the user answered, so the subtitle
  // comes from the permission's status and not from the request's result.
  const request = (permission: PermissionId) =>
    PermissionsManager.request(permission)
      .then(read)
      .catch((error: unknown) => logger.error("Failed to request permission for: ", permission, error));
  // Where there is no settings page to open, as the message key suggests for a browser, the user
  // is told where to make the change instead.
  const openSystemPage = () => {
    if (!HAS_SETTINGS_PAGE) Alert.alert("", translate("privacy.changeInBrowser"));
    else openSettings().catch((error: unknown) => logger.error("Failed to open the settings:", error));
  };
  const change = ({ permission, event }: PermissionRow) => {
    Analytics.logTimedEvent(event);
    // A permission that is granted or finally denied is changed on the system's page, so both
    // answers lead there. The one in between, denied before but still open to a question, is
    // requested from within the app.
    PermissionsManager.check(permission, {
      onGranted: openSystemPage,
      onDenied: openSystemPage,
      onPreviouslyDenied: () => void request(permission),
    });
  };

  return (
    <AccountPage
      headerTx="privacy.privacySettings"
      footer={
        <Button
          onPress={() => navigation.navigate("deleteAccount")}
          preset="dangerInverse"
          testID="privacySettings_deleteAccount_button"
          tx="privacy.deleteAccount.deleteAccount"
        />
      }
      testID="privacySettings"
    >
      {rows.map((row) => (
        <ListItem
          key={row.titleTx}
          rightContent={
            <Button
              onPress={() => change(row)}
              preset="secondary"
              testID={`privacySettings_${row.event}_button`}
              tx="privacy.change"
            />
          }
          subtitleTx={granted.has(row.permission) ? "privacy.enabled" : "privacy.disabled"}
          testID={`privacySettings_${row.event}_listItem`}
          titleNumberOfLines={2}
          titleTx={row.titleTx}
        />
      ))}
    </AccountPage>
  );
}
