import { buildSettings } from "@/common/buildInfo";
import { type Model, record, required, text, wholeList } from "@/core/cloudRecords";
import { UnavailableError } from "@/platform/unavailable";

const KEY_BYTES = 32;
const ID_BYTES = 8;
/** A message's first byte, 0 to 255, says where its part of the table begins. */
const TABLE_BYTES = 304;
const PART_BYTES = TABLE_BYTES - 255;

const bytesOfHex = (text: string) =>
  Uint8Array.from(text.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));

const textOfForm = (form: RegExp): Model<string> => ({
  parse(value) {
    const read = required(text).parse(value);
    if (!form.test(read)) throw new TypeError("of another form");
    return read;
  },
});

/** Where a byte of the key comes from: "t12" is the 13th of the table's part, "i3" the 4th of the message's id. */
function readKeyByte(place: string) {
  const isOfId = place.startsWith("i");
  const index = Number(place.slice(1));
  if (index >= (isOfId ? ID_BYTES : PART_BYTES)) throw new RangeError("beyond the bytes that there are");
  return { isOfId, index };
}

const ProtocolModel = record({
  /** Names the app to the devices. */
  senderId: textOfForm(/^[!-~]{16}$/),
  keyTable: textOfForm(new RegExp(`^[0-9a-f]{${2 * TABLE_BYTES}}$`, "i")),
  arrangement: required(wholeList(textOfForm(/^[it]\d+$/))),
});

function read(setting: string) {
  const { senderId, keyTable, arrangement } = ProtocolModel.parse(JSON.parse(setting));
  if (arrangement.length !== KEY_BYTES) throw new RangeError("a key of another length");
  return { senderId, keyTable: bytesOfHex(keyTable), arrangement: arrangement.map(readKeyByte) };
}

/** What the app shares with the devices that it speaks to in the home network. */
export type CommandProtocol = ReturnType<typeof read>;

/** Its values are secrets of the devices' maker, so that they come with the build and not with the code. */
export function readCommandProtocol(setting: string = buildSettings.commandProtocol): CommandProtocol {
  if (!setting)
    throw new UnavailableError("build", "This build of the app can't speak to devices in the home network");
  try {
    return read(setting);
  } catch {
    // The parser's own message would quote the secrets.
    throw new Error("The build's setting EXPO_PUBLIC_COMMAND_PROTOCOL can't be read");
  }
}
