import { once } from "node:events";
import { createServer } from "node:net";

/** One that no other run, and no developer's server, has taken. */
export async function findFreePort() {
  const server = createServer().listen(0);
  await once(server, "listening");
  const { port } = server.address();
  server.close();
  await once(server, "close");
  return port;
}
