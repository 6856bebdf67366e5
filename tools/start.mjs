// `npm start`: serves the app on localhost from its sources, without asking the network for anything.
import { spawn } from "node:child_process";
import { readFile } from "node:fs/promises";
import { connect } from "node:net";

const LAST_PORT = 65_535;

const isFree = (port) =>
  new Promise((resolve) => {
    const visit = connect({ port, host: "localhost" });
    visit.once("error", () => resolve(true));
    visit.once("connect", () => {
      visit.destroy();
      resolve(false);
    });
  });

/** Where another program answers, nobody would find the app. */
async function findPort() {
  const wanted = Number(process.env.PORT ?? "8081");
  for (let port = wanted; port <= LAST_PORT; port += 1) if (await isFree(port)) return String(port);
  throw new Error(`No port is free from ${wanted} on`);
}

const port = await findPort();
const address = `http://localhost:${port}/`;

const server = spawn(
  process.execPath,
  ["node_modules/expo/bin/cli", "start", "--localhost", "--port", port, ...process.argv.slice(2)],
  { stdio: "inherit", env: { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1", BROWSER: "none" } },
);
server.on("exit", (code) => process.exit(code ?? 0));
for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, () => server.kill(signal));

async function page() {
  for (;;) {
    try {
      const answer = await fetch(address);
      if (answer.ok) return await answer.text();
    } catch {
      // The server is still starting.
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

const script = /<script src="([^"]+)"/.exec(await page())?.[1];
const account = JSON.parse(await readFile("src/demo-cloud/demoAccount.json", "utf8"));
// A module for browsers, which Node would complain about.
const [wifiPassword] = /(?<== ")[^"]+/.exec(await readFile("public/content-site/wifi.js", "utf8"));
console.log(
  `\n  The app:       ${address}\n  Demo account:  ${account.email}\n  Password:      ${account.password}\n  Its Wi-Fi's:   ${wifiPassword}\n`,
);

// Building the script now, not at the first visit, makes the first visit fast.
if (script) await (await fetch(new URL(script, address))).arrayBuffer();
console.log("  Ready.\n");
