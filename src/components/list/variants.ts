/** The rows of the second generation. */
export const ListItemVariants = {
  DEFAULT: "default",
  BUTTON_DEEP: "button_deep",
  BUTTON_GENERAL: "button_general",
  DAY_PICKER: "day_picker",
  COLOR_BAR: "color_bar",
  EXPANDABLE: "expandable",
  PROGRESS_BAR: "progress_bar",
  SELECTABLE: "selectable",
  SLIDER: "slider",
  AVATAR: "avatar",
  SUPER_HEADER: "super_header",
  STANDARD_HEADER: "standard_header",
  BULLET: "bullet",
} as const;
/**
 * The union of the values above, under the same name as the object, so one import serves as value
 * and as type. A new entry joins it by itself.
 */
export type ListItemVariants = (typeof ListItemVariants)[keyof typeof ListItemVariants];

export const LIST_DEFAULT_HEIGHT = 92;
/** Width of a row's picture. */
export const IMAGE_SIZE = 90;
