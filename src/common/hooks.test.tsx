/*
 * Runs four hooks against a simulated phone and checks what they return or which handlers they
 * call. The tests set the phone's state through `followAppState` and `phone`, then look at the
 * hook again. Within a test the steps build on each other, so their order counts.
 */
import { act, renderHook } from "@testing-library/react-native";
import { appStateListeners, followAppState } from "@tests/support/appState";
import { phone } from "@tests/support/phone";
import { InternetConnectionProvider, useInternetConnection } from "./InternetConnectionProvider";
import { useAppState } from "./useAppState";
import { useBluetooth } from "./useBluetooth";
import { useMicrophonePermission } from "./useMicrophonePermission";

test("the app's way to the background and back is told once each, to the handler set last", () => {
  const go = followAppState();
  const heard: string[] = [];
  const { result, unmount } = renderHook(useAppState);
  result.current.setAppSuspendedHandler(() => heard.push("replaced"));
  result.current.setAppSuspendedHandler(() => heard.push("suspended"));
  result.current.setAppResumedHandler(() => heard.push("resumed"));

  // Being inactive is not yet being suspended: only "background" sets the hook's flag, and
  // "active" without that flag runs nothing. In the longer way below, both "inactive" states are
  // passed over, so four changes give two calls.
  go("inactive", "active");
  expect(heard).toEqual([]);
  go("inactive", "background", "inactive", "active");
  expect(heard).toEqual(["suspended", "resumed"]);
  unmount();
  // Unmounting has to take the listener away, or handlers of a component that is gone would still
  // run.
  expect(appStateListeners.size).toBe(0);
  jest.restoreAllMocks();
});

test("a lost connection is announced, again when something needs it, and not where that is switched off", () => {
  const { result } = renderHook(useInternetConnection, { wrapper: InternetConnectionProvider });
  const isShown = () => result.current.connectionSnackbar.visible;
  expect(result.current.showSnackbarIfNotConnected()).toBe(true);
  expect(isShown()).toBe(false);

  act(() => phone.setOnline(false));
  expect(isShown()).toBe(true);
  act(() => result.current.connectionSnackbar.onCloseButtonClick());
  expect(isShown()).toBe(false);
  // A message that was closed comes back when something asks for the connection, and false tells
  // the asker that there is none.
  act(() => {
    expect(result.current.showSnackbarIfNotConnected()).toBe(false);
  });
  expect(isShown()).toBe(true);
  act(() => result.current.enableSnackbar(false));
  expect(isShown()).toBe(false);
  // Switched on again before the connection returns, so the hidden message at the end is owed to
  // the connection and not to the switch.
  act(() => result.current.enableSnackbar(true));
  act(() => phone.setOnline(true));
  expect(isShown()).toBe(false);
});

test("the microphone is allowed only once the user says so", async () => {
  // This is the answer that a request will get, while `permissions` further down holds what a mere
  // check finds.
  phone.answers.set("android.permission.RECORD_AUDIO", "blocked");
  const { result } = renderHook(useMicrophonePermission);
  await act(async () => {
    await expect(result.current.changeMicPermission()).resolves.toBe(false);
  });
  expect(result.current.microphonePermissionStatus).toBe(false);

  phone.permissions.set("android.permission.RECORD_AUDIO", "granted");
  await act(() => result.current.checkMicCurrentPermission());
  expect(result.current.microphonePermissionStatus).toBe(true);
});

test("Bluetooth counts as ready only when it is on and the user allows its use", async () => {
  // Called without `renderHook`, which works only as long as `useBluetooth` calls no React hook
  // itself.
  const { isBluetoothEnabled, requestBluetoothEnabled } = useBluetooth();
  await expect(requestBluetoothEnabled()).resolves.toBe(true);
  phone.permissions.set("android.permission.BLUETOOTH_CONNECT", "blocked");
  await expect(requestBluetoothEnabled()).resolves.toBe(false);
  // The permission is still blocked here: whether Bluetooth is on is told regardless of it.
  await expect(isBluetoothEnabled()).resolves.toBe(true);
});
