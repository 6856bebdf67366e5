import { observer } from "mobx-react-lite";
import { AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { useQuickRule } from "../editors/useQuickRule";
import { useTapEvents } from "../lists/useEditors";
import { devicesFor } from "../logic/templates";
import { DevicePicker } from "./DevicePicker";

/** Completes a ready-made rule with its device, where several would do. */
export const RulesChooseDevice = observer(function RulesChooseDevice() {
  const { devicesStore } = useStores();
  const countTap = useTapEvents();
  const { complete } = useQuickRule();
  const { quickRuleOption: template } = useRouteParams("rulesChooseDevice");

  const choose = (device: Device) => {
    countTap(AnalyticsEvent.SELECT_DEVICE_AUTOMATION_TAP, { deviceId: device.id });
    complete(template, device);
  };

  return (
    <DevicePicker
      leftIcon="back"
      rows={devicesFor(template, devicesStore.devices).map((device) => ({
        id: device.id,
        title: device.name,
        subtitle: translate("deviceSettings.brandName"),
        img: device.fullModel?.icon,
        onPress: () => choose(device),
      }))}
      subtitleTx="rulesChooseDevice.chooseDeviceDesc"
      testID="chooseDevice"
      titleTx="rulesChooseDevice.chooseDevice"
    />
  );
});
