/*
 * Shows the still picture of a recording, upright with a footer or across the whole screen.
 * `useRecording` supplies the address and actions, `RecordingPage` picks the moment and the
 * orientation, and the `show` function here picks the view. The plan decides whether the footer
 * has the buttons or an offer.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import { Image, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { clipOf } from "../../data/recordings";
import { usePlan } from "../usePlan";
import { ButtonFooter } from "./ButtonFooter";
import { PlanFooter } from "./PlanFooter";
import { usePictureRatio } from "./pictureRatio";
import { RecordingPage } from "./RecordingPage";
import { type Recording, useRecording } from "./useRecording";

const WHITE = "#ffffff";

const styles = StyleSheet.create({
  fill: { width: "100%", height: "100%" },
  // In a wide window it leaves room for what stands below it.
  upright: { width: "100%", flexShrink: 1 },
  description: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 16,
    backgroundColor: "rgba(0, 0, 0, 0.5)",
  },
  texts: { flex: 1 },
  white: { color: WHITE },
});

interface FullScreenPhotoProps {
  address: string;
  recording: Recording;
  thumbnailButton: ReactNode;
}

/** On a phone that lies on its side; a touch shows what it is. */
function FullScreenPhoto({ address, recording, thumbnailButton }: FullScreenPhotoProps) {
  // Starts hidden, and starts hidden again after the phone was upright, since that unmounts this
  // view and drops its state.
  const [isDescribed, setDescribed] = useState(false);
  return (
    <Touchable
      accessibilityLabel={recording.title}
      activeOpacity={1}
      onPress={() => setDescribed(!isDescribed)}
      style={styles.fill}
      testID="touchableImageLanscape"
    >
      <Image source={{ uri: address }} style={styles.fill} />
      {isDescribed && (
        <View style={styles.description}>
          <View style={styles.texts}>
            <Text preset="semibold" style={styles.white} text={recording.title} />
            <Text preset="subtitle" style={styles.white} text={recording.time} />
          </View>
          {thumbnailButton}
        </View>
      )}
    </Touchable>
  );
}

/** Shows a photo, or the picture of a clip that the plan doesn't have. */
export const PhotoView = observer(function PhotoView() {
  const params = useRouteParams("photoView");
  const recording = useRecording(params, "photo");
  const { activity, address, actions, title } = recording;
  // `null` means unavailable to `RecordingPage`, but the hook takes only a string or undefined.
  // While the ratio is unknown, the upright photo is drawn at `VIDEO_ASPECT_RATIO`.
  const aspectRatio = usePictureRatio(address ?? undefined);
  // For a clip this page has only the picture, so `isComplete` turns false and `RecordingPage`
  // leaves out the thumbnail button.
  const isOfClip = clipOf(activity) !== undefined;
  // `usePlan` stands left of `||` so that it runs at every render; on the right it would be
  // skipped whenever the first test holds, and hooks need a fixed order. A `file` parameter, as
  // `SdActivity` passes it, gets the buttons whatever the plan.
  const hasPaidPlanActivity = usePlan().isOnPaidPlanActivity(activity) || "file" in params;
  return (
    <RecordingPage
      footer={hasPaidPlanActivity ? <ButtonFooter actions={actions} /> : <PlanFooter />}
      headerTx={isOfClip ? "activityList.videoCaptured" : "activityList.photoCaptured"}
      isComplete={!isOfClip}
      recording={recording}
      show={(uri, isLandscape, thumbnailButton) =>
        isLandscape ? (
          <FullScreenPhoto address={uri} recording={recording} thumbnailButton={thumbnailButton} />
        ) : (
          <Image
            accessibilityLabel={title}
            source={{ uri }}
            style={[styles.upright, { aspectRatio: aspectRatio ?? VIDEO_ASPECT_RATIO }]}
          />
        )
      }
      testID="photoView"
    />
  );
});
