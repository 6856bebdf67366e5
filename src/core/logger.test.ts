/*
 * Checks what a logger writes to the console and to the log file, in development and in release
 * builds. The logger module binds the console, looks at the kind of build and reroutes the global
 * console while it loads. So `start` prepares all of that first and then loads a fresh copy, and
 * the cleanup restores the console and the build flag.
 */
import type { FileLogger } from "@/common/fileLogger";

const METHODS = ["log", "debug", "info", "warn", "error", "trace"] as const;

/** The logger as a fresh start of the app makes it, with all that reaches the platform's console and the log file. */
function start({ development = true } = {}) {
  const shown: unknown[][] = [];
  const lines: string[] = [];
  // Has to come before the logger is loaded, since it binds the console methods it finds at that
  // moment.
  for (const method of METHODS) console[method] = (...args: unknown[]) => shown.push([method, ...args]);
  Object.assign(globalThis, { __DEV__: development });
  jest.resetModules();
  // Loaded after the reset and before the logger, so that the spy sits on the same class that the
  // logger will use.
  const files = jest.requireActual<typeof import("@/common/fileLogger")>("@/common/fileLogger");
  jest
    .spyOn(files.FileLogger.prototype, "append")
    .mockImplementation((line: Parameters<FileLogger["append"]>[0]) => void lines.push(line));
  return { ...jest.requireActual<typeof import("./logger")>("./logger"), shown, lines };
}

/**
 * Copied before a test loads the logger, which replaces methods of the global console.
 */
const platformConsole = { ...console };
const clock = () => jest.useFakeTimers({ now: new Date("2022-09-05T21:05:07.089Z") });

beforeEach(clock);
afterEach(() => {
  jest.useRealTimers();
  Object.assign(console, platformConsole);
  Object.assign(globalThis, { __DEV__: true });
});

const TIME = "[2022-09-05T21:05:07.089Z]";

test("a line carries the time, the level and the name, on the console and in the file", () => {
  const { VornixLogger, shown, lines } = start();
  new VornixLogger({ name: "Lamp" }).warn("Went out", { id: 7 });
  // The level is padded to seven characters, hence the space after "[warn]" here and the two
  // spaces in the file's line, where items are joined with one more.
  expect(shown).toEqual([["warn", TIME, "[warn] ", "[Lamp] ->", "Went out", { id: 7 }]]);
  expect(lines).toEqual([`${TIME} [warn]  [Lamp] -> Went out {"id":7}\n`]);
});

test("a nameless logger has no name in its lines, and a formatter replaces them", () => {
  const { VornixLogger, shown } = start();
  new VornixLogger().debug("plain");
  // A formatter works by changing the array in place; what it returns is ignored.
  new VornixLogger({ formatter: (items) => items.reverse() }).info(1, 2);
  expect(shown).toEqual([
    ["debug", TIME, "[debug]", "plain"],
    ["info", 2, 1],
  ]);
});

test("lines below the level, and those of a silent logger, are dropped", () => {
  const { LoggerLevel, VornixLogger, lines } = start();
  const formatter = jest.fn();
  const careful = new VornixLogger({ level: LoggerLevel.WARN, formatter });
  careful.info("no");
  new VornixLogger({ silent: true, formatter }).error("no");
  expect(formatter).not.toHaveBeenCalled();
  careful.setLevel(LoggerLevel.TRACE);
  careful.trace("yes");
  // The mocked formatter adds nothing, so the line holds the bare text.
  expect(lines).toEqual(["yes\n"]);
});

test("the log file tells what went wrong, also of what JSON can't hold", () => {
  const { VornixLogger, lines } = start();
  // `JSON.stringify` throws on a cycle and returns undefined for undefined. Both cases fall back
  // to `String`.
  const ring: { self?: unknown } = {};
  ring.self = ring;
  new VornixLogger().error(new Error("Lamp is broken"), ring, undefined);
  expect(lines[0]).toContain("Error: Lamp is broken");
  expect(lines[0]).toMatch(/\[object Object\] undefined\n$/);
});

test("what code writes to the console takes the way through the log", () => {
  const { shown, lines } = start();
  console.log("a", "donotlog");
  console.warn("Require cycle: a -> b");
  // An object without a prototype can't be joined into a text. The filter then sees an empty one,
  // and the line is logged like any other.
  console.error(Object.create(null));
  console.log({ id: 7 });
  // The "donotlog" line left no trace, so the first thing shown is the cycle warning, which goes
  // to the console alone and bypasses the file.
  expect(shown[0]).toEqual(["warn", "Require cycle: a -> b"]);
  expect(lines).toEqual([
    `${TIME} [error] [VornixLogger] -> {}\n`,
    `${TIME} [info]  [VornixLogger] -> {"id":7}\n`,
  ]);
});

test("a release build writes nothing but what is meant for the console", async () => {
  const { LoggerLevel, logger, VornixLogger, shown, lines } = start({ development: false });
  // Asking for the lowest level changes nothing here, because console and file are both switched
  // off in a release build.
  new VornixLogger({ name: "Lamp", level: LoggerLevel.TRACE }).error("secret");
  console.error("secret");
  console.log("onlyconsole: started");
  expect(shown).toEqual([["log", "onlyconsole: started"]]);
  expect(lines).toEqual([]);
  await expect(logger.uploadLogs("halvo/", "logs.zip")).resolves.toBe("");
});
