/*
 * Checks that a sign-in that is answered at once leads to the home without the splash screen.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useFirstRoute } from "./useFirstRoute";

it("takes whoever is still signed in straight home", async () => {
  const signedIn = Promise.resolve("home" as const);
  const { result } = renderHook(() => useFirstRoute(signedIn));
  await act(() => signedIn);
  expect(result.current?.name).toBe("home");
});
