/*
 * Shows the service, place and age of the request that a standing describes, with a note below it
 * when this phone's own call failed and now follows that same alarm. The standing comes from the
 * caller and the call from the store; their alarm ids tell whether the two belong together.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { observeMinutes } from "@/common/minuteClock";
import { ListItem } from "@/components";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { isOld, type Standing, serviceOf } from "../call";
import { CallStatus } from "../types";
import { addressOfWish, nameBoth, nameWish } from "../wishTexts";
import { Problem } from "./Problem";
import { badgeOf } from "./SendHelpDispatchOptionsPage";

const styles = StyleSheet.create({ wide: { alignSelf: "stretch" } });

/** What was asked for, and what this phone's user asked for in vain before he followed it. */
export const AskedFor = observer(function AskedFor({ standing }: { standing: Standing | undefined }) {
  const { locationStore, sendHelpStore } = useStores();
  // `followCall` may give a failed call the id of a later alarm. Without one, both ids can be
  // undefined and would compare as equal, hence the separate test of `call.alarmId` below.
  const { call } = sendHelpStore;
  // The relative time and `isOld` depend on the clock, which changes without any change in the
  // stores.
  observeMinutes();
  if (!standing) return null;
  const { asked, created } = standing;
  // Undefined when no service is marked, and the item then gets no icon.
  const service = serviceOf(asked);
  return (
    <View style={styles.wide}>
      <ListItem
        version={2}
        variant="button_deep"
        leftIconName={service && badgeOf(service)}
        title={nameWish(asked, locationStore) || translate("sendHelp.sendHelp")}
        subtitle={addressOfWish(asked)}
        labels={created ? [DateTimeUtils.getRelativeTimeString(created)] : undefined}
        testID="sendHelp_askedFor"
      />
      {call?.status === CallStatus.Failed && call.alarmId && call.alarmId === standing.alarmId && (
        <Problem
          tx={isOld(standing.since) ? "sendHelp.oldRequestMessage" : "sendHelp.notRequestedNote"}
          txOptions={nameBoth(call, asked, locationStore)}
        />
      )}
    </View>
  );
});
