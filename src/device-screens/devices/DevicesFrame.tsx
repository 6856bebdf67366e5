import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Header, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import { useSendHelpStatusBadge } from "@/send-help";

interface DevicesFrameProps {
  /** What the button for adding does. */
  onAdd: () => void;
  /** The title stands in the bar, and not under it. */
  hasTitleInBar?: boolean;
  children: ReactNode;
}

/** The frame that the layouts of the devices tab share. */
export const DevicesFrame = observer(function DevicesFrame(props: DevicesFrameProps) {
  const { onAdd, hasTitleInBar = false, children } = props;
  const looks = useTheme().styles;
  const sendHelpBadge = useSendHelpStatusBadge();
  const { showStatusBadge } = useStores().devicesStore.sendHelpActions;
  return (
    <Screen
      header={
        <Header
          headerTx={hasTitleInBar ? "deviceGroupListing.devices" : undefined}
          leftButtons={showStatusBadge ? [sendHelpBadge] : undefined}
          rightButtons={[{ iconName: "add", onPress: onAdd }]}
          version={2}
        />
      }
      testID="devices"
    >
      {!hasTitleInBar && <Text style={looks.contentTitle} tx="common.devices" />}
      {children}
    </Screen>
  );
});
