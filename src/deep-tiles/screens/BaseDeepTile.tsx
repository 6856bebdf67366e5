/*
 * Lays out a control page from a configuration: the header on top, the tabs below and the
 * onboarding overlay last, all inside a tour. DeepTileContext decides whether header and tab bar
 * are shown, and the width limit follows from that and from the kind of page. The same frame
 * limits this view and is handed down through PageFrame, so content can fit itself to it.
 */
import { useContext, useMemo } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_COLUMN, PageFrame } from "@/common/pageSize";
import { TabBar } from "@/components";
import { LateIndicator } from "@/components/loading/LateIndicator";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { WaitingContext } from "@/core/navigation/lazyScreen";
import { OnboardingOverlay, TourPage } from "@/deep-tiles/onboarding";
import { DeepTileContext } from "@/devices/control";
import { useCameraFrame } from "@/live-video";
import type { DeepTileConfiguration } from "./configurations";

const styles = StyleSheet.create({ page: { ...IN_COLUMN, flex: 1 } });

const countTab = (tabName: string) =>
  Analytics.logTimedEvent(AnalyticsEvent.DEEP_TILE_NAVIGATION, { tabName });

/** The frame of a control page: a header above tabs. A view that needs the whole screen hides them. */
export function BaseDeepTile({ config }: { config: DeepTileConfiguration }) {
  const { cm } = useTheme();
  const insets = useSafeAreaInsets();
  // Without a context, or with a flag left undefined, both bars are shown.
  const { headerVisible = true, tabBarVisible = true } = useContext(DeepTileContext) ?? {};
  const { width } = useWindowDimensions();
  const cameraFrame = useCameraFrame();
  // Keeps the same object until the width changes, so PageFrame isn't given a new value on each
  // render.
  const windowFrame = useMemo(() => ({ maxWidth: width }), [width]);
  // A hidden header comes first: even a camera page then takes the full window width. Otherwise
  // pages with a picture use the camera frame and the rest the column.
  const frame = !headerVisible ? windowFrame : config.hasPicture ? cameraFrame : IN_COLUMN;
  return (
    <TourPage>
      <PageFrame value={frame}>
        <View
          style={[
            styles.page,
            {
              maxWidth: frame.maxWidth,
              backgroundColor: cm.surface,
              paddingTop: headerVisible ? insets.top : 0,
            },
          ]}
          testID="deepTile"
        >
          {headerVisible && config.header}
          <WaitingContext value={<LateIndicator />}>
            <TabBar items={config.tabBarData.items} tabBarVisible={tabBarVisible} onTabPress={countTab} />
          </WaitingContext>
          <OnboardingOverlay />
        </View>
      </PageFrame>
    </TourPage>
  );
}
