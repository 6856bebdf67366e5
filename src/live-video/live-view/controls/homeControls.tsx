/*
 * Holds the controls for the siren, the light and the garage doors. None of them sets
 * `disableUntilVideoReady`, so they can be used while the video is still loading or has failed.
 * All of them allow taps while active, since a second tap switches off or, for a moving door, has
 * to be ignored quietly. Requests run through `attempt`, which is given the callback for a
 * failure.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useWish } from "@/common/useWish";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import { attempt } from "@/core/attempt";
import { translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";
import { BaseControl, type ControlProps } from "./BaseControl";

/*
 * The controls that do something in the house, with or without a picture.
 */

interface SirenProps extends ControlProps {
  onTapActionFail(on: boolean): void;
}

export const SirenControl = observer(function SirenControl({ onTapActionFail, ...props }: SirenProps) {
  const { device } = props;
  const [isActive, duringSwitch] = useWish(device.isSirenActive);

  // Passes the wished state on to the failure callback, so that the message can say whether
  // switching on or off went wrong.
  const sound = (on: boolean) => {
    const request = on ? device.playSiren() : device.stopSiren();
    void duringSwitch(
      on,
      attempt(request, () => onTapActionFail(on)),
    );
  };

  // Only switching on asks first; an active siren is stopped at once by a tap.
  const confirm = () =>
    Alert.alert(translate("liveView.sirenTitle"), translate("liveView.sirenMessage", { name: device.name }), [
      { text: translate("liveView.cancel"), style: "cancel" },
      { text: translate("liveView.yes"), onPress: () => sound(true) },
    ]);

  return (
    <BaseControl
      {...props}
      active={isActive}
      allowTapWhenActive
      labelTx="liveView.control.siren"
      onTap={() => (isActive ? sound(false) : confirm())}
      testID="liveView_sirenControl"
    />
  );
});

interface LightProps extends ControlProps {
  onTapActionFail(): void;
}

export const LightControl = observer(function LightControl({ onTapActionFail, ...props }: LightProps) {
  const { device } = props;
  // A missing value counts as off, so the next tap asks for on.
  const isOn = Boolean(device.data.light.stateOn);
  return (
    <BaseControl
      {...props}
      active={isOn}
      allowTapWhenActive
      labelTx="liveView.control.light"
      onTap={() => void attempt(device.updateSetting("light.stateOn", !isOn), onTapActionFail)}
      testID="liveView_lightControl"
    />
  );
});

interface GarageProps extends ControlProps {
  doorIndex: 1 | 2;
  onTapActionFail(): void;
  onTapActionSuccess(): void;
}

export const GarageControl = observer(function GarageControl({
  doorIndex,
  onTapActionFail,
  onTapActionSuccess,
  ...props
}: GarageProps) {
  const { device } = props;
  const [isWorking, setWorking] = useState(false);
  const isMoving = doorIndex === 1 ? device.garageDoor1Active : device.garageDoor2Active;
  // Busy covers both the request and the door's movement afterwards, as the device reports it.
  const isBusy = isWorking || isMoving;
  const name = doorIndex === 1 ? device.garageDoor1Name : device.garageDoor2Name;

  const toggle = async () => {
    // `BaseControl` is disabled only while the request runs. A tap during the movement can still
    // come through and ends here, so it doesn't send the door a second command.
    if (isBusy) return;
    setWorking(true);
    if (await attempt(device.toggleGarageDoor(doorIndex), onTapActionFail)) onTapActionSuccess();
    setWorking(false);
  };
  // The tap passes through `useMeantPress` before it can move a door.
  const onMeantTap = useMeantPress(() => void toggle());

  return (
    <BaseControl
      {...props}
      active={isBusy}
      allowTapWhenActive
      labelText={
        isBusy
          ? translate("liveView.activatingGarage")
          : name || translate("liveView.garageDoorName", { index: doorIndex })
      }
      onTap={onMeantTap}
      testID="liveView_garageControl"
      working={isWorking}
    />
  );
});
