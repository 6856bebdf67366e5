/*
 * Shows the phone number and the primary home's address that a call would use, each with a way to
 * edit it and, beneath, what is wrong with it. Nothing is loaded or kept here: the values come
 * straight from the stores, and as an observer the page shows a change made on the pages it leads
 * to. The phone's check and its way to edit come from the hook that the confirmation of a call
 * uses too.
 */
import { parsePhoneNumberFromString } from "libphonenumber-js";
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { BackHeader, Image, ListItem, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { findAddressProblem } from "../addressRules";
import { Problem } from "./Problem";
import { useCallerPhone } from "./useCallerPhone";

const styles = StyleSheet.create({
  picture: { alignSelf: "center" },
  heading: { textTransform: "uppercase" },
  edit: { width: 24, height: 24 },
  warning: { textAlign: "center" },
});

/** Whom an agent calls and where help is sent to, once it is set up. */
export const SendHelpDetailsPage = observer(function SendHelpDetailsPage() {
  const { authenticationStore, locationStore } = useStores();
  const { images, spacing } = useTheme();
  const pictureSize = useFittingSquare(240);
  const navigation = useAppNavigation();
  const { primaryLocation } = locationStore;
  const { editPhone, phoneProblem } = useCallerPhone();
  // A home without an address is checked as an empty one, so that the missing lines can be named.
  // Without a home there is nothing to check, and no problem is shown.
  const addressProblem = primaryLocation && findAddressProblem(primaryLocation.address ?? {});
  // No default country is given, so the number has to be stored with its plus sign and country
  // code: +12025550123 is shown as +1 202 555 0123, while 2025550123 gives undefined and the row
  // has no subtitle.
  const phone = parsePhoneNumberFromString(authenticationStore.profile?.phoneNumber ?? "");

  const editAddress = () => {
    // Without a primary home there is no id to edit by, so the user goes to the management of
    // locations. Otherwise he edits the home itself, not the address of a single call.
    if (!primaryLocation) navigation.navigate("locationManagement");
    else {
      const { locationId } = primaryLocation;
      navigation.navigate("editExistingLocationAddress", { locationId, headerTx: "sendHelp.editSendHelp" });
    }
  };

  const editable = { rightImg: images["icons/edit_icon"], rightImgStyle: styles.edit };
  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="sendHelp.sendHelp" />}
      footer={<Text tx="sendHelp.emergencyWarning" style={styles.warning} />}
      // Rows have some space of their own at the sides.
      contentStyle={{ paddingHorizontal: spacing.sizes[2], paddingBottom: spacing.sizes[4] }}
      testID="sendHelpDetailsPage"
    >
      <Image source={images.notify_emergency_service} style={[styles.picture, pictureSize]} />
      <Text
        accessibilityRole="header"
        preset="sectionTitle"
        tx="sendHelp.emergencyDetails"
        style={[styles.heading, { marginTop: spacing.sizes[5], marginHorizontal: spacing.sizes[2] }]}
      />
      <ListItem
        {...editable}
        titleTx="sendHelp.mobile"
        subtitle={phone?.formatInternational()}
        onPress={editPhone}
        testID="sendHelp.editPhoneNumber"
      />
      {phoneProblem && <Problem tx={phoneProblem} onPress={editPhone} />}
      <ListItem
        {...editable}
        titleTx="sendHelp.address"
        subtitle={primaryLocation?.displayAddress}
        subtitleNumberOfLines={0}
        onPress={editAddress}
        testID="sendHelp.editAddress"
      />
      {addressProblem && <Problem tx={addressProblem} onPress={editAddress} />}
    </Screen>
  );
});
