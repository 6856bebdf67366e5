import { z } from "zod";
import { buildSettings } from "@/common/buildInfo";
import { UnavailableError } from "@/platform/unavailable";

const KEY_BYTES = 32;
const ID_BYTES = 8;
/** A message's first byte, 0 to 255, says where its part of the table begins. */
const TABLE_BYTES = 304;
const PART_BYTES = TABLE_BYTES - 255;

const isHex = (text: string) => /^(?:[0-9a-f]{2})*$/i.test(text);
const bytesOfHex = (text: string) =>
  Uint8Array.from(text.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));

/** Where a byte of the key comes from: "t12" is the 13th of the table's part, "i3" the 4th of the message's id. */
const KeyByteModel = z
  .string()
  .regex(/^[it]\d+$/)
  .transform((text) => ({ isOfId: text.startsWith("i"), index: Number(text.slice(1)) }))
  .refine(({ isOfId, index }) => index < (isOfId ? ID_BYTES : PART_BYTES));

const ProtocolModel = z.object({
  /** Names the app to the devices. */
  senderId: z.string().regex(/^[!-~]{16}$/),
  keyTable: z
    .string()
    .length(TABLE_BYTES * 2)
    .refine(isHex)
    .transform(bytesOfHex),
  arrangement: z.array(KeyByteModel).length(KEY_BYTES),
});

/** What the app shares with the devices that it speaks to in the home network. */
export type CommandProtocol = z.output<typeof ProtocolModel>;

/** Its values are secrets of the devices' maker, so that they come with the build and not with the code. */
export function readCommandProtocol(setting: string = buildSettings.commandProtocol): CommandProtocol {
  if (!setting)
    throw new UnavailableError("build", "This build of the app can't speak to devices in the home network");
  try {
    return ProtocolModel.parse(JSON.parse(setting));
  } catch {
    // The parser's own message would quote the secrets.
    throw new Error("The build's setting EXPO_PUBLIC_COMMAND_PROTOCOL can't be read");
  }
}
