/*
 * Touches an area chart at several places and checks which value the tooltip shows.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Chart } from "./Chart";

test("a touched point shows its value, the highest one too, until a touch beside the plot", () => {
  renderThemed(
    <Chart.Area data={[{ y: 12.5 }, { y: 100 }]} xAxis={["Mon", "Tue", "Wed"]} yAxis={[0, 50, 100]} />,
  );
  const touch = (locationX: number) =>
    fireEvent(screen.getByRole("image"), "responderGrant", { nativeEvent: { locationX } });
  touch(20);
  screen.getByText("12.50");
  // The value 100 lies on the upper edge, where y is 0; it must still count as a point with a
  // value.
  touch(80);
  screen.getByText("100.00");
  // Beside the plot no cell is hit, and the label goes away.
  touch(330);
  expect(screen.queryByText("100.00")).toBeNull();
});
