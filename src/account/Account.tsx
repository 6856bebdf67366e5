import { observer } from "mobx-react-lite";
import { returnToSignIn, useStores } from "@/auth";
import { Button, Header, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";

/** Who is signed in, and the way out. */
export const Account = observer(function Account() {
  const { authenticationStore } = useStores();
  const { spacing } = useTheme();

  return (
    <Screen
      header={<Header version={2} headerTx="home.accountTabLabel" />}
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
          onPress={() => void returnToSignIn(authenticationStore)}
        />
      )}
    </Screen>
  );
});
