/*
 * Turns what a device can notice, and what a rule has stored, into groups of selectable options.
 * The groups are built once from rule and device; after that each press takes the present groups
 * with one of their options and gives new ones, leaving the old untouched. No state is kept here,
 * so the caller has to hold the latest groups and read the selected values from them. The wording
 * of a rule's detections goes by the rule itself, not by these groups.
 */
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import { StringUtils } from "@/core/strings";
import type { Device } from "@/devices";
import type { PendingRule } from "../models/pendingRule";
import { detectionsOf } from "./pendingTrigger";
import { titleOfDetection } from "./tables";
import { isOnSmartPlan, RuleDetectionType, SmartTriggers } from "./vocabulary";

type DetectionCategory = "default" | "smart";

interface DetectionOption {
  readonly title: string;
  /** The detection as the cloud calls it. */
  readonly value: string;
  readonly selected: boolean;
  readonly category: DetectionCategory;
  /** Stands for all motions and sounds. */
  readonly selectAll: boolean;
}

interface DetectionOptions {
  readonly title: string;
  readonly category: DetectionCategory;
  readonly selected: boolean;
  /** The device's plan doesn't include these detections. */
  readonly disabled: boolean;
  readonly options: readonly DetectionOption[];
}

/**
 * Undefined means that there is no such group; an empty list means that the group is there with
 * nothing selected.
 */
const selectedIn = (
  categories: readonly DetectionOptions[],
  wanted: DetectionCategory,
): string[] | undefined =>
  categories
    .find(({ category }) => category === wanted)
    ?.options.filter(({ selected }) => selected)
    .map(({ value }) => value);

/** What a camera can detect, and which of it starts the rule. */
export const DetectionHelper = {
  getCategories(rule: PendingRule, device: Device | undefined): DetectionOptions[] {
    const detections = detectionsOf(device);
    const categoryOf = (detection: string): DetectionCategory =>
      SmartTriggers.includes(detection) ? "smart" : "default";
    const smart = detections.filter((detection) => categoryOf(detection) === "smart");
    const isPlanSmart = device !== undefined && isOnSmartPlan(device);
    // A missing version counts as 0, for which only the listed smart kinds are selected. With
    // person stored on a smart plan, version 2 still selects all smart kinds, while version 3
    // selects person alone.
    const { smart_detection_types: chosen, version = 0 } = rule;
    // Older rules, and new ones in which nothing is chosen yet, are started by everything.
    const isForAll = version >= 3 ? chosen.length === 0 : version > 0;

    const isSelected = (detection: string): boolean => {
      if (categoryOf(detection) === "smart") return isPlanSmart && (isForAll || chosen.includes(detection));
      // On a smart plan motion sums up the smart kinds: with person and vehicle on the device and
      // only person chosen, it stays unselected. Without the plan it is compared with event_type,
      // like the other default detections.
      if (detection === RuleDetectionType.MOTION && isPlanSmart)
        return isForAll || smart.every((kind) => chosen.includes(kind));
      return rule.event_type === detection;
    };

    // The Set keeps the order of first appearance, and a category without detections gets no group
    // at all.
    return [...new Set(detections.map(categoryOf))].map((category) => {
      const options = detections
        .filter((detection) => categoryOf(detection) === category)
        .map((value) => ({
          title: titleOfDetection(value, device?.deviceType) || cloudText(value),
          value,
          selected: isSelected(value),
          category,
          selectAll: value === RuleDetectionType.MOTION,
        }));
      return {
        title: category === "smart" ? translate("rules.smartDetection") : "",
        category,
        selected: options.some(({ selected }) => selected),
        disabled: category === "smart" && !isPlanSmart,
        options,
      };
    });
  },

  /** Any motion or sound stands for all kinds of it: choosing it chooses them, and the other way round. */
  toggle(categories: readonly DetectionOptions[], option: DetectionOption): DetectionOptions[] {
    const isChosen = !option.selected;
    const smart = categories.find(({ category }) => category === "smart");
    if (smart?.disabled && option.category === "smart") return [...categories];
    // Looks at the smart kinds as they will be after this press, since the pressed option still
    // holds its old state.
    const areAllChosen = smart?.options.every((one) =>
      one.value === option.value ? isChosen : one.selected,
    );

    const selectedAfter = (one: DetectionOption): boolean => {
      if (one.value === option.value) return isChosen;
      // Choosing motion selects the smart kinds too, unless their group is disabled; taking it
      // back leaves them as they were.
      if (option.selectAll) return one.selected || (isChosen && one.category === "smart" && !smart?.disabled);
      // Without a smart group areAllChosen is undefined, so pressing another default detection
      // turns motion off.
      return one.selectAll ? areAllChosen === true : one.selected;
    };
    return categories.map((group) => ({
      ...group,
      options: group.options.map((one) => ({ ...one, selected: selectedAfter(one) })),
    }));
  },

  /** Empty when none is chosen; undefined when the device has none to choose. */
  getSelectedDefaultOption(categories: readonly DetectionOptions[]): string | undefined {
    const selected = selectedIn(categories, "default");
    // With several selected, the last in the device's order is given.
    return selected && (selected.at(-1) ?? "");
  },

  getSelectedSmartOptions: (categories: readonly DetectionOptions[]): string[] | undefined =>
    selectedIn(categories, "smart"),
};

/** "Person, vehicle": what the device has to notice. */
export function describeDetections(
  { event_type = "", smart_detection_types: smart }: PendingRule,
  device: Device | undefined,
  isPlanNeeded: boolean,
): string {
  // Where the plan is needed but missing, stored smart kinds are passed over and event_type is
  // named instead.
  const isSmart = smart.length > 0 && (!isPlanNeeded || (device !== undefined && isOnSmartPlan(device)));
  const titles = (isSmart ? smart : [event_type]).map((kind) => titleOfDetection(kind, device?.deviceType));
  return StringUtils.sentenceCase(titles.filter(Boolean).join(", "));
}
