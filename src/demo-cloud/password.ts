/*
 * Computes SHA-256 in plain, synchronous code and uses it to store and check salted passwords. The
 * constants are derived from prime numbers once, when the module loads; `sha256` pads the text and
 * feeds it to `addBlock` in blocks of 64 bytes, each starting from the state that the last one
 * left.
 */
import { newId } from "./ids";

const isPrime = (value: number) => {
  for (let factor = 2; factor * factor <= value; factor += 1) if (value % factor === 0) return false;
  return true;
};

const primes: number[] = [];
for (let value = 2; primes.length < 64; value += 1) if (isPrime(value)) primes.push(value);

/**
 * The first 32 bits after the point, as a signed integer: the root of 2 is 1.41421356…, which
 * gives 0x6a09e667.
 */
const firstFractionBits = (value: number) => Math.floor((value - Math.floor(value)) * 0x100000000) | 0;
const START = primes.slice(0, 8).map((prime) => firstFractionBits(Math.sqrt(prime)));
const CONSTANTS = primes.map((prime) => firstFractionBits(Math.cbrt(prime)));

/**
 * Rotates to the right within 32 bits.
 */
const turn = (value: number, bits: number) => (value >>> bits) | (value << (32 - bits));

function addBlock(state: readonly number[], block: DataView, offset: number): number[] {
  const words: number[] = [];
  for (let index = 0; index < 64; index += 1) {
    if (index < 16) {
      words.push(block.getInt32(offset + 4 * index));
      continue;
    }
    const near = words[index - 2];
    const far = words[index - 15];
    const mixedNear = turn(near, 17) ^ turn(near, 19) ^ (near >>> 10);
    const mixedFar = turn(far, 7) ^ turn(far, 18) ^ (far >>> 3);
    words.push((words[index - 16] + mixedFar + words[index - 7] + mixedNear) | 0);
  }
  let [a, b, c, d, e, f, g, h] = state;
  for (const [index, word] of words.entries()) {
    const choice = (e & f) ^ (~e & g);
    // The sum may outgrow 32 bits but stays exact as a double, so cutting it with `| 0` can wait
    // until the end of the round.
    const first = h + (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) + choice + CONSTANTS[index] + word;
    const majority = (a & b) ^ (a & c) ^ (b & c);
    const second = (turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + majority;
    // The right side is read in full before anything is assigned, so each letter gets its
    // neighbour's old value.
    [h, g, f, e, d, c, b, a] = [g, f, e, (d + first) | 0, c, b, a, (first + second) | 0];
  }
  return [a, b, c, d, e, f, g, h].map((value, index) => (value + state[index]) | 0);
}

/** SHA-256 in hexadecimal digits. The platform's own answers late, and not at all on a page without encryption. */
export function sha256(text: string): string {
  const bytes = new TextEncoder().encode(text);
  // The 9 bytes are the 0x80 mark and the 64-bit length. 55 bytes of text still fit one block; 56
  // need two.
  const message = new Uint8Array(64 * Math.ceil((bytes.length + 9) / 64));
  message.set(bytes);
  message[bytes.length] = 0x80;
  const view = new DataView(message.buffer);
  // The length is in bits and big-endian, 24 for "abc". The upper half of its field stays 0, which
  // holds for texts below 512 MB.
  view.setUint32(message.length - 4, 8 * bytes.length);
  let state = START;
  for (let offset = 0; offset < message.length; offset += 64) state = addBlock(state, view, offset);
  // `>>> 0` makes negative words unsigned, and the padding keeps leading zeros, so there are
  // always 64 digits.
  return state.map((value) => (value >>> 0).toString(16).padStart(8, "0")).join("");
}

const withSalt = (salt: string, password: string) => `${salt}:${sha256(salt + password)}`;

/** What the cloud keeps of a password. */
export const hashPassword = (password: string): string => withSalt(newId(), password);

/**
 * Hashes again with the salt that stands before the colon. A stored value without a colon never
 * matches, as the rebuilt one has one.
 */
export const isPassword = (password: string, hash: string): boolean =>
  withSalt(hash.slice(0, hash.indexOf(":")), password) === hash;
