/*
 * Turns a plan into rows of features, some of which open to show a description. The rows are built
 * afresh on each render from the selected plan, then filtered twice: by what the plan includes and
 * by whether the user asked to see everything. Each row keeps its own open state, while the list
 * keeps only the switch between the short and the full view.
 */
import { useState } from "react";
import { LayoutAnimation, StyleSheet, View } from "react-native";
import { Button, Icon, Text } from "@/components";
import { isMotionReduced } from "@/components/motion";
import { PressArea } from "@/components/pressable/PressArea";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { isUnlimited } from "../planRules";
import type { PlanConfig } from "../types";

const styles = StyleSheet.create({
  item: { borderBottomWidth: 1, paddingVertical: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 32 },
  title: { flex: 1 },
  description: { marginTop: 8, marginLeft: 36, marginRight: 36 },
});

/** Lets what follows move to its new place. */
function animateLayout(): void {
  // The animation applies to the next layout change, so this has to run before the state update
  // that causes it. With reduced motion the change simply happens at once.
  if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}

interface PlanFeature {
  iconName: IconName;
  title: string;
  /** Follows the title in bold. */
  highlight?: string;
  description?: string;
  /**
   * Left out means shown. False hides the row even in the full view, because the plan lacks the
   * feature; `isMore` only postpones a row.
   */
  isShown?: boolean;
  /** Comes with "see all". */
  isMore?: boolean;
}

function nameCameras(n: number): string {
  // The limit is above 99, so 100 cameras read as unlimited while 99 are still counted. Just 1
  // takes the singular text.
  if (isUnlimited(n)) return translate("subscriptions.supportedCamerasItem.unlimitedCameras");
  return translate(`subscriptions.supportedCamerasItem.${n === 1 ? "upToNCamera" : "upToNCameras"}`, { n });
}

/** What a plan includes; the usual numbers stand in while none is chosen. */
function featuresOf(plan?: PlanConfig): PlanFeature[] {
  // Without a plan the list speaks of 2 cameras and 14 days. The three flags are then undefined
  // and count as false, so smart detection, snoozing and help stay hidden rather than being
  // promised: three rows show at first and five in the full view.
  const { retention: days = 14, smartAlerts, sendHelp, snoozeNotifications } = plan?.features ?? {};
  return [
    {
      iconName: "devicesTabBarCamera",
      title: translate("planSelection.supportUpTo"),
      highlight: nameCameras(plan?.device_quantity ?? 2),
      description: translate("planSelection.features.camerasDescription"),
    },
    {
      iconName: "videoFile",
      title: translate("planSelection.videoHistory", { upToDaysText: "" }).trim(),
      highlight: translate("planSelection.videoHistoryUpToDaysText", { days }),
      description: translate("planSelection.features.videoHistoryDescription", { days }),
    },
    {
      iconName: "download",
      title: translate("planSelection.downloadAndShare"),
      description: translate("planSelection.features.downloadDescription"),
    },
    {
      iconName: "detections",
      title: translate("planSelection.smartDetection"),
      description: translate("planSelection.features.smartDetectionDescription"),
      isShown: smartAlerts ?? false,
    },
    {
      iconName: "notificationRegular",
      title: translate("planSelection.snoozeNotifications"),
      description: translate("planSelection.features.snoozeDescription"),
      isShown: snoozeNotifications ?? false,
    },
    {
      iconName: "sendHelpResting",
      title: translate("planSelection.sendHelp"),
      description: translate("planSelection.features.sendHelpDescription"),
      isShown: sendHelp ?? false,
      isMore: true,
    },
    {
      iconName: "devicesControlsMotion",
      title: translate("planSelection.activityZones"),
      description: translate("planSelection.features.activityZonesDescription"),
      isMore: true,
    },
    {
      iconName: "history",
      title: translate("planSelection.cloudStorage"),
      description: translate("planSelection.features.cloudStorageDescription"),
      isMore: true,
    },
  ];
}

/**
 * Only a row with a description gets a chevron and reacts to a press. The icon's name serves in
 * the test ID here and as the list's key, so no two features may share an icon.
 */
function ExpandableFeatureItem({ iconName, title, highlight, description }: PlanFeature) {
  const { cm } = useTheme();
  // Lives as long as the row is mounted. A row that the filter drops comes back closed, while one
  // that stays keeps its state when another plan is selected, since its key doesn't change.
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    animateLayout();
    setOpen(!isOpen);
  };
  return (
    <View style={[styles.item, { borderBottomColor: cm.outlinevariant }]}>
      <PressArea
        aria-expanded={isOpen}
        onPress={description ? toggle : undefined}
        style={styles.row}
        testID={`plan_feature_${iconName}`}
      >
        <Icon name={iconName} size={24} color={cm.onsurface} />
        <Text style={styles.title}>
          {title}
          {highlight && <Text preset="bold">{` ${highlight}`}</Text>}
        </Text>
        {description && (
          <Icon name={isOpen ? "chevronUp" : "chevronDown"} size={24} color={cm.onsurfacevariant} />
        )}
      </PressArea>
      {isOpen && (
        <Text
          preset="subtitle"
          style={[styles.description, { color: cm.onsurfacevariant }]}
          text={description}
        />
      )}
    </View>
  );
}

/** What the selected plan includes: the main things at once, the rest on demand. */
export function PlanFeaturesList({ selectedPlan }: { selectedPlan?: PlanConfig }) {
  // Belongs to the list and not to the plan, so the full view stays open while the user compares
  // plans.
  const [showsAll, setShowsAll] = useState(false);
  const toggle = () => {
    animateLayout();
    setShowsAll(!showsAll);
  };
  return (
    <View>
      {featuresOf(selectedPlan)
        .filter(({ isShown = true, isMore = false }) => isShown && (showsAll || !isMore))
        .map((feature) => (
          <ExpandableFeatureItem key={feature.iconName} {...feature} />
        ))}
      <Button
        onPress={toggle}
        preset="tertiary"
        tx={showsAll ? "planSelection.hideFeatures" : "planSelection.seeAllFeatures"}
      />
    </View>
  );
}
