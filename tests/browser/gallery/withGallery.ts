import { test } from "@playwright/test";
import { serveGallery } from "../../../tools/gallery/build";

export { addressOf } from "../../../tools/gallery/build";

export const BUILT_GALLERY = "dist/gallery-test";

/** Lets the tests of a file open the component gallery, which `build.setup.ts` has built. */
export function withGallery(): void {
  test.beforeEach(({ context }) => serveGallery(context, BUILT_GALLERY));
}
