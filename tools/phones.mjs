// `npm run phones`: walks through the app as each phone has it. `npm run phones -- ring` walks what has "ring" in its name.
import { offline, runSteps } from "./steps.mjs";

const walk = "npx tsx --test-reporter=spec tests/phones/walk.ts";
const [wanted = ""] = process.argv.slice(2);

// Plain, so that Node can run them.
await runSteps({
  "phone bundles": [
    [
      "npx expo export --platform android --platform ios --no-bytecode --no-minify --output-dir dist/phones",
      {
        ...offline,
        EXPO_PUBLIC_DEMO_CLOUD: "true",
        EXPO_PUBLIC_TEST_CONTROLS: "true",
        // Without one, the app asks a cloud's own module for nothing.
        EXPO_PUBLIC_CONFIGURATION_TOKENS: '{ "halvo": { "production": "token" } }',
      },
    ],
  ],
});
if (!process.exitCode)
  await runSteps({ Android: [`${walk} android "${wanted}"`] }, { iOS: [`${walk} ios "${wanted}"`] });
