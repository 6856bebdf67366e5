import dgram from "react-native-udp";

export interface DatagramSocket {
  /** Resolves to the own address once datagrams can come and go. */
  listen(port: number): Promise<string>;
  /** Resolves when the network has the datagram; nobody knows whether it arrives. */
  send(text: string, address: string, port: number): Promise<void>;
  close(): void;
}

export type OnDatagram = (text: string, sender: string | undefined) => void;

/** A way to devices in the home network, without a connection. */
export function createDatagramSocket(onDatagram: OnDatagram): DatagramSocket {
  const socket = dgram.createSocket({ type: "udp4", debug: false });
  socket.on("message", (message: { toString(): string }, info?: { address?: string }) =>
    onDatagram(message.toString(), info?.address),
  );
  return {
    listen: (port) =>
      new Promise((resolve, reject) => {
        socket.once("listening", () => {
          const own = socket.address();
          resolve(`${own.address}:${own.port}`);
        });
        socket.on("error", reject);
        socket.bind(port);
      }),
    send: (text, address, port) =>
      new Promise((resolve, reject) => {
        socket.send(text, undefined, undefined, port, address, (error?: Error) =>
          error ? reject(error) : resolve(),
        );
      }),
    close: () => void socket.close(),
  };
}
