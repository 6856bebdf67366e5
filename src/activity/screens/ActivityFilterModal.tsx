/*
 * Shows a sheet of checkboxes for devices, kinds of events and locations, and keeps the user's
 * ticks in a draft until the button at the bottom is pressed. useFilterLists turns what the stores
 * hold into lists of one shape, so that FilterPage can draw and toggle them all with the same
 * code. The draft starts from the filters in activityStore. Applying hands it to
 * applyFiltersAndRefresh and then closes the sheet, while going back closes it and hands over
 * nothing.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { toggled } from "@/common/toggled";
import { BackHeader, Button, Icon, Text } from "@/components";
import { PageSheet } from "@/components/overlays/PageSheet";
import { Touchable } from "@/components/pressable/Touchable";
import { CheckboxMark } from "@/components/toggles/Checkbox";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { getEventFilter } from "../data/eventFilter";
import { getActivityIconForDeviceType } from "../data/look";
import { type ActivityFilters, countFilters, initialActivityFilters } from "../data/request";

/**
 * One line with a checkbox. The value is what goes into the filters, while the name is what the
 * user reads and what a screen reader says.
 */
interface Choice {
  value: string;
  name: string;
  icon: IconName;
}

/**
 * A titled group whose ticks live in one list of the filters. As its name is a key of
 * ActivityFilters, the page reads and writes wanted[name] without knowing which group it is
 * drawing.
 */
interface FilterList {
  /** The list of the chosen ones. */
  name: keyof ActivityFilters;
  titleTx: TranslationKey;
  /** Begins the test ids of its rows. */
  testID: string;
  choices: readonly Choice[];
}

interface ActivityFilterModalProps {
  isOpen: boolean;
  onClose: () => void;
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  title: { marginTop: 24, marginBottom: 4, textTransform: "uppercase" },
  row: { flexDirection: "row", alignItems: "center", minHeight: 48, gap: 12 },
  name: { flex: 1 },
  footer: { padding: 16 },
});

/** For observers. */
function useFilterLists(): FilterList[] {
  // The stores are read while the caller draws, so a new device, plan or location reaches the
  // lists only if that caller is an observer, as FilterPage is.
  const { authenticationStore, devicesStore, locationStore, subscriptionsStore } = useStores();
  const { devices } = devicesStore;
  const { hasPaidPlan } = subscriptionsStore;
  // A profile that isn't there counts as not having it, so that getEventFilter gets false and not
  // undefined.
  const showSendHelp = authenticationStore.profile?.userHasSendHelpEnabled ?? false;
  return [
    {
      name: "deviceIds",
      titleTx: "activityList.filter.device",
      testID: "activityFilterModal_device",
      choices: devices.map(({ id, name, data }) => ({
        value: id,
        name,
        icon: getActivityIconForDeviceType(data.device_type),
      })),
    },
    {
      name: "eventTypes",
      titleTx: "activityList.filter.typeOfEvent",
      testID: "activityFilterModal_event",
      choices: getEventFilter({ devices, hasPaidPlan, showSendHelp }).map(({ type, name, icon }) => ({
        value: type,
        name,
        icon,
      })),
    },
    {
      name: "locationIds",
      titleTx: "activityList.filter.locations",
      testID: "activityFilterModal_location",
      choices: locationStore.locations.map(({ locationId, displayName }) => ({
        value: locationId,
        name: displayName,
        icon: "locationRegular",
      })),
    },
  ];
}

const FilterPage = observer(function FilterPage({ onClose }: Pick<ActivityFilterModalProps, "onClose">) {
  const { activityStore } = useStores();
  const { iconSizes } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const lists = useFilterLists();
  // The store's filters are taken over at the first drawing after mounting, and a later change in
  // the store leaves the ticks alone. Each tap replaces the draft with a copy in which one list
  // differs, so the object that came from the store is not changed.
  const [wanted, setWanted] = useState(activityStore.filters);
  // Counts the draft and not the filters in force, so the button's title follows each tap, and the
  // reset button is disabled at 0.
  const n = countFilters(wanted);
  // Hands over the draft even if the user has changed nothing, so pressing the button refreshes in
  // that case, too.
  const apply = () => {
    Analytics.logEvent(AnalyticsEvent.FILTER_ACTIVITY_APPLY);
    activityStore.applyFiltersAndRefresh(wanted);
    onClose();
  };

  // A group without choices is left out together with its title. Test ids count from 0 within each
  // group, so the second device is activityFilterModal_device_checkbox1. The footer adds the
  // screen's inset to its own padding: with an inset of 34 it gets 50.
  return (
    <>
      <BackHeader
        headerTx="activityList.filter.title"
        onBack={onClose}
        rightButtons={[
          {
            tx: "activityList.filter.resetBtn",
            disabled: n === 0,
            // Resets the draft alone. The filters in force stay until the user applies, so going
            // back after a reset keeps them.
            onPress: () => setWanted(initialActivityFilters),
          },
        ]}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {lists.map(
          ({ name: list, titleTx, testID, choices }) =>
            choices.length > 0 && (
              <View key={list}>
                <Text accessibilityRole="header" preset="subtitle" style={styles.title} tx={titleTx} />
                {choices.map(({ value, name, icon }, index) => (
                  <Touchable
                    accessibilityLabel={name}
                    accessibilityRole="checkbox"
                    accessibilityState={{ checked: wanted[list].includes(value) }}
                    key={value}
                    onPress={() => setWanted({ ...wanted, [list]: toggled(wanted[list], value) })}
                    style={styles.row}
                    testID={`${testID}_checkbox${index}`}
                  >
                    <Icon name={icon} size={iconSizes.sizes[2]} />
                    <Text
                      numberOfLines={2}
                      style={styles.name}
                      testID={`${testID}_text${index}`}
                      text={name}
                    />
                    <CheckboxMark value={wanted[list].includes(value)} />
                  </Touchable>
                ))}
              </View>
            ),
        )}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: 16 + bottom }]}>
        <Button
          onPress={apply}
          testID="activityFilterModal_showActivity_button"
          title={translate("activityList.filter.applyFilters", { n })}
        />
      </View>
    </>
  );
});

/** Lets the user choose whose activities show, and which. Nothing changes before he applies it. */
export const ActivityFilterModal = ({ isOpen, onClose }: ActivityFilterModalProps) => (
  <PageSheet accessibilityLabel={translate("activityList.filter.title")} onClose={onClose} visible={isOpen}>
    <FilterPage onClose={onClose} />
  </PageSheet>
);
