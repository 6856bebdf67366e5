/*
 * Puts a sheet over a group's page when its members are all updating, all offline, or split
 * between the two. The sheet can't be dismissed; its button goes back.
 */
import { observer } from "mobx-react-lite";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import type { Group } from "@/devices";
import type { BaseGroupActionTranslator } from "@/devices/control";
import { DeepTileStatusOverlay } from "./DeepTileStatusOverlay";

interface GroupStatusSheetProps {
  group: Group;
  translator: BaseGroupActionTranslator;
}

/**
 * The uniform cases are tested first. With two members offline, one updating and none on or off,
 * the result is "offlineAndUpdating"; a single member that is on or off makes it undefined and the
 * page stays usable.
 */
function obstacleOf(members: BaseGroupActionTranslator) {
  if (members.allDevicesUpdating) return "updating";
  if (members.allDevicesOffline) return "offline";
  const isMixed = members.someDevicesOffline && members.someDevicesUpdating;
  return isMixed && !members.someDevicesOn && !members.someDevicesOff ? "offlineAndUpdating" : undefined;
}

/** Covers the page while no member can be driven. */
export const GroupStatusSheet = observer(function GroupStatusSheet({
  group,
  translator,
}: GroupStatusSheetProps) {
  const navigation = useAppNavigation();
  const obstacle = obstacleOf(translator);
  // The texts are translated even while the sheet is hidden, so they need a valid key; "offline"
  // fills in and isn't seen, since visible depends on obstacle.
  const kind = obstacle ?? "offline";
  return (
    <DeepTileStatusOverlay
      visible={obstacle !== undefined}
      dismissible={false}
      title={translate(`deepTileStatusOverlay.group.${kind}.title`)}
      message={translate(`deepTileStatusOverlay.group.${kind}.message`)}
      imageUri={group.fullModel?.icon}
      buttonTitle={translate("deepTileStatusOverlay.group.buttonTitle")}
      onPress={navigation.goBack}
    />
  );
});
