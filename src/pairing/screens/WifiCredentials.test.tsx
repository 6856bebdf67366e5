/*
 * Types a password on the Wi-Fi page, goes on and reads what the Bluetooth flow would hand to a
 * device.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, renderScreens } from "@tests/support/screens";
import { getBluetoothAccess } from "../flow/homeAccess";
import { WifiCredentials } from "./WifiCredentials";

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

test("a device hears the Wi-Fi password as its user has typed it", async () => {
  home = await startHome({ devices: [] });
  // The simulated phone needs these permissions for the page to learn the name of its network.
  home.cloud.changePhone({ allows: ["bluetooth", "location"] });
  renderScreens({ wifiCredentials: WifiCredentials, addDevices: Elsewhere });
  await settle();
  // Spaces at both ends, umlauts, an ampersand and quotes would show any trimming or escaping on
  // the way.
  const PASSWORD = " Pässwörter & 'Zeichen'  ";
  fireEvent.changeText(screen.getByLabelText("Wi-Fi password"), PASSWORD);
  fireEvent.press(screen.getByText("Continue"));
  await settle();
  // The ssid is not typed anywhere: it comes from the phone's own network.
  expect(getBluetoothAccess(home.stores)).toMatchObject({ ssid: "Home", password: PASSWORD });
});
