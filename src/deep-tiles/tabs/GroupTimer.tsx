/*
 * Shows and drives one countdown for all the devices of a group. Starting goes straight to the
 * group's manager, while `TimerControl` is given an override that asks for confirmation before
 * stopping. The result of the cancellation is put into state, and that state shows or hides the
 * snackbar.
 */
import { observer } from "mobx-react-lite";
import { useCallback, useMemo, useRef, useState } from "react";
import type { ScrollView } from "react-native";
import { Snackbar } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import type { Group } from "@/devices";
import { BaseGroupActionTranslator, groupWillTurnOn, useGroupTimerUIManager } from "@/devices/control";
import { defaultClosableSnackBar } from "@/devices/helpers";
import { Alert } from "@/platform/alert";
import { TabPage } from "./TabPage";
import { TimerControl, TimerUsage } from "./TimerControl";
import type { DeepTileTabParams } from "./tabParams";

interface GroupTimerProps extends Pick<DeepTileTabParams, "deepTileType" | "format"> {
  group: Group;
}

/** The countdown of a group, which takes the place of its members' own. */
export const GroupTimer = observer(function GroupTimer({ group, deepTileType, format }: GroupTimerProps) {
  // Built anew only for another group, so the manager gets the same object between renders.
  const translator = useMemo(() => ({ current: new BaseGroupActionTranslator(group) }), [group]);
  const manager = useGroupTimerUIManager(group, translator);
  const [isCancelled, setCancelled] = useState(false);
  // Both the close button and the snackbar's own dismissal end here. Without the reset the
  // snackbar would stay visible, and a second cancellation would change nothing.
  const hideSnackbar = useCallback(() => setCancelled(false), []);
  const scrollRef = useRef<ScrollView>(null);
  // The first running timer stands for the group; an empty list leaves `timer` undefined.
  const [timer] = group.runningTimers;
  const { hasActiveTimerDevices, allDevicesOn } = translator.current;
  const groupName = group.name;

  const start = () => {
    Analytics.logTimedEvent(AnalyticsEvent.START_TIMER_TAP, {
      deviceType: deepTileType,
    });
    void manager.createTimer(manager.totalSeconds);
  };
  // The caller hands over what stops the timer, and it runs only from the destructive button.
  // Keeping the timer, or closing the alert, calls nothing.
  const confirm = (stop: () => void) =>
    Alert.alert(translate("timer.cancelAlertTitle"), translate("timer.cancelAlertContext", { groupName }), [
      { text: translate("timer.keepTimer"), style: "cancel" },
      { text: translate("timer.cancelTimer"), style: "destructive", onPress: stop },
    ]);

  // Timers of the members come first: if `hasActiveTimerDevices` is set, its message is shown even
  // when the group has a timer too.
  const describe = () => {
    if (hasActiveTimerDevices) return translate("timer.activeTimerMessage");
    return timer
      ? translate("timer.groupActiveTimerMessage", { groupName })
      : translate("timer.noActiveTimerMessage");
  };

  // `onStop` passes the resolved value of `cancelTimer` directly to `setCancelled`, so the
  // snackbar appears when that value is true and stays hidden when it is false.
  return (
    <>
      <TabPage scrollRef={scrollRef}>
        <TimerControl
          format={format}
          manager={manager}
          onStart={start}
          onStop={() => void manager.cancelTimer().then(setCancelled)}
          onStopOverride={confirm}
          scrollRef={scrollRef}
          timer={timer}
        />
        <TimerUsage turnsOn={groupWillTurnOn(group, allDevicesOn)}>{describe()}</TimerUsage>
      </TabPage>
      <Snackbar
        {...defaultClosableSnackBar}
        onCloseButtonClick={hideSnackbar}
        onDismiss={hideSnackbar}
        subtitleTx="timer.cancelToastMessage"
        subtitleTxOptions={{ groupName }}
        visible={isCancelled}
      />
    </>
  );
});
