import vm from "node:vm";
import type { DemoControls } from "@/demo-cloud/controls";
import type { Clock } from "./clock";

/** What Node knows and the phones' engine doesn't, by whose it is. A package that leans on it ends the app. */
const LACKING: Record<string, readonly string[]> = {
  globalThis: ["Atomics", "Iterator", "SharedArrayBuffer", "WebAssembly"],
  Intl: [
    "DisplayNames",
    "DurationFormat",
    "ListFormat",
    "Locale",
    "PluralRules",
    "RelativeTimeFormat",
    "Segmenter",
    "supportedValuesOf",
  ],
  Array: ["fromAsync"],
  "Array.prototype": ["toReversed", "toSorted", "toSpliced", "with"],
  "Object.getPrototypeOf(Uint8Array.prototype)": ["toReversed", "toSorted", "with"],
  // What all iterators have in common.
  "Object.getPrototypeOf(Object.getPrototypeOf([].values()))": [
    "drop",
    "every",
    "filter",
    "find",
    "flatMap",
    "forEach",
    "map",
    "reduce",
    "some",
    "take",
    "toArray",
  ],
  Map: ["groupBy"],
  Object: ["groupBy"],
  Promise: ["try", "withResolvers"],
  "Set.prototype": [
    "difference",
    "intersection",
    "isDisjointFrom",
    "isSubsetOf",
    "isSupersetOf",
    "symmetricDifference",
    "union",
  ],
  "String.prototype": ["isWellFormed", "toWellFormed"],
};

/** Lets the engine's dates follow a clock. */
const FOLLOW = `(now) => {
  const Real = Date;
  globalThis.Date = new Proxy(Real, {
    construct: (target, args, made) => Reflect.construct(target, args.length > 0 ? args : [now()], made),
    apply: () => new Date().toString(),
    get: (target, key) => (key === "now" ? now : Reflect.get(target, key)),
  });
}`;

/** The global object of an engine, as far as the phone itself needs it. */
interface EngineGlobal {
  Array: ArrayConstructor;
  Error: ErrorConstructor;
  Object: ObjectConstructor;
  Promise: PromiseConstructor;
  Uint8Array: Uint8ArrayConstructor;
  /** What the bundle loads its modules with. */
  __r(module: number): object;
  demoCloud: DemoControls;
}

const isPlain = (value: object) => Object.getPrototypeOf(value) === Object.prototype;

/** The language and hardly anything else: no timers, no console, none of what browsers and Node add. */
export class Engine {
  private readonly context = vm.createContext({});
  readonly global: EngineGlobal = vm.runInContext("globalThis", this.context);

  constructor(clock: Clock) {
    for (const [owner, names] of Object.entries(LACKING)) {
      const target: object = vm.runInContext(owner, this.context);
      for (const name of names) Reflect.deleteProperty(target, name);
    }
    vm.runInContext(FOLLOW, this.context)(() => clock.now);
    Object.assign(this.global, { atob, btoa, TextEncoder });
  }

  run(script: vm.Script): void {
    script.runInContext(this.context);
  }

  /** What native code hands over, made of the engine's own records, lists, promises and errors. */
  adopt(value: unknown): unknown {
    const { Array: List, Error: Failure, Object: Plain, Promise: Wait, Uint8Array: Bytes } = this.global;
    if (typeof value !== "object" || value === null) return value;
    if (value instanceof Promise)
      return new Wait((resolve, reject) => {
        value.then(
          (answer) => resolve(this.adopt(answer)),
          (error) => reject(this.adopt(error)),
        );
      });
    if (value instanceof Error) return Object.assign(new Failure(value.message), value);
    if (Array.isArray(value)) return List.from(value, (item) => this.adopt(item));
    if (value instanceof Uint8Array) return new Bytes(value);
    if (!isPlain(value)) return value;
    return Plain.fromEntries(Object.entries(value).map(([name, part]) => [name, this.adopt(part)]));
  }
}
