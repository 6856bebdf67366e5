/*
 * Lets a developer start and stop a light's sync to music and read along. The start goes through
 * fixed steps: stop the previous manager, wait for the new one to be ready, set the music mode,
 * then start the capture. Each step adds to the log, and so does each chunk of levels. A run
 * counter keeps the log to the latest start.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { BackHeader, Button, Screen, Text } from "@/components";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import type { Device } from "@/devices";
import { SyncToMusicManager } from "@/live-video";
import { usePageDevice } from "../settings/usePageDevice";

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  buttons: { flexDirection: "row", gap: 16 },
  button: { flex: 1 },
});

/** Takes a light through its steps to music, and tells of each. */
function useSteps(device: Device | undefined) {
  const [log, setLog] = useState("");
  const manager = useRef<SyncToMusicManager>(undefined);
  /** A later start, or the end of the page, takes over from a start that is still on its way. */
  const run = useRef(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another device is another run.
  useEffect(
    () => () => {
      // Counted up before the stop, so that levels still arriving are no longer written to the
      // log.
      run.current += 1;
      void manager.current?.stop();
    },
    [device],
  );

  const start = async () => {
    if (!device) return;
    run.current += 1;
    const thisRun = run.current;
    const isLatest = () => run.current === thisRun;
    // Earlier managers keep their own add, which falls silent as soon as the counter has moved on.
    const add = (text: string) => isLatest() && setLog((before) => before + text);
    setLog("Opening socket...\n");
    await manager.current?.stop();
    // After two quick presses both starts wait for the stop above, but only the second gets past
    // this line.
    if (!isLatest()) return;
    try {
      const next = new SyncToMusicManager(device, {
        postProcessAudioChunk(levels) {
          add(`${levels.join(",")},\n`);
          return levels;
        },
      });
      // Kept before it is ready, so that the stop button and the end of the page can reach it
      // while it still opens.
      manager.current = next;
      await next.ready;
      add("Socket opened\n\nSetting ledSceneMode = 25...\n");
      await next.setMusicMode(true);
      add("Mode set\n\nStarting audio capture...\n");
      await next.start();
      add("Sending the following db values to the device at ~50ms intervals:\n\n");
    } catch (error) {
      add(`Failed to start sync to music: ${error}`);
    }
  };
  // Stopping leaves the counter alone, so what the manager still reports goes into the log.
  return { log, start, stop: () => void manager.current?.stop() };
}

/** For developers. */
export const DebugSyncToMusic = observer(function DebugSyncToMusic() {
  // May be undefined, in which case start does nothing.
  const device = usePageDevice(useRouteParams("debugSyncToMusic").vornixDeviceId);
  const { log, start, stop } = useSteps(device);
  return (
    <Screen
      contentStyle={styles.content}
      header={<BackHeader headerText="[Debug] Sync to music" />}
      preset="scroll"
      testID="syncToMusic"
    >
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button onPress={() => void start()} title="Start" />
        </View>
        <View style={styles.button}>
          <Button onPress={stop} title="Stop" />
        </View>
      </View>
      <Text text={log} />
    </Screen>
  );
});
