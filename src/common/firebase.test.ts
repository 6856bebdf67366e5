/*
 * Tests remote configuration against a mocked platform module, first without the service and then
 * with one whose first fetch fails.
 */
import { FirebaseInitializer, remoteConfigManager } from "./firebase";

const configuration = {
  log: jest.fn(),
  setAttribute: jest.fn(),
  fetchConfiguration: jest.fn().mockRejectedValueOnce(new Error("No network")).mockResolvedValue(true),
  getBoolean: (key: string) => key === "checkout",
  getString: (key: string) => `${key} text`,
};
/**
 * Jest lifts the mock above the imports and lets its factory use outer names that begin with
 * `mock`. The inner arrow puts off reading this constant until the service is opened.
 */
const mockOpenFirebase = jest.fn();
jest.mock("@/platform/firebase", () => ({ openFirebase: () => mockOpenFirebase() }));

/**
 * Loads a fresh copy, because readiness is kept in module variables and the first test leaves the
 * imported copy ready.
 */
const load = () => {
  let loaded: typeof import("./firebase") | undefined;
  jest.isolateModules(() => {
    loaded = require("./firebase");
  });
  if (!loaded) throw new Error("The module did not load");
  return loaded;
};

it("answers with defaults in a build without the service", async () => {
  mockOpenFirebase.mockResolvedValue(undefined);
  await FirebaseInitializer.initialize();
  expect(remoteConfigManager.isReady()).toBe(true);
  expect(remoteConfigManager.getBoolean("checkout")).toBe(false);
  expect(remoteConfigManager.getString("variant")).toBe("");
});

it("is ready once the configuration could be fetched", async () => {
  mockOpenFirebase.mockResolvedValue(configuration);
  const { remoteConfigManager: manager } = load();
  await expect(manager.initialize()).rejects.toThrow("No network");
  expect(manager.isReady()).toBe(false);
  // The rejection isn't remembered: this call fetches again, on the service that the first call
  // already opened.
  await manager.initialize();
  expect(manager.isReady()).toBe(true);
  expect([manager.getBoolean("checkout"), manager.getString("variant")]).toEqual([true, "variant text"]);
});
