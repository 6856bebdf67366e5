/*
 * Draws one of several cards, chosen by `variant`. The props are a union told apart by that field,
 * so a caller can pass just what the chosen card accepts. The switch narrows the union in each
 * case, which is what lets the whole props object be spread into the card without a cast.
 */
import {
  AutomationComplex,
  type AutomationComplexProps,
  AutomationEmpty,
  type AutomationEmptyProps,
  AutomationName,
  type AutomationNameProps,
  AutomationSimple,
  type AutomationSimpleProps,
  AutomationTemplate,
  type AutomationTemplateProps,
} from "./AutomationCards";
import { BlockCard, type BlockCardProps } from "./BlockCard";
import { RegularCard, type RegularCardProps } from "./RegularCard";
import { EditScenesCard, type EditScenesCardProps, ScenesCard, type ScenesCardProps } from "./SceneCards";

/**
 * `variant` may be left out for the regular card alone. A new member here also needs its own case
 * in `Card`, or it draws nothing.
 */
export type CardProps =
  | ({ variant?: "regular" } & RegularCardProps)
  | ({ variant: "block" } & BlockCardProps)
  | ({ variant: "automationName" } & AutomationNameProps)
  | ({ variant: "automationSimple" } & AutomationSimpleProps)
  | ({ variant: "automationComplex" } & AutomationComplexProps)
  | ({ variant: "automationTemplate" } & AutomationTemplateProps)
  | ({ variant: "automationEmpty" } & AutomationEmptyProps)
  | ({ variant: "scenes" } & ScenesCardProps)
  | ({ variant: "scenesEdit" } & EditScenesCardProps);

export function Card(props: CardProps) {
  switch (props.variant) {
    case undefined:
    case "regular":
      return <RegularCard {...props} />;
    case "block":
      return <BlockCard {...props} />;
    case "automationName":
      return <AutomationName {...props} />;
    case "automationSimple":
      return <AutomationSimple {...props} />;
    case "automationComplex":
      return <AutomationComplex {...props} />;
    case "automationTemplate":
      return <AutomationTemplate {...props} />;
    case "automationEmpty":
      return <AutomationEmpty {...props} />;
    case "scenes":
      return <ScenesCard {...props} />;
    case "scenesEdit":
      return <EditScenesCard {...props} />;
    // The types leave no value for this branch; one that comes from unchecked data renders nothing
    // instead of throwing.
    default:
      return null;
  }
}
