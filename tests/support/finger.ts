import type { screen } from "@testing-library/react-native";
import { act } from "react";
import { View } from "react-native";

type Place = readonly [x: number, y: number];

/** A finger on a view at (20, 100) of the window; its places count from the view's corner. */
export function putFingerOn({ props }: ReturnType<typeof screen.getByTestId>) {
  jest.spyOn(View.prototype, "measureInWindow").mockImplementation((tell) => tell(20, 100, 0, 0));
  // The testing library sends such events only to what claims the touch as it comes down.
  const touch = (name: "onTouchStart" | "onTouchMove" | "onTouchEnd" | "onTouchCancel", [x, y]: Place) =>
    act(() => props[name]({ nativeEvent: { pageX: 20 + x, pageY: 100 + y, touches: [{}] } }));
  return {
    down: (place: Place) => touch("onTouchStart", place),
    move: (place: Place) => touch("onTouchMove", place),
    lift: (place: Place) => touch("onTouchEnd", place),
    /** The system takes the touch away, as for a call that comes in. */
    lose: () => touch("onTouchCancel", [0, 0]),
  };
}
