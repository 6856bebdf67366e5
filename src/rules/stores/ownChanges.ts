import { observable, runInAction } from "mobx";

type Change<Item> = (item: Item) => Item;

/**
 * What the user has changed and the cloud has yet to accept. Each change says what it does to an item, whatever others
 * make of that meanwhile, so that it can be laid over any list that the cloud gives, and taken away again alone.
 */
export class OwnChanges<Item> {
  private readonly changes = observable.array<{ id: string; change: Change<Item> }>([], { deep: false });

  constructor(private readonly idOf: (item: Item) => string) {}

  /** Shows a change until the returned function is called. */
  show(id: string, change: Change<Item>): () => void {
    const shown = { id, change };
    runInAction(() => this.changes.push(shown));
    return () => runInAction(() => void this.changes.remove(shown));
  }

  over(items: readonly Item[]): readonly Item[] {
    if (this.changes.length === 0) return items;
    return items.map((item) =>
      this.changes
        .filter(({ id }) => id === this.idOf(item))
        .reduce((changed, { change }) => change(changed), item),
    );
  }

  clear(): void {
    runInAction(() => this.changes.clear());
  }
}
