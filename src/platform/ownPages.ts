import accountDashboard from "../../public/account-dashboard/index.html";
import contentSite from "../../public/content-site/index.html";
import website from "../../public/website/index.html";
import { appAddress } from "./appAddress";

const pages: Readonly<Record<string, string>> = {
  "account-dashboard": accountDashboard,
  "content-site": contentSite,
  website,
};

/** The text of a page that came with the app; undefined for others. */
export function readOwnPage(address: string): string | undefined {
  if (!address.startsWith(`${appAddress}/`)) return undefined;
  const [folder] = address.slice(appAddress.length + 1).split(/[/?#]/);
  return pages[folder];
}

interface PageNote {
  list: string;
  note: object;
}

const isNote = (message: unknown): message is PageNote =>
  typeof message === "object" && message !== null && "list" in message && "note" in message;

type Keeper = (list: string, note: object) => void;

let keep: Keeper | undefined;

/** Says who keeps what these pages note for the demo cloud. In a browser they do so themselves. */
export const keepPageNotes = (keeper: Keeper): void => {
  keep = keeper;
};

/** Whether the message of such a page is a note, which is none of the app's business. */
export function takePageNote(text: string): boolean {
  const message: unknown = JSON.parse(text);
  if (!isNote(message)) return false;
  keep?.(message.list, message.note);
  return true;
}
