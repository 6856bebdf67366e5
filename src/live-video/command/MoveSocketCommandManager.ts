import { Deferred, isTimeoutError } from "@/common/deferred";
import { VornixLogger } from "@/core/logger";
import { createDatagramSocket, type DatagramSocket } from "@/platform/datagrams";
import { getEncodedMessage } from "./encodedMessage";
import { type CommandProtocol, readCommandProtocol } from "./protocol";

const log = new VornixLogger({ name: "MoveSocketCommandManager" });

const TIMEOUT_MS = 5000;

interface ActiveCommand {
  deferred: Deferred;
  commandName: string;
}

function readReply(text: string): { id?: unknown; data?: unknown } | undefined {
  try {
    const reply: unknown = JSON.parse(text);
    return typeof reply === "object" && reply !== null ? reply : undefined;
  } catch {
    return undefined;
  }
}

/** Sends short commands to one device in the home network. */
export class MoveSocketCommandManager {
  private readonly socket: DatagramSocket;
  private protocol: CommandProtocol | undefined;
  private openPromise: Promise<void> | undefined;
  /** By message id. */
  private readonly activeCommands = new Map<string, ActiveCommand>();

  constructor(
    private readonly deviceId: string,
    private readonly ip: string,
    private readonly port: number,
  ) {
    log.debug("Connecting to", `${ip}:${port}`);
    this.socket = createDatagramSocket((text, sender) => this.onDatagram(text, sender));
  }

  open(): Promise<void> {
    const listening = new Deferred(TIMEOUT_MS);
    this.listen().then(listening.resolve, listening.reject);
    this.openPromise = listening.promise;
    return this.openPromise;
  }

  private async listen(): Promise<void> {
    log.debug(`Listening on ${await this.socket.listen(this.port)}`);
    this.protocol = readCommandProtocol();
  }

  /** Resolves on the device's word, or, without `awaitAck`, as soon as the command is on its way. */
  async send(commandName: string, value: unknown, { awaitAck = true } = {}): Promise<void> {
    if (!this.openPromise) throw new Error("Socket must be opened first");
    await this.openPromise;
    if ([...this.activeCommands.values()].some((command) => command.commandName === commandName))
      throw new Error(`A ${commandName} command is already in progress`);
    const message = getEncodedMessage(this.deviceId, commandName, String(value), this.protocol);
    const text = JSON.stringify(message);
    if (awaitAck) log.debug("Sending command message:", text);
    const deferred = new Deferred(TIMEOUT_MS);
    this.activeCommands.set(message.id, { deferred, commandName });
    this.socket.send(text, this.ip, this.port).then(() => {
      if (!awaitAck) deferred.resolve();
    }, deferred.reject);
    try {
      await deferred.promise;
    } catch (error) {
      if (isTimeoutError(error)) log.info("Command", commandName, "TIMED OUT");
      else log.warn("Command", commandName, "FAILED: ", error);
      throw error;
    } finally {
      this.activeCommands.delete(message.id);
    }
  }

  close(): void {
    this.socket.close();
  }

  private onDatagram(text: string, sender: string | undefined): void {
    // Ids travel in the clear: anybody in the network could answer in the device's place.
    if (sender !== undefined && sender !== this.ip) return;
    const reply = readReply(text);
    const command = typeof reply?.id === "string" ? this.activeCommands.get(reply.id) : undefined;
    if (!reply || !command) return;
    if (reply.data === "ACK") {
      command.deferred.resolve();
      return;
    }
    log.debug("Command failed with response:", reply.data);
    command.deferred.reject(new Error(`Command '${command.commandName}' failed`));
  }
}
