/*
 * Shows the name, address, email and phone number from the stores, with links to the pages that
 * edit them, to the sign-in settings and to signing out. The component observes the stores, so a
 * change made on an edit page shows here without being passed back. The facts are first gathered
 * in a list and then drawn as rows, where a missing handler makes a row that leads nowhere.
 * Signing out goes through a question, and the store's logout flag then replaces the button with a
 * loading indicator.
 */
import { parsePhoneNumberFromString } from "libphonenumber-js";
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { returnToSignIn, useFreshAccount } from "@/auth";
import { ListItem, LoadingIndicator } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { BRIMVALE } from "@/core/enums";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { AccountPage, SectionTitle } from "../AccountPage";

/**
 * One row of the information section. A missing value leaves the subtitle empty, and isFaulty
 * draws the value in the error colour.
 */
interface Fact {
  titleTx: TranslationKey;
  value?: string;
  isFaulty?: boolean;
  onPress?: () => void;
}

const styles = StyleSheet.create({ signOut: { marginTop: 32 } });

/** Who the user is to the cloud, and the ways to change that. */
export const AccountInfo = observer(function AccountInfo() {
  const { accountStore, authenticationStore, configStore, locationStore } = useStores();
  const { profile, attemptingLogout } = authenticationStore;
  // Present when the store offers a further row; its texts, test ID and navigation action come
  // from there, so this page doesn't know where the row leads.
  const { sendHelpListItem } = accountStore;
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  // Serves twice: it decides whether an unverified number is marked in the error colour here, and
  // it goes along to the update page as a parameter. For the brand BRIMVALE both are off.
  const verifyPhoneNumber = configStore.brand !== BRIMVALE;
  useFreshAccount();

  // The place in this list ends up in the test ID. With several locations enabled the address row
  // drops out, so the phone row is accountInfo_infoItem2 instead of accountInfo_infoItem3. The
  // phone number is parsed without a default country: +12025550123 shows as +1 202 555 0123, while
  // a number without its country code, or none at all, gives no subtitle.
  const facts: Fact[] = [
    {
      titleTx: "accountInfo.name",
      value: profile?.fullName,
      onPress: () => {
        Analytics.logTimedEvent(AnalyticsEvent.EDIT_ACCOUNT_NAME_TAP);
        navigation.navigate("editName");
      },
    },
    ...(configStore.multiLocation?.multiLocationEnabled
      ? []
      : [
          {
            titleTx: "accountInfo.address" as const,
            value: locationStore.primaryLocation?.displayAddress,
            // This edits the primary location's address. When several locations are enabled there
            // is no single address to show, hence the condition around the row.
            onPress: () => navigation.navigate("editAddress"),
          },
        ]),
    { titleTx: "accountInfo.email", value: profile?.email },
    {
      titleTx: "accountInfo.phone",
      value: parsePhoneNumberFromString(profile?.phoneNumber ?? "")?.formatInternational(),
      isFaulty: verifyPhoneNumber && !profile?.phoneNumberVerified,
      onPress: () => {
        Analytics.logTimedEvent(AnalyticsEvent.EDIT_PHONE_NUMBER_TAP);
        navigation.navigate("contactPhoneNumberUpdate", { verifyPhoneNumber });
      },
    },
  ];

  // Nothing happens until the user confirms; the cancel button has no handler and just closes the
  // alert. Whether signing out is under way is read from the store's attemptingLogout and not kept
  // here.
  const askToSignOut = () =>
    Alert.alert(translate("login.signOut"), translate("login.signOutWarning"), [
      { text: translate("login.cancel"), style: "cancel" },
      { text: translate("login.signOut"), onPress: () => void returnToSignIn(authenticationStore) },
    ]);

  return (
    <AccountPage headerTx="accountInfo.headerTitle" testID="accountInfo">
      <SectionTitle tx="accountInfo.information" />
      {facts.map(({ titleTx, value, isFaulty, onPress }, index) => (
        <ListItem
          key={titleTx}
          onPress={onPress}
          subtitle={value}
          subtitleNumberOfLines={0}
          subtitleStyle={isFaulty && { color: cm.error.surface }}
          testID={`accountInfo_infoItem${index}`}
          titleTx={titleTx}
        />
      ))}
      <SectionTitle tx="accountInfo.settings" />
      <ListItem
        onPress={() => {
          Analytics.logTimedEvent(AnalyticsEvent.SIGN_IN_SETTINGS_TAP);
          // Push adds a new screen on top of this one, so going back returns here.
          navigation.push("signInSettings");
        }}
        testID="accountInfo_settingsItem0"
        titleTx="accountInfo.signIn"
      />
      {sendHelpListItem && (
        <>
          <SectionTitle tx="accountInfo.advancedSettings" />
          <ListItem
            onPress={() => navigation.dispatch(sendHelpListItem.navigationAction)}
            subtitleTx={sendHelpListItem.subtitleTx}
            subtitleTxOptions={sendHelpListItem.subtitleTxOptions}
            testID={sendHelpListItem.testID}
            titleTx={sendHelpListItem.sectionTitleTx}
          />
        </>
      )}
      {attemptingLogout ? (
        <LoadingIndicator absolute={false} />
      ) : (
        <IdentifiedButton
          onPress={askToSignOut}
          preset="dangerInverse"
          style={styles.signOut}
          testID="accountInfo_signOut_button"
          tx="login.signOut"
        />
      )}
    </AccountPage>
  );
});
