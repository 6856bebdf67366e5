/*
 * Draws the gesture hints of a running tour and moves the tour on once the user has done what a
 * step asks. CoreControlHint finds the step in GUIDES by the tour's index, judges it by the
 * control's params, and writes the feature and the usable button back into the tour. TabBarHint
 * needs that feature to find its own step, so it stays empty until a control has announced one.
 * Both go on through useNextStep, which compares the step index first, so that a step seen twice
 * moves the tour once.
 */
import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from "@react-navigation/native";
import { type ReactNode, useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { pause } from "@/common/pause";
import { useLatest } from "@/common/useLatest";
import { useNotificationStack } from "@/components";
import {
  type CoreControlHintProps,
  OnboardingStatus,
  type TabBarHintProps,
  useTour,
} from "@/components/tour";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { squareByScreenSize } from "@/core/geometry";
import { translate } from "@/core/i18n";
import { addBackPressListener } from "@/platform/backButton";
import { TapAnimation } from "./gestures";
import { GUIDES, type GuideStep } from "./guides";

/**
 * Wait between the tip's dismissal and COMPLETED, the status on which OnboardingOverlay brings up
 * the closing sheet.
 */
const AFTER_TIP = 800;

/**
 * The layer takes no touches, because the control beneath it must receive the very gesture that is
 * shown.
 */
const styles = StyleSheet.create({
  layer: {
    position: "absolute",
    top: 0,
    right: 0,
    width: "100%",
    height: "100%",
    zIndex: 999,
    alignItems: "center",
    pointerEvents: "none",
  },
  area: { width: squareByScreenSize(), height: "100%" },
});

const Layer = ({ height, children }: { height?: number; children: ReactNode }) => (
  <View style={[styles.layer, height !== undefined && { height }]} testID="tour_hint">
    {children}
  </View>
);

/** Goes on from a step; several parts of a page may see that it is done, and the first one counts. */
function useNextStep() {
  const { changeTour } = useTour();
  // Returns whether this call moved the tour. If a camera's picture and pad both report step 1,
  // the first sets step 2; the second finds 2 instead of 1, gets false and counts nothing.
  return useLatest((step: number, isLast: boolean, event?: AnalyticsEvent, fields?: GuideStep["fields"]) => {
    let deviceType: string | undefined;
    changeTour((current) => {
      if (current.status !== OnboardingStatus.ONGOING || current.currentStep !== step) return current;
      deviceType = current.deviceType;
      return isLast
        ? { ...current, status: OnboardingStatus.COMPLETED, currentStep: 0 }
        : { ...current, currentStep: step + 1 };
    });
    // Relies on changeTour having run the updater before it returned: deviceType is set there only
    // when the step was still the current one.
    if (deviceType === undefined) return false;
    if (event) Analytics.logTimedEvent(event, { deviceType, ...fields });
    return true;
  });
}

/** Says how a light goes on by itself, and ends the tour once that was read or its page was left. */
function useClosingTip(isFocused: boolean) {
  const { changeTour } = useTour();
  const notifications = useNotificationStack();
  // A ref, since the tip is pushed long after the effect below has set up its cleanup.
  const hide = useRef<() => void>(undefined);
  useEffect(() => (isFocused ? () => hide.current?.() : undefined), [isFocused]);
  return () => {
    // The status is checked again after the pause: a tour that was skipped meanwhile stays
    // skipped.
    const finish = async () => {
      await pause(AFTER_TIP);
      changeTour((current) =>
        current.status === OnboardingStatus.ONGOING
          ? { ...current, status: OnboardingStatus.COMPLETED, currentStep: 0 }
          : current,
      );
    };
    hide.current = notifications.push({
      title: translate("deepTiles.onboarding.floodlightGuide.title"),
      text: translate("deepTiles.onboarding.floodlightGuide.content"),
      icon: "guidance",
      onDismiss: () => void finish(),
    });
  };
}

/** Leads through a control: shows the gesture of the step over it, and goes on once the user has made it. */
export function CoreControlHint({ active: isOn = false, height, params }: CoreControlHintProps) {
  const { tour, changeTour } = useTour();
  const isFocused = useIsFocused();
  const nextStep = useNextStep();
  const showTip = useLatest(useClosingTip(isFocused));
  const guide = GUIDES[tour.deviceType];
  // Without a guide, or without a list for this feature, steps is undefined: no step counts as
  // done and nothing is drawn, but the hooks still run.
  const feature = guide?.featureOf(params) ?? "";
  const steps = guide?.steps[feature];
  const { currentStep } = tour;
  const step = steps?.[currentStep];
  // Only guides with a whileOff hint stand still while the device is off. The floodlight's has
  // none, as its last steps switch the light itself.
  const isAsleep = !isOn && guide?.whileOff !== undefined;
  const isPossible = step?.isPossible?.() ?? true;
  const isDone = isFocused && !isAsleep && (!isPossible || (step?.isDone?.(params, isOn) ?? false));
  const enabledSubControlName = step?.enables ?? "";
  const isAnnounced = tour.feature === feature && tour.enabledSubControlName === enabledSubControlName;

  useBackButton();
  useLightTab(params.feature !== undefined);
  // Only at the first step: a later one asks for the temperature ring, and going back then would
  // undo it.
  useRingOfColors(params, isFocused && isOn && currentStep === 0);

  useEffect(() => {
    if (isFocused && !isAnnounced) changeTour((current) => ({ ...current, feature, enabledSubControlName }));
  }, [changeTour, enabledSubControlName, feature, isAnnounced, isFocused]);

  // The next control on the page may be one that the tour doesn't know.
  useEffect(() => {
    if (!isFocused) return;
    return () => {
      changeTour((current) => (current.feature ? { ...current, feature: "" } : current));
    };
  }, [changeTour, isFocused]);

  useEffect(() => {
    if (!isDone || !steps) return;
    // isDone is true only if the step exists, so the index is in range here.
    const { event, fields } = steps[currentStep];
    const isLast = currentStep === steps.length - 1;
    // With a tip, the last step isn't passed as last. The floodlight's seven steps end at index 6;
    // the tour goes to 7, where there is no step, and stays ONGOING until the tip is gone.
    const hasTip = guide?.endsWithTip ?? false;
    // A step that was passed over because nobody can do it here isn't counted.
    const counted = isPossible ? event : undefined;
    if (nextStep(currentStep, isLast && !hasTip, counted, fields) && isLast && hasTip) showTip();
  }, [currentStep, guide, isDone, isPossible, nextStep, showTip, steps]);

  const isPad = params.isMainCoreControl === false;
  const hint = isAsleep ? guide?.whileOff : step?.hint;
  if (!step || !hint || isPad !== (step.isOverPad ?? false)) return null;
  return (
    <Layer height={height}>
      <View style={styles.area}>{hint}</View>
    </Layer>
  );
}

/** The phone's back button leaves the tour, and does what else it does there. */
function useBackButton(): void {
  const { changeTour } = useTour();
  useEffect(
    () =>
      addBackPressListener(() => {
        changeTour((current) => ({ ...current, status: OnboardingStatus.SKIPPED, currentStep: 0 }));
        return false;
      }),
    [changeTour],
  );
}

/** A tour that begins while another tab of the light's page is open. */
function useLightTab(isLight: boolean): void {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const open = useLatest(() => {
    // The parent must be in front, so that a page lying under another screen doesn't switch its
    // tab.
    if (isLight && !navigation.isFocused() && navigation.getParent()?.isFocused())
      navigation.navigate("Light");
  });
  useEffect(() => open(), [open]);
}

/** The tour begins on the ring of colours, or on the only one, whatever the control shows. */
function useRingOfColors(
  { feature, isHistoryActive = false, variant = "color", onPress }: CoreControlHintProps["params"],
  isWanted: boolean,
): void {
  const goBack = useLatest(() => onPress?.());
  // History comes before the variant. A "colored" light on "temperature" is sent back, a "oneRing"
  // light on "temperature" is not.
  const shown = isHistoryActive ? "history" : variant;
  const isElsewhere = shown === "history" || (shown !== "color" && feature !== "oneRing");
  useEffect(() => {
    if (isWanted && isElsewhere) goBack();
  }, [goBack, isElsewhere, isWanted]);
}

export const SubControlHint = () => (
  <Layer>
    <TapAnimation />
  </Layer>
);

/** On the tab that the step asks for. */
export function TabBarHint({ index, params }: TabBarHintProps) {
  const { tour } = useTour();
  const nextStep = useNextStep();
  const { currentStep } = tour;
  // The tab comes from the tour's own step records, not from GUIDES. The matching guide step is
  // empty there, so CoreControlHint leaves it to this component.
  const isNext = tour.steps.active?.[tour.feature]?.[currentStep]?.enableTab === index;
  const isOpen = isNext && params.currentTabIndex === index;

  useEffect(() => {
    if (isOpen) nextStep(currentStep, false, AnalyticsEvent.FAQ_LIGHT_TAB_TAP);
  }, [currentStep, isOpen, nextStep]);

  return (
    isNext && (
      <Layer>
        <TapAnimation />
      </Layer>
    )
  );
}
