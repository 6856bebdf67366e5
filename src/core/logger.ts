import { isDevBuild } from "@/common/buildInfo";
import { isCancelledError } from "@/common/deferred";
import { FileLogger } from "@/common/fileLogger";
import { isEmulator } from "@/platform/deviceInfo";
import { onUncaughtError } from "@/platform/uncaughtErrors";

export enum LoggerLevel {
  TRACE = 1,
  DEBUG = 2,
  INFO = 3,
  WARN = 4,
  ERROR = 5,
  OFF = 80,
}

type Write = (...args: unknown[]) => void;

/** Edits the items of a line in place, in place of the standard time, level and name. */
type LogFormatter = (items: unknown[], level: LoggerLevel, logger: VornixLogger) => void;

interface LoggerOptions {
  name?: string;
  level?: LoggerLevel;
  silent?: boolean;
  formatter?: LogFormatter;
}

const development = isDevBuild();

/** The console as the platform made it; the global one is rerouted below. */
const platformConsole = {
  log: console.log.bind(console),
  debug: console.debug.bind(console),
  info: console.info.bind(console),
  warn: console.warn.bind(console),
  error: console.error.bind(console),
  trace: (console.trace ?? console.log).bind(console),
};

const consoleByLevel: Partial<Record<LoggerLevel, Write>> = {
  [LoggerLevel.TRACE]: platformConsole.trace,
  [LoggerLevel.DEBUG]: platformConsole.debug,
  [LoggerLevel.INFO]: platformConsole.info,
  [LoggerLevel.WARN]: platformConsole.warn,
  [LoggerLevel.ERROR]: platformConsole.error,
};

/** One log file and one look at the device serve all loggers. */
let file: FileLogger | undefined;
let onEmulator = false;

function setUpFile(): void {
  if (file) return;
  isEmulator().then(
    (answer) => {
      onEmulator = answer;
    },
    () => undefined,
  );
  const complain = (error: unknown) => platformConsole.error("Failed to set up file logger: ", error);
  try {
    file = new FileLogger({ maxSize: 2_097_152, backups: 3, folder: "vornix-logs" });
    file.init().catch(complain);
  } catch (error) {
    complain(error);
  }
}

function toText(item: unknown): string {
  if (typeof item === "string") return item;
  // JSON knows nothing of an error's message.
  if (item instanceof Error) return item.stack ?? String(item);
  try {
    return JSON.stringify(item) ?? String(item);
  } catch {
    return String(item);
  }
}

/** A named log. Development builds write to the console and to a file that can be uploaded, release builds nothing. */
export class VornixLogger {
  readonly name: string | undefined;
  private level: LoggerLevel;
  private readonly silent: boolean;
  private consoleEnabled = development;
  private fileEnabled = development;
  private readonly formatter: LogFormatter;

  constructor({
    name,
    level = LoggerLevel.DEBUG,
    silent = false,
    formatter = prefixLine,
  }: LoggerOptions = {}) {
    this.name = name;
    this.level = development ? level : LoggerLevel.ERROR;
    this.silent = silent;
    this.formatter = formatter;
    if (development) setUpFile();
  }

  // Arrow functions, so that a method can be handed on as a callback.
  readonly trace: Write = (...args) => this.write(LoggerLevel.TRACE, args);
  readonly debug: Write = (...args) => this.write(LoggerLevel.DEBUG, args);
  readonly info: Write = (...args) => this.write(LoggerLevel.INFO, args);
  readonly log: Write = this.info;
  readonly warn: Write = (...args) => this.write(LoggerLevel.WARN, args);
  readonly error: Write = (...args) => this.write(LoggerLevel.ERROR, args);

  setLevel(level: LoggerLevel): void {
    this.level = level;
  }

  setConsoleEnabled(enabled: boolean): void {
    this.consoleEnabled = enabled;
  }

  setFileEnabled(enabled: boolean): void {
    this.fileEnabled = enabled;
  }

  /** Packs the log file and uploads it; the empty text when there is none. */
  uploadLogs(prefix: string, fileName: string): Promise<string> {
    if (!this.fileEnabled || !file) return Promise.resolve("");
    return file.compressAndUploadLogs(prefix, fileName);
  }

  private write(level: LoggerLevel, args: unknown[]): void {
    if (this.silent || level < this.level) return;
    // So nobody who logs a failure has to ask whether it is one.
    if (args.some(isCancelledError)) return;
    if (this.consoleEnabled) {
      const writeToConsole = consoleByLevel[level] ?? platformConsole.log;
      writeToConsole(...this.format(level, args));
    }
    if (this.fileEnabled && !onEmulator) file?.append(`${this.format(level, args).map(toText).join(" ")}\n`);
  }

  private format(level: LoggerLevel, args: unknown[]): unknown[] {
    const items = [...args];
    this.formatter(items, level, this);
    return items;
  }
}

function prefixLine(items: unknown[], level: LoggerLevel, { name }: VornixLogger): void {
  const tag = `[${LoggerLevel[level].toLowerCase()}]`.padEnd(7);
  items.unshift(`[${new Date().toISOString()}]`, tag, ...(name ? [`[${name}] ->`] : []));
}

/** The log of modules without one of their own, and of whatever is written to the console. */
export const logger = new VornixLogger({ name: "VornixLogger" });

function joined(args: unknown[]): string {
  try {
    return args.join(",");
  } catch {
    // A symbol, or a record without a text form.
    return "";
  }
}

/** Routes have callbacks among their parameters, and nobody stores those. */
const MEANT = "Non-serializable values were found in the navigation state";

function rerouteConsole(): void {
  const routes = {
    log: logger.info,
    debug: logger.debug,
    info: logger.info,
    warn: logger.warn,
    error: logger.error,
  };
  for (const method of ["log", "debug", "info", "warn", "error"] as const) {
    console[method] = (...args: unknown[]) => {
      const text = joined(args);
      if (text.includes("donotlog") || text.includes(MEANT)) return;
      const toConsole = text.includes("onlyconsole") || text.includes("Require cycle:");
      const write: Write = toConsole ? platformConsole[method] : routes[method];
      write(...args);
    };
  }
}

function logUncaughtErrors(): void {
  onUncaughtError((error, isFatal) => {
    if (isFatal) logger.error("Handled a fatal exception:", error);
    else logger.warn("Handled an exception:", error);
  });
}

rerouteConsole();
if (development) logUncaughtErrors();
