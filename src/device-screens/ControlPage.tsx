import { observer } from "mobx-react-lite";
import { useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";

import { Header, Icon, Image, Screen, Switch, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { Device, type Group, getIllustrationForDeepTile, useStores } from "@/devices";
import {
  attempt,
  BaseGroupActionTranslator,
  getMainTileActionTranslator,
  tellFailedMembers,
} from "@/devices/control";
import { getObstacle, isSwitched, switchDevice } from "./mainSwitch";

const PICTURE_SIZE = 240;

const styles = StyleSheet.create({
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
  content: { flex: 1, alignItems: "center", justifyContent: "center" },
});

const translatorOf = (subject: Device | Group) =>
  subject instanceof Device ? getMainTileActionTranslator(subject) : new BaseGroupActionTranslator(subject);

/** What is sold, where the subject is a device whose product has a picture. */
const Picture = observer(function Picture({ subject }: { subject: Device | Group }) {
  const theme = useTheme();
  const product = subject instanceof Device && subject.getPlaceholderImage(theme);
  if (product) return <Image source={product} style={styles.picture} />;
  return <Icon name={getIllustrationForDeepTile(subject)} size={PICTURE_SIZE} type="illustration" />;
});

const Controls = observer(function Controls({ subject }: { subject: Device | Group }) {
  const { spacing } = useTheme();
  const translator = useMemo(() => translatorOf(subject), [subject]);
  const isOn = translator.active;
  const hasSwitch = !(subject instanceof Device) || isSwitched(subject);
  const obstacle = getObstacle(subject);
  const state = hasSwitch ? (isOn ? "tiles.plug.on" : "tiles.plug.off") : "tiles.liveView.online";

  const toggle = (on: boolean) =>
    subject instanceof Device
      ? switchDevice(subject, on)
      : attempt(translator.setActive(on), tellFailedMembers(subject, "groupDeepTiles"));

  return (
    <View style={[styles.content, { gap: spacing.sizes[5], padding: spacing.sizes[4] }]}>
      <Picture subject={subject} />
      <Text preset="headline3" testID="controlPage_state" tx={obstacle ?? state} version={2} />
      {hasSwitch && !obstacle && (
        <Switch
          accessibilityLabel={subject.name}
          onToggle={(on) => void toggle(on)}
          testID="controlPage_switch"
          value={isOn}
        />
      )}
    </View>
  );
});

/** A device or a group by itself; home when it is gone. */
const ControlPage = observer(function ControlPage({ id }: { id: string }) {
  const navigation = useAppNavigation();
  const { authenticationStore, devicesStore, groupsStore } = useStores();
  const subject = devicesStore.getDevice(id) ?? groupsStore.getGroup(id);
  const isGone = !subject && authenticationStore.authenticated;
  useEffect(() => {
    if (isGone) navigation.navigate("home");
  }, [isGone, navigation]);

  return (
    <Screen
      header={
        <Header headerText={subject?.name} leftButtons={[{ preset: "close", onPress: navigation.goBack }]} />
      }
      testID="controlPage"
    >
      {subject && <Controls subject={subject} />}
    </Screen>
  );
});

export const DeepTile = () => <ControlPage id={useRouteParams("deepTile").id} />;
export const DeviceLanding = () => <ControlPage id={useRouteParams("deviceLanding").vornixDeviceId} />;
export const DeviceSettings = () => <ControlPage id={useRouteParams("deviceSettings").vornixDeviceId} />;
export const DeepTileRecorder = () => <ControlPage id={useRouteParams("deepTileRecorder").id} />;
