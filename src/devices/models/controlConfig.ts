import { z } from "zod";
import { optionalPart, part, plainValue, rows, text } from "@/core/cloudRecords";

const ControlIconModel = z.object({ on: text, off: text });

const BaseControlModel = z.object({
  icon: part(ControlIconModel),
  /** Background while the control is on. */
  activeColor: text,
});

export const MuteControlModel = BaseControlModel;
export const TalkControlModel = BaseControlModel;
export const PhotoControlModel = BaseControlModel;
export const RecordControlModel = BaseControlModel;
export const SirenControlModel = BaseControlModel;
export const LightControlModel = BaseControlModel;
export const GarageControlModel = BaseControlModel;

export const ControlPresetModel = z.object({ name: text, color: text, value: plainValue });

export const ColorControlModel = BaseControlModel.extend({
  failMessage: text,
  presets: rows(ControlPresetModel),
});
export const TemperatureControlModel = ColorControlModel;

const TimerCommandModel = part(z.object({ name: text, value: plainValue }));

export const TimerControlModel = BaseControlModel.extend({
  commands: part(z.object({ on: TimerCommandModel, off: TimerCommandModel })),
});

export const LiveViewControlsConfigModel = z.object({
  mute: optionalPart(MuteControlModel),
  photo: optionalPart(PhotoControlModel),
  record: optionalPart(RecordControlModel),
  talk: optionalPart(TalkControlModel),
  siren: optionalPart(SirenControlModel),
  garage: optionalPart(GarageControlModel),
  light: optionalPart(LightControlModel),
});

export const LightControlsConfigModel = z.object({
  color: optionalPart(ColorControlModel),
  temperature: optionalPart(TemperatureControlModel),
  timer: optionalPart(TimerControlModel),
});

/** The controls of one page of a product; "liveview" is the page of its camera. */
export const WidgetItemModel = z.object({
  type: z.string(),
  controls: part(z.object({ ...LiveViewControlsConfigModel.shape, ...LightControlsConfigModel.shape })),
});

export const WidgetModel = rows(WidgetItemModel);
