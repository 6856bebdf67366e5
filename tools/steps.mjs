// Runs commands, prints each step's output whole when it ends, and fails when one of them failed.
import { spawn } from "node:child_process";

/** For Expo's tools: ask nobody, neither the user nor the network. */
export const offline = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

/** How long a command may take in CI, where nobody is there to end one that waits for ever. */
const LONGEST_MINUTES = 20;

const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

/** The commands that run now: each leads a group of processes, so that it ends with all that it has started. */
const running = new Set();

function end(child) {
  try {
    process.kill(-child.pid, "SIGKILL");
  } catch {
    // It has ended by itself.
  }
}

function run(command, environment) {
  return new Promise((resolve) => {
    const child = spawn(command, {
      shell: true,
      detached: true,
      stdio: ["ignore", "pipe", "pipe"],
      env: { ...process.env, ...environment },
    });
    running.add(child);
    let output = "";
    const deadline =
      process.env.CI &&
      setTimeout(() => {
        output += `\nEnded after ${LONGEST_MINUTES} minutes: ${command}\n`;
        end(child);
      }, LONGEST_MINUTES * 60_000);
    const keep = (chunk) => {
      output += chunk;
    };
    child.stdout.on("data", keep);
    child.stderr.on("data", keep);
    child.on("close", (code) => {
      clearTimeout(deadline);
      running.delete(child);
      resolve({ code, output });
    });
  });
}

/** Whether each of the commands succeeded. */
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
      return false;
    }
  }
  console.log(`\n--- ${name}: ${seconds(started)}\n${output.trimEnd()}`);
  return true;
}

/**
 * Each row is a record of steps that follow one another; the rows run side by side. A step is a list of commands, each a
 * text or `[text, environment]`, of which the first that fails ends the step. The row goes on, unless the step is written
 * as `{ needed: commands }`, since the later ones work with what it makes.
 */
export async function runSteps(...rows) {
  process.on("exit", () => running.forEach(end));
  for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, () => process.exit(1));
  await Promise.all(
    rows.map(async (steps) => {
      for (const [name, step] of Object.entries(steps)) {
        const succeeded = await runStep(name, step.needed ?? step);
        if (!succeeded && step.needed) return;
      }
    }),
  );
}
