/*
 * Leads through three pages: the choice between scene and automation, a beginning, and the whole
 * of what is being made. This component holds the page number and the kind of creation, while the
 * content is in the stores: `rulesStore.pendingRule` for an automation, `scenesStore` for a scene.
 * Choosing a kind clears the matching store before its pages are used. After the last page, Next
 * navigates to the screen that asks for the name.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { BackHeader, Screen } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { RuleCreationOption } from "@/core/enums";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useIsSimple, useTapEvents } from "../lists/useEditors";
import { isAutomationComplete } from "../logic/completeness";
import { AutomationCreation } from "./automation/AutomationCreation";
import { NewAutomation } from "./automation/AutomationDetail";
import { KeptPages } from "./KeptPages";
import { RuleCreation } from "./RuleCreation";
import { SceneDeviceSelect } from "./scenes/SceneDeviceSelect";
import { SceneDeviceStates } from "./scenes/SceneDeviceStates";
import { useSceneWalk } from "./scenes/useSceneWalk";

/**
 * These numbers are places in the `pages` given to `KeptPages`, and the header's progress is
 * reckoned from them: page 1 gives (1 + 1) / 3, about 67 percent.
 */
const CHOICE = 0;
const BEGINNING = 1;
const WHOLE = 2;

/** Makes a new scene or automation, page by page. */
export const ScenesCreateEdit = observer(function ScenesCreateEdit() {
  const params = useRouteParams("scenesCreateEdit");
  const { rulesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();
  const countTap = useTapEvents();
  const isSimple = useIsSimple();
  // `round` is the key of `KeptPages`. Each choice raises it, which discards the kept pages, so
  // that nothing entered in an earlier round shows up in the new one.
  const [creation, begin] = useState({ option: params.initCreationSelected, round: 0 });
  const [page, turnTo] = useState(params.initPage ?? CHOICE);
  // Where Back leaves the screen instead of turning a page. Without the choice page that is
  // BEGINNING, so the user can't get back to a choice that was never offered.
  const [firstPage] = useState(params.showRuleCreation === false ? BEGINNING : CHOICE);
  const walkThroughStates = useSceneWalk(() => turnTo(WHOLE));
  useAndroidDisableBackButton();
  // The effect does nothing but return its cleanup: the scene being edited is cleared when the
  // screen goes away.
  useEffect(() => scenesStore.clearEditing, [scenesStore]);

  const isAutomation = creation.option === RuleCreationOption.AUTOMATION;
  // The pages that have changed the automation come back with new parameters, be they the same as before.
  useEffect(() => {
    // The effect depends on the `params` object and not on the number in it, so a second return to
    // the same page turns to it again.
    if (isAutomation && params.turnToPage !== undefined) turnTo(params.turnToPage);
  }, [isAutomation, params]);

  const choose = (option: RuleCreationOption) => {
    begin({ option, round: creation.round + 1 });
    if (option === RuleCreationOption.SCENE) {
      scenesStore.clearEditing();
      turnTo(BEGINNING);
      return;
    }
    rulesStore.resetPendingRule();
    countTap(AnalyticsEvent.CREATE_AUTOMATION_TAP);
    // In simple mode an automation goes on in another screen, and this one stays on the choice.
    if (isSimple) navigation.navigate("rulesQuickAdd");
    else turnTo(BEGINNING);
  };

  const customise = () => {
    // Starting from scratch drops whatever the pending rule held before the whole automation is
    // shown.
    rulesStore.resetPendingRule();
    turnTo(WHOLE);
  };

  const { selectedDevices } = scenesStore;
  const isWhole = isAutomation ? isAutomationComplete(rulesStore.pendingRule) : scenesStore.isEachDeviceSet;
  // At the beginning one selected device is enough. This concerns scenes only, as an automation
  // has no Next button there.
  const canGoOn = page === BEGINNING ? selectedDevices.length > 0 : isWhole;
  const goOn = () => {
    if (page === WHOLE) {
      navigation.navigate(isAutomation ? "automationCreateEditName" : "sceneEditName");
      return;
    }
    // Devices without a `vornixDeviceId` are left out, because `flatMap` drops the empty lists.
    Analytics.logTimedEvent(AnalyticsEvent.ADD_DEVICES_TO_SCENE_TAP, {
      devicesId: selectedDevices.flatMap(({ vornixDeviceId }) => vornixDeviceId ?? []),
    });
    scenesStore.synchronizeExistingDeviceActions();
    // With the settings initialised, the states are shown at once. Otherwise the walk comes first;
    // it was given the turn to the WHOLE page as its callback.
    if (scenesStore.deviceSettingsInitialised) turnTo(WHOLE);
    else walkThroughStates();
  };

  const titleTx = isAutomation ? "automation.createAnAutomation" : "scenesCreateEdit.titleCreate";
  // The order has to match BEGINNING and WHOLE, since the choice is put in front of these two
  // below.
  const pages = isAutomation
    ? [
        <AutomationCreation deviceId={params.deviceId} key="beginning" onCustom={customise} />,
        <NewAutomation key="automation" />,
      ]
    : [
        <SceneDeviceSelect key="devices" />,
        <SceneDeviceStates key="states" onAddOrRemoveDevices={() => turnTo(BEGINNING)} />,
      ];

  return (
    <Screen
      header={
        <BackHeader
          headerTx={page === CHOICE ? "deepTiles.tabs.rules" : titleTx}
          leftIcon={page === CHOICE ? "cancel" : "back"}
          onBack={() => (page <= firstPage ? navigation.goBack() : turnTo(page - 1))}
          progress={((page + 1) / 3) * 100}
          rightButtons={
            page === CHOICE || (isAutomation && page === BEGINNING)
              ? []
              : [{ tx: "scenesCreateEdit.next", disabled: !canGoOn, onPress: goOn }]
          }
        />
      }
      testID="scenesCreateEdit"
    >
      <KeptPages
        current={page}
        key={creation.round}
        pages={[<RuleCreation key="choice" onOptionSelected={choose} />, ...pages]}
      />
    </Screen>
  );
});
