/*
 * Leads the user through setting up a recorder's cameras: instructions, the cameras found, then
 * checking and naming one camera after another, a final check and the closing page. The place in
 * that loop travels in the route parameters currentIndex, counted from 1, and totalCameras, so
 * each page knows where it stands without a shared store. CheckImageAndSignal serves twice:
 * without a cameraName it is a step of the loop, with one it is a second look from the final
 * check. The loop first covers FIRST_RUN cameras and can be extended to WHOLE_RUN.
 */
import { useState } from "react";
import { useForm } from "react-hook-form";
import { ScrollView, StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { fitPicture, usePictureRoom } from "@/common/pictureRoom";
import {
  BackHeader,
  Button,
  Image,
  ImageTextActionPage,
  Screen,
  Text,
  TextFieldFormDefaults,
} from "@/components";
import { useTheme } from "@/content/theme";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { DeviceNameEditor, type DeviceNameForm, deviceNameEditorSchema } from "@/devices/DeviceNameEditor";
import { CameraGrid } from "./CameraTiles";
import {
  CHECKED_CHANNELS,
  CHECKED_VIEW,
  FIRST_RUN,
  FOUND,
  FOUND_CHANNELS,
  nameOf,
  progressOf,
  WHOLE_RUN,
} from "./cameras";
import { Steps, SupportButton, useCameraSheets } from "./sheets";

/** Of the page with the picture that is checked, which has to be seen whole. */
const REST_HEIGHT = 360;

const styles = StyleSheet.create({
  titles: { padding: 16, gap: 8 },
  centred: { textAlign: "center" },
  view: { alignSelf: "center" },
});

interface SetupHeaderProps {
  /**
   * Runs from 0 on the instructions to 100 on the closing page; within the loop progressOf works
   * it out.
   */
  progress: number;
  /**
   * Picks both header texts by its name, so a new group needs a title and a subtitle under
   * pairing.<group>.header.
   */
  group?: "setupCameras" | "mountCameras";
  leftIcon?: "back" | "cancel";
  onLeave?: () => void;
  /**
   * Without it the header gets no button on the right, and isNextDisabled has no effect.
   */
  onNext?: () => void;
  isNextDisabled?: boolean;
}

function SetupHeader(props: SetupHeaderProps) {
  const { progress, group = "setupCameras", leftIcon = "back", onNext } = props;
  return (
    <BackHeader
      headerSubTx={`pairing.${group}.header.subtitle`}
      headerTx={`pairing.${group}.header.title`}
      leftIcon={leftIcon}
      onBack={props.onLeave}
      progress={progress}
      rightButtons={onNext && [{ tx: "common.next", disabled: props.isNextDisabled, onPress: onNext }]}
    />
  );
}

/**
 * The first page of the run, hence a cancel icon in place of the back arrow and progress 0.
 */
export function SetupCamerasInstructions() {
  const navigation = useAppNavigation();
  return (
    <ImageTextActionPage
      assetSourceName="outdoor_camera"
      hasFooterTopShadow
      header={<SetupHeader leftIcon="cancel" progress={0} />}
      iconSource="instruct_badge_setup"
      pageName="setupCamerasInstructions"
      primaryAction={() => navigation.navigate("setupCameras")}
      primaryBtnTx="common.continue"
      titleTx="pairing.setupCameras.instructions.title"
    >
      <Steps list="instructions" testID="setupCamerasInstructions" />
      <SupportButton
        testID="setupCamerasInstructions_showVideo_button"
        tx="pairing.setupCameras.instructions.watchVideo"
      />
    </ImageTextActionPage>
  );
}

/** The cameras that the recorder has found. */
export function SetupCameras() {
  const { cm, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  const { showTroubleshooting } = useCameraSheets();
  // Going on starts the loop at camera 1 of FIRST_RUN. That total is handed from page to page
  // until NameYourCamera raises it.
  return (
    <Screen
      footer={
        <>
          <Button
            onPress={showTroubleshooting}
            preset="secondary"
            testID="setupCameras_notAllCamerasDisplayed_button"
            tx="pairing.setupCameras.footer.notAllCamerasDisplayed"
          />
          <Button
            onPress={() =>
              navigation.navigate("checkImageAndSignal", { currentIndex: 1, totalCameras: FIRST_RUN })
            }
            testID="setupCameras_allCamerasVisible_button"
            tx="pairing.setupCameras.footer.allCamerasVisible"
          />
        </>
      }
      header={<SetupHeader progress={33} />}
      testID="setupCameras_screen"
    >
      <View style={styles.titles}>
        <Text
          accessibilityRole="header"
          style={shared.h2}
          tx="pairing.setupCameras.camerasFound.title"
          txOptions={FOUND}
        />
        <Text style={{ color: cm.onsurfacevariant }} tx="pairing.setupCameras.camerasFound.subtitle" />
      </View>
      <ScrollView>
        <CameraGrid channels={FOUND_CHANNELS} />
      </ScrollView>
    </Screen>
  );
}

/** Whether one camera sees what it should, where it is going to be mounted. */
export function CheckImageAndSignal() {
  const { images, styles: shared } = useTheme();
  // Only the final check passes a cameraName. Its presence changes the title, the target of the
  // main button and what the header's back button does.
  const { currentIndex, totalCameras, cameraName } = useRouteParams("checkImageAndSignal");
  const navigation = useAppNavigation();
  const { showTips } = useCameraSheets();
  // The width stands after the spread, so the page's full width replaces the one from
  // usePictureRoom, and only the height is limited by what REST_HEIGHT leaves.
  const pictureSize = fitPicture({ ...usePictureRoom(REST_HEIGHT), width: usePageSize().width });
  // In the loop, push puts a new naming page on the stack for each camera, even if one is already
  // there. On a second look there is nothing to name, so both this button and the header's back
  // button lead to the final check.
  const goOn = () =>
    cameraName === undefined
      ? navigation.push("nameYourCamera", { currentIndex, totalCameras })
      : navigation.navigate("camerasFinalCheck");
  return (
    <Screen
      footer={
        <>
          <Button
            onPress={showTips}
            preset="secondary"
            testID="mountCameras_tipsForMounting_button"
            tx="pairing.mountCameras.footer.tipsForMounting"
          />
          <Button
            onPress={goOn}
            testID="mountCameras_looksGoodToMe_button"
            tx="pairing.mountCameras.footer.looksGoodToMe"
          />
        </>
      }
      header={
        <SetupHeader
          group="mountCameras"
          onLeave={cameraName === undefined ? undefined : goOn}
          progress={progressOf(currentIndex, totalCameras)}
        />
      }
      preset="scroll"
      testID="mountCameras_screen"
    >
      <View style={styles.titles}>
        <Text
          accessibilityRole="header"
          style={shared.h2}
          text={cameraName}
          tx={cameraName === undefined ? "pairing.mountCameras.title" : undefined}
          txOptions={{ currentIndex, totalCameras }}
        />
      </View>
      <Image resizeMode="cover" source={images[CHECKED_VIEW]} style={[styles.view, pictureSize]} />
      <View style={styles.titles}>
        <Text style={[shared.h3, styles.centred]} tx="pairing.mountCameras.content.title" />
        <Text style={styles.centred} tx="pairing.mountCameras.content.content" />
      </View>
    </Screen>
  );
}

/** Names a camera, and leads to the next one until all are done. */
export function NameYourCamera() {
  const { currentIndex, totalCameras } = useRouteParams("nameYourCamera");
  // Kept in state because the user may agree to more cameras here, while the route parameter keeps
  // the old total; the progress bar then follows the new one.
  const [total, setTotal] = useState(totalCameras);
  const navigation = useAppNavigation();
  const { offerMore } = useCameraSheets();
  // Starts with an empty name for each camera, and the schema decides what is valid.
  const form = useForm<DeviceNameForm>({
    ...TextFieldFormDefaults,
    defaultValues: { deviceName: "" },
    resolver: deviceNameEditorSchema,
  });

  // Takes the total as an argument because setTotal doesn't change the value that this render
  // already holds. After camera 2 of 4 it opens the check of camera 3 of 4. After 4 of 4 it offers
  // more if WHOLE_RUN is above 4, and otherwise goes to the final check.
  const goOn = (all: number) => {
    if (currentIndex < all)
      navigation.push("checkImageAndSignal", { currentIndex: currentIndex + 1, totalCameras: all });
    else if (all < WHOLE_RUN)
      offerMore(
        () => {
          // The second call can't ask again: its total equals WHOLE_RUN, so it opens the next
          // camera or, if none is left, the final check.
          setTotal(WHOLE_RUN);
          goOn(WHOLE_RUN);
        },
        () => navigation.push("camerasFinalCheck"),
      );
    else navigation.push("camerasFinalCheck");
  };

  // The header's next button is disabled while the form is invalid, and handleSubmit validates
  // once more before goOn runs. It returns a function, hence the second pair of parentheses, and
  // void drops the promise.
  return (
    <Screen
      header={
        <SetupHeader
          group="mountCameras"
          isNextDisabled={!form.formState.isValid}
          onNext={() => void form.handleSubmit(() => goOn(total))()}
          progress={progressOf(currentIndex, total)}
        />
      }
      preset="scroll"
      testID="deviceName"
    >
      <DeviceNameEditor
        deviceType="camera"
        formProvider={form}
        titleTx="pairing.mountCameras.nameYourCamera"
      />
    </Screen>
  );
}

/** All cameras once more. */
export function CamerasFinalCheck() {
  const { cm, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  // Pressing a tile opens the check page with that camera's name, which makes it a second look
  // that returns here instead of going on to naming. The total is the number of channels shown
  // here, not that of the loop.
  return (
    <Screen
      footer={
        <Button
          onPress={() => navigation.navigate("camerasInstalled")}
          testID="camerasFinalCheck_looksGood_button"
          tx="pairing.camerasFinalCheck.footer.looksGood"
        />
      }
      header={<SetupHeader progress={80} />}
      testID="camerasFinalCheck_screen"
    >
      <View style={styles.titles}>
        <Text accessibilityRole="header" style={shared.h2} tx="pairing.camerasFinalCheck.title" />
        <Text style={{ color: cm.onsurfacevariant }} tx="pairing.camerasFinalCheck.subtitle" />
      </View>
      <ScrollView>
        <CameraGrid
          channels={CHECKED_CHANNELS}
          onPress={(currentIndex, channel) =>
            navigation.push("checkImageAndSignal", {
              currentIndex,
              totalCameras: CHECKED_CHANNELS.length,
              cameraName: nameOf(channel),
            })
          }
        />
      </ScrollView>
    </Screen>
  );
}

/**
 * The end of the run: its button resets navigation to the home tabs instead of opening a further
 * page.
 */
export function CamerasInstalled() {
  const navigation = useAppNavigation();
  return (
    <ImageTextActionPage
      assetSourceName="outdoor_camera"
      hasFooterTopShadow
      header={<SetupHeader progress={100} />}
      iconSource="instruct_badge_success"
      messageTx="pairing.setupCameras.camerasInstalled.subtitle"
      pageName="camerasInstalled"
      primaryAction={() => navigation.dispatch(resetTo("home"))}
      primaryBtnTx="pairing.setupCameras.camerasInstalled.footerAction"
      titleTx="pairing.setupCameras.camerasInstalled.title"
    />
  );
}
