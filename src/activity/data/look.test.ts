/*
 * Checks the words and icons of activities and the list of filters, against the real translations.
 * Activities and devices are parsed by their models first, so the cases pass through the same
 * parsing as any record given to those models.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { Device } from "@/devices";
import { DeviceModel } from "@/devices/models/deviceRecord";
import { getEventFilter } from "./eventFilter";
import { describeActivity } from "./look";
import { ActivityModel } from "./records";

// The expected texts are translated ones, so the translations must be registered before the first
// case.
beforeAll(() => registeri18n(translations));

const device = (device_type: string, record: object = {}) =>
  new Device(DeviceModel.parse({ vornixDeviceId: "d", name: "It", device_type, ...record }));

/**
 * Without a source the activity is described as one whose device has left the household.
 */
const look = (activity: object, ...source: Parameters<typeof device> | []) => {
  const [type, record] = source;
  const {
    title,
    source: name,
    icon,
    badges,
  } = describeActivity(
    ActivityModel.parse({ id: "a", ...activity }),
    type === undefined ? undefined : device(type, record),
  );
  // One string lets a row of the table check title, source, icon and badges at once; the place is
  // left out.
  return [title, name, icon, ...badges].join(" | ");
};

// A setting names its outlet even when its value is 0 or false, and outlets are listed in the
// map's order: switch_usb1 before switch_1 still gives "1, 7".
test.each([
  [{ type: "light_on" }, "bulb", "Bulb on | It | devicesStatusLightsLightbulbOn"],
  [{ type: "light_off" }, "light", "Light off | It | devicesStatusLightsLightbulbOff"],
  [{ type: "powerStateOff" }, "light_strip", "LED strip off | It | devicesStatusLightsLedStripOff"],
  [{ type: "device_open" }, "garage_door", "Opened | It | devicesStatusGarageDoorOpenerOpen"],
  [{ type: "light_off" }, "pet_fountain", "UV Light off | It | devicesStatusUvLightDeactivated"],
  [{ type: "spotlight_on" }, "floodlight", "Floodlight on | It | devicesStatusLightsFloodlightOn"],
  [{ type: "sensor_alert" }, "water_flood", "Water detected | It | devicesStatusSensorsWaterDetected"],
  [
    { type: "power_off_manual", settings: { powerStateOn: 0, doorbell_pic: null } },
    "plug",
    "Plug off | It • Outlet 1 | devicesStatusPowerPoweroutletOff",
  ],
  [
    { type: "switch_on", settings: { switch_usb1: true, switch_1: false } },
    "power_strip",
    "Plug on | It • Outlets 1, 7 | devicesStatusPowerPowerstripOn",
  ],
  [
    { type: "SEND_HELP", sub_type: "psap_contacted" },
    "camera",
    "Emergency services notified | Send Help | sendHelpActive",
  ],
])("%j of a %s", (activity, type, expected) => expect(look(activity, type)).toBe(expected));

test("a camera says whom it saw, the most important first", () => {
  const seen = (detectionNames: string[], facesDetected: string[] = []) =>
    look({ type: "motion", detectionNames, facesDetected }, "camera").split(" | ");
  // Two persons are one kind of detection, so the known face may still give the title.
  expect(seen(["person", "person"], ["Emma Morgan"])[0]).toBe("Emma detected");
  // With two kinds seen the face no longer counts, and the person's badge comes first though the
  // animal was listed first.
  expect(seen(["animal", "person"], ["Emma Morgan"])).toEqual([
    "Multiple detections",
    "It",
    "devicesStatusSmartcamStandardOff",
    "icons/icon_detection_person",
    "icons/icon_detection_animal",
  ]);
  // A name without a badge is ignored, which leaves the title to the activity's type.
  expect(seen(["generic"])[0]).toBe("Motion detected");
  // As the live channel tells it.
  expect(look({ type: "person" }, "camera")).toContain("icons/icon_detection_person");
});

// The last three get their titles from the beginning of the type: power stands for a plug, switch
// for a switch, device for a contact sensor.
test.each([
  ["chime", "Unanswered doorbell"],
  ["powerStateOff", "Plug off"],
  ["switch_on", "Switch on"],
  ["device_close", "Sensor closed"],
])("%s still has a title when its device has left the household", (type, title) =>
  expect(look({ type }).split(" | ")[0]).toBe(title),
);

test("what can be filtered by follows from the household's devices and its plan", () => {
  const smart = { subscription: { planConfig: { features: { smartAlerts: true } } } };
  const names = (devices: Device[], hasPaidPlan = true, showSendHelp = true) =>
    getEventFilter({ devices, hasPaidPlan, showSendHelp })
      .map(({ name }) => name)
      .join();
  const usual = "Alarm,Light on/off,Manual photo,Manual video,Motion";
  expect(names([device("camera", smart)])).toBe(`${usual},Send Help,Smart Detections,Sound`);
  // Without a paid plan both smart detections and emergency help disappear, although the camera
  // still has its smart alerts.
  expect(names([device("camera", smart)], false)).toBe(`${usual},Sound`);
  expect(names([device("camera"), device("camera")], true, false)).toBe(`${usual},Sound`);
  // The plug's smart alerts add no smart detections here, and neither kind brings emergency help.
  expect(names([device("pet_feeder"), device("plug", smart)])).toBe("Device on/off,Pet food dispensed");
});
