/*
 * Tells the user that the search found nothing and gives up to three ways on from the footer:
 * another kind of device, another pairing method, or a new scan. The method button depends on what
 * `useAlternativeMethod` returns, while the other two are there in every case. The picture gets
 * its size in two steps, first from the page and then from `YieldingPicture`, which hands the
 * final side to the image.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { BackHeader, Button, Image, Screen, Text } from "@/components";
import { YieldingPicture } from "@/components/pageTemplates/YieldingPicture";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useAlternativeMethod } from "../flow/useAlternativeMethod";
import { OtherKindButton } from "./OtherKindButton";

/**
 * Used both for the page's own gap and by `YieldingPicture`. Change it here, so that the two stay
 * equal.
 */
const GAP = 16;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", padding: 16, gap: GAP },
  centred: { textAlign: "center" },
});

/** Nothing answered nearby: the user can look again, or pair in another way. */
export const NoDeviceFound = observer(function NoDeviceFound() {
  const { cm, images, styles: shared } = useTheme();
  // The side to begin with. The image takes the `side` it is handed below, not this one.
  const { width: pictureSide } = useFittingSquare(240);
  const navigation = useAppNavigation();
  // Without an alternative method the button is left out, and the footer keeps the other two.
  const { alternativeMethod, attemptAlternativeMethod } = useAlternativeMethod();
  return (
    <Screen
      preset="scroll"
      footer={
        <>
          <OtherKindButton />
          {alternativeMethod && (
            <Button
              onPress={attemptAlternativeMethod}
              preset="secondary"
              testID="tryADifferentMethod_button"
              tx="noDeviceFound.useAlternativeMethod"
            />
          )}
          <Button
            onPress={() => navigation.navigate("bluetoothScan")}
            testID="noDeviceFound_tryAgain_button"
            tx="noDeviceFound.tryAgain"
          />
        </>
      }
      header={<BackHeader headerTx="devicesFound.headerTitle" />}
      testID="noDeviceFound"
    >
      <View style={styles.page}>
        <YieldingPicture side={pictureSide} gap={GAP}>
          {(side) => <Image source={images.no_device_found} style={{ width: side, height: side }} />}
        </YieldingPicture>
        <Text accessibilityRole="header" style={[shared.h2, styles.centred]} tx="noDeviceFound.title" />
        <Text style={[styles.centred, { color: cm.onsurfacevariant }]} tx="noDeviceFound.subtitle" />
      </View>
    </Screen>
  );
});
