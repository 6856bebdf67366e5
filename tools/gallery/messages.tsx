/*
 * Gallery pages for the messages that lie over an app: snackbars, tooltips, notifications and
 * overlays. The exported record maps a page's name to a component that needs no props, and the
 * record of all gallery pages spreads it in. What a message offers to do leads nowhere here, since
 * the pages are meant for looking at.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { Button, NotificationStack, Overlays, Snackbar, Text, Tooltip } from "@/components";
import { Cases, ignore } from "./frame";

const places = ["default", "secondary", "danger", "warning"] as const;

/**
 * One box for each preset and a last one without any. The endless duration keeps a snackbar in
 * place until the picture is taken.
 */
function Snackbars() {
  return (
    <Cases>
      {places.map((preset) => (
        <View key={preset} style={{ height: 130 }}>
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
      <View style={{ height: 130 }}>
        <Snackbar visible duration={Number.POSITIVE_INFINITY} title="Only a title" closeButton />
      </View>
    </Cases>
  );
}

/**
 * The count repeats the sentence, so that 3 gives a short text and 60 one that tests a long
 * overlay.
 */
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

function Tooltips() {
  return (
    <Tooltip
      discardTooltip={ignore}
      position="bottom"
      tooltips={[
        { id: "1", variant: "error", message: "The lamp does not answer.", autoCloseTime: -1 },
        {
          id: "2",
          title: "Privacy",
          message: "The camera is off.",
          iconName: "cancel",
          onUndo: ignore,
          autoCloseTime: -1,
        },
      ]}
    />
  );
}

const notifications = [
  { text: "The device was moved to another home. Its rules stay behind, and whoever shares it loses it." },
  { title: "Front door", text: "Somebody rang the bell.", icon: "detectedPerson" as const },
];

function Notifications() {
  // Effects of children run before those of their parent, so the stack is mounted when the
  // messages are pushed. The empty list keeps a later render from pushing them again.
  useEffect(() => notifications.forEach(NotificationStack.push), []);
  return (
    <NotificationStack>
      <Text text="The app" />
    </NotificationStack>
  );
}

export const messages = {
  "tooltip screen": Tooltips,
  "notification screen": Notifications,
  snackbar: Snackbars,
  overlay: () => <Sheet lines={3} />,
  "overlay, long": () => <Sheet lines={60} />,
};
