/*
 * Lets the user paint motion zones over a camera's thumbnail and saves them as the device's grid
 * map. The stored numbers become a grid of bits, useZonePainting keeps the edited copy, and the
 * page draws the halved form of it. Touches reach the painting through the tracker and are placed
 * by the size measured at layout, while presses from keys and screen readers go through the cells.
 * Saving turns the full grid back into numbers, closes the page and leaves the write to finish on
 * its own.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { PageFrame } from "@/common/pageSize";
import { fitPicture, usePictureFrame, usePictureRoom, VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { BackHeader, Image, Screen, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { FOLLOWS_FINGER } from "@/platform/touchAction";
import { useTouchTracking } from "@/platform/touchTracking";
import { changeSetting } from "../changeSetting";
import { usePageDevice } from "../usePageDevice";
import { type Grid, generateGrid, getHalvedGrid, parseGridToSave } from "./grid";
import { useZonePainting } from "./useZonePainting";

/**
 * Picture, rows and cells share out the space by flex alone, so the drawn cells are equal parts of
 * the picture. The conversion from touch to cell in cellAt relies on that.
 */
const styles = StyleSheet.create({
  picture: { width: "100%", alignSelf: "center", aspectRatio: VIDEO_ASPECT_RATIO },
  fill: { position: "absolute", inset: 0 },
  row: { flex: 1, flexDirection: "row" },
  cell: { flex: 1, borderWidth: StyleSheet.hairlineWidth },
  zone: { flex: 1, opacity: 0.5 },
  legend: { padding: 16, gap: 12 },
  sampleLine: { flexDirection: "row", alignItems: "center", gap: 8 },
  sample: { width: 32, height: 32, borderWidth: 1 },
  text: { flexShrink: 1 },
});

/** Header and legend. */
const REST_HEIGHT = 176;

const id = (element: string) => `deviceMotionZones_${element}`;

/** Undefined for a grid that can be drawn. */
function faultOf(grid: Grid): string | undefined {
  if (grid.length === 0) return "No gridmap defined";
  // The first row can speak for the rest, since generateGrid cuts or pads each row to the same 22
  // columns. What varies is the number of rows: 18 pass, while 17 would leave the last shown row
  // without its second half.
  const isEven = grid.length % 2 === 0 && (grid[0]?.length ?? 0) % 2 === 0;
  return isEven ? undefined : "Gridmap does not have even dimensions, cannot render";
}

/** Marks on a camera's picture where motion counts. */
export const DeviceMotionZones = observer(function DeviceMotionZones() {
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  // May yield no device, hence the optional access below and the check before saving.
  const device = usePageDevice(useRouteParams("deviceMotionZones").vornixDeviceId);
  // Only the grid of the first render counts, because the hook keeps it as initial state. Later
  // renders build one that is ignored, so news from the device doesn't wipe out what the user has
  // painted.
  const painting = useZonePainting(generateGrid(device?.data.motion?.gridMap));
  const { ref, handlers } = useTouchTracking(painting.tracker);
  const frame = usePictureFrame(REST_HEIGHT);
  // Only the width is limited; the height follows from the aspect ratio in the styles, so the
  // picture isn't distorted.
  const { width: maxWidth } = fitPicture(usePictureRoom(REST_HEIGHT));
  useAndroidDisableBackButton();

  const fault = faultOf(painting.grid);
  // An effect keyed by the text warns once when a fault appears, not on each redraw while the user
  // paints.
  useEffect(() => {
    if (fault) logger.warn(fault);
  }, [fault]);

  const onSave = () => {
    // The page closes without waiting for the device, so a refusal arrives when it is gone. That
    // is why the words for the failure are handed to changeSetting instead of being shown here.
    navigation.goBack();
    // Saves the full grid, not the halved one, so fine bits outside the painted cells keep their
    // stored value. A row with only its first two columns set is saved as 2097152 + 1048576 =
    // 3145728.
    if (device)
      void changeSetting(device, "motion.gridMap", parseGridToSave(painting.grid), {
        titleTx: "deviceMotionZones.updateErrorTitle",
        messageTx: "deviceMotionZones.updateError",
        logged: "Error setting motion zones device:",
      });
  };

  // One element serves both the marked cells and the legend's sample, so the two can't drift apart
  // in looks.
  const active = <View style={[styles.zone, { backgroundColor: cm.primary.surface }]} />;
  return (
    <PageFrame value={frame}>
      <Screen
        header={
          <BackHeader
            headerTx="deviceMotionZones.headerTitle"
            rightButtons={[
              {
                preset: "text",
                tx: "deviceMotionZones.save",
                disabled: !painting.isChanged,
                onPress: onSave,
              },
            ]}
          />
        }
        testID="deviceMotionZones"
      >
        <View style={[styles.picture, { maxWidth, backgroundColor: cm.surfacecontainer }]}>
          {device?.thumbnailUrl && (
            <Image resizeMode="cover" source={{ uri: device.thumbnailUrl }} style={styles.fill} />
          )}
          <View
            ref={ref}
            {...handlers}
            onLayout={({ nativeEvent }) => painting.setSize(nativeEvent.layout)}
            // Fingers paint; the cells are buttons for keys and screen readers.
            pointerEvents={fault ? "none" : "box-only"}
            style={[styles.fill, FOLLOWS_FINGER]}
            testID={id("grid_view")}
          >
            {!fault &&
              getHalvedGrid(painting.grid).map((line, row) => (
                <View key={`row_${String(row)}`} style={styles.row}>
                  {line.map((bit, column) => (
                    <Touchable
                      key={`zone_${String(column)}`}
                      accessibilityLabel={`${translate("deviceMotionZones.headerTitle")} ${column + 1}, ${row + 1}`}
                      accessibilityRole="checkbox"
                      accessibilityState={{ checked: bit === 1 }}
                      onPress={() => painting.onCellPress({ column, row })}
                      style={[styles.cell, { borderColor: cm.outline }]}
                      testID={id(`zone_${column}-${row}`)}
                    >
                      {bit === 1 && active}
                    </Touchable>
                  ))}
                </View>
              ))}
          </View>
        </View>
        <View style={styles.legend} testID={id("footer_view")}>
          <View style={styles.sampleLine}>
            <View style={[styles.sample, { borderColor: cm.outline }]} testID={id("demoZone_view")}>
              {active}
            </View>
            <Text testID={id("equal_text")} text="=  " />
            <Text
              style={styles.text}
              testID={id("activeMotionZones_text")}
              tx="deviceMotionZones.activeMotionZones"
            />
          </View>
          <Text testID={id("tapToRemoveZones_text")} tx="deviceMotionZones.tapToRemoveZones" />
        </View>
      </Screen>
    </PageFrame>
  );
});
