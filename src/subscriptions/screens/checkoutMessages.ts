import { goBack } from "@/core/navigation/rootNavigation";
import { tellFailure } from "@/core/tellFailure";
import { WebViewEventHandler, type WebViewMessage } from "@/core/webViewEvents";

const subtypeOf = ({ payload }: WebViewMessage): unknown =>
  typeof payload === "object" && payload !== null && "subtype" in payload ? payload.subtype : undefined;

/** What the account dashboard does when a checkout that the app shows is over. */
const afterCheckout = new Map<unknown, () => void>([
  ["CHECKOUT_SUCCESS", goBack],
  ["CHECKOUT_FAILURE", () => tellFailure(undefined, { buttons: [{ tx: "common.ok", onPress: goBack }] })],
]);

/** Hears how a checkout has ended; the page of the account dashboard is the only one that tells. */
export function registerCheckoutDelegate(): void {
  WebViewEventHandler.registerEventDelegate({
    id: "checkout",
    canHandle: (message) => message.type === "SHOW_ALERT" && afterCheckout.has(subtypeOf(message)),
    handle: (message) => afterCheckout.get(subtypeOf(message))?.(),
  });
}
