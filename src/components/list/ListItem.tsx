/*
 * Picks the component that draws a list row and hands the properties on to it. The types mirror
 * that choice: `version` and `variant` together decide which properties a caller may pass, and the
 * same two fields steer the branches at run time. `memo` compares the properties one by one and by
 * identity, so an object or a listener written inline counts as a change and has the row drawn
 * again.
 */
import { memo } from "react";
import { ListItemAvatar, type ListItemAvatarProps } from "./ListItemAvatar";
import { ListItemBullet, type ListItemBulletProps } from "./ListItemBullet";
import { ListItemButton, type ListItemButtonProps } from "./ListItemButton";
import { ListItemButtonDeep, type ListItemButtonDeepProps } from "./ListItemButtonDeep";
import { ListItemColorBar, type ListItemColorBarProps } from "./ListItemColorBar";
import { ListItemDayPicker, type ListItemDayPickerProps } from "./ListItemDayPicker";
import { ListItemExpandable, type ListItemExpandableProps } from "./ListItemExpandable";
import {
  type ListItemHeaderProps,
  ListItemStandardHeader,
  type ListItemStandardHeaderProps,
  ListItemSuperHeader,
} from "./ListItemHeader";
import { ListItemProgressBar, type ListItemProgressBarProps } from "./ListItemProgressBar";
import { ListItemSelectable, type ListItemSelectableProps } from "./ListItemSelectable";
import { ListItemSlider, type ListItemSliderProps } from "./ListItemSlider";
import { ListItemSwipeable, type ListItemSwipeableProps } from "./ListItemSwipeable";
import { PlainRow, type PlainRowProps } from "./PlainRow";
import type { ListItemVariants } from "./variants";

/**
 * `SecondGenerationProps` looks up each of the `ListItemVariants` here, so a variant without an
 * entry does not compile. A new variant also needs its own case in the switch below, or it is
 * drawn as nothing.
 */
interface VariantProps {
  default: ListItemSwipeableProps;
  button_deep: ListItemButtonDeepProps;
  button_general: ListItemButtonProps;
  day_picker: ListItemDayPickerProps;
  color_bar: ListItemColorBarProps;
  expandable: ListItemExpandableProps;
  progress_bar: ListItemProgressBarProps;
  selectable: ListItemSelectableProps;
  slider: ListItemSliderProps;
  avatar: ListItemAvatarProps;
  super_header: ListItemHeaderProps;
  standard_header: ListItemStandardHeaderProps;
  bullet: ListItemBulletProps;
}

/**
 * Indexing the mapped type by its own keys turns it into a union with one member for each variant.
 * `{ version: 2, title: "Lamp" }` fits the default member, the one that may leave `variant` out; a
 * slider has to name its variant, and then takes the properties of a slider.
 */
type SecondGenerationProps = {
  [Variant in ListItemVariants]: VariantProps[Variant] &
    (Variant extends "default" ? { version: 2; variant?: Variant } : { version: 2; variant: Variant });
}[ListItemVariants];

/**
 * Forbidding `variant` in version 1 makes it a type error to name a variant and forget `version:
 * 2`.
 */
export type ListItemProps = (PlainRowProps & { version?: 1; variant?: undefined }) | SecondGenerationProps;

/**
 * The list row of the app: one look in version 1, chosen by `variant` in version 2. A list draws all its rows anew as it
 * scrolls; those whose properties are the same as before stay as they are.
 */
export const ListItem = memo(function ListItem(props: ListItemProps) {
  if (props.version !== 2) {
    // These two serve the choice alone and are taken off before the rest goes to `PlainRow`. The
    // branches below pass them on with the rest.
    const { version: _version, variant: _variant, ...row } = props;
    return <PlainRow {...row} />;
  }
  // Each case has its own component type, so a row whose variant changes is mounted anew and loses
  // the state it held.
  switch (props.variant) {
    case undefined:
    case "default":
      return <ListItemSwipeable {...props} />;
    case "button_deep":
      return <ListItemButtonDeep {...props} />;
    case "button_general":
      return <ListItemButton {...props} />;
    case "day_picker":
      return <ListItemDayPicker {...props} />;
    case "color_bar":
      return <ListItemColorBar {...props} />;
    case "expandable":
      return <ListItemExpandable {...props} />;
    case "progress_bar":
      return <ListItemProgressBar {...props} />;
    case "selectable":
      return <ListItemSelectable {...props} />;
    case "slider":
      return <ListItemSlider {...props} />;
    case "avatar":
      return <ListItemAvatar {...props} />;
    case "super_header":
      return <ListItemSuperHeader {...props} />;
    case "standard_header":
      return <ListItemStandardHeader {...props} />;
    case "bullet":
      return <ListItemBullet {...props} />;
    default:
      return null;
  }
});
