import { z } from "zod";
import { integer, part, plainValue, rows, text } from "@/core/cloudRecords";

export const SettingsOptionsModel = z.object({
  value: z.union([z.string(), z.number(), z.boolean()]),
  /** Shown instead of the value. */
  label: text,
});

/** The numbers of a selection; the second bounds belong to the second column of a two-column one. */
export const RangeModel = z.object({
  min: integer,
  min1: integer,
  max1: integer,
  max: integer,
  step: integer,
  step1: integer,
  unit: text,
});

/** One line of a settings page. */
export const SettingEntryModel = z.object({
  type: z.string(),
  category: z.string(),
  title: z.string(),
  defaultValue: plainValue,
  settingId: text,
  options: rows(SettingsOptionsModel),
  range: part(RangeModel),
  subtitle: text,
  pageId: text,
  icon: text,
  /** A literal title, shown instead of the translated one. */
  titleText: text,
});

export const DeviceSettingsSchemaModel = z.object({
  settings: rows(SettingEntryModel),
  model: z.string(),
  version: z.string(),
});

export type SettingsOption = z.infer<typeof SettingsOptionsModel>;
export type SettingEntry = z.infer<typeof SettingEntryModel>;
export type DeviceSettingsSchema = z.infer<typeof DeviceSettingsSchemaModel>;
