import { act } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

const listeners = new Set<(state: AppStateStatus) => void>();

/** Who hears that the app goes to the background and comes back. */
export const appStateListeners: ReadonlySet<unknown> = listeners;

/** From now on, and until the mocks are restored, the test sends the app to the background and back. */
export function followAppState() {
  jest.spyOn(AppState, "addEventListener").mockImplementation((_type, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  return (...states: AppStateStatus[]) =>
    act(() => {
      for (const state of states) for (const listener of [...listeners]) listener(state);
    });
}
