import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { Icon, Text } from "@/components";
import { KeepFree } from "@/components/notifications/KeepFree";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { isTranslationKey, translate } from "@/core/i18n";
import { tellFailure } from "@/core/tellFailure";
import type { Device } from "@/devices";
import { makeTestAttributes } from "@/platform/testAttributes";
import { useWayToHelp } from "./useWayToHelp";

const ICON_SIZE = 22;
const BANNER_HEIGHT = 48;
/** The button, with as much room below it as above. */
const BUTTON_STRIP = 68;

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: BANNER_HEIGHT,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  text: { flex: 1 },
  button: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});

interface BannerProps {
  /** Names the text that says how far the help is; any other text says it in general. */
  text?: string;
  onPress: () => void;
}

/** Leads to the alarm that is going on. */
export function SendHelpRow({ text = "", onPress }: BannerProps) {
  const { cm } = useTheme();
  const color = cm.accent.onaccent6;
  return (
    <Touchable
      {...makeTestAttributes("liveView_sendHelp_banner")}
      accessibilityLabel={undefined}
      onPress={onPress}
      style={[styles.banner, { backgroundColor: cm.accent.accent6 }]}
    >
      <KeepFree height={BANNER_HEIGHT} />
      <Icon color={color} name="sendHelpResting" size={ICON_SIZE} />
      <Text
        style={[styles.text, { color }]}
        tx={isTranslationKey(text) ? text : "liveView.sendHelp.statusBannerDefault"}
      />
      <Icon color={color} name="chevronRight" size={ICON_SIZE} />
    </Touchable>
  );
}

export const SendHelpBanner = observer(function SendHelpBanner() {
  const { sendHelpBanner } = useWayToHelp();
  return sendHelpBanner && <SendHelpRow onPress={sendHelpBanner.navigateStatus} text={sendHelpBanner.text} />;
});

/** Calls for help. */
export function SendHelpCircle({ onPress }: { onPress: () => void }) {
  const { cm } = useTheme();
  return (
    <Touchable
      {...makeTestAttributes("liveView_sendHelp_button")}
      accessibilityLabel={translate("sendHelp.sendHelp")}
      onPress={onPress}
      style={[styles.button, { backgroundColor: cm.surfacedim }]}
    >
      <KeepFree height={BUTTON_STRIP} />
      <Icon color={cm.error.surface} name="sendHelpResting" size={ICON_SIZE} />
    </Touchable>
  );
}

/** Calls for help, with this camera as the witness. */
export const SendHelpButton = observer(function SendHelpButton({ device }: { device: Device | undefined }) {
  const { navigateDispatch } = useWayToHelp();
  if (!navigateDispatch) return null;

  const callForHelp = () => {
    if (!device?.id) {
      const error = new Error("Device ID and/or send help dispatch route is missing");
      tellFailure(error, {
        titleTx: "liveView.sendHelp.unknownError",
        messageTx: "liveView.sendHelp.dispatchAlarmError",
        logged: "Failed to open send help status from Live View: ",
      });
      return;
    }
    Analytics.logEvent(AnalyticsEvent.SEND_HELP_FROM_LIVEVIEW);
    navigateDispatch(device.id);
  };

  return <SendHelpCircle onPress={callForHelp} />;
});
