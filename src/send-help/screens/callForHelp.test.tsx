/*
 * Renders the send help pages against a demo home and checks what a user learns after going to
 * another page. The first group presses the request button, leaves at once and expects the outcome
 * to reach the user wherever he is. The last test lets a call end while its cancel page lies under
 * another one. Both build on start, which has to list the locations before it prepares the
 * dispatch.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { pass, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { PassingAlerts } from "@/platform/passingAlert";
import { SendHelpCancelAlarm } from "./SendHelpCancelAlarm";
import { SendHelpConfirmDetailsDispatchPage } from "./SendHelpConfirmDetailsDispatchPage";

/** A signed-in home with help set up, whose user is about to call for it. */
async function start() {
  const home = await startHome({
    devices: [{ product: "Indoor Camera", name: "Hall" }],
    customer: {
      phoneNumber: "+15550100199",
      phoneNumberVerified: true,
      planCode: "premium",
      sendHelp: { enabled: true },
    },
  });
  const { cloud, stores } = home;
  cloud.customer.locations[0].address = {
    address_line_1: "18 Maple Street",
    city: "Albany",
    state: "NY",
    postal_code: "12207",
    country: "US",
  };
  // Started first and awaited last, with 500 ms passed in between for the answer to arrive.
  const listed = stores.locationStore.listLocations();
  await pass(500);
  await listed;
  // Comes after the listing, so that the home's address is known when the dispatch is set up.
  stores.sendHelpStore.initializeDispatch(cloud.idOf("Hall"));
  return home;
}

type Cloud = Awaited<ReturnType<typeof start>>["cloud"];

// Each row holds the case, what to do to the cloud beforehand, and the text that the user must
// get.
it.each<[string, (cloud: Cloud) => unknown, TranslationKey]>([
  [
    "no help is coming",
    (cloud) => cloud.refuse("createAlarmRequest"),
    "sendHelp.unableToContactErrorDescription",
  ],
  [
    "help was requested already, though nobody can tell for what",
    (cloud) => {
      // The refusal says that there is a conflict, and the lost status leaves no way to learn with
      // which alarm.
      cloud.refuse("createAlarmRequest", { status: 409 });
      cloud.lose("getSendHelpStatus");
    },
    "sendHelp.alreadyRequestedMessage",
  ],
  [
    "an old request stands in the way",
    async (cloud) => {
      await cloud.callForHelp("Hall", "police");
      const { alarm } = cloud.customer;
      // Keeps the first step alone and dates it 20 hours back, so the alarm is old and yet has no
      // closing step.
      if (alarm) alarm.steps = [{ ...alarm.steps[0], at: Date.now() - 20 * 60 * 60_000 }];
    },
    "sendHelp.oldRequestMessage",
  ],
  [
    "another camera would do",
    (cloud) => cloud.otherPhone("removeDevice", "", cloud.idOf("Hall"), "halvo"),
    "sendHelp.cameraGoneMessage",
  ],
])("tells whoever has left the page that %s", async (_case, arrange, messageTx) => {
  const home = await start();
  const { cloud } = home;
  renderScreens({
    sendHelpConfirmDetailsDispatchPage: { component: SendHelpConfirmDetailsDispatchPage },
    home: { component: PassingAlerts },
  });
  await Promise.all([arrange(cloud), pass(500)]);
  fireEvent.press(screen.getByTestId("sendHelp_RequestHelp_Button"));
  // Leaves right after the press, before any time has passed for an answer.
  act(() => navigation.navigate("home"));
  await pass(5_000);
  takeComplaints();
  const message = translate(messageTx, { open: "Police • Hall" });
  // The message may come through home.told() or as text on the screen; either will do.
  expect([...home.told(), screen.queryByText(message)?.props.children]).toContain(message);
  // Whatever was put on the screen must go away once its buttons are pressed.
  for (const button of screen.queryAllByRole("button")) fireEvent.press(button);
  expect(screen.queryByRole("button")).toBeNull();
  home.stop();
});

it("no longer asks whether to cancel a call that ended while something else was in front", async () => {
  const { cloud, stores, stop } = await start();
  await Promise.all([cloud.callForHelp("Hall", "police"), pass(500)]);
  await Promise.all([stores.sendHelpStore.getSendHelpStatus(), pass(500)]);
  renderScreens({
    sendHelpDispatchStatus: { component: Elsewhere },
    sendHelpCancelAlarm: { component: SendHelpCancelAlarm },
    home: { component: Elsewhere },
  });
  act(() => navigation.navigate("sendHelpCancelAlarm"));
  // Home now covers the cancel page, which stays below and is uncovered again by goBack.
  act(() => navigation.navigate("home"));
  cloud.advanceAlarm("closed");
  await Promise.all([stores.sendHelpStore.getSendHelpStatus(), pass(500)]);
  act(() => navigation.goBack());
  await pass(500);
  // Back in front, the cancel page has to give way to the status page, since the alarm was closed
  // in the meantime.
  expect(navigation.getCurrentRoute()?.name).toBe("sendHelpDispatchStatus");
  stop();
});
