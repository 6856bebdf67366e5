// `npm test`: everything that tells whether the app is sound, side by side.
import { findChromium } from "./chromium.mjs";
import { runSteps } from "./steps.mjs";

const offline = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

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
  "unit tests": ["npx jest --maxWorkers=50%"],
  "browser tests": [
    [
      "npx expo export --platform web --output-dir dist/web-test",
      { ...offline, EXPO_PUBLIC_TEST_CONTROLS: "true" },
    ],
    ["npx playwright test", { CHROMIUM_PATH: browser }],
  ],
  "phone projects": [["npx expo prebuild --platform android --no-install --clean", offline]],
});
