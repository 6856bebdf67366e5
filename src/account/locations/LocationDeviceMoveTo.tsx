/*
 * Moves devices out of one location in two steps within a single screen: first the devices are
 * ticked, then the target is picked. The step and the selection are both held above the pages, so
 * going back from the second step keeps what was ticked. Picking a target starts the move at once;
 * when it gives origins, the screen closes and an undo is offered.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { HomeLocation } from "@/auth/stores/types";
import { BackHeader, LoadingIndicator, Screen } from "@/components";
import { useWayOut } from "@/components/screen/useWayOut";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { offerUndo } from "./deviceMoves";
import { LocationChoicePage } from "./LocationChoicePage";
import { LocationDeviceSectionList } from "./LocationDeviceSectionList";
import { StepPages } from "./StepPages";
import { useChosenDevices } from "./useChosenDevices";
import { usePageLocation } from "./usePageLocation";

/**
 * The numbers follow the order of the pages handed to StepPages, devices first and location
 * second. A page put between them needs a number here too.
 */
const Step = { SelectDevices: 0, SelectLocation: 1 } as const;
type Step = (typeof Step)[keyof typeof Step];

/** Takes devices of this location to another one. */
export const LocationDeviceMoveTo = observer(function LocationDeviceMoveTo() {
  const { locationId } = useRouteParams("locationDeviceMoveTo");
  const stores = useStores();
  const navigation = useAppNavigation();
  const [step, setStep] = useState<Step>(Step.SelectDevices);
  const { selectedDevices, setSelectedDevices, isBusy, moveChosenTo } = useChosenDevices();
  const locationName = usePageLocation(locationId)?.displayName ?? "";
  // Decides two things that must agree: whether the header offers the next button, and whether
  // going back has an earlier step to return to.
  const isChoosingDevices = step === Step.SelectDevices;
  // On the second step the way out gets a stepBack to the device list. On the first there is none,
  // so going back concerns the whole screen.
  const goBack = useWayOut({
    isChanged: false,
    isSaving: isBusy,
    stepBack: isChoosingDevices ? undefined : () => setStep(Step.SelectDevices),
  });

  // Changes only the step; nothing is moved yet. The button that calls it is disabled while no
  // device is ticked, so the second step starts with at least one.
  const chooseLocation = () => {
    Analytics.logTimedEvent(AnalyticsEvent.SELECT_DEVICES_TO_MOVE_TAP, { devicesId: selectedDevices });
    setStep(Step.SelectLocation);
  };

  // Runs for the location picked on the second step. While the move is busy the pages give way to
  // the loading indicator, so no other target can be picked.
  const moveThemTo = async (target: HomeLocation) => {
    Analytics.logTimedEvent(AnalyticsEvent.NEW_LOCATION_FOR_DEVICES_TAP);
    // Read before the wait, so the message names the target as it was when the user picked it.
    const { locationId: targetId, displayName } = target;
    const origins = await moveChosenTo(targetId);
    // No origins means no undo. The step is left as it was, so the user is back at the choice of a
    // location with the same devices ticked.
    if (!origins) return;
    // The steps are not routes of their own, so one step back in the navigation closes both of
    // them.
    navigation.goBack();
    offerUndo(stores, origins, {
      text: translate("locationDeviceMoveTo.successNotification", {
        count: selectedDevices.length,
        locationName: displayName,
      }),
      undoText: translate("locationDeviceMoveTo.successNotificationAction"),
      // Logs the undo from the notification, which comes after this page has been closed.
      onUndo: () => Analytics.logTimedEvent(AnalyticsEvent.UNDO_MOVE_DEVICES_TO_LOCATIONS_TAP),
    });
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx="locationDeviceMoveTo.header"
          onBack={goBack}
          isBusy={isBusy}
          rightButtons={
            isChoosingDevices
              ? [
                  {
                    preset: "text",
                    tx: "common.next",
                    disabled: selectedDevices.length === 0,
                    onPress: chooseLocation,
                  },
                ]
              : []
          }
        />
      }
      testID="locationDeviceMoveTo"
    >
      {isBusy ? (
        <LoadingIndicator />
      ) : (
        <StepPages
          step={step}
          pages={[
            {
              key: "devices",
              content: (
                <LocationDeviceSectionList
                  title={translate("locationDeviceMoveTo.title")}
                  subtitle={translate("locationDeviceMoveTo.subtitle", { locationName })}
                  emptyText={translate("locationDeviceMoveTo.listEmpty")}
                  locations={[locationId]}
                  selectedDevices={selectedDevices}
                  setSelectedDevices={setSelectedDevices}
                />
              ),
            },
            {
              key: "location",
              content: (
                <LocationChoicePage
                  exceptId={locationId}
                  onChoose={(target) => void moveThemTo(target)}
                  subtitleTx="locationDeviceMoveTo.confirmationSubtitle"
                  testID="locationDeviceMoveTo"
                  titleTx="locationDeviceMoveTo.confirmationTitle"
                />
              ),
            },
          ]}
        />
      )}
    </Screen>
  );
});
