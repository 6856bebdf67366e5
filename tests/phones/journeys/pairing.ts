import type { User } from "../user";
import type { Journey } from "./types";

/** How long the camera needs, until it makes a sound. */
const READING_CODE_MS = 4_000;

/** From the dashboard to a device that lies ready, as its instructions say. */
async function prepare(user: User, category: string, kind?: string): Promise<void> {
  await user.signIn();
  await user.press("Quick actions");
  await user.press("Pair new device");
  await user.press("Okay");
  await user.type("Wi-Fi password", "home-password");
  await user.press("Continue");
  await user.press(category);
  await user.follow("It's on");
  await user.follow("Yes, it's flashing");
  if (kind) await user.follow(kind);
  await user.sees("Check your Wi-Fi network");
  await user.press("Continue");
  await user.sees("Confirm your Wi-Fi details");
  await user.press("Continue");
}

async function finish(user: User, name: string): Promise<void> {
  await user.sees("Device paired!");
  await user.press("Continue");
  await user.type("Name", name);
  await user.press("Next");
  await user.press(/^Maple Street/);
  await user.sees("Your device is ready!");
  await user.press("Continue");
  await user.press("Okay");
  await user.sees(name);
}

export const pairByBluetooth: Journey = async (user) => {
  await prepare(user, "Smart Power");
  await user.press(/^Smart plug/);
  await finish(user, "Desk lamp");
};

export const pairByCode: Journey = async (user) => {
  await prepare(user, "Smart Camera", "Camera");
  await user.wait(READING_CODE_MS);
  await user.press("I heard a sound");
  await finish(user, "Hall camera");
};

/** Where the cloud's and the devices' makers have lent their modules, the phone itself does what the demo home plays. */
export const pairWithOwnRadio: Journey = async (user) => {
  const { phone } = user;
  phone.hasMakersModules = true;
  phone.start();
  await prepare(user, "Smart Camera", "Camera");
  await user.sees("Scan the QR code");
  user.home.addDevice("HC-IN-1");
  await user.press("I heard a sound");

  // Back home, the app looks around by itself. This one tells what it is only on request.
  phone.bluetooth.devices = [{ id: "bulb", name: "IOT-0001", identity: '{ "deviceID": "H00-0001" }' }];
  await finish(user, "Hall camera");
  await user.press("Show me");
  await user.sees("Color bulb");
};
