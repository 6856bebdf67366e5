// `npm test`: everything that tells whether the app is sound, side by side.
import { findChromium } from "./chromium.mjs";
import { offline, runSteps } from "./steps.mjs";

let browser;
try {
  browser = await findChromium();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}

await runSteps({
  types: ["npm run --silent types"],
  lint: ["npm run --silent lint"],
  // The app logs at every step; what counts of that, errors and warnings, fails a test.
  "unit tests": ["npx jest --silent --maxWorkers=50%"],
  "browser tests": [
    [
      "npx expo export --platform web --output-dir dist/web-test",
      { ...offline, EXPO_PUBLIC_TEST_CONTROLS: "true" },
    ],
    ["npx playwright test", { CHROMIUM_PATH: browser }],
  ],
  "phone projects": [["npx expo prebuild --platform android --no-install --clean", offline]],
});
