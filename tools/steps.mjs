// Runs commands side by side, prints each one's output whole when it ends, and fails when one of them failed.
import { spawn } from "node:child_process";

/** For Expo's tools: ask nobody, neither the user nor the network. */
export const offline = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

function run(command, environment) {
  return new Promise((resolve) => {
    const child = spawn(command, { shell: true, env: { ...process.env, ...environment } });
    let output = "";
    const keep = (chunk) => {
      output += chunk;
    };
    child.stdout.on("data", keep);
    child.stderr.on("data", keep);
    child.on("close", (code) => resolve({ code, output }));
  });
}

/** A step is a list of commands that follow one another; each command is a text or `[text, environment]`. */
export async function runSteps(steps) {
  const results = await Promise.all(
    Object.entries(steps).map(async ([name, commands]) => {
      const started = Date.now();
      let output = "";
      for (const entry of commands) {
        const [command, environment] = Array.isArray(entry) ? entry : [entry, {}];
        const result = await run(command, environment);
        output += result.output;
        if (result.code !== 0) {
          console.log(`\n--- ${name}: failed after ${seconds(started)}\n${output}`);
          return false;
        }
      }
      console.log(`\n--- ${name}: ${seconds(started)}\n${output.trimEnd()}`);
      return true;
    }),
  );
  if (results.includes(false)) process.exitCode = 1;
}
