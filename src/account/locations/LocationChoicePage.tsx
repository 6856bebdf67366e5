/*
 * Lists the account's locations except one and hands the chosen one to the caller. What the choice
 * means is left to `onChoose`; the page itself changes nothing and does not navigate. As an
 * observer it follows the store, so the list changes along with the locations there.
 */
import { observer } from "mobx-react-lite";
import { ScrollView, StyleSheet } from "react-native";
import type { HomeLocation } from "@/auth/stores/types";
import { Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import { useStores } from "@/core/rootStore";
import { LocationCard } from "./LocationCard";

/**
 * `testID` is only the start of each button's test id, which ends in the location's id.
 */
interface LocationChoicePageProps {
  titleTx: TranslationKey;
  subtitleTx: TranslationKey;
  /** The one location that is no choice. */
  exceptId: string;
  onChoose: (location: HomeLocation) => void;
  testID: string;
}

const styles = StyleSheet.create({ page: { padding: 16, gap: 12 } });

/** Asks for one of the account's other locations. */
export const LocationChoicePage = observer(function LocationChoicePage(props: LocationChoicePageProps) {
  // An account with just the excepted location gets the title and subtitle with no cards below.
  const others = useStores().locationStore.locations.filter(
    ({ locationId }) => locationId !== props.exceptId,
  );
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text accessibilityRole="header" version={2} preset="headline2" tx={props.titleTx} />
      <Text version={2} tx={props.subtitleTx} />
      {others.map((location) => (
        <Touchable
          key={location.locationId}
          onPress={() => props.onChoose(location)}
          testID={`${props.testID}_location_button_${location.locationId}`}
        >
          <LocationCard
            name={location.displayName}
            address={location.displayAddress}
            isPrimary={location.isPrimary}
          />
        </Touchable>
      ))}
    </ScrollView>
  );
});
