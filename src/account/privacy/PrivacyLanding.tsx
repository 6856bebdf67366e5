import { ListItem } from "@/components";
import { AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { AccountPage } from "../AccountPage";
import { logTap } from "../logTap";

export function PrivacyLanding() {
  const navigation = useAppNavigation();
  return (
    <AccountPage headerTx="privacy.headerTitle" testID="privacyLanding">
      <ListItem
        onPress={() => {
          logTap(AnalyticsEvent.PRIVACY_POLICY_TAP);
          navigation.navigate("privacyPolicy");
        }}
        testID="privacyLanding_privacyPolicy_listItem"
        titleTx="privacy.privacyPolicy"
      />
      <ListItem
        onPress={() => {
          logTap(AnalyticsEvent.PRIVACY_SETTINGS_TAP);
          navigation.navigate("privacySettings");
        }}
        testID="privacyLanding_privacySettings_listItem"
        titleTx="privacy.privacySettings"
      />
    </AccountPage>
  );
}
