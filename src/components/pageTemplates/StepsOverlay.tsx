/*
 * Shows a sheet with a picture, a centred text and a list of steps above a single button. It keeps
 * no open state of its own: `visible` goes straight through to the sheet, and the owner hears of
 * continuing and of closing through separate callbacks.
 */
import { StyleSheet, View } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";
import { Button } from "../button/Button";
import { Image } from "../image/Image";
import { ListItemBullet, type ListItemBulletProps } from "../list/ListItemBullet";
import { Overlays } from "../overlays/Overlays";
import { Text } from "../text/Text";

/** A smaller one would stand in a low window where the first step belongs. */
const MIN_PICTURE_SIDE = 160;

const styles = StyleSheet.create({
  picture: { alignSelf: "center" },
  centred: { textAlign: "center" },
});

interface StepsOverlayProps {
  visible: boolean;
  /** Begins the identifiers of its parts. */
  name: string;
  titleTx: TranslationKey;
  picture: ImageKey;
  textTx: TranslationKey;
  /**
   * `bulletLetter` serves as the list key, so it has to differ from step to step for React to tell
   * the rows apart.
   */
  steps: readonly ListItemBulletProps[];
  buttonTx: TranslationKey;
  /**
   * Continuing doesn't call `onClose`, so an owner who wants the sheet gone has to hide it here as
   * well.
   */
  onContinue: () => void;
  onClose: () => void;
}

/** A sheet that tells what comes next, step by step, before it begins. */
export function StepsOverlay(props: StepsOverlayProps) {
  const { name, onClose, steps } = props;
  const { images, spacing } = useTheme();
  // A fitted square of 200 is drawn at 200. One of 150 is under the minimum, so the picture is
  // left out and the text moves up into its place.
  const pictureSize = useFittingSquare(240);
  return (
    <Overlays
      visible={props.visible}
      titleTx={props.titleTx}
      footerElement={
        <Button tx={props.buttonTx} onPress={props.onContinue} testID={`${name}_primary_button`} />
      }
      onDismiss={onClose}
      onRequestClose={onClose}
    >
      <View style={{ gap: spacing.sizes[3] }}>
        {pictureSize.height >= MIN_PICTURE_SIDE && (
          <Image
            source={images[props.picture]}
            style={[styles.picture, pictureSize]}
            testID={`${name}_image`}
          />
        )}
        <Text tx={props.textTx} style={styles.centred} testID={`${name}_text`} />
        {steps.map((step) => (
          <ListItemBullet key={step.bulletLetter} {...step} />
        ))}
      </View>
    </Overlays>
  );
}
