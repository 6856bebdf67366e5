import { View } from "react-native";
import { spokenLabel } from "./spokenLabel";
import { Touchable, type TouchableProps } from "./Touchable";

/** What takes the presses of a row or a card; without anything to do on a press, it is no button for anybody. */
export function PressArea(props: TouchableProps) {
  if (props.onPress || props.onLongPress || props.onPressIn) return <Touchable {...props} />;
  const { accessibilityActions, onAccessibilityAction, accessibilityRole, testID, style, children } = props;
  return (
    <View
      // Only what is read as one can offer actions.
      accessible={props.accessible ?? (accessibilityActions && true)}
      accessibilityActions={accessibilityActions}
      accessibilityLabel={spokenLabel(props)}
      accessibilityRole={accessibilityRole}
      onAccessibilityAction={onAccessibilityAction}
      style={style}
      testID={testID}
    >
      {children}
    </View>
  );
}
