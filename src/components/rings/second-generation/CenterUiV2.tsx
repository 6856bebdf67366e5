import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { useTheme } from "@/content/theme";
import { getColorContrast } from "@/core/colors";
import { PressArea } from "../../pressable/PressArea";
import { Shadow } from "../../shadow/Shadow";
import { Text } from "../../text/Text";
import { CenterLines, type CenterLinesProps } from "../CenterLines";
import { OUTER_BORDER_WIDTH } from "./geometry";
import { Piece, useRingGeometry } from "./SvgContainer";

interface CenterUiV2Props extends Omit<CenterLinesProps, "children" | "color"> {
  /** Raises the disc. */
  pressable?: boolean;
  onPress?: () => void;
  borderColor?: string;
  backgroundColor?: string;
  testID?: string;
  accessibilityLabel?: string;
}

export interface TextCenterUiV2Props extends CenterUiV2Props {
  centerContent?: string;
  centerContentStyle?: StyleProp<TextStyle>;
  /** Such as "%". */
  centerContentUnit?: string;
}

export interface IconCenterUiV2Props extends CenterUiV2Props {
  centerContent?: ReactNode;
}

const styles = StyleSheet.create({
  disc: {
    alignItems: "center",
    justifyContent: "space-evenly",
    overflow: "hidden",
    paddingVertical: 6,
    borderWidth: OUTER_BORDER_WIDTH,
  },
  value: { flexDirection: "row", alignItems: "flex-end" },
  number: { fontSize: 58, lineHeight: 56 },
  unit: { bottom: 5 },
});

/** A value in the middle of a ring. */
export function TextCenterUiV2(props: TextCenterUiV2Props) {
  const { centerContent, centerContentStyle, centerContentUnit } = props;
  const style = [{ color: useTextColor(props) }, centerContentStyle];
  return (
    <CenterDisc {...props} said={`${centerContent ?? ""}${centerContentUnit ?? ""}`}>
      <View style={styles.value}>
        <Text preset="headline1" style={[styles.number, style]} text={centerContent} version={2} />
        {centerContentUnit && (
          <Text preset="headline1" style={[styles.unit, style]} text={centerContentUnit} version={2} />
        )}
      </View>
    </CenterDisc>
  );
}

/** An icon in the middle of a ring. */
export function IconCenterUiV2({ centerContent, ...props }: IconCenterUiV2Props) {
  return <CenterDisc {...props}>{centerContent}</CenterDisc>;
}

function useTextColor({ backgroundColor }: CenterUiV2Props): string {
  const { cm } = useTheme();
  return getColorContrast(backgroundColor || cm.surface);
}

function CenterDisc({ children, said, ...props }: CenterUiV2Props & { children: ReactNode; said?: string }) {
  const { cm } = useTheme();
  const { centerOfSvg, innerRadius } = useRingGeometry();
  const size = 2 * innerRadius;
  const { topContent, bottomContent, onPress, testID } = props;
  const look = {
    width: size,
    height: size,
    borderRadius: innerRadius,
    borderColor: props.borderColor || cm.outlinevariant,
    backgroundColor: props.backgroundColor || cm.surface,
  };
  const disc = (
    <PressArea
      accessibilityLabel={
        onPress && (props.accessibilityLabel ?? [topContent, said, bottomContent].filter(Boolean).join(", "))
      }
      onPress={onPress}
      style={[styles.disc, look]}
      testID={testID}
    >
      <CenterLines {...props} color={useTextColor(props)}>
        {children}
      </CenterLines>
    </PressArea>
  );
  return (
    <Piece size={size} x={centerOfSvg} y={centerOfSvg}>
      {props.pressable ? (
        <Shadow preset="full" radius={innerRadius}>
          {disc}
        </Shadow>
      ) : (
        disc
      )}
    </Piece>
  );
}
