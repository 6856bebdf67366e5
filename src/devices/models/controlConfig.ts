/*
 * Parsers for the buttons that a product's pages offer, with their icons, colours and presets. The
 * controls build on one base record, are gathered into a camera set and a light set, and
 * `WidgetItemModel` merges both sets into the controls of a page.
 */
import { optionalPart, part, plainValue, record, required, rows, text } from "@/core/cloudRecords";

const ControlIconModel = record({ on: text, off: text });

const BaseControlModel = record({
  icon: part(ControlIconModel),
  /** Background while the control is on. */
  activeColor: text,
});

/**
 * These seven names are the same object, so a field added to `BaseControlModel` reaches them all,
 * and the colour and timer controls through the spread.
 */
export const MuteControlModel = BaseControlModel;
export const TalkControlModel = BaseControlModel;
export const PhotoControlModel = BaseControlModel;
export const RecordControlModel = BaseControlModel;
export const SirenControlModel = BaseControlModel;
export const LightControlModel = BaseControlModel;
export const GarageControlModel = BaseControlModel;

export const ControlPresetModel = record({ name: text, color: text, value: plainValue });

export const ColorControlModel = record({
  ...BaseControlModel.fields,
  failMessage: text,
  presets: rows(ControlPresetModel),
});
export const TemperatureControlModel = ColorControlModel;

/**
 * Serves both `on` and `off`, so the two commands keep the same shape.
 */
const TimerCommandModel = part(record({ name: text, value: plainValue }));

export const TimerControlModel = record({
  ...BaseControlModel.fields,
  commands: part(record({ on: TimerCommandModel, off: TimerCommandModel })),
});

export const LiveViewControlsConfigModel = record({
  mute: optionalPart(MuteControlModel),
  photo: optionalPart(PhotoControlModel),
  record: optionalPart(RecordControlModel),
  talk: optionalPart(TalkControlModel),
  siren: optionalPart(SirenControlModel),
  garage: optionalPart(GarageControlModel),
  light: optionalPart(LightControlModel),
});

/**
 * These keys are spread after those of `LiveViewControlsConfigModel`, so a name used in both would
 * take its definition from here.
 */
export const LightControlsConfigModel = record({
  color: optionalPart(ColorControlModel),
  temperature: optionalPart(TemperatureControlModel),
  timer: optionalPart(TimerControlModel),
});

/** The controls of one page of a product; "liveview" is the page of its camera. */
export const WidgetItemModel = record({
  type: required(text),
  controls: part(record({ ...LiveViewControlsConfigModel.fields, ...LightControlsConfigModel.fields })),
});

export const WidgetModel = rows(WidgetItemModel);
