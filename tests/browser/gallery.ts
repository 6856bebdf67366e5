import { existsSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { test } from "@playwright/test";
import { buildGallery, serveGallery } from "../../tools/gallery/build";

export { addressOf } from "../../tools/gallery/build";

/** Lets the tests of a file open the component gallery, in a folder of their own. */
export function withGallery(name: string): void {
  const folder = `dist/gallery-${name}`;
  // A failed test starts another worker, which finds what this run has built.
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
