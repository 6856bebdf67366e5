// `npm test`: everything that tells whether the app is sound.
import { findChromium } from "./chromium.mjs";
import { offline, runSteps } from "./steps.mjs";

let browser;
try {
  browser = await findChromium();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

const BUILD = "dist/web-test";

// Two rows, each of which keeps half of the processor busy: more of them would only make each other late.
await runSteps(
  {
    types: ["npm run --silent types"],
    lint: ["npm run --silent lint"],
    "phone projects": ["node tools/phone-projects.mjs"],
    // It runs the app's modules outside of a browser, which each of them can break.
    bench: ["node --expose-gc --require ./tools/app-in-node.cjs tools/bench/devices.ts 20"],
    // The app logs at every step; what counts of that, errors and warnings, fails a test.
    "unit tests": ["npx jest --silent --maxWorkers=50%"],
    phones: ["node tools/phones.mjs"],
  },
  {
    "web app": {
      needed: [
        [
          `npx expo export --platform web --output-dir ${BUILD}`,
          { ...offline, EXPO_PUBLIC_TEST_CONTROLS: "true" },
        ],
      ],
    },
    weight: [`node tools/weight.mjs ${BUILD}`],
    "browser tests": [["npx playwright test", { CHROMIUM_PATH: browser }]],
  },
);
