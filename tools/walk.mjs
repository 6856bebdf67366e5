// `npm run walk -- 8 300`: eight users walk 300 steps each through the app, at random and in bad weather.
// A way that leads to a fault goes by its number: `WALK_SEEDS=5 npm run walk -- 1 300` walks it again.
import { findChromium } from "./chromium.mjs";
import { offline, runSteps } from "./steps.mjs";

const BUILD = "dist/web-test";
const [ways = 4, steps = 200] = process.argv.slice(2);
const randomWays = () =>
  Array.from({ length: Number(ways) }, () => Math.floor(Math.random() * 1e6)).join(",");

await runSteps({
  "web app": {
    needed: [
      [
        `npx expo export --platform web --output-dir ${BUILD}`,
        { ...offline, EXPO_PUBLIC_TEST_CONTROLS: "true" },
      ],
    ],
  },
  walk: [
    [
      "npx playwright test walk.browser",
      {
        CHROMIUM_PATH: await findChromium(),
        WALK_SEEDS: process.env.WALK_SEEDS ?? randomWays(),
        WALK_STEPS: String(steps),
      },
    ],
  ],
});
