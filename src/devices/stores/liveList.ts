import { observable } from "mobx";

interface LiveObject {
  readonly id: string;
  /** Ends what the object still has to do. */
  dispose(): void;
}

/**
 * Live objects in the order in which they came. Finding one by its id walks nothing, and who looks for an id is
 * told only when that id comes or goes.
 */
export class LiveList<Item extends LiveObject> {
  readonly items = observable.array<Item>([], { deep: false });
  private readonly byId = observable.map<string, Item>([], { deep: false });

  get(id: string): Item | undefined {
    return this.byId.get(id);
  }

  add(item: Item): void {
    this.byId.set(item.id, item);
    this.items.push(item);
  }

  /** Drops what doesn't pass and tells how many that were. */
  keep(passes: (item: Item) => boolean): number {
    const dropped = this.items.filter((item) => !passes(item));
    if (dropped.length === 0) return 0;
    for (const item of dropped) {
      this.byId.delete(item.id);
      item.dispose();
    }
    this.items.replace(this.items.filter((item) => this.byId.has(item.id)));
    return dropped.length;
  }

  clear(): void {
    this.keep(() => false);
  }
}
