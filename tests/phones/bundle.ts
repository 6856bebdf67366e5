import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { Script } from "node:vm";

interface Asset {
  httpServerLocation: string;
  name: string;
  scales: number[];
  type: string;
}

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

  /** Where the files that come with the app are in it: "assets/src/content/…/driveway@3x.png". */
  get assets(): string[] {
    return [...this.code.matchAll(/\.registerAsset\((\{[^}]*\})\)/g)].map(([, text]) => {
      const { httpServerLocation: folder, name, scales, type }: Asset = JSON.parse(text);
      return `${folder.slice(1)}/${name}${scales[0] === 1 ? "" : `@${scales[0]}x`}.${type}`;
    });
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
