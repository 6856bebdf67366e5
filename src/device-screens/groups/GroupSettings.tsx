/*
 * Shows an empty page under a header with the group's name, whose settings button opens the
 * group's landing page with the same id. The group may be undefined, so the name is read
 * optionally; the lookup hook then takes care of leading home.
 */
import { observer } from "mobx-react-lite";
import { BackHeader, Screen } from "@/components";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { usePageGroup } from "./usePageGroup";

/** What a group's tile opens; all there is to set is on the group's own page. */
export const GroupSettings = observer(function GroupSettings() {
  const { groupId } = useRouteParams("groupSettings");
  const navigation = useAppNavigation();
  const group = usePageGroup(groupId);
  const navigateToLandingPage = () => navigation.navigate("groupLanding", { groupId });
  return (
    <Screen
      header={
        <BackHeader
          headerText={group?.name}
          headerTx="groupSettings.settings"
          leftIcon="cancel"
          rightButtons={[{ iconName: "settings", onPress: navigateToLandingPage }]}
        />
      }
      preset="scroll"
      testID="groupSettings"
    />
  );
});
