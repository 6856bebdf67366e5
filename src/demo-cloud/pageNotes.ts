/*
 * Collects notes that pages leave in local storage until the cloud takes them. Adding and taking
 * share one queue, because both read a list before they change it and a note could get lost in
 * between.
 */
import { LocalStorage, type StoredValue } from "@/common/localStorage";
import { createQueue } from "@/common/queue";
import { keepPageNotes } from "@/platform/ownPages";

/** What the demo home's pages note for its cloud. */
type NoteList = "demoDashboardOrders" | "demoPreparedDevices";

const inOrder = createQueue();

/**
 * A failed read or a value that isn't a list counts as no notes.
 */
async function read(list: string): Promise<StoredValue[]> {
  const notes = await LocalStorage.get(list).catch(() => undefined);
  return Array.isArray(notes) ? notes : [];
}

keepPageNotes((list, note) => {
  inOrder(async () => LocalStorage.set(list, [...(await read(list)), note])).catch((error: unknown) =>
    console.warn("What a page noted is lost", error),
  );
});

/** The notes since the last time. */
export const takeNotes = (list: NoteList): Promise<unknown[]> =>
  inOrder(async () => {
    const notes = await read(list);
    if (notes.length > 0) await LocalStorage.remove(list);
    return notes;
  });
