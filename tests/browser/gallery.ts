import { existsSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { test } from "@playwright/test";
import { buildGallery, serveGallery } from "../../tools/gallery/build";

export { addressOf } from "../../tools/gallery/build";

/** Lets the tests of a file open the component gallery. */
export function withGallery(): void {
  // Workers build side by side; one that follows a failed test finds what this run has built.
  const folder = `dist/gallery-test-${process.env.TEST_PARALLEL_INDEX}`;
  const mark = join(folder, `run-${process.ppid}`);

  test.describe.configure({ mode: "default" });
  test.beforeAll(() => {
    if (existsSync(mark)) return;
    test.setTimeout(240_000);
    buildGallery(folder);
    writeFileSync(mark, "");
  });
  test.beforeEach(({ context }) => serveGallery(context, folder));
}
