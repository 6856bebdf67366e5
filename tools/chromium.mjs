// Finds the browser for the browser tests: the setting CHROMIUM_PATH, then PATH, then a fresh installation.
import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

/**
 * Folders come before names: a "chrome" in the first folder of PATH wins over a "chromium" in the
 * second. accessSync throws for a file that is missing or can't be executed, and the catch turns
 * that into the next attempt.
 */
function onPath() {
  for (const folder of (process.env.PATH ?? "").split(delimiter)) {
    for (const name of names) {
      const file = join(folder, name);
      try {
        accessSync(file, constants.X_OK);
        return file;
      } catch {
        // Not here: try the next place.
      }
    }
  }
  return undefined;
}

/** A registry that doesn't answer is as good as none. */
const LONGEST_MS = 5 * 60_000;

/**
 * True for exit code 0 alone. After the time limit, or if the command can't start, the status is
 * null, so the caller gets false and no exception.
 */
const run = (command, args) =>
  spawnSync(command, args, { stdio: "inherit", timeout: LONGEST_MS }).status === 0;

async function installedByTestTool() {
  // Loaded on call, so a run that finds a browser on PATH doesn't need the test library here.
  const { chromium } = await import("@playwright/test");
  // The library tells where its browser belongs, installed or not, hence the look at the disk.
  return existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined;
}

async function install() {
  console.log("No Chromium or Chrome found: installing one.");
  const isDebianRoot = process.getuid?.() === 0 && existsSync("/usr/bin/apt-get");
  if (isDebianRoot && run("apt-get", ["update", "-qq"])) {
    run("apt-get", ["install", "-y", "-qq", "--no-install-recommends", "chromium"]);
    // PATH decides whether the installation worked, not the exit code. Without a hit, the test
    // tool's own download follows.
    const found = onPath();
    if (found) return found;
  }
  run(process.execPath, [join("node_modules", "@playwright", "test", "cli.js"), "install", "chromium"]);
  return installedByTestTool();
}

export async function findChromium() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) {
    // A wrong setting ends the search with an error, so the tests don't quietly run in another
    // browser than the chosen one.
    if (existsSync(chosen)) return chosen;
    throw new Error(`CHROMIUM_PATH names "${chosen}", which does not exist.`);
  }
  // Each step runs only if the one before gave undefined, so nothing is installed while a browser
  // can be found.
  const found = onPath() ?? (await installedByTestTool()) ?? (await install());
  if (found) return found;
  throw new Error(
    "The browser tests need Chromium or Chrome. Install one, or name it in the setting CHROMIUM_PATH.",
  );
}
