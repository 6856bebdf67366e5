/*
 * Shows the picture of a device with a title, a subtitle and up to two footer buttons, and
 * animates them in. One animated value, rise, goes from 0 to 1 and drives the lift and growth of
 * the picture as well as the opacity of the words, which keeps them in step. With transitionType
 * "end" the value starts at 1 and no entrance runs, so the page opens in its final state. Low
 * pages use another layout, in which the picture takes part in the normal flow above the words.
 */
import { observer } from "mobx-react-lite";
import { type ComponentProps, useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { Button, Header, LottieView, Screen, Text } from "@/components";
import { moveTo } from "@/components/motion";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import { RemotePicture } from "@/platform/remotePicture";

type HeaderButtons = ComponentProps<typeof Header>["leftButtons"];

interface BaseDeviceHeroProps {
  /** The address of a picture; the one of what is being paired by default. */
  deviceIcon?: string;
  /**
   * For title and subtitle alike, the Tx prop is a translation key and the other one is finished
   * text. Both are handed to the same Text.
   */
  titleTx?: TranslationKey;
  title?: string;
  subtitleTx?: TranslationKey;
  subtitle?: string;
  /**
   * The key decides whether the button exists: without it nothing is drawn, even if a press
   * handler is given. The secondary button follows the same rule.
   */
  primaryButtonTx?: TranslationKey;
  onPrimaryPress?: () => void;
  secondaryButtonTx?: TranslationKey;
  onSecondaryPress?: () => void;
  leftHeaderButtons?: HeaderButtons;
  rightHeaderButtons?: HeaderButtons;
  testID?: string;
  /** There is something to celebrate, which is the default. */
  isSuccess?: boolean;
  /** "end" takes up where the page before has left the picture. */
  transitionType?: "end";
}

const PICTURE_SIZE = 120;
/**
 * The words are invisible during this pause as well, because their opacity follows the same value
 * as the picture.
 */
const DELAY_MS = 450;
/**
 * Applied as a scale, so the picture of 120 ends up 144 wide while its layout size stays 120.
 */
const GROWTH = 1.2;
/** Of the window's height. */
const LIFT = 0.25;
/** A lower page has no room for that: the picture stands above the words, and is smaller. */
const MIN_LIFT_HEIGHT = 640;
/**
 * Of the page height: at a height of 500 the picture measures 100 instead of 120.
 */
const LOW_PICTURE_SHARE = 0.2;

/**
 * The absolute picture has its top edge at half the height; the negative margin of 60 moves its
 * middle there. That is the place from which the lift is measured.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "center" },
  picture: { position: "absolute", top: "50%", marginTop: -PICTURE_SIZE / 2, alignSelf: "center" },
  lowPicture: { alignSelf: "center", marginBottom: 16 },
  texts: { gap: 8, paddingHorizontal: 16 },
  centred: { textAlign: "center" },
});

/** A page about one device: its picture rises, and makes room for what there is to say. */
export const BaseDeviceHero = observer(function BaseDeviceHero(props: BaseDeviceHeroProps) {
  const { deviceIcon, transitionType, testID = "baseDeviceHero", isSuccess = true } = props;
  const { pairingStore } = useStores();
  const { cm, timing, typography } = useTheme();
  const { width, height } = usePageSize();
  // Chosen once, on the first render, and then kept, so a later change of the session doesn't swap
  // the picture while the page is open. An empty deviceIcon counts as missing.
  const [picture] = useState(() => deviceIcon || pairingStore.getSessionIcon());
  const isAtEnd = transitionType === "end";
  // The lazy initialiser creates a single Animated.Value for the life of the page; a new one on
  // each render would lose the progress of the animation.
  const [rise] = useState(() => new Animated.Value(isAtEnd ? 1 : 0));
  useAndroidDisableBackButton();

  // The cleanup stops the entrance when the page goes away during the delay or the movement.
  useEffect(() => {
    if (isAtEnd) return undefined;
    const entrance = Animated.sequence([
      Animated.delay(DELAY_MS),
      moveTo(rise, 1, { duration: timing.slow }),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [isAtEnd, rise, timing]);

  const isLow = height < MIN_LIFT_HEIGHT;
  const lift = isLow ? 0 : LIFT * height;
  // At a height of 800 the lift is 200: halfway through, the picture is 100 higher and scaled to
  // 1.1. At a height of 600 the lift is 0 and only the growth remains, so the picture isn't pushed
  // off the top.
  const motion = {
    transform: [
      { translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [0, -lift] }) },
      { scale: rise.interpolate({ inputRange: [0, 1], outputRange: [1, GROWTH] }) },
    ],
  };

  // The success animation plays once and doesn't loop. On an "end" page it doesn't play and is
  // fixed at progress 1, to match the picture that has already risen.
  return (
    <Screen
      footer={
        <>
          {props.secondaryButtonTx && (
            <Button
              onPress={props.onSecondaryPress}
              preset="secondary"
              testID={`${testID}_secondary_button`}
              tx={props.secondaryButtonTx}
            />
          )}
          {props.primaryButtonTx && (
            <Button
              onPress={props.onPrimaryPress}
              testID={`${testID}_primary_button`}
              tx={props.primaryButtonTx}
            />
          )}
        </>
      }
      header={
        <Header version={2} leftButtons={props.leftHeaderButtons} rightButtons={props.rightHeaderButtons} />
      }
      testID={testID}
    >
      <View style={styles.page}>
        {isSuccess && (
          <LottieView
            autoPlay={!isAtEnd}
            height={height}
            loop={false}
            lottieSrc="lottie-pairing-success"
            progress={isAtEnd ? 1 : undefined}
            width={width}
          />
        )}
        {picture && (
          <Animated.View style={[isLow ? styles.lowPicture : styles.picture, motion]}>
            <RemotePicture
              uri={picture}
              size={isLow ? LOW_PICTURE_SHARE * height : PICTURE_SIZE}
              testID={`${testID}_picture`}
            />
          </Animated.View>
        )}
        <Animated.View style={[styles.texts, { opacity: rise }]}>
          <Text
            accessibilityRole="header"
            style={[typography.types.h1, styles.centred]}
            text={props.title}
            tx={props.titleTx}
          />
          <Text
            style={[styles.centred, { color: cm.onsurfacevariant }]}
            text={props.subtitle}
            tx={props.subtitleTx}
          />
        </Animated.View>
      </View>
    </Screen>
  );
});
