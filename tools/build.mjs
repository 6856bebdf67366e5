// `npm run build [platform ...]`: writes the web app and the phone bundles into dist/.
import { offline, runSteps } from "./steps.mjs";

const platforms = process.argv.length > 2 ? process.argv.slice(2) : ["web", "android", "ios"];

await runSteps(
  ...platforms.map((platform) => ({
    [`build ${platform}`]: [
      [`npx expo export --platform ${platform} --output-dir dist/${platform}`, offline],
    ],
  })),
);
