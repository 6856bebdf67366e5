import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { Script } from "node:vm";

/** The app's code as plain JavaScript, as a release build has it before it is translated for the phones' engine. */
export class Bundle {
  readonly script: Script;
  private readonly code: string;

  constructor(folder: string, platform: string) {
    const scripts = join(folder, "_expo/static/js", platform);
    const file = readdirSync(scripts).find((name) => name.endsWith(".js"));
    if (!file) throw new Error(`There is no plain bundle in ${scripts}`);
    this.code = readFileSync(join(scripts, file), "utf8");
    this.script = new Script(this.code, { filename: `${platform}.js` });
  }

  /** The number of the module that exports something under this name. */
  findModule(name: string): number {
    const start = this.code.indexOf(`Object.defineProperty(exports, "${name}"`);
    // Each module ends with its number and those that it needs.
    const [, id] = (start >= 0 && /\n\},(\d+),\[/.exec(this.code.slice(start))) || [];
    if (!id) throw new Error(`The app exports no "${name}"`);
    return Number(id);
  }
}
