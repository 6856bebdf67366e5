/*
 * Checks the choice of members twice: the hook by itself, with members and devices that change
 * under it, and the whole page against a simulated cloud. The first test is one sequence, in which
 * each expectation builds on the toggles and rerenders before it.
 */
import { act, fireEvent, renderHook, screen } from "@testing-library/react-native";
import { settle, startHome } from "@tests/support/devicePage";
import { Elsewhere, navigation, renderScreens } from "@tests/support/screens";
import type { Device } from "@/devices";
import { ManageGroup } from "./ManageGroup";
import { useMemberChoice } from "./members";

/**
 * Bare devices with just the object id, the one field that the hook reads.
 */
const household = (...ids: string[]) => ids.map((id) => ({ vornixDeviceByObjectId: id }) as Device);

test("a choice of members keeps what others change meanwhile", () => {
  const { result, rerender } = renderHook(
    ({ members, devices }: { members: string[]; devices: Device[] }) => useMemberChoice(members, devices),
    { initialProps: { members: ["a", "b"], devices: household("a", "b", "c", "d") } },
  );
  const toggle = (id: string) => act(() => result.current.toggle(id));
  toggle("c");
  toggle("a");
  // The wishes are now c wanted and a unwanted: b remains from the members, and c follows as an
  // addition.
  expect(result.current.selectedIds).toEqual(["b", "c"]);

  // Another phone adds one; then a chosen device leaves the household.
  rerender({ members: ["a", "b", "d"], devices: household("a", "b", "c", "d") });
  // The new member d comes in among the members, before the user's own addition c.
  expect(result.current.selectedIds).toEqual(["b", "d", "c"]);
  rerender({ members: ["a", "b", "d"], devices: household("a", "b", "d") });
  expect(result.current.selectedIds).toEqual(["b", "d"]);

  toggle("a");
  // The wish for c still exists but is filtered out, as the household no longer has c.
  expect(result.current.selectedIds).toEqual(["b", "d", "a"]);
  act(() => result.current.reset());
  expect(result.current.selectedIds).toEqual(["a", "b", "d"]);
});

test("a lamp joins a group, and those that belong to it stay", async () => {
  const names = ["One", "Two", "Three"];
  const home = await startHome({
    devices: names.map((name) => ({ product: "HL-BULB-C10", name })),
    groups: [{ name: "Both", type: "light_group", members: ["One", "Two"] }],
  });
  renderScreens({ home: Elsewhere, manageGroup: ManageGroup });
  act(() => navigation.navigate("manageGroup", { groupId: home.group("Both").id }));
  await settle();
  fireEvent.press(screen.getByText("Three"));
  fireEvent.press(screen.getByRole("button", { name: "Update" }));
  await settle();
  const [group] = home.cloud.customer.groups;
  // The order counts here: the present members first, then the newcomer.
  expect(group?.devices).toEqual(names.map((name) => home.device(name).vornixDeviceByObjectId));
  home.stop();
});
