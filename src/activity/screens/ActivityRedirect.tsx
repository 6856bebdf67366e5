/*
 * Shows a waiting page until devices and subscriptions are loaded, fetches the activity that the
 * route stands for, and leaves for the page that suits it. The route holds either an activityId
 * or, as recordedWith, the id of a device whose latest activity is looked up in the store. An
 * answer goes to open and a failure to giveUp. What has just happened opens through pageOf;
 * anything else must have a recording, a plan and a fitting type, or the history opens instead.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { isCancelledError } from "@/common/deferred";
import { useLatest } from "@/common/useLatest";
import { BackHeader, CloudWait, Screen } from "@/components";
import { VornixLogger } from "@/core/logger";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { isLocal } from "../data/localActivities";
import { clipOf, isMediaActivity } from "../data/recordings";
import type { Activity } from "../data/records";
import { ActivityTrigger, KaltrexActivityTrigger, PHOTO_ACTIVITY_TYPES } from "../data/types";
import { usePlan } from "./usePlan";
import { useRecordingPage } from "./useRecordingPage";

const log = new VornixLogger({ name: "ActivityRedirect" });

/** What a notification leads straight to. Everything else shows among what else happened. */
const OPENED_TYPES: readonly string[] = [
  ...PHOTO_ACTIVITY_TYPES,
  ActivityTrigger.MANUAL_VIDEO,
  ActivityTrigger.MOTION,
  ActivityTrigger.AUDIO,
  ActivityTrigger.UNANSWERED_DOORBELL,
];

/** Opens the activity that a notification tells of. */
export const ActivityRedirect = observer(function ActivityRedirect() {
  const params = useRouteParams("activityRedirect");
  /** The user has just seen it happen, and asks for nothing else. */
  const isLatest = "recordedWith" in params || isLocal({ id: params.activityId });
  const { activityStore, devicesStore, subscriptionsStore } = useStores();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const plan = usePlan();
  const pageOf = useRecordingPage();
  // Whether a recording can be opened is a matter of its device's plan.
  const isReady = devicesStore.deviceListFetches > 0 && subscriptionsStore.loaded;

  // The page may be the first one in the stack, with nothing to go back to; then home takes its
  // place.
  const goBack = () => (navigation.canGoBack() ? navigation.goBack() : navigation.replace("home"));
  const openHistory = () => navigation.dispatch(resetTo("home", { initialRouteName: "activityRoot" }));
  // Only a local activity named by its id goes back to where the user was. With recordedWith the
  // history opens, although isLatest is true then, too.
  const leave = () => ("activityId" in params && isLatest ? goBack() : openHistory());
  // The order of the checks counts. A motion clip without a plan gets the explanation before its
  // type is looked at, while an answered ring on a plan gets as far as OPENED_TYPES and ends in
  // the history.
  const open = useLatest((activity: Activity) => {
    if (isLatest && isMediaActivity(activity)) navigation.replace(...pageOf(activity));
    else if (isLatest) {
      leave();
      tellFailure(undefined, { messageTx: "activityList.errors.notReady" });
    } else if (!isMediaActivity(activity)) openHistory();
    else if (!plan.isOnPaidPlanActivity(activity)) {
      plan.explain();
      openHistory();
    } else if (!OPENED_TYPES.includes(activity.type ?? "")) openHistory();
    else navigation.replace(clipOf(activity) ? "videoView" : "photoView", { activity });
  });
  const giveUp = useLatest((error: unknown) => {
    tellFailure(error, { logged: "Activity redirect failed", log });
    leave();
  });

  useEffect(() => {
    if (!isReady || !isFocused) return;
    // Turned off when the effect runs again, the focus is lost or the page goes away. A late
    // answer then neither navigates nor shows an error, and when the focus returns the activity is
    // fetched anew.
    let isWanted = true;
    const activityId =
      "activityId" in params
        ? params.activityId
        : activityStore.latestOf(params.recordedWith, Object.values(KaltrexActivityTrigger))?.id;
    // The second function handles a failed request, but not an error thrown by open. A cancelled
    // request is dropped without a message.
    activityStore.getActivityById(activityId ?? "").then(
      (activity) => isWanted && open(activity),
      (error: unknown) => isWanted && !isCancelledError(error) && giveUp(error),
    );
    return () => {
      isWanted = false;
    };
  }, [activityStore, giveUp, isFocused, isReady, open, params]);

  return (
    <Screen header={<BackHeader onBack={goBack} />} testID="ActivityRedirect">
      <CloudWait />
    </Screen>
  );
});
