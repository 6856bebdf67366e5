/*
 * Drives the vertical drag with hand-made responder events and compares what its callbacks report.
 * `Slider` calls the hook while it renders and passes on the `locationY` of each event; `touch`
 * sends grants, moves and releases to its view. One clock runs through both tests.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { View } from "react-native";
import { createPanResponder } from "./panResponder";

interface Props {
  report: (what: string, y: number) => void;
  maxYValue?: number;
}

function Slider({ report, maxYValue = 300 }: Props) {
  const { panHandlers } = createPanResponder(
    (event) => report("move", event.nativeEvent.locationY),
    (event) => report("grant", event.nativeEvent.locationY),
    (event) => report("release", event.nativeEvent.locationY),
    { top: 0, bottom: 0, maxYValue },
  );
  return <View testID="area" {...panHandlers} />;
}

let time = 0;

/** One finger at `y` of the area, with the history that the framework keeps of it. */
function touch(name: "responderGrant" | "responderMove" | "responderRelease", y: number, previousY = y) {
  // `PanResponder` skips a move whose `mostRecentTimeStamp` it has already accounted for, so each
  // touch needs a later time than the last.
  time += 1;
  const point = {
    touchActive: true,
    startTimeStamp: 0,
    startPageX: 0,
    startPageY: y,
    currentTimeStamp: time,
    currentPageX: 0,
    currentPageY: y,
    previousTimeStamp: time - 1,
    previousPageX: 0,
    previousPageY: previousY,
  };
  // The drag uses both parts: a grant takes its start from `locationY`, while `gesture.dy` adds up
  // the steps from previous to current position in the history. A move therefore needs `previousY`
  // to be where the finger last was.
  fireEvent(screen.getByTestId("area"), name, {
    nativeEvent: { locationX: 5, locationY: y, touches: [{}], changedTouches: [] },
    touchHistory: {
      touchBank: [point],
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
    },
  });
}

// From 100 a `dy` of 250 leads to 350, past the limit of 300, so the edge is reported. The way
// back to 120 is ignored and the release repeats 300. The second drag starts afresh: 20 - 50 = -30
// stops at 0.
test("the handle follows the finger to the edge and stays there until it is lifted", async () => {
  const report = jest.fn();
  render(<Slider report={report} />);
  touch("responderGrant", 100);
  touch("responderMove", 150, 100);
  touch("responderMove", 350, 150);
  touch("responderMove", 120, 350);
  touch("responderRelease", 120);
  touch("responderGrant", 20);
  touch("responderMove", -30, 20);
  touch("responderRelease", -30);
  expect(report.mock.calls).toEqual([
    ["grant", 100],
    ["move", 150],
    ["move", 300],
    ["release", 300],
    ["grant", 20],
    ["move", 0],
    ["release", 0],
  ]);
});

// The responder outlives the new render but looks up its handlers at each event, so the release
// goes to `after` although `before` had the grant.
test("a drag reports to what the control last drew", async () => {
  const [before, after] = [jest.fn(), jest.fn()];
  const { rerender } = render(<Slider report={before} />);
  touch("responderGrant", 100);
  rerender(<Slider report={after} />);
  touch("responderRelease", 100);
  expect(before.mock.calls).toEqual([["grant", 100]]);
  expect(after.mock.calls).toEqual([["release", 100]]);
});
