/*
 * Checks that a remote test result arriving after the user's plan has become known is ignored by
 * useDashboardVariant.
 */
import { act, renderHook } from "@testing-library/react-native";
import { remoteConfigManager } from "@/common/firebase";
import { useDashboardVariant } from "./useDashboardVariant";

/**
 * Jest moves jest.mock above the other code and lets its factory use outside variables only if
 * their names start with "mock".
 */
const mockStores: { configStore: object; subscriptionsStore: { subscriptionPlan?: { visible: boolean } } } = {
  configStore: {},
  subscriptionsStore: {},
};
jest.mock("@/core/rootStore", () => ({ useStores: () => mockStores }));

test("a test that is read late doesn't count for somebody whose plan is known by then", async () => {
  let answer = () => {};
  jest.spyOn(remoteConfigManager, "isReady").mockReturnValue(false);
  jest.spyOn(remoteConfigManager, "getBoolean").mockReturnValue(true);
  jest.spyOn(remoteConfigManager, "initialize").mockReturnValue(
    new Promise<void>((resolve) => {
      answer = resolve;
    }),
  );
  const { result, rerender } = renderHook(useDashboardVariant);

  // A plain object notifies nobody, so the hook sees the plan only through the rerender.
  mockStores.subscriptionsStore.subscriptionPlan = { visible: true };
  rerender(undefined);
  await act(async () => answer());
  expect(result.current).toMatchObject({ isVariantA: false, isDecided: false, hasFailed: false });
});
