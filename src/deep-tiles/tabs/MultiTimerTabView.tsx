/*
 * Lists the outlets of a device, each with its countdown and the way to its own timer page. The
 * tab looks the device up in the store and `OutletTimers` draws a row for each switch, with label
 * and progress from `describeOutletTimer`. A tick each second redraws the rows while the tab is in
 * focus and a timer runs.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useReducer } from "react";
import { ScrollView } from "react-native";
import { ListItem, ListItemVariants } from "@/components";
import { toIconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { findMatchingTimerIndex, getParsedTime, getRemainingMs, getSortedSwitches } from "@/core/timers";
import type { Outlet } from "@/deep-tiles/core-controls";
import type { Device } from "@/devices";
import { deviceWillTurnOn } from "@/devices/control";
import { nameOfOutlet } from "./outletNames";
import type { DeepTileTabView } from "./tabParams";

/**
 * In milliseconds; it serves both as the pace of the redrawing and as the divisor that turns the
 * remaining time into seconds.
 */
const SECOND = 1000;

/** What a row says of an outlet's countdown; `progress` is the part that is left, in percent. */
function describeOutletTimer(device: Device, outlet: Outlet): { label: string; progress: number } {
  const { runningTimers } = device;
  const timer = runningTimers[findMatchingTimerIndex(runningTimers, outlet.id)];
  const turnsOn = deviceWillTurnOn(device, Boolean(outlet.state), timer);
  const state = translate(turnsOn ? "timer.ON" : "timer.OFF");
  // Rounded to the nearest second: 150,400 ms gives 150, and with a `duration` of 600 the progress
  // is 150 * 100 / 600 = 25. Below half a second it becomes 0, and the row already reads as if no
  // timer ran.
  const left = timer ? Math.round(getRemainingMs(timer) / SECOND) : 0;
  // A missing or zero `duration` also ends here, which keeps the division below from dividing by
  // zero.
  if (!timer?.duration || left <= 0)
    return { label: translate("deepTiles.setToTurnOnOff", { state }), progress: 0 };
  const duration = getParsedTime(left).filter(Boolean).join(":");
  return {
    label: translate("deepTiles.turnOnOffIn", { state, duration }),
    progress: (left * 100) / timer.duration,
  };
}

const OutletTimers = observer(function OutletTimers({
  device,
  deepTileType,
}: {
  device: Device;
  deepTileType: string;
}) {
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  // The number itself is never read. Raising it forces a render, in which the remaining time is
  // worked out again.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // `useIsFocused` has to stay on the left of `&&`: on the right it would be skipped whenever no
  // timer runs, and hooks must be called in every render.
  const isCounting = useIsFocused() && device.runningTimers.length > 0;
  useEffect(() => {
    if (!isCounting) return;
    const interval = setInterval(redraw, SECOND);
    // Runs when the tab loses focus, the last timer ends or the list is unmounted, so no interval
    // outlives its need.
    return () => clearInterval(interval);
  }, [isCounting]);

  // The switches are copied before sorting, so the device's own array keeps its order. The icon's
  // number follows the place in the sorted list, the first row having 1, while the key and the
  // navigation go by the outlet's id.
  return (
    <ScrollView style={{ backgroundColor: cm.surface }}>
      {getSortedSwitches([...device.switches]).map((outlet, index) => {
        const { label, progress } = describeOutletTimer(device, outlet);
        const open = () =>
          navigation.navigate("deepTileTimer", { id: device.id, deepTileType, outletId: outlet.id });
        return (
          <ListItem
            key={outlet.id}
            labels={[label]}
            leftIconName={toIconName(`devicesControlsPoweroutlet${index + 1}`)}
            onPress={open}
            progress={{ progressValue: progress }}
            rightItem={{ type: "icon", iconName: "chevronRight", onPress: open }}
            testID={`timer_tab_${index}`}
            title={nameOfOutlet(outlet)}
            variant={ListItemVariants.PROGRESS_BAR}
            version={2}
          />
        );
      })}
    </ScrollView>
  );
});

export const MultiTimerTabView: DeepTileTabView = observer(function MultiTimerTabView({ route }) {
  const { id, deepTileType } = route.params;
  const device = useStores().devicesStore.getDevice(id);
  // An id that the store doesn't know draws nothing.
  return device ? <OutletTimers deepTileType={deepTileType} device={device} /> : null;
});
