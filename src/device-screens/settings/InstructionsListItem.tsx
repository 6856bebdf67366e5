/*
 * Lays out one step: a disc with its number beside the title, then whichever of instructions,
 * picture and button were given. The caller chooses the number, and nothing here checks it against
 * the other steps. Titles and instructions are translation keys, and the picture is a key into the
 * theme's images.
 */
import { StyleSheet, View } from "react-native";
import { Button, Image, Text } from "@/components";
import { Disc } from "@/components/marks/Disc";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";

interface InstructionsListItemProps {
  /** The number of the step. */
  index: string;
  title: TranslationKey;
  instructions?: TranslationKey;
  image?: ImageKey;
  /**
   * Decides alone whether there is a button; without it `buttonText` and `onPress` have no effect.
   */
  hasButton?: boolean;
  buttonText?: TranslationKey;
  onPress?: () => void;
}

/**
 * Also sets the indent of the instructions: 48 plus the heading's gap of 16 makes 64, which lines
 * them up with the title. A change to that gap has to be made in both places.
 */
const DISC = 48;
const PICTURE = 240;

const styles = StyleSheet.create({
  step: { marginTop: 24, gap: 12 },
  heading: { flexDirection: "row", alignItems: "center", gap: 16 },
  title: { flex: 1, fontSize: 16 },
  instructions: { fontSize: 14, lineHeight: 20, marginLeft: DISC + 16 },
  picture: { width: PICTURE, height: PICTURE, alignSelf: "center" },
});

/** A numbered step of an instruction. */
export function InstructionsListItem(props: InstructionsListItemProps) {
  const { cm, images, typography } = useTheme();
  const { index, title, instructions, image, hasButton, buttonText, onPress } = props;
  const { semiBold } = typography.styles;
  // The number becomes part of the button's test id, as in "instructionsListItem_1_button", so
  // renumbering a step changes the id.
  return (
    <View style={styles.step}>
      <View style={styles.heading}>
        <Disc color={cm.inversesurface} size={DISC}>
          <Text style={[semiBold, { fontSize: 16, color: cm.inverseonsurface }]} text={index} />
        </Disc>
        <Text style={[styles.title, semiBold]} tx={title} />
      </View>
      {instructions && <Text style={styles.instructions} tx={instructions} />}
      {image && <Image source={images[image]} style={styles.picture} />}
      {hasButton && (
        <Button
          onPress={onPress}
          preset="dangerInverse"
          testID={`instructionsListItem_${index}_button`}
          tx={buttonText}
        />
      )}
    </View>
  );
}
