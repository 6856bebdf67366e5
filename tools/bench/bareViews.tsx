import { registerRootComponent } from "expo";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { FOLLOWS_FINGER } from "@/platform/touchAction";

const styles = StyleSheet.create({
  page: { width: "100%", flexDirection: "row", flexWrap: "wrap", gap: 4, padding: 4 },
  view: { width: 124, height: 134, backgroundColor: "silver" },
  pressed: { backgroundColor: "gold" },
});

/** Changes its colour when it is pressed, and follows the finger. */
function BareView() {
  const [isPressed, setPressed] = useState(false);
  const [start, setStart] = useState<{ x: number; y: number }>();
  const [travel, setTravel] = useState({ x: 0, y: 0 });
  return (
    <View
      aria-checked={isPressed}
      onPointerDown={({ nativeEvent: { clientX: x, clientY: y } }) => setStart({ x, y })}
      onPointerMove={({ nativeEvent: { clientX, clientY } }) =>
        start && setTravel({ x: clientX - start.x, y: clientY - start.y })
      }
      onPointerUp={() => {
        setStart(undefined);
        setPressed(!isPressed);
      }}
      style={[
        styles.view,
        FOLLOWS_FINGER,
        isPressed && styles.pressed,
        { transform: [{ translateX: travel.x }, { translateY: travel.y }] },
      ]}
      testID="view"
    />
  );
}

/** As many views as the address says: what the dashboard's figures are measured against. */
function BareViews() {
  return (
    <View style={styles.page}>
      {Array.from({ length: Number(location.hash.slice(1)) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change places.
        <BareView key={index} />
      ))}
    </View>
  );
}

registerRootComponent(BareViews);
