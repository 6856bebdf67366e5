import { defineConfig } from "@playwright/test";
import { findChromium } from "./tools/chromium.mjs";
import { findFreePort } from "./tools/freePort.mjs";

// The workers read this file too, and inherit what is set here.
process.env.BROWSER_TEST_PORT ??= String(await findFreePort());
const port = Number(process.env.BROWSER_TEST_PORT);
const build = process.env.BROWSER_TEST_BUILD ?? "dist/web-test";

/** The journeys of a user, walked in a real browser through a production build. */
export default defineConfig({
  testDir: "tests/browser",
  projects: [
    { name: "start", testMatch: "start.setup.ts" },
    {
      name: "app",
      testMatch: ["tests/browser/*.browser.ts", "icons/*.browser.ts"],
      dependencies: ["start"],
    },
    { name: "build of the gallery", testMatch: "gallery/*.setup.ts" },
    { name: "gallery", testMatch: "gallery/*.browser.ts", dependencies: ["build of the gallery"] },
  ],
  outputDir: "dist/browser-tests",
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: "line",
  // What fails only once is reported as flaky: a machine that does everything at once is late now and then.
  retries: process.env.CI ? 2 : 0,
  // With so many failures something is wrong with the build or the machine, and the others would fail as slowly.
  maxFailures: process.env.CI ? 10 : 0,
  // A busy machine is slow, which is no fault of the app.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    launchOptions: { executablePath: await findChromium() },
    screenshot: "only-on-failure",
  },
  webServer: {
    command: `npx expo serve ${build} --port ${port}`,
    port,
    reuseExistingServer: false,
  },
});
