import { act, fireEvent, screen } from "@testing-library/react-native";
import { pass, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { navigation, renderScreens } from "@tests/support/screens";
import { translate } from "@/core/i18n";
import { PassingAlerts } from "@/platform/passingAlert";
import { SendHelpConfirmDetailsDispatchPage } from "./SendHelpConfirmDetailsDispatchPage";

it("tells whoever has left the page that no help is coming", async () => {
  const home = await startHome({
    devices: [{ product: "Indoor Camera", name: "Hall" }],
    customer: { phoneNumber: "+15550100199", phoneNumberVerified: true },
  });
  const { cloud, stores } = home;
  cloud.customer.locations[0].address = {
    address_line_1: "18 Maple Street",
    city: "Albany",
    state: "NY",
    postal_code: "12207",
    country: "US",
  };
  const listed = stores.locationStore.listLocations();
  await pass(500);
  await listed;
  stores.sendHelpStore.initializeDispatch(cloud.idOf("Hall"));
  renderScreens({
    sendHelpConfirmDetailsDispatchPage: { component: SendHelpConfirmDetailsDispatchPage },
    home: { component: PassingAlerts },
  });
  cloud.delay("createAlarmRequest", 2_000);
  cloud.refuse("createAlarmRequest");
  fireEvent.press(screen.getByTestId("sendHelp_RequestHelp_Button"));
  act(() => navigation.navigate("home"));
  await pass(5_000);
  takeComplaints();
  screen.getByText(translate("sendHelp.unableToContactErrorDescription"));
  fireEvent.press(screen.getByRole("button"));
  expect(screen.queryByRole("button")).toBeNull();
  home.stop();
});
