/*
 * Covers how a level, a threshold and the online and charging flags together select the label and
 * the icon, and in which cases the indicator renders nothing.
 */
import { screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { BatteryLevelIndicator, type BatteryLevelIndicatorProps } from "./BatteryLevelIndicator";

// The rows sit on edges: 25 is low once the threshold is 30, "45" arrives as text, 150 is above
// the range, and charging turns to fully charged between 94 and 95.
test.each<[text: string, icon: string, props: BatteryLevelIndicatorProps]>([
  ["Low battery", "devicesStatusBatteryLow", { value: 20 }],
  ["Low battery", "devicesStatusBatteryLow", { value: 25, lowBatteryThreshold: 30 }],
  ["Medium", "devicesStatusBattery50", { value: "45" }],
  ["High", "devicesStatusBatteryFullHeader", { value: 150, header: true }],
  ["Offline", "devicesStatusBatteryEmpty", { value: 80, isOnline: false }],
  ["Charging", "devicesStatusBatteryCharging", { value: 94, isCharging: true }],
  ["Fully Charged", "devicesStatusBatteryCharging", { value: 95, isCharging: true }],
])("%s (%s)", (text, icon, props) => {
  renderThemed(<BatteryLevelIndicator {...props} />);
  screen.getByText(text);
  expect(screen.UNSAFE_getByProps({ testID: "battery_icon_container" }).props.name).toBe(icon);
});

// All four share one test ID, so a single indicator that shows is enough to fail.
test("nothing shows for a device on mains, or without a level that can be read", () => {
  renderThemed(
    <>
      <BatteryLevelIndicator value={80} powerSource={0} />
      <BatteryLevelIndicator value="unknown" />
      <BatteryLevelIndicator value="" />
      <BatteryLevelIndicator />
    </>,
  );
  expect(screen.queryByTestId("battery_main_container")).toBeNull();
});
