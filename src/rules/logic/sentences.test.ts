/*
 * Checks how rules are put into words, in three languages and for days, clock times, device states
 * and things that have no text. pending sends each rule through RuleModel and ParsePendingRule
 * before the builder gets it. The locale is shared by all tests, so it goes back to English after
 * each of them.
 */
import { translations } from "@/content/i18n";
import { i18n, registeri18n } from "@/core/i18n";
import { RuleModel } from "../models/rule";
import { ParsePendingRule } from "./conversions";
import { getDaysDescription, parseDescription, RuleSentenceBuilder } from "./sentences";

const HOUR = 3_600_000;
const porch = { id: "p", name: "Porch", deviceType: "camera" };
/**
 * In a replacement string, $& would stand for the matched text. parseDescription gives replace a
 * function, whose result goes in as it is, so this name must come out unchanged.
 */
const lamp = { id: "l", name: "$& lamp", deviceType: "bulb" };
const strip = { id: "s", name: "Strip", deviceType: "power_strip" };

const pending = (fields: object) => ParsePendingRule.toPendingRule(RuleModel.parse({ id: "1", ...fields }));
/**
 * The start is 79,200,000 ms and the end 21,600,000 ms. The end lies before the start, which
 * brings "the next day" into the sentence.
 */
const night = { days: ["Mon", "Wed", "Fri"], start_offset_ms: 22 * HOUR, end_offset_ms: 6 * HOUR };
const workday = {
  days: ["Mon", "Tue", "Wed", "Thu", "Fri"],
  start_offset_ms: 8 * HOUR,
  end_offset_ms: 10 * HOUR,
};
/**
 * Commands are sorted in falling order, with notify ranked as an empty string: "record",
 * "power_on", "notify". So recording is said before the lamp, although the lamp stands first here.
 */
const nightRule = {
  device_id: "p",
  event_type: "motion",
  smart_detection_types: ["person"],
  timeFrames: [night],
  actions: [
    { device_id: "l", commands: ["power_on"] },
    { device_id: "p", commands: ["notify", "record"] },
  ],
};

beforeEach(() => registeri18n(translations));
afterEach(() => {
  i18n.locale = "en";
});

test.each([
  [
    "en",
    "Every Mon, Wed & Fri between 10:00 PM and 06:00 AM the next day when Porch detects motion (person), " +
      "record video on Porch, turn on $& lamp and send notification for Porch",
  ],
  [
    "es",
    "Cada lunes, cada miércoles y cada viernes entre las 10:00 PM y las 06:00 AM del día siguiente, " +
      "cuando Porch detecte movimiento (persona), grabar video con Porch, encender $& lamp y enviar notificación de Porch",
  ],
  [
    "fr-CA",
    "Le lundi, le mercredi et le vendredi entre 10:00 PM et 06:00 AM le lendemain, quand Porch détecte un mouvement " +
      "(une personne), enregistrer une vidéo avec Porch, allumer $& lamp et envoyer une notification pour Porch",
  ],
])("a rule reads well in %s, also after it was stored with placeholders", async (locale, sentence) => {
  const table = Object.entries(translations).find(([tag]) => tag === locale)?.[1];
  if (!table) throw new Error(`There are no texts for ${locale}`);
  // An entry may be a function that loads its table, so the result is awaited and stored before
  // the locale switches to it.
  i18n.tables[locale] = typeof table === "function" ? await table() : table;
  i18n.locale = locale;
  const builder = new RuleSentenceBuilder(pending(nightRule), {
    triggerDevice: porch,
    actionDevices: [porch, lamp],
  });
  // The commands stand in the order of their names, notifications last.
  expect(builder.translate()).toBe(sentence);
  const stored = builder.withoutTranslation();
  expect(stored).toContain("{{l}}");
  expect(parseDescription(stored, [porch, lamp])).toBe(sentence);
});

// Runs follow WEEK from Sunday, whatever order the days come in: Sun, Mon and Tue have the indexes
// 0 to 2 and Thu has 4, which makes two runs. The week doesn't wrap, so Sun stands apart from Fri
// and Sat, while Sat and Sun alone are caught earlier as the weekend.
test.each([
  [["Mon", "Tue", "Wed"], "Mon - Wed"],
  [["Thu", "Sun", "Tue", "Mon"], "Sun - Tue & Thu"],
  [["Fri", "Sat", "Sun"], "Sun & Fri - Sat"],
  [["Sat", "Sun"], "weekend"],
  [workday.days, "weekday"],
])("%s is %s", (days, text) => expect(getDaysDescription(days)).toBe(text));

test("a rule by the clock names each of its times, and one by a device's state names the state", () => {
  const byClock = pending({ event_type: "schedule", timeFrames: [workday, { ...night, days: ["Sat"] }] });
  expect(new RuleSentenceBuilder(byClock).translate("trigger")).toBe(
    "Every weekday between 08:00 AM and 10:00 AM, every Sat between 10:00 PM and 06:00 AM the next day",
  );
  // With no device to set the rule off, its event goes unsaid and the times are the whole trigger.
  const withoutTrigger = { ...byClock, event_type: "motion" };
  expect(new RuleSentenceBuilder(withoutTrigger).translate("trigger")).toBe(
    new RuleSentenceBuilder(byClock).translate("trigger"),
  );
  const byState = pending({ device_id: "s", event_type: "power_on_2", timeFrames: [workday] });
  expect(new RuleSentenceBuilder(byState, { triggerDevice: strip }).translate("trigger")).toBe(
    "Every weekday between 08:00 AM and 10:00 AM when outlet 2 on for Strip",
  );
});

test("what can't be said is left out", () => {
  // "levitate" has no phrase, "gone" isn't among the action devices, and without a time frame the
  // trigger stays empty, so the lamp's power_off is all that remains.
  const odd = pending({
    device_id: "p",
    event_type: "audio",
    actions: [
      { device_id: "l", commands: ["levitate", "power_off"] },
      { device_id: "gone", commands: ["notify"] },
    ],
  });
  const builder = new RuleSentenceBuilder(odd, { triggerDevice: porch, actionDevices: [lamp] });
  expect(builder.translate()).toBe("Turn off $& lamp");
  expect(new RuleSentenceBuilder(odd).translate()).toBe("");
  expect(parseDescription("Record video on {{gone}}", [porch])).toBe("Record video on unknown device");
});
