/*
 * Checks how the configuration store takes over the cloud's answers: which fields it accepts, when
 * it drops an answer that comes too late, and what is left after emptying it or after a failed
 * change of environment. Some answers are made up by replacing one SDK call; the rest come from
 * the demo cloud.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { startSignInLayer } from "@tests/support/signInLayer";
import { LocalStorage } from "@/common/localStorage";
import { VornixSdk } from "@/core/sdk/vornixSdk";

/**
 * Replaces just the next call, so a second fetch in the same test would get the ordinary answer.
 */
const answerWith = (config: Record<string, unknown>) =>
  jest.spyOn(VornixSdk, "getAppConfig").mockResolvedValueOnce({ config });

afterEach(() => jest.restoreAllMocks());

it("takes over what it knows and leaves out what makes no sense", async () => {
  const { configStore } = startSignInLayer();
  // Set by hand first, to show that the cloud's value wins over a developer's setting.
  configStore.setDashboardShowSirens(false);
  answerWith({
    brandName: "Halvo",
    supportEmail: null,
    supportTypes: "phone",
    auth: { displayMfa: true, googleSignin: null },
    providers: { vornix: {} },
    dashboardShowSirens: true,
    somethingNew: 1,
  });
  await configStore.fetchAppConfig();
  // The text "phone" isn't a list, so the default list stays. Inside an object that is accepted, a
  // bad value costs only its own field.
  expect(configStore).toMatchObject({
    brandName: "Halvo",
    supportTypes: ["chat", "email"],
    auth: { displayMfa: true },
    dashboardShowSirens: true,
    isLoadingConfig: false,
  });
  expect(configStore.supportEmail).toBeUndefined();
  expect(configStore.auth?.googleSignin).toBeUndefined();
  expect(configStore.providers?.vornix).toBeUndefined();
  expect(configStore.lastAppConfigFetch).not.toBe("");
});

it("reads the whole configuration of the demo cloud", async () => {
  const { configStore } = startSignInLayer();
  const { config } = await VornixSdk.getAppConfig("vornix", "halvo");
  await configStore.fetchAppConfig();
  // Fails when the cloud sends a field that the store doesn't declare or can't accept.
  expect(configStore).toMatchObject(config ?? {});
});

it.each([
  ["brand", "zarn"],
  ["environment", "uat"],
] as const)("ignores an answer for another %s", async (what, value) => {
  const { configStore } = startSignInLayer();
  answerWith({ brandName: "Old" });
  // Isn't awaited, so the brand or environment changes while the answer is on its way.
  const fetched = configStore.fetchAppConfig();
  if (what === "brand") configStore.setBrand(value);
  else await configStore.setEnvironment(value);
  await expect(fetched).rejects.toMatchObject({ name: "OutOfDateError" });
  expect(configStore.brandName).toBeUndefined();
});

it("keeps brand, environment and upgrade when it is emptied", async () => {
  const { configStore } = startSignInLayer();
  await configStore.setEnvironment("staging");
  await configStore.setConfigToken("secret");
  await configStore.fetchAppMetadata();
  await configStore.fetchAppConfig();
  const upgrade = configStore.app_upgrade;

  configStore.clearStore();
  expect(configStore).toMatchObject({ brand: "halvo", environment: "staging", lastAppConfigFetch: "" });
  expect(configStore.app_upgrade).toEqual(upgrade);
  expect(configStore.configToken).toBeUndefined();
  expect(configStore.brandName).toBeUndefined();
});

it("stays where it is when the cloud can't be pointed at another environment", async () => {
  const { configStore, cloud } = startSignInLayer();
  // Clears the entry first, so that finding none at the end proves that the failed change wrote
  // nothing.
  await LocalStorage.remove("environment");
  cloud.refuse("setEnvironment");
  await configStore.setEnvironment("uat");
  takeComplaints();
  expect(configStore).toMatchObject({ environment: "development", isChangingEnvironment: false });
  expect(await LocalStorage.get("environment")).toBeUndefined();
});
