import type { ConfigStore } from "@/auth/stores/types";
import { tellFailure } from "@/core/tellFailure";
import { canOpenURL, openURL } from "@/platform/linking";

type Contacts = Pick<ConfigStore, "phone" | "supportEmail" | "supportChatUrl">;

/** Calls the support, or says how else to reach it. */
export async function makeCall({ phone = "", supportEmail }: Contacts): Promise<void> {
  try {
    await openURL(`tel:${phone}`);
  } catch (error) {
    tellFailure(error, {
      messageTx: supportEmail
        ? "contactSupport.phoneMissingError"
        : "contactSupport.emailAndPhoneMissingError",
      values: { supportEmail },
    });
  }
}

/** Begins a message to the support, or says how else to reach it. */
export async function sendEmail({ phone, supportEmail }: Contacts): Promise<void> {
  if (!supportEmail) {
    tellFailure(undefined, {
      messageTx: phone ? "contactSupport.emailMissingError" : "contactSupport.emailAndPhoneMissingError",
      values: { supportPhone: phone },
    });
    return;
  }
  try {
    await openURL(`mailto:${supportEmail}`);
  } catch (error) {
    tellFailure(error, { messageTx: "contactSupport.emailClientError", values: { supportEmail } });
  }
}

/** The chat is a web page outside the app; a phone without a browser stays where it is. */
export async function openChat({ supportChatUrl = "" }: Contacts): Promise<void> {
  if (await canOpenURL(supportChatUrl).catch(() => false))
    await openURL(supportChatUrl).catch(() => undefined);
}
