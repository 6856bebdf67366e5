/*
 * Joins translated pieces into one centred sentence with two links inside it. The links are nested
 * in the outer text, so everything wraps as a single paragraph while each link keeps its own press
 * and opens its own screen. The order of the pieces is fixed here, so translations have to fit it.
 */
import { observer } from "mobx-react-lite";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";

/** What the user agrees to with an account, with links to both documents. */
export const TermsOfServiceTextBox = observer(function TermsOfServiceTextBox() {
  const { configStore } = useStartStores();
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  // A config without a brand name gives an empty one to the translation.
  const { brandName = "" } = configStore;
  const link = { color: cm.primary.surface };
  return (
    <Text version={2} preset="subtitle" style={{ textAlign: "center" }}>
      {translate("signUp.termsOfServiceAgreement", { brandName })}
      <Text
        version={2}
        preset="subtitle"
        accessibilityRole="link"
        tx="signUp.termsOfServiceLinkText"
        onPress={() => navigation.navigate("termsOfService")}
        style={link}
        testID="createAccount_termsOfService_text"
      />
      {translate("signUp.andDelimiter")}
      <Text
        version={2}
        preset="subtitle"
        accessibilityRole="link"
        tx="signUp.privacyPolicyLinkText"
        onPress={() => navigation.navigate("privacyPolicy")}
        style={link}
        testID="createAccount_privacyPolicy_text"
      />
    </Text>
  );
});
