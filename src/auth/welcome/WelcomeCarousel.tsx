/*
 * Slides a sheet with the welcome pages up from below the screen and later back down, with one
 * animated offset for both directions. Mounting stores that the carousel was seen and starts the
 * entrance. The close button and the pager's button share one dismissal, which runs the exit first
 * and only then informs the parent, clears the stored flag and leads on.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { LocalStorage } from "@/common/localStorage";
import { usePageSize } from "@/common/pageSize";
import { Image, Screen } from "@/components";
import { moveTo } from "@/components/motion";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useStartStores } from "@/core/rootStore";
import { SHOULD_SHOW_WELCOME_CAROUSEL } from "../stores/constants";
import { slides } from "./slides";
import { WelcomeCarouselPager } from "./WelcomeCarouselPager";

interface WelcomeCarouselProps {
  setShown: (shown: boolean) => void;
  /** Leads on once the user has seen enough. */
  onComplete?: () => void;
  /**
   * Called with true as the exit starts and not called with false here, so ending the loading
   * state is up to whoever passes it.
   */
  setLoading?: (loading: boolean) => void;
}

const easing = Easing.inOut(Easing.ease);
const ENTRANCE = { duration: 750, easing };
const EXIT = { duration: 500, easing };

const styles = StyleSheet.create({
  window: { flex: 1 },
  space: { maxHeight: "20%", flexGrow: 1 },
  sheet: { flex: 5, borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  close: {
    alignSelf: "flex-end",
    minWidth: 44,
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
  },
});

const complain = (error: unknown) => logger.error("Failed to remember the welcome:", error);

/** Introduces the app's main areas to a user who has just signed in. */
export const WelcomeCarousel = observer(function WelcomeCarousel({
  setShown,
  onComplete,
  setLoading,
}: WelcomeCarouselProps) {
  const { brandName = "" } = useStartStores().configStore;
  const { cm, iconSizes, images, spacing } = useTheme();
  const { bottom } = useSafeAreaInsets();
  // The pager gets this width less the sheet's padding on both sides, so that a page fills the
  // sheet exactly: a width of 400 with a padding of 16 would leave 368.
  const { height, width, isShort } = usePageSize();
  // Starts one page height down, so the sheet is out of sight on the first frame. The state keeps
  // the same Animated.Value across renders; a new one would cut the view off from the running
  // animation.
  const [offset] = useState(() => new Animated.Value(height));

  // The offset keeps its identity, so a changed page height doesn't replay the entrance. The write
  // isn't awaited: a failure is logged while the sheet comes in regardless.
  useEffect(() => {
    LocalStorage.set("hasSeenWelcomeCarousel", "true").catch(complain);
    moveTo(offset, 0, ENTRANCE).start();
  }, [offset]);

  const dismiss = () => {
    setLoading?.(true);
    // An interrupted animation reports `finished` as false, for instance when a second press
    // starts another on the same offset. Only an exit that reaches its end goes on to the steps
    // below.
    moveTo(offset, height, EXIT).start(async ({ finished }) => {
      if (!finished) return;
      setShown(false);
      // A failed removal is logged and swallowed, so onComplete still runs. It waits for the
      // removal to settle, so code that it leads to doesn't read the flag too early.
      await LocalStorage.remove(SHOULD_SHOW_WELCOME_CAROUSEL).catch(complain);
      onComplete?.();
    });
  };

  return (
    <Screen showHeader={false} unsafe style={{ backgroundColor: isShort ? cm.surface : cm.surfacecontainer }}>
      <Animated.View style={[styles.window, { transform: [{ translateY: offset }] }]}>
        {!isShort && <View style={styles.space} />}
        <View
          style={[
            styles.sheet,
            {
              backgroundColor: cm.surface,
              padding: spacing.sizes[2],
              paddingBottom: spacing.sizes[3] + bottom,
            },
          ]}
        >
          <Touchable
            accessibilityLabel={translate("common.close")}
            onPress={dismiss}
            style={styles.close}
            testID="welcomeCarousel_close_button"
          >
            <Image
              source={images["icons/close_circle"]}
              cacheable={false}
              style={{ width: iconSizes.sizes[2], height: iconSizes.sizes[2] }}
            />
          </Touchable>
          <WelcomeCarouselPager
            items={slides}
            buttonCallback={dismiss}
            brandName={brandName}
            width={width - 2 * spacing.sizes[2]}
          />
        </View>
      </Animated.View>
    </Screen>
  );
});
