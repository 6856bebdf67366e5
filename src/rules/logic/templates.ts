/*
 * Builds templates for new rules and finds the devices and groups that can carry them out.
 * automationTemplates and quickRules look at what the household's devices can trigger and return
 * templates, with pictures and titles or without. A template then goes to devicesFor, which tests
 * each device against its event, device type and command, and groupsFor puts the members of each
 * group through the same test. Nothing is stored between the calls.
 */
import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import type { Device, Group } from "@/devices";
import { DeviceType } from "@/devices/enums";
import { RuleEventType } from "../constants";
import type { QuickRuleTemplate } from "../routes";
import { canAct, quickActionsOf } from "./actionChoice";
import { ruleKindOf } from "./kinds";
import { isByClock } from "./pendingTrigger";
import { nameOfCommand } from "./tables";
import { canTrigger, OnOffType, RuleActionType, smartTriggersOf } from "./vocabulary";

/**
 * The description already begins with verb where there is one, so showing both in full would say
 * it twice. The motion template has none.
 */
export interface AutomationTemplate extends QuickRuleTemplate {
  readonly title: string;
  /** The beginning of the description: whether something goes on or off. */
  readonly verb?: string;
  /** What the template does, in pictures. */
  readonly icons: readonly IconName[];
}

const onMotion = (devices: readonly Device[]): AutomationTemplate => ({
  title: translate("rules.quickRule.motionIsDetected"),
  description: translate("rules.quickRule.recordAndNotification"),
  event_type: RuleEventType.MOTION,
  smart_detection_types: smartTriggersOf(devices),
  icons: ["devicesStatusSmartcamStandardRecording", "notificationRegular"],
});

/**
 * The two texts are joined with nothing between them, so any space has to come from the
 * translations.
 */
const atSetTime = (
  command: OnOffType,
  what: string,
  icon: IconName,
  device_type?: string,
): AutomationTemplate => {
  const verb = nameOfCommand(command === OnOffType.ON ? RuleActionType.POWER_ON : RuleActionType.POWER_OFF);
  return {
    title: translate("rules.quickRule.atASetTime"),
    verb,
    description: verb + what,
    event_type: RuleEventType.SCHEDULE,
    command,
    device_type,
    icons: [icon],
  };
};

/** The automations that come nearly ready-made, for the household or for one device of it. */
export function automationTemplates(devices: readonly Device[], device?: Device): AutomationTemplate[] {
  // A spotlight is enough here even if the device can't trigger by schedule; devicesFor makes the
  // same exception. The whole household is asked, not just the given device.
  const canSchedule = devices.some(
    (one) => canTrigger(one, RuleEventType.SCHEDULE) || one.isSpotlightSupported,
  );
  const templates: AutomationTemplate[] = [];
  // A given device must be a camera, while the ability to detect motion may come from any device
  // in the list.
  if (devices.some((one) => canTrigger(one, RuleEventType.MOTION)) && (!device || device.isCamera))
    templates.push(onMotion(devices));
  if (canSchedule && !ruleKindOf(device?.deviceType).isUnscheduled) {
    const what = translate("rules.quickRule.onOffDevicesOrGroups");
    templates.push(
      atSetTime(OnOffType.ON, what, "topNavDevicesOutline"),
      atSetTime(OnOffType.OFF, what, "topNavDevicesOutline"),
    );
  }
  // isUnscheduled isn't asked here, so a light strip gets this pair even where its kind rules out
  // the general one. The device type limits devicesFor to strips and makes groupsFor return an
  // empty list.
  if (canSchedule && device?.deviceType === DeviceType.LIGHT_STRIP)
    templates.push(
      atSetTime(
        OnOffType.ON,
        translate("rules.quickRule.turnOnLEDStrip"),
        "devicesStatusLightsLedStripOn",
        DeviceType.LIGHT_STRIP,
      ),
      atSetTime(
        OnOffType.OFF,
        translate("rules.quickRule.turnOffLEDStrip"),
        "devicesStatusLightsLedStripOff",
        DeviceType.LIGHT_STRIP,
      ),
    );
  return templates;
}

/** The ready-made rules that fit the household's devices. */
export function quickRules(devices: readonly Device[]): QuickRuleTemplate[] {
  const options: QuickRuleTemplate[] = [
    {
      event_type: RuleEventType.MOTION,
      description: translate("rules.quickRule.recordNotify"),
      smart_detection_types: smartTriggersOf(devices),
    },
    { event_type: RuleEventType.SCHEDULE, description: translate("rules.quickRule.scheduleDevice") },
  ];
  // An empty household gets no rules, since some() is false for an empty list. A spotlight alone
  // doesn't count here.
  return options.filter(({ event_type }) => devices.some((device) => canTrigger(device, event_type)));
}

/** The devices that can do what the template says, or something at least where it leaves that open. */
export const devicesFor = (template: QuickRuleTemplate, devices: readonly Device[]): Device[] => {
  const { command, device_type, event_type } = template;
  const isSchedule = isByClock(template);
  // All three conditions must hold. With the command "turn on", a device needs at least one quick
  // action for it; without a command, canAct decides.
  return devices.filter(
    (device) =>
      (canTrigger(device, event_type) || device.isSpotlightSupported) &&
      (!device_type || device.deviceType === device_type) &&
      (command ? quickActionsOf(device, isSchedule, command).length > 0 : canAct(device, isSchedule)),
  );
};

/** The groups that can be switched together, each with those of its members that can. */
export const groupsFor = (template: QuickRuleTemplate, groups: readonly Group[]) =>
  template.command && !template.device_type
    ? groups
        .map((group) => ({ group, members: devicesFor(template, group.devices) }))
        .filter(({ members }) => members.length > 0)
    : [];
