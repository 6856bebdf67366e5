/*
 * Lets the user start and stop the syncing of a light to music, and asks first whether he wants to
 * try the beta. A press checks the microphone permission, then the acceptance of the beta, and
 * only then reaches `toggle`. `toggle` stops a running sync, refuses when another device is in
 * music mode, or starts one. Starting and stopping both go through `carryOut`, which turns a
 * failure into a message. `MusicSyncTabView` owns the state, and the ring and the beta overlay
 * just report back to it.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useMicrophonePermission } from "@/common/useMicrophonePermission";
import { useOneAtATime } from "@/common/useOneAtATime";
import { Button, Icon, Overlays, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { attempt } from "@/core/attempt";
import { DeepTileTypes } from "@/core/enums";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { CoreControlMusicSync } from "@/deep-tiles/core-controls";
import type { Device } from "@/devices";
import {
  useBaseDeviceUIManager,
  useDeviceOrGroupActionTranslator,
  useLightDeviceUIManager,
} from "@/devices/control";
import { LightWorkMode } from "@/devices/enums";
import { UnavailableError } from "@/platform/unavailable";
import { isBetaAccepted, rememberBetaAccepted } from "./musicBeta";
import { TabPage } from "./TabPage";
import type { DeepTileTabView } from "./tabParams";

const BADGE = 120;

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  centred: { textAlign: "center" },
});

/**
 * The overlay holds no state: the tab decides whether it is visible. "Maybe later" and the other
 * ways of closing it share `onDismiss`.
 */
interface MusicSyncBetaOverlayProps {
  visible: boolean;
  onDismiss: () => void;
  onBetaAccept: () => void;
}

/** Says what to expect of a feature that is still being tried out. */
function MusicSyncBetaOverlay({ visible, onDismiss, onBetaAccept }: MusicSyncBetaOverlayProps) {
  const { cm, iconSizes, spacing } = useTheme();
  return (
    <Overlays
      dismissible
      footerElement={
        <View style={{ gap: spacing.sizes[2] }}>
          <Button
            onPress={onBetaAccept}
            testID="musicSyncTabView_betaOverlay_button"
            tx="deepTiles.musicSync.betaOverlayButton"
          />
          <Button
            onPress={onDismiss}
            preset="secondary"
            testID="musicSyncTabView_betaOverlay_maybeLaterButton"
            tx="deepTiles.musicSync.maybeLater"
          />
        </View>
      }
      onDismiss={onDismiss}
      onRequestClose={onDismiss}
      title={translate("deepTiles.musicSync.betaOverlayTitle")}
      visible={visible}
    >
      <View style={[styles.content, { gap: spacing.sizes[5] }]}>
        <Disc color={cm.surfacecontainer} size={BADGE}>
          <Icon
            color={cm.onsurface}
            name="devicesControlsMicrophoneOn"
            size={iconSizes.sizes[7]}
            testID="musicSyncTabView_betaOverlay_icon"
          />
        </Disc>
        <Text
          style={styles.centred}
          testID="musicSyncTabView_betaOverlay_text"
          tx="deepTiles.musicSync.betaOverlayMessage"
        />
      </View>
    </Overlays>
  );
}

/** Only this is drawn anew with every sound. */
const MusicRing = observer(function MusicRing({ device, onPress }: { device: Device; onPress: () => void }) {
  // `decibelsValue` must be read in here and not in the tab, because an observer is redrawn for
  // what it reads itself.
  const { cm } = useTheme();
  return (
    <CoreControlMusicSync
      active={device.isSyncToMusicActive}
      color={cm.accent.accent13}
      decibels={device.decibelsValue}
      iconNameActive="devicesStatusMicrophoneOn"
      iconNameInactive="devicesStatusMicrophoneOff"
      onPress={onPress}
      topTx="deepTiles.phoneSync"
    />
  );
});

/** Lets a light follow the music that the phone hears. */
export const MusicSyncTabView: DeepTileTabView = observer(function MusicSyncTabView({ route }) {
  const { id, deepTileType, header } = route.params;
  // The translator is fixed to `LIGHT`, whereas the analytics below report the type that came with
  // the route.
  const { deviceOrGroup: device, deepTileActionTranslator: translator } = useDeviceOrGroupActionTranslator(
    id,
    DeepTileTypes.LIGHT,
  );
  const { isActive, toggleActiveToActionManager } = useBaseDeviceUIManager(device, translator);
  const { setPrevModeToLocalStorage, handleChangeLightModeToColor } = useLightDeviceUIManager(
    device,
    translator,
  );
  const { devicesStore } = useStores();
  const { checkMicCurrentPermission, changeMicPermission } = useMicrophonePermission();
  const navigation = useAppNavigation();
  const { cm, spacing } = useTheme();
  // False until the storage has answered, so a press before that may open the beta overlay even
  // for someone who accepted it earlier.
  const [isAccepted, setAccepted] = useState(false);
  const [isAsking, setAsking] = useState(false);

  useEffect(() => {
    // If reading fails, the answer stays false and the user is simply asked again.
    isBetaAccepted().then(setAccepted, (error) => logger.error("Failed to read who tries the music:", error));
  }, []);

  const count = (event: AnalyticsEvent) => Analytics.logTimedEvent(event, { deviceType: deepTileType });
  const carryOut = async (
    change: Promise<unknown>,
    toggle: "deepTiles.musicSync.on" | "deepTiles.musicSync.off",
  ) => {
    // `change` is already under way when it gets here; this waits for it and words its failure.
    await attempt(change, (error) => {
      // The reason is a part of the translation key, so each reason of an `UnavailableError` needs
      // its own text. Any other error gets the general message with the device's name and the
      // direction of the change.
      if (error instanceof UnavailableError) {
        tellFailure(error, {
          messageTx: `deepTiles.musicSync.unavailable.${error.reason}`,
          buttons: [{ tx: "deepTiles.musicSync.okay" }],
        });
        return;
      }
      // The translated word is put in lower case because it is inserted into the message.
      const values = { deviceName: device.name, toggle: translate(toggle).toLowerCase() };
      tellFailure(error, {
        messageTx: "deepTiles.musicSync.deviceToggleError",
        values,
        buttons: [{ tx: "deepTiles.musicSync.okay" }],
      });
    });
  };

  const start = async () => {
    // Switching the light on isn't awaited, so the sync starts without waiting for the light to
    // confirm it.
    if (!isActive) void toggleActiveToActionManager();
    count(AnalyticsEvent.DEEP_TILE_START_SYNC_2_MUSIC_TAP);
    await device.startSyncToMusic();
    const { lightMode } = device;
    // Music mode is never stored as the mode to go back to, since that would lead back to the
    // music itself. A light that reports no mode is remembered as `COLOUR`.
    if (lightMode !== LightWorkMode.MUSIC) await setPrevModeToLocalStorage(lightMode ?? LightWorkMode.COLOUR);
  };
  // Listening ends first, and then the light is taken out of music mode by changing it to colour.
  const stop = async () => {
    count(AnalyticsEvent.DEEP_TILE_STOP_SYNC_2_MUSIC_TAP);
    device.stopSyncToMusic();
    await handleChangeLightModeToColor();
  };
  const toggle = async () => {
    // Stopping comes before the look at other devices, so a running sync can be ended even if
    // another light is in music mode.
    if (device.isSyncToMusicActive) return carryOut(stop(), "deepTiles.musicSync.off");
    // The device itself is left out of the search: its own `lightMode` may still be `MUSIC`
    // without a sync running, and that mustn't block a new start.
    const isTaken = devicesStore.devices.some(
      (other) => other !== device && other.lightMode === LightWorkMode.MUSIC,
    );
    // Returns before `start()` is called, so neither the light nor the microphone is touched.
    if (isTaken)
      return tellFailure(undefined, {
        messageTx: "deepTiles.musicSync.syncToMusicActiveError",
        buttons: [{ tx: "deepTiles.musicSync.okay" }],
      });
    return carryOut(start(), "deepTiles.musicSync.on");
  };
  const press = useOneAtATime(async () => {
    // The permission is requested only if the check says that it is lacking; if it is still
    // refused, the page about permissions opens and nothing is toggled.
    if (!(await checkMicCurrentPermission()) && !(await changeMicPermission()))
      navigation.push("microphonePermissions");
    else if (device.isSyncToMusicActive || isAccepted) await toggle();
    else setAsking(true);
  });
  // Goes to `toggle` and not back through `press`, since the overlay opens only after the
  // permission was found or granted. The state is set before the answer is stored, so the overlay
  // closes at once.
  const accept = async () => {
    count(AnalyticsEvent.DEEP_TILE_TRY_SYNC_2_MUSIC_TAP);
    setAccepted(true);
    setAsking(false);
    await rememberBetaAccepted();
    await toggle();
  };

  return (
    <>
      <TabPage header={header}>
        <MusicRing device={device} onPress={() => void press()} />
        <Text
          preset="bodySmall"
          style={[styles.centred, { color: cm.onsurfacevariant, margin: spacing.sizes[5] }]}
          tx="deepTiles.musicSync.phoneMicMessage"
          version={2}
        />
      </TabPage>
      <MusicSyncBetaOverlay
        onBetaAccept={() => void accept()}
        onDismiss={() => {
          // Closing is counted but not stored, so the next attempt to start asks again.
          count(AnalyticsEvent.DEEP_TILE_CLOSE_SYNC_2_MUSIC_BETA_TAP);
          setAsking(false);
        }}
        visible={isAsking}
      />
    </>
  );
});
