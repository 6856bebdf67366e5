/*
 * Draws a row whose button is either idle or busy. A press marks it busy at once and writes true
 * to the setting, directly or after the user has agreed to a question. From then on busy follows
 * the setting's value when that changes, and a timer settles it where no change comes.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { useLatest } from "@/common/useLatest";
import { useOnChange } from "@/common/useOnChange";
import { Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";
import { titleOf } from "../titleOf";
import type { SettingItemProps } from "./itemProps";
import { SettingRow } from "./SettingRow";
import { useSetting } from "./useSetting";

/** Where no setting tells that it is at it, a device counts as busy for so long. */
const BUSY_MS = 7000;

/** A row whose button has the device do something. Its texts come with the row, by their places. */
export const DeviceCommandListItem = observer(function DeviceCommandListItem({
  device,
  settingItem,
  disabled = false,
  separator,
  isSceneAction = false,
}: SettingItemProps) {
  const { cm, typography } = useTheme();
  const { value, change } = useSetting(device, settingItem, { isSceneAction });
  // The place of an option gives its meaning, so their order matters. With three options or fewer
  // there is no question, and a press sends without asking.
  const [idleLabel = "", busyLabel = "", description, question, explanation] = settingItem.options.map(
    (option) => cloudText(String(option.value)),
  );
  const [isBusy, setBusy] = useState(Boolean(value));
  const [presses, setPresses] = useState(0);
  useOnChange(Boolean(value), setBusy);
  // Asked when the timer fires, not when it starts, so that the value of that moment counts. A row
  // without a settingId, or one in a scene, goes back to idle then.
  const isAtIt = useLatest(() => Boolean(value && settingItem.settingId) && !isSceneAction);
  // Counting presses gives each accepted press a timer of its own, and the cleanup clears the
  // former one, on unmount too. At 0 nothing has been pressed, so no timer runs.
  useEffect(() => {
    if (presses === 0) return;
    const timer = setTimeout(() => setBusy(isAtIt()), BUSY_MS);
    return () => clearTimeout(timer);
  }, [isAtIt, presses]);

  const send = () => void change(true);
  const press = () => {
    if (isBusy) return;
    setBusy(true);
    setPresses(presses + 1);
    if (question === undefined) send();
    else
      Alert.alert(question, explanation, [
        { text: translate("deviceSettings.no"), style: "cancel" },
        { text: translate("deviceSettings.yes"), onPress: send },
      ]);
  };

  // The label is part of the button's testID as well, which therefore changes with the state.
  const label = isBusy ? busyLabel : idleLabel;
  return (
    <SettingRow
      disabled={disabled}
      rightContent={
        <Touchable hitSlop={12} onPress={press} testID={`deviceCommandListItem_${label}_button`}>
          <Text
            style={[typography.styles.bold, { color: device.online ? cm.primary.surface : cm.error.surface }]}
            text={label}
          />
        </Touchable>
      }
      separators={separator}
      subtitle={description?.trim()}
      title={titleOf(settingItem)}
    />
  );
});
