/*
 * Shows a group with ways to rename it, change its members or delete it. Renaming and members open
 * other pages with the group's id, while deletion is handled here by `useGroupRemoval`. That hook
 * asks first, and its `isAsking` disables the page's rows and button while the question is open.
 * After consent the app goes home, and only then is the group removed.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { BackHeader, Button, Icon, Image, ListItem, Screen } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Group } from "@/devices";
import { makeSharedStyles } from "@/devices/sharedStyles";
import { Alert } from "@/platform/alert";
import { removeFromHome } from "../removeFromHome";
import { usePageGroup } from "./usePageGroup";

const log = new VornixLogger({ name: "GroupLanding" });

const styles = StyleSheet.create({
  picture: { width: "100%", height: 200 },
  remove: { marginTop: 45, marginBottom: 30 },
});

/**
 * Keeps the state of the question and gives the page just `isAsking` and `ask`; the removal itself
 * can be reached only through the dialog.
 */
function useGroupRemoval(group: Group | undefined) {
  const { groupsStore } = useStores();
  const navigation = useAppNavigation();
  const { showSnackbarIfNotConnected } = useInternetConnection();
  const [isAsking, setAsking] = useState(false);
  const stopAsking = () => setAsking(false);

  // Not only a query: without a connection it also shows the snackbar and writes to the log.
  const isConnected = () => {
    const connected = showSnackbarIfNotConnected();
    if (!connected) log.debug("Error: No internet connection. onDeleteButtonPress cannot proceed.");
    return connected;
  };
  const remove = async ({ id, name }: Group) => {
    // Comes before the check of the connection, so that the page can be used again if the removal
    // goes no further.
    stopAsking();
    // Checked a second time, because the connection may have dropped while the question was open.
    if (!isConnected()) return;
    const snackbarTitle = translate("groupLanding.groupRemovedTitle", { groupName: name });
    // The stack is reset before the group is removed, so this page doesn't stay open on a group
    // that is gone.
    navigation.dispatch(resetTo("home", { snackbarTitle }));
    await removeFromHome(() => groupsStore.removeGroup(id));
  };
  const ask = () => {
    // Without a group it ends before the connection is checked, so no snackbar shows either.
    if (!group || !isConnected()) return;
    setAsking(true);
    Alert.alert(
      translate("groupLanding.deleteGroupConfirmation"),
      translate("groupLanding.deleteGroupBody", { name: group.name }),
      [
        { text: translate("groupLanding.cancel"), style: "cancel", onPress: stopAsking },
        {
          text: translate("groupLanding.delete"),
          style: "destructive",
          // Removes the group that the question named, even if the page has been drawn with
          // another value since.
          onPress: () => void remove(group),
        },
      ],
    );
  };
  return { isAsking, ask };
}

/** The page of a group: its name, its members, its end. */
export const GroupLanding = observer(function GroupLanding() {
  const { groupId } = useRouteParams("groupLanding");
  const theme = useTheme();
  const navigation = useAppNavigation();
  // May be undefined, hence the optional reads below: the picture is left out and the name stays
  // blank.
  const group = usePageGroup(groupId);
  const removal = useGroupRemoval(group);
  const picture = group?.fullModel?.icon;

  const rename = () =>
    navigation.navigate("groupName", { groupId, backRoute: "groupLanding", updateGroupName: true });

  return (
    <Screen
      contentStyle={makeSharedStyles(theme).content}
      header={<BackHeader headerTx="groupLanding.header" />}
      preset="scroll"
      testID="groupLanding"
    >
      {picture && <Image source={{ uri: picture }} style={styles.picture} />}
      <ListItem
        disabled={removal.isAsking}
        onPress={rename}
        subtitle={group?.name}
        testID="groupLanding_groupName_listItem"
        titleTx="groupLanding.groupName"
      />
      <ListItem
        disabled={removal.isAsking}
        onPress={() => navigation.navigate("manageGroup", { groupId })}
        rightContent={<Icon color={theme.cm.onsurface} name="edit" size={theme.iconSizes.sizes[2]} />}
        testID="groupLanding_manageDevices_listItem"
        titleTx="groupLanding.manageDevices"
      />
      <Button
        disabled={removal.isAsking}
        onPress={removal.ask}
        preset="dangerInverse"
        style={styles.remove}
        testID="groupLanding_deleteGroup_button"
        tx="groupLanding.deleteGroup"
      />
    </Screen>
  );
});
