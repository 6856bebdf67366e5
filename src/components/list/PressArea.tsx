import { View } from "react-native";
import { spokenLabel } from "../pressable/spokenLabel";
import { Touchable, type TouchableProps } from "../pressable/Touchable";

/** What takes a row's presses; without anything to do on a press, it is no button for anybody. */
export function PressArea(props: TouchableProps) {
  if (props.onPress || props.onLongPress || props.onPressIn) return <Touchable {...props} />;
  const { testID, nativeID, accessibilityState, style, children } = props;
  return (
    <View
      accessibilityLabel={spokenLabel(props)}
      accessibilityState={accessibilityState}
      nativeID={nativeID}
      style={style}
      testID={testID}
    >
      {children}
    </View>
  );
}
