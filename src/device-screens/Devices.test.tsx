import { act, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { renderThemed } from "@tests/support/renderThemed";
import { Devices } from "./Devices";

let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => home.stop());

test("an account has no devices once the cloud has said so, not before", async () => {
  home = await startHome({});
  act(() => home.stores.devicesStore.clearStore());
  const isCalledEmpty = () => screen.queryByText(/^Your account has no devices/) !== null;
  renderThemed(<Devices />);
  expect(isCalledEmpty()).toBe(false);
  await settle();
  expect(isCalledEmpty()).toBe(true);
});
