import { act, render } from "@testing-library/react-native";
import { takeComplaints } from "@tests/support/jestSetup";
import { openScreen, settle } from "@tests/support/signInScreens";
import { registerLiveSocketScheme } from "@/common/liveSocket";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { WebsocketHandler } from "./WebsocketHandler";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it("turns to the configured address while the cloud module tells none", async () => {
  const opened: string[] = [];
  registerLiveSocketScheme("test:", ({ url }) => {
    opened.push(url);
    return () => undefined;
  });
  const { configStore } = await openScreen("forgotPassword", undefined);
  act(() => configStore.clearStore());
  jest.spyOn(VornixSdk, "getWebsocketUrl").mockRejectedValue(new Error("Not there yet"));
  render(<WebsocketHandler />);

  const vornixWebsocketUrl = "test://configured";
  jest.spyOn(VornixSdk, "getAppConfig").mockResolvedValue({ config: { vornixWebsocketUrl } });
  void configStore.fetchAppConfig();
  await settle();
  takeComplaints();
  expect(opened).toEqual([vornixWebsocketUrl]);
});
