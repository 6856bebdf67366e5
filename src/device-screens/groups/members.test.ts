import { act, renderHook } from "@testing-library/react-native";
import type { Device } from "@/devices";
import { useMemberChoice } from "./members";

const household = (...ids: string[]) => ids.map((id) => ({ vornixDeviceByObjectId: id }) as Device);

test("a choice of members keeps what others change meanwhile", () => {
  const { result, rerender } = renderHook(
    ({ members, devices }: { members: string[]; devices: Device[] }) => useMemberChoice(members, devices),
    { initialProps: { members: ["a", "b"], devices: household("a", "b", "c", "d") } },
  );
  const toggle = (id: string) => act(() => result.current.toggle(id));
  toggle("c");
  toggle("a");
  expect(result.current.selectedIds).toEqual(["b", "c"]);

  // Another phone adds one; then a chosen device leaves the household.
  rerender({ members: ["a", "b", "d"], devices: household("a", "b", "c", "d") });
  expect(result.current.selectedIds).toEqual(["b", "d", "c"]);
  rerender({ members: ["a", "b", "d"], devices: household("a", "b", "d") });
  expect(result.current.selectedIds).toEqual(["b", "d"]);

  toggle("a");
  expect(result.current.selectedIds).toEqual(["b", "d", "a"]);
  act(() => result.current.reset());
  expect(result.current.selectedIds).toEqual(["a", "b", "d"]);
});
