/*
 * Draws the round ground for the middle of a ring, as a plain view or, with `onPress`, as a
 * shadowed button. Both share one look, so the content sits alike in either.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { makeTestAttributes } from "@/platform/testAttributes";
import { Touchable } from "../pressable/Touchable";
import { Shadow } from "../shadow/Shadow";
import { DEFAULT_DRAG_CIRCLE_SIZE } from "./ringSizes";

export interface CircleShapeProps {
  /** Makes the disc a button, with an outline and a shadow. */
  onPress?: () => void;
  /** Of the button. */
  borderColor?: string;
  backgroundColor?: string;
  size?: number;
  testID?: string;
  children?: ReactNode;
}

const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "space-evenly", borderWidth: 8 },
});

/** The disc in the middle of a ring. */
export function CircleShape({
  onPress,
  borderColor,
  backgroundColor,
  size,
  testID = "center_ui_button",
  children,
}: CircleShapeProps) {
  const { cm } = useTheme();
  // The 6 belongs to the default alone, as `+` binds tighter than `??`: a `size` of 150 stays 150.
  const diameter = size ?? DEFAULT_DRAG_CIRCLE_SIZE + 6;
  const fill = backgroundColor || cm.surface;
  // The border is there even without `onPress`, in the colour of the fill. It can't be seen then,
  // but it keeps the room inside the same as in the button.
  const look = [
    styles.circle,
    {
      width: diameter,
      height: diameter,
      borderRadius: diameter / 2,
      backgroundColor: fill,
      borderColor: onPress ? borderColor || cm.outlinevariant : fill,
    },
  ];
  const attributes = makeTestAttributes(testID);
  if (!onPress)
    return (
      <View style={look} testID={attributes.testID}>
        {children}
      </View>
    );
  return (
    <Shadow preset="full" radius={(size ?? DEFAULT_DRAG_CIRCLE_SIZE) / 2}>
      <Touchable {...attributes} onPress={onPress} style={look}>
        {children}
      </Touchable>
    </Shadow>
  );
}
