/*
 * Checks that the texts which the home adds outlast a later call of `loadTexts`, which
 * `loadFeatures` has called itself by then.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { translate } from "@/core/i18n";
import { loadFeatures, loadTexts } from "./loadFeatures";
import { setupRootStore } from "./rootStore";

// Loading the features leaves a two-second timer behind.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("a home that arrives before the app is drawn keeps its texts", async () => {
  startDemoCloud({ signedIn: false });
  await loadFeatures(await setupRootStore());
  await loadTexts();
  expect(translate("tiles.plug.on")).toBe("On");
});
