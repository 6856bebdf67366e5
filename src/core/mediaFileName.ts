import { DateTimeUtils } from "./dateTime";
import { StringUtils } from "./strings";

/** Counts the files of this run of the app, so that two of the same millisecond differ. */
let files = 0;

/** Names come from users and from the cloud: what has a meaning in a path or an address must not reach the file's. */
const inFileName = (text: string) => text.replace(/[^!-\uffff]|[\s/\\:*?"<>|#%]/g, "");

/** What a photo or clip is called that the user saves: "manual_picture_Driveway_20261224_083000_000_0001.jpg". */
export function makeMediaFileName(activityType: string, deviceName: string, extension: string): string {
  files += 1;
  const time = DateTimeUtils.formatDateFileName(new Date());
  return inFileName(`${activityType}_${deviceName}_${time}_${StringUtils.padString(files, 4)}.${extension}`);
}
