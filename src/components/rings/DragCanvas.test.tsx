/*
 * Checks how `DragCanvas` shares out touches among the areas inside it and when it stops the page
 * from scrolling. `show` renders a ring with a handle nested in it, records their callbacks as
 * short strings and returns a finger to play touches with. The tests then compare the whole list
 * of strings, so a report too many fails as much as a missing one.
 */
import { render, screen } from "@testing-library/react-native";
import { putFingerOn } from "@tests/support/finger";
import { createRef, type ReactNode, type RefObject } from "react";
import { ScrollView } from "react-native";
import type { Point } from "@/core/geometry";
import { DragCanvas, useDragArea } from "./DragCanvas";

type Report = (what: string, point: Point) => void;

interface AreaProps {
  name: string;
  right: number;
  report: Report;
  page?: Page;
  children?: ReactNode;
}

/**
 * Draws nothing of its own. It claims all points left of `right`, so the handle (50) overlaps the
 * ring (100), and a point at 30 lies in both.
 */
function Area({ name, right, report, page, children }: AreaProps) {
  useDragArea({
    contains: ({ x }) => x < right,
    maxY: 200,
    onStart: (point) => report(`${name} start`, point),
    onMove: (point) => report(`${name} move`, point),
    onEnd: (point) => report(`${name} end`, point),
    scrollViewRef: page,
  });
  return children;
}

type Page = RefObject<ScrollView | null>;

function show(hasTop = true) {
  const reports: string[] = [];
  const report: Report = (what, { x, y }) => reports.push(`${what} ${x} ${y}`);
  const setNativeProps = jest.fn();
  const page: Page = createRef();
  // Has the prototype of a `ScrollView` without being rendered, and a mock in place of the method
  // that locks scrolling.
  page.current = Object.assign(Object.create(ScrollView.prototype), { setNativeProps });
  const draw = (isTopThere: boolean) => (
    <DragCanvas testID="canvas">
      <Area name="ring" page={page} report={report} right={100}>
        {isTopThere && <Area name="handle" page={page} report={report} right={50} />}
      </Area>
    </DragCanvas>
  );
  const { rerender, unmount } = render(draw(hasTop));
  return {
    reports,
    unmount,
    removeTop: () => rerender(draw(false)),
    // Before the first call `lastCall` is undefined and the answer is false: an untouched page
    // counts as free.
    isPageLocked: () => setNativeProps.mock.lastCall?.[0].scrollEnabled === false,
    finger: putFingerOn(screen.getByTestId("canvas")),
  };
}

// The first touch, at 120, misses both areas, and moving to 10 does not start a drag afterwards.
// The last one stays with the handle even at 90, outside its own area.
test("a finger drags what lies on top, in the canvas's coordinates, and holds the page still", () => {
  const { finger, reports, isPageLocked } = show();
  finger.down([120, 10]);
  finger.move([10, 10]);
  finger.lift([10, 10]);
  finger.down([60, 10]);
  finger.lift([60, 10]);
  finger.down([30, 10]);
  expect(isPageLocked()).toBe(true);
  finger.move([90, 20]);
  finger.lift([91, 21]);
  expect(isPageLocked()).toBe(false);
  expect(reports).toEqual([
    "ring start 60 10",
    "ring end 60 10",
    "handle start 30 10",
    "handle move 90 20",
    "handle end 91 21",
  ]);
});

// The limit is 200, so the move to 230 is reported as 200. The way back to 100 is not reported,
// and the end takes its x from the lift and keeps the y of 200.
test("a drag that leaves the canvas at its lower edge ends there, however far the finger goes on", () => {
  const { finger, reports } = show();
  finger.down([60, 150]);
  finger.move([70, 230]);
  finger.move([80, 100]);
  finger.lift([90, 300]);
  expect(reports).toEqual(["ring start 60 150", "ring move 70 200", "ring end 90 200"]);
});

// A lost touch brings no point of its own, so the end repeats the 70, 20 of the last move.
test("a touch that the system takes away ends at its last point, and the page scrolls again", () => {
  const { finger, reports, isPageLocked } = show();
  finger.down([60, 10]);
  finger.move([70, 20]);
  finger.lose();
  expect(reports.at(-1)).toBe("ring end 70 20");
  expect(isPageLocked()).toBe(false);
});

// The ring remains under the finger but does not take over the drag, and no end is reported for
// the removed handle.
test("a handle that goes under the finger reports nothing more and lets the page scroll", () => {
  const { finger, reports, removeTop, isPageLocked } = show();
  finger.down([30, 10]);
  removeTop();
  finger.move([40, 20]);
  finger.lift([40, 20]);
  expect(reports).toEqual(["handle start 30 10"]);
  expect(isPageLocked()).toBe(false);
});
