/*
 * Checks the first-run path by unrolling its nested navigation actions into a flat list of
 * screens. The cases register steps under different keys and compare the whole list, then turn
 * two-step verification on through the configuration and look for its extra screen.
 */
import { startSignInLayer } from "@tests/support/signInLayer";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import type { OnboardingStep } from "./types";

interface PathAction {
  type: string;
  payload: {
    name?: string;
    routes?: { name: string; params?: PathParams }[];
    params?: PathParams;
  };
}

interface PathParams {
  nextRoute?: PathAction;
  skipRoute?: PathAction;
}

/** The screens of a path as "how:name", in order. */
function stepsOf(action: PathAction | undefined): string[] {
  if (!action) return [];
  // A reset names its screen in `routes`, a navigation directly in the payload. The next action
  // hides in the screen's parameters, hence the recursion.
  const { name, params } = action.payload.routes?.[0] ?? action.payload;
  return [`${action.type}:${name}`, ...stepsOf(params?.nextRoute)];
}

/**
 * Turns the action into plain data and drops undefined fields.
 */
const readPath = (action: unknown): PathAction => JSON.parse(JSON.stringify(action));

const start = ["RESET:editNewLocationAddress", "RESET:onboardingDeviceSetup"];
const end = ["NAVIGATE:addDevices", "RESET:home"];
const tour: OnboardingStep = { action: "navigate", name: "about" };

// A step under an unknown key is kept but never read, a home step goes before pairing, and a
// pairing step takes the place of `addDevices`.
it.each([
  ["nothing registered", undefined, undefined, [...start, ...end]],
  ["a step that the path doesn't know", "notifications", tour, [...start, ...end]],
  ["a home step", "home", tour, [...start, "NAVIGATE:about", ...end]],
  ["another pairing step", "pairing", tour, [...start, "NAVIGATE:about", "RESET:home"]],
])("leads a new user through the first run with %s", (_case, key, step, expected) => {
  const { onboarding } = startSignInLayer().authenticationStore;
  if (key) onboarding.registerOnboardingStep(key, step);
  expect(stepsOf(readPath(onboarding.onboardingAction))).toEqual(expected);
});

it("offers two-step verification where the brand asks for it, and a way past the first device", async () => {
  const { authenticationStore, configStore, signIn } = startSignInLayer();
  const auth = { displayMfa: true, mfaRegistrationPrompt: true };
  jest.spyOn(VornixSdk, "getAppConfig").mockResolvedValueOnce({ config: { auth } });
  await configStore.fetchAppConfig();
  await signIn();
  // The brand's settings come with this data; the configuration alone doesn't bring up the extra
  // screen.
  await authenticationStore.getMFASettingsByUser();

  const path = readPath(authenticationStore.onboarding.onboardingAction);
  expect(stepsOf(path)[1]).toBe("RESET:twoStepInitialSetupInformation");
  // No home step is registered, so skipping leads straight to the home tabs.
  expect(JSON.stringify(path)).toContain(
    '"skipRoute":{"type":"RESET","payload":{"index":0,"routes":[{"name":"home"}]}}',
  );
});
