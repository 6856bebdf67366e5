/*
 * Plays one clip inside `RecordingPage`, which decides when there is an address to show and hands
 * it to `show`. The player's play, pause and end events switch background playback on and off
 * through `keepPlaying`.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { VideoPlayer } from "@/components";
import { useTheme } from "@/content/theme";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { ButtonFooter } from "./ButtonFooter";
import { keepPlaying } from "./backgroundPlayback";
import { ratioOfClip, usePictureRatio } from "./pictureRatio";
import { RecordingPage } from "./RecordingPage";
import { useRecording } from "./useRecording";

/** In a wide window the picture leaves room for what stands below it. */
const styles = StyleSheet.create({ player: { flexShrink: 1 } });

/** Plays a clip. */
export const ActivityVideoView = observer(function ActivityVideoView() {
  const params = useRouteParams("videoView");
  const recording = useRecording(params, "video");
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  // Not all parameters carry a poster. Until its ratio is known, or if it lies outside the range
  // for the camera's lenses, `ratioOfClip` gives the usual ratio: a poster of 1.6 on a dual-lens
  // camera exceeds 1.2, so the clip gets 8 / 9.
  const ratioOfPoster = usePictureRatio("poster" in params ? params.poster : undefined);
  // Leaving the page asks for a stop as well, since the background task lives outside the
  // component. `keepPlaying` queues it, so it takes its turn after a start that is still under
  // way.
  useEffect(() => () => keepPlaying(false), []);

  return (
    <RecordingPage
      footer={<ButtonFooter actions={recording.actions} />}
      headerTx="activityList.videoRecording"
      recording={recording}
      show={(uri, isLandscape) => (
        <VideoPlayer
          disableTopControls={!isLandscape}
          enableCenterControls
          isLandscape={isLandscape}
          onBack={navigation.goBack}
          onEnd={() => keepPlaying(false)}
          onPause={() => keepPlaying(false)}
          onPlay={() => keepPlaying(true)}
          playInBackground
          playWhenInactive
          seekColor={isLandscape ? cm.inverseonsurface : cm.secondary.onsurface}
          source={{ uri }}
          style={styles.player}
          title={`${recording.title} · ${recording.time}`}
          videoAspectRatio={ratioOfClip(ratioOfPoster, recording.device?.isDualLensCamera ?? false)}
        />
      )}
      testID="activityVideoView"
    />
  );
});
