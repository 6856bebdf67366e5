import { Engine } from "./engine";
import { createNativeSide } from "./nativeSide";
import { EventEmitter } from "./packages/expoObjects";
import type { Phone } from "./phone";
import { createRenderer, findViews, type View } from "./views";

const FRAME_MS = 16;

type Callable = Record<string, (...args: unknown[]) => unknown>;

/** The app from its start to its end, on an engine of its own. */
export class App {
  readonly engine: Engine;
  views: View[] = [];
  isRunning = true;
  /** What happens on the phone, for the native code that tells the app of it. */
  readonly system = new EventEmitter();
  private readonly timers = new Set<number>();
  private readonly callable = new Map<string, () => Callable>();
  private readonly nativeSide: ReturnType<typeof createNativeSide>;
  /** Of the views those that are told when they come and go. */
  private living: View[] = [];
  private dispatch: (handle: unknown, event: string, details: object) => void = () => undefined;

  constructor(private readonly phone: Phone) {
    this.engine = new Engine(phone.clock);
    const { global } = this.engine;
    this.nativeSide = createNativeSide(phone, this);
    const { command, expo, react } = this.nativeSide;
    Object.assign(global, {
      global,
      ...this.createTimers(),
      expo,
      HermesInternal: { hasPromise: () => true },
      nativeFabricUIManager: createRenderer({
        onCommand: command,
        onDrawn: (views) => this.draw(views),
        onReady: (handler) => {
          this.dispatch = handler;
        },
      }),
      nativeLoggingHook: () => undefined,
      nativeModuleProxy: react,
      nativePerformanceNow: () => phone.clock.now,
      RN$Bridgeless: true,
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({
        NativeProps: {},
        bubblingEventTypes: {},
        directEventTypes: {},
      }),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
      RN$notifyOfFatalException: () => undefined,
      RN$registerCallableModule: (name: string, create: () => Callable) => this.callable.set(name, create),
      __nativeComponentRegistry__hasComponent: () => true,
    });
    this.run(() => {
      this.engine.run(phone.bundle.script);
      this.module("AppRegistry").runApplication("main", { rootTag: 11, initialProps: {} }, 0);
    });
  }

  private createTimers() {
    const start =
      (repeats: boolean) =>
      (call: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) =>
        this.startTimer(() => call(...args), ms, repeats);
    const stop = (timer?: number) => this.phone.clock.stop(timer);
    return {
      setTimeout: start(false),
      setInterval: start(true),
      clearTimeout: stop,
      clearInterval: stop,
      requestAnimationFrame: (call: (time: number) => void) =>
        this.startTimer(() => call(this.phone.clock.now), FRAME_MS),
      cancelAnimationFrame: stop,
    };
  }

  private startTimer(call: () => void, ms?: number, repeats = false): number {
    const { phone } = this;
    const timer = phone.clock.start(() => this.run(call), ms, { repeats, isHeld: () => phone.isAppAsleep });
    this.timers.add(timer);
    return timer;
  }

  end(): void {
    this.isRunning = false;
    this.views = [];
    for (const timer of this.timers) this.phone.clock.stop(timer);
  }

  /** Calls the app. What it doesn't catch ends it. */
  run(call: () => void): void {
    if (!this.isRunning) return;
    try {
      call();
    } catch (error) {
      this.phone.crash(error);
    }
  }

  /** Native code's own timer: it also runs while the app sleeps. */
  later(ms: number, call: () => void): void {
    this.phone.clock.start(() => this.run(call), ms);
  }

  /** What a module of the bundle exports, for what no user can press. */
  read(name: string): unknown {
    const { __r: load } = this.engine.global;
    return Reflect.get(load(this.phone.bundle.findModule(name)), name);
  }

  private module(name: string): Callable {
    const create = this.callable.get(name);
    if (!create) throw new Error(`The app has no module ${name} for native code`);
    return create();
  }

  /** Calls a module that the app has for native code. */
  call(module: string, name: string, ...args: unknown[]): void {
    this.run(() => this.module(module)[name](...args.map((one) => this.engine.adopt(one))));
  }

  /** Tells the app's listeners of an event. */
  emit(event: string, ...details: unknown[]): void {
    this.call("RCTDeviceEventEmitter", "emit", event, ...details);
  }

  /** Tells the app what happened to a view, such as "topTouchStart". */
  tell(view: View, event: string, details: object = {}): void {
    this.run(() => this.dispatch(view.handle, event, { target: view.tag, ...details }));
  }

  private draw(views: View[]): void {
    this.views = views;
    const kinds = this.nativeSide.views;
    const before = this.living;
    const isAlive = ({ name, props }: View) => Boolean(kinds[name]?.appear) && props.visible !== false;
    this.living = findViews(views, isAlive);
    const without = (some: View[], others: View[]) => {
      const tags = new Set(others.map(({ tag }) => tag));
      return some.filter(({ tag }) => !tags.has(tag));
    };
    for (const view of without(this.living, before)) kinds[view.name]?.appear?.(view);
    for (const view of without(before, this.living)) kinds[view.name]?.disappear?.(view);
  }
}
