import type { TranslationKey } from "@/content/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";

/** For observers: what keeps an agent from calling the user back, and the way to mend that. */
export function useCallerPhone() {
  const { phoneNumber, phoneNumberVerified } = useStores().authenticationStore.profile ?? {};
  const navigation = useAppNavigation();
  const missing: TranslationKey = phoneNumber ? "sendHelp.phoneNotVerified" : "sendHelp.addPhoneNumber";
  return {
    phoneProblem: phoneNumber && phoneNumberVerified ? undefined : missing,
    editPhone: () =>
      navigation.navigate("contactPhoneNumberUpdate", {
        verifyPhoneNumber: true,
        headerTx: "sendHelp.editPhoneNumber",
      }),
  };
}
