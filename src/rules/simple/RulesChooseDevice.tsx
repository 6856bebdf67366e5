/*
 * Lists the devices and groups that fit the template in the route, and hands the chosen ones to
 * `complete`. Both kinds of row take the same path through `choose`, which expects a list: a
 * device gives a list of one, a group gives its members. The rows are built from the stores on
 * each render, so they follow a device or group that comes or goes.
 */
import { observer } from "mobx-react-lite";
import { AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { useQuickRule } from "../editors/useQuickRule";
import { useIsSimple, useTapEvents } from "../lists/useEditors";
import { devicesFor, groupsFor } from "../logic/templates";
import { DevicePicker } from "./DevicePicker";

/** Completes a ready-made rule with its device, where several would do. */
export const RulesChooseDevice = observer(function RulesChooseDevice() {
  const { devicesStore, groupsStore } = useStores();
  const isSimple = useIsSimple();
  const countTap = useTapEvents();
  const { complete } = useQuickRule();
  const { quickRuleOption: template } = useRouteParams("rulesChooseDevice");

  const choose = (chosen: readonly Device[]) => {
    // One tap counts once, under the first device's id, also for a group of several. The `?.`
    // covers a group without members.
    countTap(AnalyticsEvent.SELECT_DEVICE_AUTOMATION_TAP, { deviceId: chosen[0]?.id });
    complete(template, chosen);
  };

  const devices = devicesFor(template, devicesStore.devices).map((device) => ({
    id: device.id,
    title: device.name,
    subtitle: translate("deviceSettings.brandName"),
    img: device.fullModel?.icon,
    onPress: () => choose([device]),
  }));
  // A simple rule by the clock is for one device.
  const groups = (isSimple ? [] : groupsFor(template, groupsStore.groups)).map(({ group, members }) => ({
    id: group.id,
    title: group.data.name ?? "",
    subtitle: members.map(({ name }) => name).join(", "),
    img: group.fullModel?.icon,
    // The rule is completed with the devices that groupsFor has paired with this group, not with
    // the group's own id.
    onPress: () => choose(members),
  }));

  return (
    <DevicePicker
      leftIcon="back"
      rows={[...devices, ...groups]}
      subtitleTx="rulesChooseDevice.chooseDeviceDesc"
      testID="chooseDevice"
      titleTx="rulesChooseDevice.chooseDevice"
    />
  );
});
