/*
 * Checks as tables which page follows once the network is known, and on which page a failed try
 * starts over. Each row holds the inputs and the page expected, and also fills the test's name.
 */
import { findPageAfterWifi, findRetryPage } from "./nextPage";

// The AP row passes undefined, so it covers the default of the second parameter.
test.each([
  ["AP", undefined, "autoConnect"],
  ["QR_SCAN", { fromDeviceList: false }, "qrCodeScan"],
  ["BT", {}, "bluetoothScan"],
  // The user only wanted to change the network.
  ["BT", { fromDeviceList: true }, "addDevices"],
  ["BT", { nextRoute: "devicesFound" }, "devicesFound"],
  ["EZ_CONNECT", {}, "addDevices"],
  [undefined, {}, "addDevices"],
] as const)("by %s with %j, the network leads to %s", (method, params, page) => {
  expect(findPageAfterWifi(method, params)).toBe(page);
});

test.each([
  ["BT", false, "bluetoothScan"],
  ["BT", true, "wifiCredentials"],
  ["AP", true, "wifiCredentials"],
  // The code on the screen holds the password.
  ["QR_SCAN", false, "wifiCredentials"],
  ["EZ_CONNECT", false, undefined],
] as const)("by %s, with a doubtful password: %s, the next try begins at %s", (method, isDoubtful, page) => {
  expect(findRetryPage(method, isDoubtful)).toBe(page);
});
