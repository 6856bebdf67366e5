import { cbc } from "@noble/ciphers/aes.js";
import { getRandomBytes } from "expo-crypto";
import { type CommandProtocol, readCommandProtocol } from "./protocol";

/** A command on its way through the home network. */
export interface EncodedMessage {
  id: string;
  from: string;
  to: string;
  data: string;
}

const ID_BYTES = 8;

const toHex = (bytes: Uint8Array) =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0"))
    .join("")
    .toUpperCase();
const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const bytesOf = (text: string) => new TextEncoder().encode(text);

/** Every message has a key of its own. */
const keyOf = (id: Uint8Array, { keyTable, arrangement }: CommandProtocol): Uint8Array =>
  Uint8Array.from(arrangement, ({ isOfId, index }) => (isOfId ? id[index] : keyTable[id[0] + index]));

/** The devices read this text as it stands, the blank included. */
const requestOf = (command: string, value: string) => `{"req":"${command}", "value":"${value}"}`;

export function getEncodedMessage(
  deviceId: string,
  command: string,
  value: string,
  protocol: CommandProtocol = readCommandProtocol(),
  id: Uint8Array = getRandomBytes(ID_BYTES),
): EncodedMessage {
  const cipher = cbc(keyOf(id, protocol), bytesOf(protocol.senderId));
  return {
    id: toHex(id),
    from: protocol.senderId,
    to: deviceId,
    data: toBase64(cipher.encrypt(bytesOf(requestOf(command, value)))),
  };
}
