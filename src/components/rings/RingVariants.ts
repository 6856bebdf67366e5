/** No page asks for a ring by its name. */
export const RingVariants = {
  CYCLE: "cycle",
  DEFAULT: "default",
  PROGRESS_INDICATOR: "progress_indicator",
  SLIDER: "slider",
  TEMP_PICKER: "temp_picker",
  COLOR_PICKER: "color_picker",
  MULTIPLE_COLOR_PICKER: "multiple_color_picker",
  BUTTONS: "buttons",
  /** Draws nothing. */
  BUTTON_SLIDER: "button_slider",
  SOUNDWAVE: "soundwave",
  PIE_CHART: "pie_chart",
} as const;
export type RingVariants = (typeof RingVariants)[keyof typeof RingVariants];
