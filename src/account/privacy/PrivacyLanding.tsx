/*
 * Two rows that lead on from the privacy entry of the account pages: one opens the policy, the
 * other PrivacySettings. It holds no state; LinkRow gets the route and the event.
 */
import { AnalyticsEvent } from "@/core/analytics";
import { AccountPage, LinkRow } from "../AccountPage";

export function PrivacyLanding() {
  return (
    <AccountPage headerTx="privacy.headerTitle" testID="privacyLanding">
      <LinkRow
        event={AnalyticsEvent.PRIVACY_POLICY_TAP}
        testID="privacyLanding_privacyPolicy_listItem"
        titleTx="privacy.privacyPolicy"
        to="privacyPolicy"
      />
      <LinkRow
        event={AnalyticsEvent.PRIVACY_SETTINGS_TAP}
        testID="privacyLanding_privacySettings_listItem"
        titleTx="privacy.privacySettings"
        to="privacySettings"
      />
    </AccountPage>
  );
}
