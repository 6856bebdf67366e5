import { View } from "react-native";
import { Button, type ButtonProps } from "./Button";

/** A button has an identifier of its own, the same for all: the one that it is given stands around it. */
export function IdentifiedButton(props: ButtonProps) {
  return (
    <View testID={props.testID}>
      <Button {...props} />
    </View>
  );
}
