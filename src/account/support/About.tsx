import { observer } from "mobx-react-lite";
import { ListItem, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { AnalyticsEvent } from "@/core/analytics";
import { useStores } from "@/core/rootStore";
import { getAppVersion, getBuildNumber } from "@/platform/deviceInfo";
import { AccountPage, LinkRow } from "../AccountPage";

export const About = observer(function About() {
  // A config without a brand name puts an empty string into the title's translation instead of
  // undefined.
  const { brandName = "" } = useStores().configStore;
  const { cm, spacing } = useTheme();
  return (
    <AccountPage headerTx="about.headerTitle" testID="about">
      <ListItem
        subtitleTx="about.versionInfo"
        subtitleTxOptions={{ versionNumber: getAppVersion(), buildNumber: getBuildNumber() }}
        testID="about_version_listItem"
        titleTx="about.brand"
        titleTxOptions={{ brand: brandName }}
      />
      <LinkRow
        event={AnalyticsEvent.TERMS_OF_SERVICE_TAP}
        testID="about_termsOfService_listItem"
        titleTx="about.termsOfService"
        to="termsOfService"
      />
      <LinkRow
        event={AnalyticsEvent.ACCOUNT_PRIVACY_TAP}
        testID="about_privacy_listItem"
        titleTx="about.privacy"
        to="privacyLanding"
      />
      <Text
        preset="subtitle"
        tx="about.copyright"
        txOptions={{ year: new Date().getFullYear() }}
        style={{ color: cm.onsurfacevariant, margin: spacing.sizes[2], marginTop: spacing.sizes[5] }}
      />
    </AccountPage>
  );
});
