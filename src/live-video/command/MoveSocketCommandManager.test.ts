import { createDecipheriv } from "node:crypto";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { buildSettings } from "@/common/buildInfo";
import type { EncodedMessage } from "./encodedMessage";
import { MoveSocketCommandManager } from "./MoveSocketCommandManager";

const LIGHT = "10.0.0.7";
const table = Uint8Array.from({ length: 304 }, (_, index) => (index * 7) % 256);
const idPlaces = [3, 9, 14, 20, 27, 31];
/** Six bytes of the id among 26 of the table. */
const arrangement = Array.from({ length: 32 }, (_, place) =>
  idPlaces.includes(place) ? `i${idPlaces.indexOf(place) + 1}` : `t${place}`,
);
const protocol = { senderId: "qzm-0000000000TE", keyTable: Buffer.from(table).toString("hex"), arrangement };

beforeEach(() => {
  buildSettings.commandProtocol = JSON.stringify(protocol);
});
afterEach(() => {
  buildSettings.commandProtocol = "";
});

async function openChannel() {
  const channel = new MoveSocketCommandManager("light-1", LIGHT, 8899);
  await channel.open();
  return channel;
}

const flush = () => new Promise((resolve) => setImmediate(resolve));
const lastMessage = (): EncodedMessage => JSON.parse(phone.datagrams.at(-1)?.text ?? "");

/** As the light does it. */
function decode({ id, from, data }: EncodedMessage): string {
  const idBytes = Buffer.from(id, "hex");
  const key = Buffer.from(
    arrangement.map((source) => {
      const index = Number(source.slice(1));
      return source.startsWith("i") ? idBytes[index] : table[idBytes[0] + index];
    }),
  );
  const decipher = createDecipheriv("aes-256-cbc", key, Buffer.from(from));
  return decipher.update(data, "base64", "utf8") + decipher.final("utf8");
}

test("a command reaches the light in a form that only the light can read", async () => {
  const channel = await openChannel();
  await channel.send("musicSyncAmpData", 120, { awaitAck: false });
  await channel.send("musicSyncAmpData", 121, { awaitAck: false });
  expect(phone.datagrams).toMatchObject([{ address: LIGHT, port: 8899 }, {}]);
  expect(lastMessage()).toMatchObject({ from: protocol.senderId, to: "light-1" });
  expect(decode(lastMessage())).toBe('{"req":"musicSyncAmpData", "value":"121"}');
});

test("only the light itself can confirm or refuse a command", async () => {
  const channel = await openChannel();
  const settled = jest.fn();
  const confirmed = channel.send("blink", 1).then(settled);
  await expect(channel.send("blink", 2)).rejects.toThrow("A blink command is already in progress");
  await flush();
  const answer = (data: string) => JSON.stringify({ id: lastMessage().id, data });
  phone.receive(answer("ACK"), "10.0.0.99");
  phone.receive("no JSON", LIGHT);
  await flush();
  expect(settled).not.toHaveBeenCalled();
  phone.receive(answer("ACK"), LIGHT);
  await confirmed;

  const refused = expect(channel.send("blink", 3)).rejects.toThrow("Command 'blink' failed");
  await flush();
  phone.receive(answer("BUSY"), LIGHT);
  await refused;
  takeComplaints();
});

test.each(["", '{"senderId":"short"}'])("a build with the setting '%s' opens no channel", async (setting) => {
  buildSettings.commandProtocol = setting;
  await expect(openChannel()).rejects.toThrow(/build/);
});
