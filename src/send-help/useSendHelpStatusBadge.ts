import { StyleSheet } from "react-native";
import type { HeaderButton } from "@/components/header/headerButtons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

const styles = StyleSheet.create({
  // The same in every appearance and for every brand: nobody is to look for it.
  circle: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 100,
    backgroundColor: "#FF640A",
  },
});

/** A header's button that leads to the alarm that is going on; screens show it while their store says so. */
export function useSendHelpStatusBadge(): HeaderButton {
  const { color } = useTheme();
  const navigation = useAppNavigation();
  return {
    iconName: "sendHelpActive",
    iconColor: color.white,
    iconWrapperStyle: styles.circle,
    accessibilityLabel: translate("dashboard.sendHelpStatus"),
    onPress: () => navigation.navigate("sendHelpDispatchStatus"),
  };
}
