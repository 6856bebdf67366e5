import { CommonActions } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Header, Screen, Text } from "@/components";
import type { HeaderButton } from "@/components/header/headerButtons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { isRegistered } from "@/core/navigation/availableRoute";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/devices";

interface DevicesScreenProps {
  /** What the button for adding does; there is none without it. */
  onAdd?: () => void;
  /** The title stands in the bar, and not under it. */
  hasTitleInBar?: boolean;
  children: ReactNode;
}

const styles = StyleSheet.create({ badge: { borderRadius: 100 } });

/** For observers: the way back to an alarm that is going on. */
function useSendHelpStatusBadge(): HeaderButton[] {
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  const route = useStores().devicesStore.sendHelpActions.status?.route;
  if (!route || !isRegistered(route)) return [];
  return [
    {
      iconName: "sendHelpActive",
      iconColor: cm.accent.onaccent6,
      iconWrapperStyle: [styles.badge, { backgroundColor: cm.accent.accent6 }],
      accessibilityLabel: translate("liveView.sendHelp.statusBannerDefault"),
      onPress: () => navigation.dispatch(CommonActions.navigate(route)),
    },
  ];
}

/** The frame that the layouts of the devices tab share. */
export const DevicesScreen = observer(function DevicesScreen(props: DevicesScreenProps) {
  const { onAdd, hasTitleInBar = false, children } = props;
  const looks = useTheme().styles;
  const leftButtons = useSendHelpStatusBadge();
  return (
    <Screen
      header={
        <Header
          headerTx={hasTitleInBar ? "deviceGroupListing.devices" : undefined}
          leftButtons={leftButtons}
          rightButtons={onAdd && [{ iconName: "add", onPress: onAdd }]}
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
