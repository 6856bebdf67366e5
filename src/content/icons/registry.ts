/*
 * Joins two sets of icons into one table and hands it to the name lookup once it is complete.
 */
import { bands } from "./bands";
import { cameraControls } from "./controls/camera";
import { lightControls } from "./controls/lights";
import { outletControls } from "./controls/outlets";
import { homeIcons } from "./homeIcons";
import { type IconGenerator, iconsOf } from "./kit/compile";
import { learnNames } from "./lookup";

const pageIcons = iconsOf({ ...cameraControls, ...outletControls, ...lightControls }, bands);

export type IconName = keyof typeof homeIcons | keyof typeof pageIcons;

/**
 * The null prototype keeps a name such as "toString" from finding anything inherited; for equal
 * names `pageIcons` wins.
 */
export const icons: Readonly<Record<IconName, IconGenerator>> = Object.assign(
  Object.create(null),
  homeIcons,
  pageIcons,
);
learnNames(icons);
