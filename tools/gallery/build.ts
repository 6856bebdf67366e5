// Builds the gallery and hands it to a browser without a server.
import { spawnSync } from "node:child_process";
import { cpSync, readFileSync, rmSync } from "node:fs";
import { extname, join } from "node:path";
import type { BrowserContext } from "@playwright/test";
import { offline } from "../steps.mjs";

const address = "http://gallery.localhost/";
const types: Readonly<Record<string, string>> = {
  ".js": "text/javascript",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".ttf": "font/ttf",
  ".otf": "font/otf",
  ".woff2": "font/woff2",
};

/** While the process waits for the build, no time limit of a test can end it. */
const LONGEST_MS = 5 * 60_000;

/** Builds the gallery, or another page of its kind, as `index.js`. */
export function buildGallery(folder: string, entry = "tools/gallery/index.tsx"): void {
  rmSync(folder, { recursive: true, force: true });
  cpSync("public", folder, { recursive: true });
  const { status, error, stderr } = spawnSync(
    process.execPath,
    [
      "node_modules/expo/bin/cli",
      "export:embed",
      "--platform=web",
      "--dev=false",
      `--entry-file=${entry}`,
      `--bundle-output=${join(folder, "index.js")}`,
      `--assets-dest=${folder}`,
    ],
    { env: { ...process.env, ...offline }, encoding: "utf8", timeout: LONGEST_MS },
  );
  if (status !== 0) throw new Error(`${entry} can't be built: ${error?.message ?? ""}\n${stderr}`);
}

/** The app's own page, around what was built. */
export const readPage = (): string =>
  readFileSync("public/index.html", "utf8").replace("</body>", '<script src="/index.js"></script></body>');

/** Lets the browser find the gallery, whatever address it asks for. */
export async function serveGallery(context: BrowserContext, folder: string): Promise<void> {
  const html = readPage();
  await context.route("**/*", (route) => {
    const { pathname } = new URL(route.request().url());
    return pathname === "/"
      ? route.fulfill({ contentType: "text/html", body: html })
      : route.fulfill({ contentType: types[extname(pathname)], path: join(folder, pathname) });
  });
}

/** The address of a page, or of the bare gallery, which tells the names of its pages. */
export const addressOf = (name = ""): string => `${address}#${encodeURIComponent(name)}`;
