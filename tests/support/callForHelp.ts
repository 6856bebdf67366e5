/*
 * Sets up a demo household and the app's stores, signs the user in and lets a test call for help.
 * `startWithHelp` does it all in one go; `newHousehold` and `openApp` are separate so that a test
 * can change the cloud before the app starts. Time moves by Jest's fake timers, so the helpers
 * start a request, advance the clock and only then await the result.
 */
import { startSession } from "@/common/session";
import { toAlarmRequest } from "@/send-help/alarmRequest";
import { setSendHelpPluginRootStore } from "@/send-help/plugin";
import { EmergencyServiceType } from "@/send-help/types";
import { appStores } from "./appStores";
import { startDemoCloud, TEST_ACCOUNT } from "./demoCloud";
import { takeComplaints } from "./jestSetup";

export const ALBANY = {
  address_line_1: "18 Maple Street",
  address_line_2: "Apartment 2",
  city: "Albany",
  state: "NY",
  postal_code: "12207",
  country: "US",
};

/**
 * Needs fake timers. Even with 0 it runs timers that are already due and lets pending promises go
 * on.
 */
export const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

/** A household with cameras, an address, and send help ready to use. */
export function newHousehold({ isSetUp = true } = {}) {
  const cloud = startDemoCloud({
    devices: [
      { product: "Indoor Camera", name: "Hall" },
      { product: "Indoor Camera", name: "Garage" },
    ],
    customer: {
      phoneNumber: "+15550100199",
      phoneNumberVerified: true,
      planCode: "premium",
      sendHelp: isSetUp ? { enabled: true, dateEnabled: "2026-05-04T10:00:00Z" } : { enabled: false },
    },
    signedIn: false,
  });
  cloud.customer.locations[0].address = ALBANY;
  return cloud;
}

/** The same, signed in. */
export async function startWithHelp(options?: Parameters<typeof newHousehold>[0]) {
  startSession();
  const cloud = newHousehold(options);
  return { cloud, ...(await openApp(cloud)) };
}

/** The app as it is after a start, with its user signed in. */
export async function openApp(cloud: ReturnType<typeof startDemoCloud>) {
  const stores = appStores();
  setSendHelpPluginRootStore(stores);
  const { authenticationStore, locationStore, sendHelpStore } = stores;
  // Awaiting the sign-in at once could hang, since its timers fire only when `settle` moves the
  // clock.
  const signIn = async ({ email, password } = TEST_ACCOUNT) => {
    const signedIn = authenticationStore.authenticateByEmail("halvo", email, password);
    await settle();
    await signedIn;
    await locationStore.listLocations();
    await settle();
  };
  await signIn();
  // Relies on the camera named "Hall", so a household made otherwise needs one as well.
  const prepare = (service: EmergencyServiceType = EmergencyServiceType.Police) => {
    sendHelpStore.initializeDispatch(cloud.idOf("Hall"));
    if (!sendHelpStore.dispatch) throw new Error("Nothing to dispatch");
    sendHelpStore.dispatch.updateDispatchOption(service);
    return toAlarmRequest(sendHelpStore.dispatch, authenticationStore.profile);
  };
  /** Whether the call for help counts as made; what fails on the way is expected. */
  const callForHelp = async (
    wait = 0,
    service: EmergencyServiceType = EmergencyServiceType.Police,
    street?: string,
  ) => {
    const request = prepare(service);
    if (street) request.location.address.line1 = street;
    // Both outcomes are handled before the clock moves, so a refusal during `settle` doesn't
    // surface as an unhandled rejection. `wait` has to cover the time that the alarm takes,
    // because nothing here advances the clock afterwards.
    const outcome = sendHelpStore.createAlarm(request).then(
      () => "made",
      () => "failed",
    );
    await settle(wait);
    takeComplaints();
    return outcome;
  };
  return { ...stores, signIn, prepare, callForHelp };
}
