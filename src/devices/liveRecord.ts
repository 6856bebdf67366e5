import {
  compareIdentity,
  createAtom,
  type IAtom,
  type IEqualsComparer,
  _isComputingDerivation as isComputingDerivation,
  runInAction,
} from "mobx";

/**
 * A plain record whose fields tell who reads them when they change. A field that nobody ever watched costs
 * nothing, which keeps a household of a thousand devices, with sixty fields each, quick to make and small.
 */
export class LiveRecord<T extends object> {
  /** For reading; changes go through `assign`, which replaces the values of whole fields. */
  readonly fields: Readonly<T>;
  private readonly values: T;
  private watched: Map<PropertyKey, IAtom> | undefined;

  constructor(
    initial: T,
    private readonly equals: IEqualsComparer<unknown> = compareIdentity,
  ) {
    this.values = { ...initial };
    this.fields = new Proxy(this.values, {
      get: (values, name) => {
        if (isComputingDerivation()) this.watch(name);
        return Reflect.get(values, name);
      },
      set: () => false,
      deleteProperty: () => false,
    });
  }

  /** Fields that keep their value tell nobody. */
  assign(changes: Partial<T>): void {
    const changed = Object.keys(changes).filter(
      (name) => !this.equals(Reflect.get(this.values, name), Reflect.get(changes, name)),
    );
    for (const name of changed) Reflect.set(this.values, name, Reflect.get(changes, name));
    const { watched } = this;
    if (!watched) return;
    runInAction(() => {
      for (const name of changed) watched.get(name)?.reportChanged();
    });
  }

  private watch(name: PropertyKey): void {
    this.watched ??= new Map();
    let atom = this.watched.get(name);
    if (!atom) {
      atom = createAtom(String(name));
      this.watched.set(name, atom);
    }
    atom.reportObserved();
  }
}
