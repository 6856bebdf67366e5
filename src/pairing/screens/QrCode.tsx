import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { encode } from "uqr";

/** Readers need it to tell the code from what is around it. */
const QUIET_ZONE = 4;

// Whatever the app looks like, readers expect dark on light.
const styles = StyleSheet.create({ plate: { backgroundColor: "white", borderRadius: 8 } });

interface QrCodeProps {
  text: string;
  size: number;
  /** What the code is for. */
  label: string;
  testID: string;
}

export function QrCode({ text, size, label, testID }: QrCodeProps) {
  const { side, path } = useMemo(() => {
    const { data } = encode(text, { ecc: "L", border: QUIET_ZONE });
    const cells = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : "")));
    return { side: data.length, path: cells.join("") };
  }, [text]);
  // Whole points for each cell: seams between them would look like light ones.
  const width = Math.floor(size / side) * side;
  return (
    <View
      accessible
      accessibilityLabel={label}
      accessibilityRole="image"
      style={styles.plate}
      testID={testID}
    >
      <Svg width={width} height={width} viewBox={`0 0 ${side} ${side}`}>
        <Path d={path} fill="black" />
      </Svg>
    </View>
  );
}
