import { observer } from "mobx-react-lite";
import { useStores } from "@/auth";
import { Button, Header, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { logger } from "@/core/logger";
import { resetRoot } from "@/core/navigation/rootNavigation";

/** Who is signed in, and the way out. */
export const Account = observer(function Account() {
  const { authenticationStore } = useStores();
  const { spacing } = useTheme();

  const signOut = async () => {
    try {
      await authenticationStore.logout();
    } catch (error) {
      logger.error("Failed to remove everything at the sign-out:", error);
    }
    resetRoot({ index: 0, routes: [{ name: "signIn" }] });
  };

  return (
    <Screen
      header={<Header headerTx="home.accountTabLabel" />}
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[3] }}
      testID="account"
    >
      <Text preset="bold" text={authenticationStore.fullName} />
      <Text text={authenticationStore.username} />
      {!authenticationStore.attemptingLogout && (
        <Button
          preset="secondary"
          tx="login.signOut"
          testID="accountInfo_signOut_button"
          onPress={() => void signOut()}
        />
      )}
    </Screen>
  );
});
