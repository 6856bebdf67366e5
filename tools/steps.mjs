// Runs commands, prints each step's output whole when it ends, and fails when one of them failed.
import { spawn } from "node:child_process";

/** For Expo's tools: ask nobody, neither the user nor the network. */
export const offline = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

/** How long a command may take in CI, where nobody is there to end one that waits for ever. */
const LONGEST_MINUTES = 20;

const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

/** What hangs doesn't end when it is asked to. */
const GRACE_MS = 10_000;

/** The commands that run now: each leads a group of processes, so that it ends with all that it has started. */
const running = new Set();

function signal(child, name) {
  try {
    process.kill(-child.pid, name);
  } catch {
    // All of it has ended by itself.
  }
}

/** As from the keyboard: a command then tells how far it was, and ends its own servers and browsers. */
function end(child) {
  signal(child, "SIGINT");
  setTimeout(signal, GRACE_MS, child, "SIGKILL").unref();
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
    let isLate = false;
    const deadline =
      process.env.CI &&
      setTimeout(() => {
        isLate = true;
        end(child);
      }, LONGEST_MINUTES * 60_000);
    const keep = (chunk) => {
      output += chunk;
    };
    child.stdout.on("data", keep);
    child.stderr.on("data", keep);
    // What it leaves running would keep its output open.
    child.on("exit", () => end(child));
    child.on("close", (code) => {
      clearTimeout(deadline);
      running.delete(child);
      if (isLate) output += `\nEnded, since it still ran after ${LONGEST_MINUTES} minutes: ${command}\n`;
      resolve({ succeeded: code === 0 && !isLate, output });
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
    if (!result.succeeded) {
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
  let isInterrupted = false;
  for (const name of ["SIGINT", "SIGTERM", "SIGHUP"])
    process.on(name, () => {
      isInterrupted = true;
      for (const child of running) end(child);
    });
  await Promise.all(
    rows.map(async (steps) => {
      for (const [name, step] of Object.entries(steps)) {
        const succeeded = await runStep(name, step.needed ?? step);
        if (isInterrupted || (!succeeded && step.needed)) return;
      }
    }),
  );
}
