// Runs commands, prints each step's output whole when it ends, and fails when one of them failed.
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

async function runStep(name, commands) {
  const started = Date.now();
  let output = "";
  for (const entry of commands) {
    const [command, environment] = Array.isArray(entry) ? entry : [entry, {}];
    const result = await run(command, environment);
    output += result.output;
    if (result.code !== 0) {
      console.log(`\n--- ${name}: failed after ${seconds(started)}\n${output}`);
      process.exitCode = 1;
      return;
    }
  }
  console.log(`\n--- ${name}: ${seconds(started)}\n${output.trimEnd()}`);
}

/**
 * Each row is a record of steps that follow one another; the rows run side by side. A step is a list of commands, each a
 * text or `[text, environment]`, of which the first that fails ends the step, but not the row.
 */
export async function runSteps(...rows) {
  await Promise.all(
    rows.map(async (steps) => {
      for (const [name, commands] of Object.entries(steps)) await runStep(name, commands);
    }),
  );
}
