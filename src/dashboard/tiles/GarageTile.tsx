import { observer } from "mobx-react-lite";
import { useWish } from "@/common/useWish";
import { attempt } from "@/core/attempt";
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
  const [isMoving, duringPush] = useWish(translator.active);
  const doorName = config.props.doorIndex === 1 ? device.garageDoor1Name : device.garageDoor2Name;
  const title = device.garageDoorCount > 1 && doorName ? `${device.name} · ${doorName}` : device.name;
  const push = () => {
    // A second push, while nobody knows yet what became of the first, would turn the door round.
    if (!device.online || isMoving) return;
    void attempt(duringPush(true, translator.setActive(true)), {
      messageTx: "tiles.garage.moveError",
      values: { deviceName: title },
    });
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
      title={title}
    />
  );
});
