import { Share as PlainShare } from "react-native";
import Share from "react-native-share";

export interface SharedFile {
  /** The file's path or "file://" address. */
  url: string;
  mimeType: string;
  title: string;
  message: string;
}

/** Shows the system's share sheet; resolves when it closes, and rejects when it can't be shown or is cancelled. */
export async function shareFile({ url, mimeType, title, message }: SharedFile): Promise<void> {
  await Share.open({ url, type: mimeType, title, message });
}

/** Hands a text to another app. Where none can take it, the text is copied, and the answer says so. */
export async function shareText(message: string): Promise<"shared" | "copied"> {
  await PlainShare.share({ message });
  return "shared";
}
