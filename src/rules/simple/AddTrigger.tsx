/*
 * Builds the choice of what sets off the pending rule. What is chosen already comes first,
 * followed by the rows each device can still offer: one for a schedule, one for motion. Choosing a
 * new one writes the trigger to the pending rule and then opens the trigger page, which reads it
 * from there; the chosen row opens that page without a change.
 */
import { observer } from "mobx-react-lite";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { StringUtils } from "@/core/strings";
import type { Device } from "@/devices";
import { RuleEventType } from "../constants";
import { sentencesOf } from "../logic/describeRule";
import { canChooseTrigger, deviceOfRule, isByClock, triggerOf } from "../logic/pendingTrigger";
import { titleOfDevice } from "../logic/sentences";
import { nameOfDetection, titleOfState } from "../logic/tables";
import { canTrigger } from "../logic/vocabulary";
import { DevicePicker, type DeviceRow } from "./DevicePicker";

const log = new VornixLogger({ name: "AddTrigger" });

/** The devices that can set off the rule: by the clock, or by what they notice. */
export const AddTrigger = observer(function AddTrigger() {
  const { images } = useTheme();
  const navigation = useAppNavigation();
  const stores = useStores();
  const { devicesStore, rulesStore } = stores;
  const { pendingRule } = rulesStore;
  const { event_type = "", timeFrames } = pendingRule;
  // Being by the clock is not enough: until the rule has a time, schedules are still offered and
  // none is shown as chosen.
  const isScheduled = isByClock(pendingRule) && timeFrames.length > 0;
  // Undefined when the rule has no device yet or the store doesn't know it, so the uses below
  // allow for that.
  const current = devicesStore.getDeviceById(deviceOfRule(pendingRule) ?? "");
  const state = titleOfState(event_type);

  const openChosen = () => navigation.navigate("rulesDeviceTriggers");
  // The order matters: the trigger page shows the pending rule, so the rule is changed before the
  // page opens.
  const choose = (device: Device, isScheduling: boolean) => {
    // A row marked isOff still carries its onPress, so the refusal has to happen here; the tap
    // then changes nothing and opens nothing.
    if (!canChooseTrigger(pendingRule, device)) return;
    log.info("Chose device as a trigger with vornixDeviceId = ", device.id);
    rulesStore.changePendingRule(triggerOf(pendingRule, device, isScheduling));
    openChosen();
  };

  // The prefix keeps the list key apart from the same device's motion row: device 7 can appear as
  // both "schedule-7" and "7". Without a device, the subtitle tells the times of the rule instead.
  const scheduleRow = (device: Device | undefined, isSelected: boolean): DeviceRow => ({
    id: `schedule-${device?.id}`,
    title: translate("rules.schedule"),
    subtitle: device?.name ?? sentencesOf(pendingRule, stores).getTriggerTimesDescription(),
    img: images[isSelected ? "icons/schedule_white" : "icons/schedule_dark_brand"],
    isSchedule: true,
    isSelected,
    // Choosing again would write the trigger anew, so a selected row goes straight to the page
    // where its times are edited.
    onPress: () => (device && !isSelected ? choose(device, true) : openChosen()),
  });

  /** What sets off the rule already. It may be a state, which no other device is offered for here. */
  const chosenRows = (): DeviceRow[] => {
    // A schedule is checked first, because a scheduled rule may have a device id as well and would
    // otherwise be shown as a detection.
    if (isScheduled) return [scheduleRow(current, true)];
    if (!pendingRule.device_id) return [];
    const detection = nameOfDetection(event_type, current?.deviceType);
    return [
      {
        id: pendingRule.device_id,
        title: titleOfDevice(current),
        subtitle: state || StringUtils.sentenceCase(translate("rules.detections.type", { detection })),
        img: current?.fullModel?.icon,
        isSelected: true,
        onPress: openChosen,
      },
    ];
  };

  // Gives none, one or two rows. With no trigger yet, a device capable of both gets a schedule row
  // and a motion row. Once motion on device A is chosen, A offers only its schedule here, as
  // chosenRows shows its motion, and B offers only motion. Once a schedule is chosen, no further
  // schedule is offered, but motion is, for A too.
  const rowsOf = (device: Device): DeviceRow[] => {
    const isCurrent = device.id === current?.id;
    const canSchedule = !isScheduled && (isCurrent || !pendingRule.device_id);
    return [
      ...(canSchedule && canTrigger(device, RuleEventType.SCHEDULE) ? [scheduleRow(device, false)] : []),
      ...(canTrigger(device, RuleEventType.MOTION) && (isScheduled || !isCurrent)
        ? [
            {
              id: device.id,
              title: device.name,
              subtitle: StringUtils.sentenceCase(device.fullModel?.brand ?? ""),
              img: device.fullModel?.icon,
              isOff: !canChooseTrigger(pendingRule, device),
              onPress: () => choose(device, false),
            },
          ]
        : []),
    ];
  };

  return (
    <DevicePicker
      rows={[...chosenRows(), ...devicesStore.devices.flatMap(rowsOf)]}
      subtitleTx="rules.whenSubtitle"
      testID="addTrigger"
      titleTx="rules.when"
    />
  );
});
