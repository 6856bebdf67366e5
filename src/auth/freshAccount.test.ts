/*
 * Exercises the repeated reading of a signed-in account against the simulated sign-in layer. Each
 * case signs in and lists the locations through `start`, then changes the customer on the cloud's
 * side or through the store, and looks at what the stores hold afterwards. Timers are faked, so
 * store calls are awaited together with `settle`, which moves the clock that they may be waiting
 * on.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { startSignInLayer } from "@tests/support/signInLayer";
import { Deferred } from "@/common/deferred";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { readAccountAnew } from "./freshAccount";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

async function start() {
  const layer = startSignInLayer({ customer: { phoneNumber: "+15550100199", phoneNumberVerified: true } });
  const { locationStore, signIn } = layer;
  await Promise.all([signIn(), settle()]);
  await Promise.all([locationStore.listLocations(), settle()]);
  return layer;
}

it("hears what another phone has changed, however often the cloud is asked in vain", async () => {
  const { authenticationStore, cloud, locationStore } = await start();
  cloud.customer.phoneNumber = "+15550100200";
  cloud.customer.locations[0].address = { address_line_1: "1 New Street" };
  // Three losses are set up for each of the two requests, so both have to be repeated; a single
  // read would leave the old number and address in the stores.
  for (let time = 0; time < 3; time += 1) {
    cloud.lose("authenticateByToken");
    cloud.lose("listLocationsByAccount");
  }
  const end = readAccountAnew({ authenticationStore, locationStore });
  await settle(20_000);
  takeComplaints();
  expect(authenticationStore.profile?.phoneNumber).toBe("+15550100200");
  expect(locationStore.primaryLocation?.displayAddress).toBe("1 New Street");
  end();
});

it("keeps a number that was changed here while an older profile was on its way", async () => {
  const { authenticationStore: store } = await start();
  const token = store.profile?.lrToken ?? "";
  const older = VornixSdk.authenticateByToken("halvo", token);
  await settle();
  // Holds back the profile fetched before the change, so that the read begins first and yet is
  // answered last.
  const late = new Deferred<Awaited<typeof older>>();
  jest.spyOn(VornixSdk, "authenticateByToken").mockReturnValueOnce(late.promise);
  const reading = store.readProfile();
  await Promise.all([store.updateContactPhoneNumber("halvo", "+15550100201"), settle()]);
  // The answer that arrives now still carries the number ending in 0199, while the store has
  // already moved on to 0201.
  late.resolve(older);
  await Promise.all([reading, settle()]);
  expect(store.profile).toMatchObject({ phoneNumber: "+15550100201", phoneNumberVerified: false });
});

it("counts as no sign-in", async () => {
  const { authenticationStore: store, cloud } = await start();
  const { profile } = store;
  cloud.customer.phoneNumber = "+15550100202";
  await Promise.all([store.readProfile(), settle()]);
  // `toBe` compares identity: the read has to update the existing profile object, since a new one
  // would look like another sign-in.
  expect(store.profile).toBe(profile);
  expect(profile?.phoneNumber).toBe("+15550100202");
});
