/*
 * Shows the closing page of a pairing, with a picture, a title and one button. The button and the
 * Android back button share the same exit, so both leave the pairing in the same way.
 */
import { StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { Button, Image, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useExitPairing } from "../flow/useExitPairingConfirmation";

/**
 * With flexGrow the content fills the screen and is centred in it, yet can grow taller and scroll
 * when the text is large.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 16, gap: 16 },
  centred: { textAlign: "center" },
});

/** The end of a pairing: the device sees to itself, and the user goes home. */
export function WelcomeHome() {
  const { cm, images, typography } = useTheme();
  // The result is used whole as the picture's style, so its width and height stay equal.
  const pictureSize = useFittingSquare(300);
  const exit = useExitPairing();
  // Pairing is over here, so going back to an earlier step would make no sense; the hook is given
  // the exit instead.
  useAndroidDisableBackButton(exit);
  return (
    <Screen
      preset="scroll"
      footer={<Button onPress={exit} testID="WelcomeHome_okay_button" tx="welcomeHome.okay" />}
      testID="welcomeHome"
    >
      <View style={styles.page}>
        <Image source={images.firmware_update} style={pictureSize} />
        <Text
          accessibilityRole="header"
          style={[typography.types.h1, typography.styles.bold, styles.centred]}
          tx="welcomeHome.pageTitle"
        />
        <Text style={[styles.centred, { color: cm.onsurfacevariant }]} tx="welcomeHome.pageSubTitle" />
      </View>
    </Screen>
  );
}
