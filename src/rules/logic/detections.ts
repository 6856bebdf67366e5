import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import type { PendingRule } from "../models/pendingRule";
import { titleOfDetection } from "./tables";
import { SmartTriggers } from "./vocabulary";

type DetectionCategory = "default" | "smart";

export interface DetectionOption {
  readonly title: string;
  /** The detection as the cloud calls it. */
  readonly value: string;
  readonly selected: boolean;
  readonly category: DetectionCategory;
  /** Stands for all motions and sounds. */
  readonly selectAll: boolean;
}

export interface DetectionOptions {
  readonly title: string;
  readonly category: DetectionCategory;
  readonly selected: boolean;
  /** The device's plan doesn't include these detections. */
  readonly disabled: boolean;
  readonly options: readonly DetectionOption[];
}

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
    const detections = (device?.fullModel?.rules_metadata.triggers ?? []).filter(
      (trigger) => trigger !== "schedule",
    );
    const categoryOf = (detection: string): DetectionCategory =>
      SmartTriggers.includes(detection) ? "smart" : "default";
    const smart = detections.filter((detection) => categoryOf(detection) === "smart");
    const isOnSmartPlan = device?.data.subscription?.planConfig.features.smartAlerts === true;
    const { smart_detection_types: chosen, version = 0 } = rule;
    // Older rules, and new ones in which nothing is chosen yet, are started by everything.
    const isForAll = version >= 3 ? chosen.length === 0 : version > 0;

    const isSelected = (detection: string): boolean => {
      if (categoryOf(detection) === "smart") return isOnSmartPlan && (isForAll || chosen.includes(detection));
      if (detection === "motion" && isOnSmartPlan)
        return isForAll || smart.every((kind) => chosen.includes(kind));
      return rule.event_type === detection;
    };

    return [...new Set(detections.map(categoryOf))].map((category) => {
      const options = detections
        .filter((detection) => categoryOf(detection) === category)
        .map((value) => ({
          title: titleOfDetection(value, device?.deviceType) || value,
          value,
          selected: isSelected(value),
          category,
          selectAll: value === "motion",
        }));
      return {
        title: category === "smart" ? translate("rules.smartDetection") : "",
        category,
        selected: options.some(({ selected }) => selected),
        disabled: category === "smart" && !isOnSmartPlan,
        options,
      };
    });
  },

  toggle(categories: readonly DetectionOptions[], option: DetectionOption): DetectionOptions[] {
    return categories.map((group) =>
      group.category !== option.category || group.disabled
        ? group
        : {
            ...group,
            options: group.options.map((one) =>
              one.value === option.value ? { ...one, selected: !option.selected } : one,
            ),
          },
    );
  },

  /** Empty when none is chosen; undefined when the device has none to choose. */
  getSelectedDefaultOption(categories: readonly DetectionOptions[]): string | undefined {
    const selected = selectedIn(categories, "default");
    return selected && (selected.at(-1) ?? "");
  },

  getSelectedSmartOptions: (categories: readonly DetectionOptions[]): string[] | undefined =>
    selectedIn(categories, "smart"),
};
