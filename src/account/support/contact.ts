import type { ConfigStore } from "@/auth/stores/types";
import { translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";
import { canOpenURL, openURL } from "@/platform/linking";

type Contacts = Pick<ConfigStore, "phone" | "supportEmail" | "supportChatUrl">;

const tell = (message: string) => Alert.alert("", message);

/** Calls the support, or says how else to reach it. */
export async function makeCall({ phone = "", supportEmail }: Contacts): Promise<void> {
  try {
    await openURL(`tel:${phone}`);
  } catch {
    tell(
      supportEmail
        ? translate("contactSupport.phoneMissingError", { supportEmail })
        : translate("contactSupport.emailAndPhoneMissingError"),
    );
  }
}

/** Begins a message to the support, or says how else to reach it. */
export async function sendEmail({ phone, supportEmail }: Contacts): Promise<void> {
  if (!supportEmail) {
    tell(
      phone
        ? translate("contactSupport.emailMissingError", { supportPhone: phone })
        : translate("contactSupport.emailAndPhoneMissingError"),
    );
    return;
  }
  try {
    await openURL(`mailto:${supportEmail}`);
  } catch {
    tell(translate("contactSupport.emailClientError", { supportEmail }));
  }
}

/** The chat is a web page outside the app; a phone without a browser stays where it is. */
export async function openChat({ supportChatUrl = "" }: Contacts): Promise<void> {
  if (await canOpenURL(supportChatUrl).catch(() => false))
    await openURL(supportChatUrl).catch(() => undefined);
}
