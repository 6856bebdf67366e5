/*
 * Offers a found device in a sheet and shows an indicator over the page while it is being
 * identified. All state comes from `useDiscovery`: its flags decide what is drawn, and the sheet's
 * button and its closing call `show` and `dismiss`. The sheet itself holds nothing, so it can be
 * drawn from its props alone.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Button, LottieView, Overlays, Text } from "@/components";
import { LateIndicator } from "@/components/loading/LateIndicator";
import { TAB_BAR_HEIGHT, useSpaceBelowTabs } from "@/core/navigation/tabBar";
import { useDiscovery } from "../flow/useDiscovery";

const PICTURE_SIZE = 240;
/** Of the window's height: 60 % of the sheet. */
const BODY_HEIGHT = 0.48;

/**
 * `overPage` covers the whole page but takes no touches, so what lies under the indicator can
 * still be used.
 */
const styles = StyleSheet.create({
  body: { alignItems: "center", justifyContent: "center", gap: 16 },
  centred: { textAlign: "center" },
  overPage: { position: "absolute", width: "100%", height: "100%", pointerEvents: "none" },
});

interface NearbyDeviceDetectedProps {
  visible?: boolean;
  onShowMe: () => void;
  onDismiss: () => void;
}

/** A device nearby waits to be paired. */
export function NearbyDeviceDetected({ visible = true, onShowMe, onDismiss }: NearbyDeviceDetectedProps) {
  // Follows the window, so turning the phone resizes the body: at a height of 800 it is at least
  // 0.48 * 800 = 384 points high.
  const { height } = useWindowDimensions();
  // The sheet stands on the home tabs.
  const bottomInset = TAB_BAR_HEIGHT + useSpaceBelowTabs();
  return (
    <Overlays
      bottomInset={bottomInset}
      footerElement={
        <Button
          onPress={onShowMe}
          testID="nearbyDeviceDetected_showMe_button"
          tx="nearbyDeviceDetectedModal.showMe"
        />
      }
      onDismiss={onDismiss}
      onRequestClose={onDismiss}
      titleTx="nearbyDeviceDetectedModal.title"
      visible={visible}
    >
      <View style={[styles.body, { minHeight: BODY_HEIGHT * height }]}>
        <LottieView
          absolute={false}
          height={PICTURE_SIZE}
          lottieSrc="lottie-looking-for-device"
          testID="nearbyDeviceDetected_icon"
          width={PICTURE_SIZE}
        />
        <Text
          style={styles.centred}
          testID="nearbyDeviceDetected_message_text"
          tx="nearbyDeviceDetectedModal.message"
        />
      </View>
    </Overlays>
  );
}

/** Offers to pair what the app found by itself, once nothing else lies over the page. */
export function NearbyDevices({ isCovered }: { isCovered: boolean }) {
  // `isOffered` is not changed by a cover. An offer that comes while the page is covered shows as
  // soon as `isCovered` turns false, unless it has ended by then.
  const { isOffered, isIdentifying, show, dismiss } = useDiscovery();
  return (
    <>
      <NearbyDeviceDetected
        onDismiss={dismiss}
        onShowMe={() => void show()}
        visible={isOffered && !isCovered}
      />
      {isIdentifying && (
        <View style={styles.overPage}>
          <LateIndicator />
        </View>
      )}
    </>
  );
}
