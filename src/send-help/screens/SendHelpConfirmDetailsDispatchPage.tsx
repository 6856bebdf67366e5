/*
 * Shows the details of a call, sends it when the user confirms, and reacts to how that ends. The
 * store's dispatch is the draft that the pages for the service and the address write to; here it
 * is read and turned, with the profile, into the request. Success is noticed through the store's
 * flags, not through the awaited call, and leads to the status page. Failure goes through
 * tellOutcome, which picks its words from what the store knows by then.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { useIsLate } from "@/common/useIsLate";
import { useSaving } from "@/common/useSaving";
import { BackHeader, ListItem, LoadingIndicator, Screen, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { KeepFree } from "@/components/notifications/KeepFree";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { isGone, isRefusal } from "@/core/sdk/refusal";
import { tellFailure } from "@/core/tellFailure";
import { showPassingAlert } from "@/platform/passingAlert";
import { findAddressProblem } from "../addressRules";
import { canCallForHelp, toAlarmRequest } from "../alarmRequest";
import { isOld, type Standing } from "../call";
import { CallStatus } from "../types";
import { nameBoth } from "../wishTexts";
import { AskedFor } from "./AskedFor";
import { Problem } from "./Problem";
import { badgeOf } from "./SendHelpDispatchOptionsPage";
import { useCallerPhone } from "./useCallerPhone";
import { tellCameraGone, useWitness } from "./useWitness";

/** By then most calls have been heard. */
const PATIENCE = 3_000;

/**
 * A component of its own because the page mounts it only while a request is running: the wait for
 * the extra line then begins anew with each request instead of with the page.
 */
function Requesting({ standing }: { standing: Standing | undefined }) {
  const isLate = useIsLate(PATIENCE);
  return (
    <>
      <LoadingIndicator absolute={false} />
      <Text accessibilityRole="header" version={2} preset="headline3" tx="sendHelp.requestingTitle" />
      <AskedFor standing={standing} />
      {isLate && <Text tx="sendHelp.requestingSubtitle" />}
    </>
  );
}

/** Shows what the agent gets to know, and calls for help when the user says that it is right. */
export const SendHelpConfirmDetailsDispatchPage = observer(function SendHelpConfirmDetailsDispatchPage() {
  const { authenticationStore, devicesStore, locationStore, sendHelpStore } = useStores();
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { profile } = authenticationStore;
  const { dispatch, isOwnCallOpen, isRequesting, standing } = sendHelpStore;

  // Removes this page and the choice of service beneath it before the status opens, so that going
  // back from the status doesn't lead into a call that has already been made.
  const showStatus = () => {
    navigation.pop(2);
    navigation.navigate("sendHelpDispatchStatus");
  };

  // All three are needed. Without the focus, pop(2) would also run while the address page lies on
  // top and would take away the wrong pages; and an open call that is still being requested isn't
  // settled yet.
  const isDone = isFocused && isOwnCallOpen && !isRequesting;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each call
  useEffect(() => {
    if (isDone) showStatus();
  }, [isDone]);

  // Wherever the user has gone meanwhile: he counts on help that isn't coming.
  const tellOutcome = (error: unknown) => {
    // Another phone has removed the camera, of which this one hears now.
    if (isGone(error)) {
      // Asks the navigation at this moment. The isFocused of the render may be outdated after the
      // request, and pop(2) would then remove pages that the user has opened since.
      if (navigation.isFocused()) navigation.pop(2);
      tellCameraGone();
      devicesStore.getDeviceList(true);
      return;
    }
    // Read from the store again, since the constants of the render were taken before the request
    // changed anything.
    const { call, standing: latest, userHasActiveAlarm } = sendHelpStore;
    const isOtherOpen = userHasActiveAlarm && call?.status === CallStatus.Failed;
    // The cloud has yet to say what is open.
    const isUnknownOpen = call?.status === CallStatus.Unknown && isRefusal(error);
    // Later spreads win over the general texts, and spreading false adds nothing. The two cases
    // exclude each other, as one needs the status Failed and the other Unknown. For example, a
    // failed call beside an active alarm whose since is old gets notRequestedTitle with
    // oldRequestMessage, while a failed call with no active alarm keeps the general pair.
    tellFailure(error, {
      titleTx: "sendHelp.unableToContactError",
      messageTx: "sendHelp.unableToContactErrorDescription",
      ...(isUnknownOpen && {
        titleTx: "sendHelp.unconfirmedTitle",
        messageTx: "sendHelp.alreadyRequestedMessage",
      }),
      ...(isOtherOpen && {
        titleTx: "sendHelp.notRequestedTitle",
        messageTx:
          latest && isOld(latest.since) ? "sendHelp.oldRequestMessage" : "sendHelp.notRequestedMessage",
        values: nameBoth(call, latest?.asked, locationStore),
      }),
      show: showPassingAlert,
      buttons: [{ tx: "common.okay", style: "cancel" }],
      logged: "An error occurred while creating alarm: ",
    });
    // Only where something is or may be open is there a status to look at. After a plain failure
    // the user stays here and can press the button again.
    if ((isOtherOpen || isUnknownOpen) && navigation.isFocused()) showStatus();
  };

  const { isSaving, save: callForHelp } = useSaving(async () => {
    if (!dispatch) return;
    Analytics.logEvent(AnalyticsEvent.SEND_HELP_REQUEST_HELP);
    try {
      // Awaited within the try, so that a rejection ends in tellOutcome. The button drops the
      // promise with void, and nothing there would catch it.
      await sendHelpStore.createAlarm(toAlarmRequest(dispatch, profile));
    } catch (error) {
      tellOutcome(error);
    }
  });

  // No camera is passed from the moment the user calls until his call is over, so the hook doesn't
  // act on the camera while tellOutcome or the move to the status page decides what happens.
  useWitness(isSaving || isRequesting || isOwnCallOpen ? undefined : dispatch?.deviceId, 2);

  const editAddress = () => navigation.navigate("sendHelpEditDispatchAddressPage");
  const { editPhone, phoneProblem } = useCallerPhone();
  // Stays false without a dispatch, which keeps the button disabled until there is something to
  // send.
  const canCall = dispatch !== undefined && canCallForHelp(dispatch, profile);
  const { borrowedFrom, temporaryAddress } = dispatch ?? {};
  const addressProblem = temporaryAddress && findAddressProblem(temporaryAddress);
  // A second tap on the service would lead back to the choice.
  const chooseAnew = useMeantPress(navigation.goBack);
  // Gives the row and its icon the same action, so that it doesn't matter which of them is
  // pressed. The phone row gets it only when there is a problem with the number; otherwise that
  // row merely shows it.
  const leadTo = (onPress: () => void, iconName: IconName = "chevronRight") =>
    ({ onPress, rightItem: { type: "icon", iconName, onPress } }) as const;

  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx="sendHelp.sendHelp" />}
      footer={
        <IdentifiedButton
          tx="sendHelp.requestHelp"
          disabled={!canCall || isRequesting}
          isGrave="urgent"
          onPress={() => void callForHelp()}
          testID="sendHelp_RequestHelp_Button"
        />
      }
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[3] }}
      testID="sendHelpConfirmDetailsDispatchPage"
    >
      <KeepFree />
      {isRequesting && <Requesting standing={standing} />}
      {dispatch && !isRequesting && (
        <>
          <Text accessibilityRole="header" version={2} preset="headline3" tx="sendHelp.confirmYourDetails" />
          <ListItem
            version={2}
            variant="button_deep"
            titleTx="sendHelp.address"
            subtitle={dispatch.temporaryAddress.displayAddress ?? translate("sendHelp.addYourLocation")}
            leftIconName="homeRegular"
            {...leadTo(editAddress)}
            testID="sendHelp_address"
          />
          {addressProblem && <Problem tx={addressProblem} onPress={editAddress} />}
          {borrowedFrom && (
            <Problem
              tx="sendHelp.addressOfOtherLocation"
              txOptions={{ name: borrowedFrom.displayName }}
              onPress={editAddress}
            />
          )}
          <ListItem
            version={2}
            variant="button_deep"
            titleTx="sendHelp.mobilePhone"
            subtitle={profile?.phoneNumber}
            leftIconName="phone"
            {...(phoneProblem && leadTo(editPhone))}
            testID="sendHelp_phone"
          />
          {phoneProblem && <Problem tx={phoneProblem} onPress={editPhone} />}
          <ListItem
            version={2}
            variant="button_deep"
            titleTx="sendHelp.emergencyService"
            subtitle={translate(`sendHelp.${dispatch.selectedEmergencyServiceType}`)}
            leftIconName={badgeOf(dispatch.selectedEmergencyServiceType)}
            {...leadTo(chooseAnew, "replace")}
            testID="sendHelp_service"
          />
          {!canCall && <Text tx="sendHelp.contactAuthorities" />}
        </>
      )}
    </Screen>
  );
});
