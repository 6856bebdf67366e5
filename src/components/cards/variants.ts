/**
 * Names the card variants as constants; the values must stay equal to the strings that `CardProps`
 * expects.
 */
export const CardVariants = {
  REGULAR: "regular",
  BLOCK: "block",
  AUTOMATION_NAME: "automationName",
  AUTOMATION_SIMPLE: "automationSimple",
  AUTOMATION_COMPLEX: "automationComplex",
  AUTOMATION_TEMPLATE: "automationTemplate",
  AUTOMATION_EMPTY: "automationEmpty",
  SCENES: "scenes",
  SCENES_EDIT: "scenesEdit",
} as const;
/**
 * The union of the values above.
 */
export type CardVariants = (typeof CardVariants)[keyof typeof CardVariants];

export const CardTypes = { CardVariants } as const;
