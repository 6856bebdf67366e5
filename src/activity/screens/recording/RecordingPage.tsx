/*
 * Lays out the page shared by clips and photos: header, picture, description, footer and messages.
 * The caller's `show` draws the picture once `address` is a string; null brings the text for an
 * unavailable recording, and undefined the waiting sign. Upright, the title, time and thumbnail
 * button stand below the picture; on its side the page drops header, footer and description, and
 * leaves the description to `show`.
 */
import { observer } from "mobx-react-lite";
import { type ReactElement, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { IN_COLUMN, PageFrame } from "@/common/pageSize";
import { usePictureFrame } from "@/common/pictureRoom";
import { useEnableOrientationRotation } from "@/common/useEnableOrientationRotation";
import { useOrientation } from "@/common/useOrientation";
import { BackHeader, Button, CloudWait, Screen, Snackbar, SnackbarDuration, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { DownloadingOverlay } from "../DownloadingOverlay";
import type { Recording } from "./useRecording";

const log = new VornixLogger({ name: "Recording" });

/** Header, description and footer. */
const REST_HEIGHT = 240;

interface RecordingPageProps {
  recording: Recording;
  headerTx: TranslationKey;
  /** Shows what lies at the address; on a phone on its side it has the whole screen, also for the thumbnail's button. */
  show: (address: string, isLandscape: boolean, thumbnailButton: ReactNode) => ReactNode;
  /**
   * Drawn upright only; a landscape page passes undefined to `Screen` instead.
   */
  footer: ReactElement;
  /** The recording is all there, and not only its picture. */
  isComplete?: boolean;
  testID: string;
}

const styles = StyleSheet.create({
  description: { flexDirection: "row", alignItems: "center", padding: 16, gap: 12 },
  texts: { flex: 1 },
  choice: { maxWidth: "50%" },
  dark: { backgroundColor: "#000000" },
  light: { color: "#ffffff" },
  unavailable: { margin: 24, textAlign: "center" },
});

/** Makes the picture of a recording that of its camera's tile. */
function useAsThumbnail({ activity, device }: Recording) {
  const { useAsThumbnailEnabled } = useStores().configStore;
  // Undefined means that no message shows. `onDismiss` returns to it, so that a second success
  // after the first is again a change and shows its message.
  const [outcome, setOutcome] = useState<"updated" | "failed">();
  const { thumbnailUrl } = activity;
  const choose = async () => {
    // Both values are also tested where `choose` is returned, but that test doesn't narrow their
    // types inside this function.
    if (!device || !thumbnailUrl) return;
    try {
      // The message of success waits for this promise; a rejection skips it, is logged and brings
      // the warning instead.
      await device.setCustomThumbnail(thumbnailUrl);
      setOutcome("updated");
    } catch (error) {
      log.warn("Failed to set custom thumbnail:", error);
      setOutcome("failed");
    }
  };
  const message = (
    <Snackbar
      duration={SnackbarDuration.SHORT}
      onDismiss={() => setOutcome(undefined)}
      preset={outcome === "failed" ? "warning" : "default"}
      titleTx={
        outcome === "failed" ? "activityList.errors.thumbnailUpdateFailed" : "activityList.thumbnailUpdated"
      }
      visible={outcome !== undefined}
    />
  );
  // A missing `choose` tells the page to leave the button out: the setting is off, or there is no
  // camera or no picture address. `message` is returned in each case and stays unseen without an
  // outcome.
  return { choose: useAsThumbnailEnabled && device && thumbnailUrl ? choose : undefined, message };
}

/** The page of one recording. */
export const RecordingPage = observer(function RecordingPage(props: RecordingPageProps) {
  const { recording, headerTx, show, footer, isComplete = true, testID } = props;
  const { address, title, time, isDownloading, undoMessage } = recording;
  const isLandscape = useOrientation();
  const frame = usePictureFrame(REST_HEIGHT);
  const thumbnail = useAsThumbnail(recording);
  useEnableOrientationRotation();
  // Where a condition fails this is a value that React draws as nothing, so `show` and the
  // description can place it without a test. The button is disabled as long as the recording has
  // no actions.
  const thumbnailButton = isComplete && thumbnail.choose && (
    <View style={styles.choice}>
      <Button
        disabled={!recording.actions}
        onPress={() => void thumbnail.choose?.()}
        preset="secondary"
        textStyle={isLandscape && styles.light}
        tx="activityList.useAsThumbnail"
      />
    </View>
  );

  return (
    <PageFrame value={frame}>
      <Screen
        footer={isLandscape ? undefined : footer}
        footerWrapperStyle={IN_COLUMN}
        header={<BackHeader headerTx={headerTx} />}
        isWide={isLandscape}
        showHeader={!isLandscape}
        style={isLandscape && styles.dark}
        testID={testID}
      >
        {address ? (
          show(address, isLandscape, thumbnailButton)
        ) : address === null ? (
          <Text style={[styles.unavailable, isLandscape && styles.light]} tx="videoPlayer.unavailable" />
        ) : (
          <CloudWait />
        )}
        {!isLandscape && address !== undefined && (
          <View style={styles.description}>
            <View style={styles.texts}>
              <Text preset="semibold" text={title} />
              <Text preset="subtitle" text={time} />
            </View>
            {thumbnailButton}
          </View>
        )}
        {thumbnail.message}
        {undoMessage}
        {isDownloading && <DownloadingOverlay />}
      </Screen>
    </PageFrame>
  );
});
