const hex = (part: number) =>
  Math.floor(part * 0x100000000)
    .toString(16)
    .padStart(8, "0");

/**
 * 24 hexadecimal digits, the first eight of them the time of creation in seconds, as the cloud's ids are. The next tell
 * the part of the second, so that ids are in the order of their creation. The last are `tail`.
 */
export function idAt(time: number, tail: string): string {
  const seconds = time / 1000;
  return Math.floor(seconds).toString(16) + hex(seconds % 1) + tail;
}

let newest = { time: 0, count: 0 };

/** Ids of one millisecond are in their order too: a rule may undo at once what set it off. */
export function newId(): string {
  const time = Date.now();
  newest = { time, count: time === newest.time ? newest.count + 1 : 0 };
  return idAt(time + newest.count / 1000, hex(Math.random()));
}

/** The same id for the same words, so that the demo home looks the same in every browser. */
export function fixedId(words: string): string {
  let hash = 0x811c9dc5;
  const digits = (salt: string) => {
    for (const character of salt + words) hash = Math.imul(hash ^ character.charCodeAt(0), 0x01000193) >>> 0;
    return hash.toString(16).padStart(8, "0");
  };
  return `66${digits("a").slice(2)}${digits("b")}${digits("c")}`;
}
