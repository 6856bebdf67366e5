/*
 * Shows the chosen devices of a new scene with their states, and adds navigation and tap counting
 * to the shared SceneDevices card. Setting a state opens the settings page of that device, while
 * changing the choice of devices is left to the parent.
 */
import { ScrollView } from "react-native";
import { useTheme } from "@/content/theme";
import { AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useTapEvents } from "../../lists/useEditors";
import { EditorHeading } from "../EditorHeading";
import { SceneDevices } from "./SceneDevices";

interface SceneDeviceStatesProps {
  /**
   * Called after the tap has been counted; the parent decides where the choice is made.
   */
  onAddOrRemoveDevices: () => void;
}

/** A new scene before it gets its name. */
export function SceneDeviceStates({ onAddOrRemoveDevices }: SceneDeviceStatesProps) {
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  const countTap = useTapEvents();
  return (
    <ScrollView
      contentContainerStyle={{ paddingHorizontal: spacing.sizes[4], paddingBottom: spacing.sizes[5] }}
      showsVerticalScrollIndicator={false}
    >
      <EditorHeading
        subtitleTx="scenesCreateEdit.deviceStates.sectionSubTitle"
        testID="sceneDeviceStates"
        titleTx="scenesCreateEdit.deviceStates.sectionTitle"
      />
      <SceneDevices
        onAddOrRemove={() => {
          countTap(AnalyticsEvent.SCENE_SUMMARY_EDIT_TAP);
          onAddOrRemoveDevices();
        }}
        onSetState={(vornixDeviceId, isSet) => {
          // Only changing states that exist counts as an edit; setting them for the first time
          // opens the same page uncounted.
          if (isSet) countTap(AnalyticsEvent.SCENE_SUMMARY_EDIT_TAP);
          navigation.navigate("deviceScenesSettings", { vornixDeviceId, isSceneAction: true });
        }}
        titleTx="scenesCreateEdit.deviceStates.newScene"
      />
    </ScrollView>
  );
}
