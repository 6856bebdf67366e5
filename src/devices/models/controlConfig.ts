import { z } from "zod";

const text = z.string().optional();
const value = z.union([z.string(), z.number(), z.boolean()]).optional();

const ControlIconModel = z.object({ on: text, off: text });

const BaseControlModel = z.object({
  icon: ControlIconModel.prefault({}),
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

export const ControlPresetModel = z.object({ name: text, color: text, value });

export const ColorControlModel = BaseControlModel.extend({
  failMessage: text,
  presets: z.array(ControlPresetModel).default(() => []),
});
export const TemperatureControlModel = ColorControlModel;

const TimerCommandModel = z.object({ name: text, value }).prefault({});

export const TimerControlModel = BaseControlModel.extend({
  commands: z.object({ on: TimerCommandModel, off: TimerCommandModel }).prefault({}),
});

export const LiveViewControlsConfigModel = z.object({
  mute: MuteControlModel.optional(),
  photo: PhotoControlModel.optional(),
  record: RecordControlModel.optional(),
  talk: TalkControlModel.optional(),
  siren: SirenControlModel.optional(),
  garage: GarageControlModel.optional(),
  light: LightControlModel.optional(),
});

export const LightControlsConfigModel = z.object({
  color: ColorControlModel.optional(),
  temperature: TemperatureControlModel.optional(),
  timer: TimerControlModel.optional(),
});

/** The controls of one page of a product; "liveview" is the page of its camera. */
export const WidgetItemModel = z.object({
  type: z.string(),
  controls: z
    .object({ ...LiveViewControlsConfigModel.shape, ...LightControlsConfigModel.shape })
    .prefault({}),
});

export const WidgetModel = z.array(WidgetItemModel).default(() => []);
