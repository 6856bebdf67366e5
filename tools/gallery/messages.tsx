import { View } from "react-native";
import { Button, Overlays, Snackbar, Text } from "@/components";
import { Cases } from "./frame";

const places = ["default", "secondary", "danger", "warning"] as const;

function Snackbars() {
  return (
    <Cases>
      {places.map((preset) => (
        <View key={preset} style={{ height: 90 }}>
          <Snackbar
            visible
            duration={Number.POSITIVE_INFINITY}
            preset={preset}
            title="The lamp was removed"
            subtitle="Its rules were removed with it."
            iconV2Left={{ name: "error", size: 24, color: "#ffffff" }}
            action={{ label: "Undo" }}
          />
        </View>
      ))}
      <View style={{ height: 90 }}>
        <Snackbar visible duration={Number.POSITIVE_INFINITY} title="Only a title" closeButton />
      </View>
    </Cases>
  );
}

const Sheet = ({ lines }: { lines: number }) => (
  <Overlays
    visible
    title="Add a device"
    footerElement={<Button title="Continue" />}
    secondaryFooterElement={<Button preset="secondary" title="Not now" />}
  >
    <Text text={"Hold the phone near the lamp. ".repeat(lines)} />
  </Overlays>
);

export const messages = {
  snackbar: Snackbars,
  overlay: () => <Sheet lines={3} />,
  "overlay, long": () => <Sheet lines={60} />,
};
