import { act, renderHook } from "@testing-library/react-native";
import { startSignInLayer } from "@tests/support/signInLayer";
import { useFirstRoute } from "./useFirstRoute";

it.each([
  ["goes straight home", "active", "home"],
  ["is asked first whether he stays, when his account is about to be deleted", "pending_delete", "splash"],
])("whoever is still signed in %s", async (_what, status, name) => {
  const layer = startSignInLayer({ customer: { status } });
  await layer.signIn();
  const signedIn = Promise.resolve("home" as const);
  const { result } = renderHook(() => useFirstRoute(layer, signedIn));
  await act(() => signedIn);
  expect(result.current?.name).toBe(name);
});
