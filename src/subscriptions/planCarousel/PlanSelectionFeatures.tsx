/*
 * Lists what the selected plan includes, the main features in the open and the others inside an
 * expandable item. Both lists are first built in full as rows of flag, icon and text, and those
 * whose flag is false are dropped just before drawing. Without a plan nothing is drawn.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, ListItem, ListItemVariants, Text } from "@/components";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { isUnlimited } from "../planRules";
import type { PlanConfig } from "../types";

const styles = StyleSheet.create({
  feature: { alignItems: "center", gap: 8, padding: 8 },
  centred: { textAlign: "center" },
  more: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 8 },
  text: { flex: 1 },
});

/**
 * The icon also serves as the row's React key, so it must not occur twice in one list.
 */
type Feature = [isShown: boolean, icon: IconName, text: ReactNode];

const bold = (text: string) => <Text preset="bold" text={text} />;

function describeCameras(count: number): ReactNode {
  if (isUnlimited(count)) return translate("planSelection.unlimitedCamerasSupport");
  // The inner text gets the count so that it can suit the number, and is then set in bold within
  // the outer sentence.
  return translate("planSelection.maxCameras", {
    camerasText: bold(translate("planSelection.maxCamerasCamerasText", { count })),
  });
}

/** What the plan in the middle includes. */
export function PlanSelectionFeatures({ plan }: { plan?: PlanConfig }) {
  // Has to stay above the early return, as hooks may not be skipped on some renders.
  const { cm } = useTheme();
  if (!plan) return null;
  // Whatever the plan leaves undefined counts as not included, so its row disappears.
  const {
    retention: days = 0,
    smartAlerts = false,
    snoozeNotifications = false,
    sendHelp = false,
  } = plan.features;
  const cameras = plan.device_quantity ?? 0;

  const upToDaysText = bold(translate("planSelection.videoHistoryUpToDaysText", { days }));
  // With 30 days of history, no cameras and no smart alerts, only the history and download rows
  // remain. The texts of dropped rows are built all the same, so they must cope with zero.
  const main: Feature[] = [
    [days > 0, "videoFile", translate("planSelection.videoHistory", { upToDaysText })],
    [cameras > 0, "devicesTabBarCamera", describeCameras(cameras)],
    [smartAlerts, "detections", translate("planSelection.smartDetection")],
    [smartAlerts, "notificationRegular", translate("planSelection.enhancedNotifications")],
    [true, "download", translate("planSelection.downloadAndShare")],
  ];
  // The first two rows depend on the plan; the other five are shown for every plan.
  const more: Feature[] = [
    [snoozeNotifications, "devicesTabBarTimer", translate("planSelection.snoozeNotifications")],
    [sendHelp, "sendHelpResting", translate("planSelection.sendHelp")],
    [true, "devicesControlsChimeOff", translate("planSelection.motionNotifications")],
    [true, "devicesStatusSensorsMotionDetected", translate("planSelection.activeMotionZones")],
    [true, "devicesStatusPrivacyOff", translate("planSelection.liveStream")],
    [true, "chat", translate("planSelection.twoWayTalk")],
    [true, "schedule", translate("planSelection.rulesAndSchedules")],
  ];
  const shown = (features: Feature[]) => features.filter(([isShown]) => isShown);

  return (
    <View>
      {shown(main).map(([, icon, text]) => (
        <View key={icon} style={styles.feature}>
          <Icon name={icon} size={32} color={cm.onsurface} />
          <Text style={styles.centred}>{text}</Text>
        </View>
      ))}
      <ListItem
        titleTx="planSelection.seeAllIncludedFeatures"
        variant={ListItemVariants.EXPANDABLE}
        version={2}
      >
        {shown(more).map(([, icon, text]) => (
          <View key={icon} style={styles.more}>
            <Icon name={icon} size={32} color={cm.onsurfacevariant} />
            <Text preset="listItem" style={styles.text}>
              {text}
            </Text>
          </View>
        ))}
      </ListItem>
    </View>
  );
}
