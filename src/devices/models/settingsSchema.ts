import { integer, part, plainValue, type Read, record, required, rows, text } from "@/core/cloudRecords";

export const SettingsOptionsModel = record({
  value: required(plainValue),
  /** Shown instead of the value. */
  label: text,
});

/** The numbers of a selection; the second bounds belong to the second column of a two-column one. */
export const RangeModel = record({
  min: integer,
  min1: integer,
  max1: integer,
  max: integer,
  step: integer,
  step1: integer,
  unit: text,
});

/** One line of a settings page. */
export const SettingEntryModel = record({
  type: required(text),
  category: required(text),
  title: required(text),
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

export const DeviceSettingsSchemaModel = record({
  settings: rows(SettingEntryModel),
  model: required(text),
  version: required(text),
});

export type SettingsOption = Read<typeof SettingsOptionsModel>;
export type SettingEntry = Read<typeof SettingEntryModel>;
export type DeviceSettingsSchema = Read<typeof DeviceSettingsSchemaModel>;
