/*
 * Draws a plain page for one device or group: a picture, a line of text about its state and, where
 * switching is possible, a switch. The tab view looks the subject up by the id in its route and
 * hands it to the controls, which take the subject itself and so need no route. Pressing the
 * switch sends the change to the device or to the members of the group.
 */
import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";

import { Icon, Image, Switch, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Device, type Group, getIllustrationForDeepTile, useStores } from "@/devices";
import {
  attempt,
  BaseGroupActionTranslator,
  getMainTileActionTranslator,
  tellFailedMembers,
} from "@/devices/control";
import { getObstacle, isSwitched, switchDevice } from "@/devices/control/mainSwitch";
import type { DeepTileTabView } from "./tabParams";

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
  // False for a group and falsy for a device without a picture for this theme, so both fall
  // through to the illustration below.
  const product = subject instanceof Device && subject.getPlaceholderImage(theme);
  if (product) return <Image source={product} style={styles.picture} />;
  return <Icon name={getIllustrationForDeepTile(subject)} size={PICTURE_SIZE} type="illustration" />;
});

/** The main switch of a device or a group. */
export const PlainControls = observer(function PlainControls({ subject }: { subject: Device | Group }) {
  const { spacing } = useTheme();
  const translator = useMemo(() => translatorOf(subject), [subject]);
  const isOn = translator.active;
  // A group gets a switch without being asked, while a device must pass isSwitched.
  const hasSwitch = !(subject instanceof Device) || isSwitched(subject);
  const obstacle = getObstacle(subject);
  // An obstacle takes the place of this text and also removes the switch, so the state shows only
  // when nothing stands in the way.
  const state = hasSwitch ? (isOn ? "tiles.plug.on" : "tiles.plug.off") : "tiles.liveView.online";

  // A device goes through switchDevice, a group through its translator, where tellFailedMembers
  // handles a failure.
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

export const PlainTabView: DeepTileTabView = observer(function PlainTabView({ route }) {
  const { devicesStore, groupsStore } = useStores();
  // Devices are looked up before groups, and an id that neither store knows draws nothing.
  const subject = devicesStore.getDevice(route.params.id) ?? groupsStore.getGroup(route.params.id);
  return subject ? <PlainControls subject={subject} /> : null;
});
