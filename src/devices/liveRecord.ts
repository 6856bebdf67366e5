import {
  compareIdentity,
  createAtom,
  type IAtom,
  type IEqualsComparer,
  _isComputingDerivation as isComputingDerivation,
  runInAction,
} from "mobx";

/** Notices who reads a field, and tells them when it has changed. */
class Readers<T extends object> implements ProxyHandler<T> {
  private atoms: Map<PropertyKey, IAtom> | undefined;

  get(values: T, name: PropertyKey): unknown {
    if (isComputingDerivation()) this.atomOf(name).reportObserved();
    return Reflect.get(values, name);
  }

  set(): boolean {
    return false;
  }

  deleteProperty(): boolean {
    return false;
  }

  tell(changed: readonly PropertyKey[]): void {
    const { atoms } = this;
    if (!atoms) return;
    runInAction(() => {
      for (const name of changed) atoms.get(name)?.reportChanged();
    });
  }

  private atomOf(name: PropertyKey): IAtom {
    this.atoms ??= new Map();
    const atom = this.atoms.get(name) ?? createAtom(String(name));
    this.atoms.set(name, atom);
    return atom;
  }
}

/**
 * A plain record whose fields tell who reads them when they change. A field that nobody ever watched costs
 * nothing, which keeps a household of a thousand devices, with sixty fields each, quick to make and small.
 */
export class LiveRecord<T extends object> {
  /** For reading; changes go through `assign`, which replaces the values of whole fields. */
  readonly fields: Readonly<T>;
  private readonly values: T;
  private readonly readers = new Readers<T>();

  constructor(
    initial: T,
    private readonly equals: IEqualsComparer<unknown> = compareIdentity,
  ) {
    this.values = { ...initial };
    this.fields = new Proxy(this.values, this.readers);
  }

  /** Fields that keep their value tell nobody. */
  assign(changes: Partial<T>): void {
    const changed = Object.keys(changes).filter(
      (name) => !this.equals(Reflect.get(this.values, name), Reflect.get(changes, name)),
    );
    for (const name of changed) Reflect.set(this.values, name, Reflect.get(changes, name));
    this.readers.tell(changed);
  }
}
