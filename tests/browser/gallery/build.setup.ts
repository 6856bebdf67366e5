/*
 * Builds the component gallery into the folder that withGallery serves, within ten minutes.
 */
import { test as setup } from "@playwright/test";
import { buildGallery } from "../../../tools/gallery/build";
import { BUILT_GALLERY } from "./withGallery";

setup("the gallery is built", () => {
  setup.setTimeout(600_000);
  buildGallery(BUILT_GALLERY);
});
