/*
 * Draws the account tab as one list: first a row made here from the signed-in user's profile, then
 * the rows that getAccountRows derives from the stores. Both kinds have the same shape, so one
 * ListItem and one press handler serve them all. As an observer the screen draws itself again when
 * a store value read on the way changes, such as the profile or the shop's address.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { useFreshAccount } from "@/auth";
import type { AccountListItem } from "@/auth/stores/types";
import { Header, Icon, ListItem, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics } from "@/core/analytics";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { unspoken } from "@/platform/unspoken";
import { useSendHelpStatusBadge } from "@/send-help";
import { getAccountRows } from "./accountRows";
import { Chip } from "./Chip";

/**
 * The radius is half of the width and height, which makes the square a circle. Change the three
 * together.
 */
const styles = StyleSheet.create({
  initials: { width: 50, height: 50, borderRadius: 25, alignItems: "center", justifyContent: "center" },
  letters: { fontSize: 20, lineHeight: 26 },
});

/**
 * Both names may be missing, as they are until there is a profile.
 */
interface InitialsProps {
  firstName?: string;
  lastName?: string;
}

/**
 * "Test" and "Person" give "TP". A missing or empty name adds no letter, and with neither name the
 * circle stays empty but keeps its place.
 */
function Initials({ firstName = "", lastName = "" }: InitialsProps) {
  const { cm } = useTheme();
  // Spread, not indexed: a letter may take more than one code unit.
  const letters = [firstName, lastName].map((name) => [...name][0] ?? "").join("");
  return (
    <View {...unspoken} style={[styles.initials, { backgroundColor: cm.inversesurfacecontainer }]}>
      <Text text={letters} style={[styles.letters, { color: cm.inverseonsurfacecontainer }]} />
    </View>
  );
}

/**
 * The store's row is known by its testID and gets a basket even if it had a chip.
 */
function RightEnd({ testID, chip }: AccountListItem) {
  const { cm, iconSizes } = useTheme();
  if (testID === "visitTheStore")
    return <Icon name="shoppingBasket" size={iconSizes.sizes[2]} color={cm.onsurface} />;
  return chip && <Chip {...chip} />;
}

/** The account tab: who is signed in, and the ways to all that is his. */
export const Account = observer(function Account() {
  const stores = useStores();
  const { profile, showSendHelpBadge } = stores.authenticationStore;
  const badge = useSendHelpStatusBadge();
  const { spacing, typography } = useTheme();
  const navigation = useAppNavigation();
  useFreshAccount();

  // Until the profile is there, name and email are filled with empty strings, as the translations
  // have places for both. The testID is also the row's key in the list, so no other row may use
  // it.
  const user: AccountListItem = {
    sectionTitleTx: "account.fullName",
    sectionTitleTxOptions: { name: profile?.fullName ?? "" },
    subtitleTx: "account.email",
    subtitleTxOptions: { email: profile?.email ?? "" },
    testID: "accountInfo",
    leftContent: <Initials firstName={profile?.firstName} lastName={profile?.lastName} />,
    navigationAction: returnOrOpen("accountInfo"),
  };
  // The event is counted before the page changes. Rows without one, such as the user's own, just
  // open.
  const open = ({ analyticEvent, navigationAction }: AccountListItem) => {
    if (analyticEvent) Analytics.logTimedEvent(analyticEvent);
    navigation.dispatch(navigationAction);
  };

  return (
    <Screen
      preset="scroll"
      header={
        <Header version={2} headerTx="account.headerTitle" leftButtons={showSendHelpBadge ? [badge] : []} />
      }
      contentStyle={{ paddingHorizontal: spacing.sizes[2] }}
      testID="account"
    >
      {[user, ...getAccountRows(stores)].map((row) => (
        <ListItem
          key={row.testID}
          leftContent={row.leftContent}
          onPress={() => open(row)}
          // Without an element of its own a row that leads on shows an arrow.
          rightContent={row.testID === "visitTheStore" || row.chip ? <RightEnd {...row} /> : undefined}
          subtitle={row.subtitle}
          subtitleTx={row.subtitleTx}
          subtitleTxOptions={row.subtitleTxOptions}
          testID={`account_${row.testID}_listItem`}
          titleStyle={typography.styles.regular}
          titleTx={row.sectionTitleTx}
          titleTxOptions={row.sectionTitleTxOptions}
        />
      ))}
    </Screen>
  );
});
