/*
 * Asks for a group's name and saves it, either by creating a new group or by renaming an existing
 * one. `GroupName` chooses between the two from the route parameters. Both draw the same
 * `NamePage` and differ in the starting name, the `save` they pass and the failure text. `save`
 * does the cloud call and then the navigation; if it throws, `NamePage` tells the user and the
 * page stays.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useInternetConnection } from "@/common/InternetConnectionProvider";
import { useSaving } from "@/common/useSaving";
import { BackHeader, LoadingIndicator, requireText, Screen, Text, TextField } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { resetTo } from "@/core/navigation/rootNavigation";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { type Failure, tellFailure } from "@/core/tellFailure";
import { MAX_NAME_LENGTH } from "@/devices/DeviceNameEditor";
import { usePageGroup } from "./usePageGroup";

const log = new VornixLogger({ name: "GroupName" });

const styles = StyleSheet.create({ field: { marginHorizontal: 16 } });

interface NamePageProps {
  /** The name to start from. */
  name?: string;
  /** Sends the name to the cloud and leaves the page. */
  save: (name: string) => Promise<void>;
  /** What the user is told when it fails. */
  failure: Failure;
}

function NamePage({ name = "", save, failure }: NamePageProps) {
  const theme = useTheme();
  const { showSnackbarIfNotConnected } = useInternetConnection();
  const [isSubmitted, setSubmitted] = useState(false);
  // The starting name is read by the form only when it is first created; a later change of `name`
  // doesn't overwrite what has been typed.
  const form = useForm({ mode: "onChange", defaultValues: { groupName: name } });
  // Keeps Done disabled until something differs from the start. For a new group that start is the
  // empty text.
  const isUnchanged = form.watch("groupName") === name;

  const { isSaving: isBusy, save: submit } = useSaving(async ({ groupName }: { groupName: string }) => {
    if (!showSnackbarIfNotConnected()) {
      log.debug("Error: No internet connection. onSubmit cannot proceed.");
      return;
    }
    // Outlasts the saving: nothing clears it after a success, so Done can't send the name twice
    // while the page is leaving. After a failure it is cleared by the okay button. It is set only
    // past the connection check, so being offline leaves Done usable.
    setSubmitted(true);
    try {
      // Spaces at the ends are cut here, not while typing: " Hall " is sent as "Hall".
      await save(groupName.trim());
    } catch (error) {
      const buttons = [{ tx: "groupName.okay", onPress: () => setSubmitted(false) }] as const;
      tellFailure(error, { ...failure, log, buttons });
    }
  });

  return (
    <Screen
      header={
        <BackHeader
          headerTx="groupName.headerTitle"
          isBusy={isBusy}
          rightButtons={[
            {
              preset: "text",
              tx: "groupName.done",
              disabled: !form.formState.isValid || isUnchanged || isBusy || isSubmitted,
              // `handleSubmit` runs the rules of the field first and calls `submit` only if they
              // pass.
              onPress: () => void form.handleSubmit(submit)(),
            },
          ]}
        />
      }
      preset="scroll"
      testID="groupName"
    >
      <FormProvider {...form}>
        <Text
          accessibilityRole="header"
          style={theme.styles.contentTitle}
          testID="groupName_title_text"
          tx="groupName.nameYourGroup"
        />
        <View style={styles.field}>
          <TextField
            labelStyle={theme.typography.styles.bold}
            labelTx="groupName.name"
            maxLength={MAX_NAME_LENGTH}
            name="groupName"
            placeholderTx="groupName.enterGroupName"
            selectTextOnFocus
            rules={requireText(
              translate("groupName.errorFieldRequired"),
              translate("groupName.errorInvalidGroupName"),
            )}
            testID="groupName_textField"
          />
        </View>
      </FormProvider>
      {isBusy && <LoadingIndicator absolute={false} />}
    </Screen>
  );
}

type Params = RouteParams["groupName"];

const newGroupFailure: Failure = {
  messageTx: "app.uncaughtErrorTitle",
  logged: "Error while creating the group",
};
const oldGroupFailure: Failure = {
  titleTx: "groupName.updateErrorTitle",
  messageTx: "groupName.updateError",
  logged: "Error while updating group name",
};

/**
 * `Extract` narrows the route parameters to the variant with a `deviceType`, the one that
 * `GroupAddDevice` sends.
 */
function NewGroup({ params }: { params: Extract<Params, { deviceType: string }> }) {
  const { groupsStore } = useStores();
  const navigation = useAppNavigation();
  const { vornixDeviceIds, deviceType, backRoute } = params;

  const create = async (name: string) => {
    // The group's type is built from that of its devices: "lamp" would give "lamp_group". If the
    // call rejects, the lines below are skipped and the error reaches the catch in `NamePage`.
    await groupsStore.createDeviceGroup(name, `${deviceType}_group`, vornixDeviceIds, true);
    const tabIndex = backRoute === "devicesRoot" ? 1 : 0;
    // Whoever has gone back meanwhile stays where he is.
    if (navigation.isFocused())
      navigation.dispatch(resetTo("home", { initialRouteName: "dashboardRoot", tabIndex }));
  };
  return <NamePage save={create} failure={newGroupFailure} />;
}

/**
 * An observer, because the name it starts from is read from the group in the store.
 */
const OldGroup = observer(function OldGroup({ groupId }: { groupId: string }) {
  const group = usePageGroup(groupId);
  const navigation = useAppNavigation();

  const rename = async (name: string) => {
    await group?.updateGroup("name", name);
    // Goes back only while this page is in front; otherwise it would close whichever page the user
    // has moved to.
    if (navigation.isFocused()) navigation.goBack();
  };
  return <NamePage name={group?.name} save={rename} failure={oldGroupFailure} />;
});

/** Names a new group, which makes it, or renames one. */
export function GroupName() {
  const params = useRouteParams("groupName");
  // `updateGroupName` also tells TypeScript which parameters exist. The two cases are separate
  // components, so each can call its own hooks without a condition.
  return params.updateGroupName ? <OldGroup groupId={params.groupId} /> : <NewGroup params={params} />;
}
