/*
 * Shows a fixed run of slides in an overlay, with a footer whose two buttons page back and forth
 * and turn into ways out at either end. The page index is the one piece of state: the footer
 * buttons and the Carousel both change it through setPage, so they can't disagree. Whether the
 * overlay shows is up to the parent, which hears of a wish to close through onRequestClose and
 * onDismiss. The index goes back to 0 once hiding has finished, so the slides don't jump while the
 * overlay is still on its way out.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Carousel, Image, Overlays, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import type { TranslationKey } from "@/content/i18n";
import type { ImageKey } from "@/content/images";
import { useTheme } from "@/content/theme";

/**
 * The order here is the order on screen. titleTx also serves as the React key below, so no two
 * slides may share a title.
 */
const slides: readonly { titleTx: TranslationKey; picture: ImageKey; textTx: TranslationKey }[] = [
  {
    titleTx: "sendHelp.tutorialKeepHomeSafeTitle",
    picture: "send_help_keep_home_safe",
    textTx: "sendHelp.tutorialKeepHomeSafeDescription",
  },
  {
    titleTx: "sendHelp.requestHelp",
    picture: "send_help_dispatch_options",
    textTx: "sendHelp.tutorialRequestHelpDescription",
  },
  {
    titleTx: "sendHelp.tutorialConnectWithAgentTitle",
    picture: "send_help_connect_with_agent",
    textTx: "sendHelp.tutorialConnectWithAgentDescription",
  },
  {
    titleTx: "sendHelp.tutorialHelpOnWayTitle",
    picture: "send_help_help_on_way",
    textTx: "sendHelp.tutorialHelpOnWayDescription",
  },
];
/**
 * Four slides give 3, the index of the last one. It follows the array, so a slide added above
 * moves the closing button along with it.
 */
const LAST = slides.length - 1;

const styles = StyleSheet.create({
  slide: { width: "100%", alignItems: "center" },
  picture: { width: 240, height: 240, maxWidth: "100%" },
  text: { width: "100%" },
  buttons: { flexDirection: "row", justifyContent: "space-evenly" },
  button: { width: "40%" },
});

interface SendHelpTutorialCarouselProps {
  visible: boolean;
  onDismiss: () => void;
  onRequestClose: () => void;
}

/** What send help is, in four slides. */
export function SendHelpTutorialCarousel({
  visible,
  onDismiss,
  onRequestClose,
}: SendHelpTutorialCarouselProps) {
  const { spacing } = useTheme();
  // Outlives a closing when the parent keeps this mounted and merely flips visible, as
  // TutorialButton does. Without the reset in onHideFinished the tutorial would open again on the
  // slide where it was left.
  const [page, setPage] = useState(0);
  const isFirst = page === 0;
  // On page 3 of 0 to 3 the right button closes instead of asking for page 4, just as the left one
  // exits on page 0 instead of asking for -1.
  const isLast = page === LAST;
  return (
    <Overlays
      visible={visible}
      onDismiss={onDismiss}
      onRequestClose={onRequestClose}
      onHideFinished={() => !visible && setPage(0)}
      footerElement={
        <View style={styles.buttons}>
          <View style={styles.button}>
            <IdentifiedButton
              preset="secondary"
              tx={isFirst ? "sendHelp.exit" : "sendHelp.prev"}
              onPress={isFirst ? onRequestClose : () => setPage(page - 1)}
              testID="sendHelp_carousel_prevPage_button"
            />
          </View>
          <View style={styles.button}>
            <IdentifiedButton
              tx={isLast ? "sendHelp.close" : "sendHelp.next"}
              onPress={isLast ? onRequestClose : () => setPage(page + 1)}
              testID="sendHelp_carousel_nextPage_button"
            />
          </View>
        </View>
      }
    >
      <Carousel
        currentPage={page}
        onChangePage={setPage}
        items={slides.map(({ titleTx, picture, textTx }) => (
          <Slide key={titleTx} titleTx={titleTx} picture={picture} textTx={textTx} gap={spacing.sizes[4]} />
        ))}
      />
    </Overlays>
  );
}

/**
 * Takes the gap from the parent but reads the images from the theme itself, so a slide holds just
 * the key of its picture.
 */
function Slide({ titleTx, picture, textTx, gap }: (typeof slides)[number] & { gap: number }) {
  const { images } = useTheme();
  return (
    <View style={[styles.slide, { gap, paddingVertical: gap }]}>
      <Text accessibilityRole="header" version={2} preset="headline3" tx={titleTx} />
      <Image source={images[picture]} style={styles.picture} />
      <Text tx={textTx} style={styles.text} />
    </View>
  );
}
