import { observer } from "mobx-react-lite";
import { useWish } from "@/common/useWish";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import { attempt } from "@/core/attempt";
import { translate } from "@/core/i18n";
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
  const isOneOfTwo = device.garageDoorCount > 1;
  const doorName = config.props.doorIndex === 1 ? device.garageDoor1Name : device.garageDoor2Name;
  // Behind a long name of the device, the door's would be cut off, and the wrong door would be opened.
  const ofDoor = (text: string) => (isOneOfTwo && doorName ? `${doorName} · ${text}` : text);
  const push = useMeantPress(() => {
    // A second push, while nobody knows yet what became of the first, would turn the door round.
    if (!device.online || isMoving) return;
    void attempt(duringPush(true, translator.setActive(true)), {
      messageTx: "tiles.garage.moveError",
      values: { deviceName: ofDoor(device.name) },
    });
  });
  return (
    <BaseTile
      active={isMoving}
      config={config}
      disabled={!device.online}
      editing={editing}
      onboardingSupport={device.supportsFeature("onboardingSupport")}
      onPress={push}
      subtitle={ofDoor(translate(getGarageLine(device, isMoving)))}
      testID="garageTile_tile"
      title={device.name}
    />
  );
});
