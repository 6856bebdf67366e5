import type { App } from "./app";
import { packages } from "./packages";
import { absent } from "./packages/absent";
import { EventEmitter, SharedObject, SharedRef } from "./packages/expoObjects";
import type { Modules, NativeView } from "./packages/types";
import type { Phone } from "./phone";
import type { View } from "./views";

/** What the engine and the app look for in any object, such as whether it can be awaited. */
const LOOKED_FOR = new Set<string | symbol>(["$$typeof", "prototype", "then", "toJSON"]);

const isClass = (value: object) => /^class\b/.test(Function.prototype.toString.call(value));

/** Each of Expo's modules tells its name, and whoever listens of its events. */
const toExpoModule = (name: string, module: object) =>
  Object.assign(module instanceof EventEmitter ? module : new EventEmitter(), module, {
    __expo_module_name__: name,
    // The functions of its views.
    ViewPrototypes: {},
  });

/** All that the app finds of the phone. What no stand-in has fails the run, whether or not the app does without it. */
export function createNativeSide(phone: Phone, app: App) {
  const halves = packages.map((create) => create(phone, app));
  const modules: Modules = Object.assign({}, ...halves.map((half) => half.modules));
  const expoModules: Modules = Object.assign({}, ...halves.map((half) => half.expoModules));
  for (const [name, module] of Object.entries(expoModules))
    if (module) expoModules[name] = toExpoModule(name, module);
  const views: Record<string, NativeView | undefined> = Object.assign(
    {},
    ...halves.map((half) => half.views),
  );
  // The app looks for Expo's modules among the others as well.
  const known = new Set([...absent, ...Object.keys(modules), ...Object.keys(expoModules)]);

  function miss(what: string): undefined {
    phone.note(new Error(`The app wants ${what}: is it there on a phone? See tests/phones/packages`));
  }

  /** Native code may call the functions that it is handed at any time. */
  const lend = (value: unknown) =>
    typeof value === "function"
      ? (...details: unknown[]) => {
          const own = details.map((one) => app.engine.adopt(one));
          app.run(() => Reflect.apply(value, undefined, own));
        }
      : value;

  /** Lets nobody read what an object hasn't got, nor what the objects of a class haven't. */
  const guard = <Guarded extends object>(guarded: Guarded, name: string): Guarded =>
    new Proxy(guarded, {
      construct: (_, args, own) => guard(Reflect.construct(Object(guarded), args, own), name),
      get(target, key, receiver) {
        if (typeof key === "string" && !(key in target) && !LOOKED_FOR.has(key)) miss(`${name}.${key}`);
        return Reflect.get(target, key, receiver);
      },
    });

  function read(module: object, key: string): unknown {
    const value: unknown = Reflect.get(module, key);
    if (typeof value === "function" && isClass(value)) return guard(value, key);
    if (typeof value !== "function") return app.engine.adopt(value);
    return (...args: unknown[]) => {
      try {
        return app.engine.adopt(Reflect.apply(value, module, args.map(lend)));
      } catch (error) {
        throw app.engine.adopt(error);
      }
    };
  }

  /** The parts of an object, made when they are first read. */
  function lazily(whole: object, make: (key: string) => unknown): object {
    const made = new Map<string, unknown>();
    return new Proxy(whole, {
      get(_, key) {
        if (typeof key === "symbol" || LOOKED_FOR.has(key)) return undefined;
        if (!made.has(key)) made.set(key, make(key));
        return made.get(key);
      },
    });
  }

  const offer = (offered: Modules) =>
    lazily(offered, (name) => {
      const module = offered[name];
      if (module)
        return lazily(module, (key) =>
          key in module ? read(module, key) : miss(`${name}.${key} of native code`),
        );
      return known.has(name) ? undefined : miss(`the native module ${name}`);
    });

  return {
    react: offer(modules),
    expo: {
      EventEmitter,
      NativeModule: EventEmitter,
      SharedObject,
      SharedRef,
      getViewConfig: () => ({ directEventTypes: {}, validAttributes: {} }),
      modules: offer(expoModules),
      reloadAppAsync: async () => phone.restart(),
    },
    views,
    command(view: View, name: string, args: unknown[]) {
      const act = views[view.name]?.commands?.[name];
      if (act) Reflect.apply(act, undefined, [view, ...args]);
      else miss(`"${name}" of a view ${view.name}`);
    },
  };
}
