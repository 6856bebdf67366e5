import { useSyncExternalStore } from "react";

/** What waits to be shown, the oldest first. */
export class WaitingLine<Item> {
  private items: readonly Item[] = [];
  private readonly watchers = new Set<() => void>();

  private set(items: readonly Item[]): void {
    this.items = items;
    for (const watcher of this.watchers) watcher();
  }

  private readonly watch = (onChange: () => void) => {
    this.watchers.add(onChange);
    return () => void this.watchers.delete(onChange);
  };

  add(item: Item): void {
    this.set([...this.items, item]);
  }

  endFirst(): void {
    this.set(this.items.slice(1));
  }

  endAll(): void {
    this.set([]);
  }

  useFirst(): Item | undefined {
    return useSyncExternalStore(this.watch, () => this.items[0]);
  }
}
