import { View } from "react-native";
import { Button, type ButtonProps } from "../button/Button";

/** A button has an identifier of its own: the page's stands around it. */
export function PageButton(props: ButtonProps) {
  return (
    <View testID={props.testID}>
      <Button {...props} />
    </View>
  );
}
