import { observer } from "mobx-react-lite";
import { BaseTile } from "./BaseTile";
import { getGarageLine } from "./stateLines";
import type { DeviceTileProps } from "./tileProps";

/** Gives one door of a controller the push that opens, stops or closes it; nobody knows which. */
export const GarageTile = observer(function GarageTile({
  device,
  translator,
  editing,
  config,
}: DeviceTileProps<"garage">) {
  const isMoving = translator.active;
  const doorName = config.props.doorIndex === 1 ? device.garageDoor1Name : device.garageDoor2Name;
  const push = () => {
    // The device logs a failure, and the door is seen not to move.
    if (device.online && !isMoving) translator.setActive(true).catch(() => undefined);
  };
  return (
    <BaseTile
      active={isMoving}
      config={config}
      disabled={!device.online}
      editing={editing}
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      onPress={push}
      subtitleTx={getGarageLine(device, isMoving)}
      testID="garageTile_tile"
      title={doorName || device.name}
    />
  );
});
