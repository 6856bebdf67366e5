/*
 * Describes a sample room with most kinds of field and checks how far an odd value reaches: it
 * costs a field or a row, or the whole record where something required or an enumeration is
 * concerned.
 */
import { flag, number, oneOf, optionalPart, part, record, required, rows, text } from "./cloudRecords";

const RoomModel = record({
  id: required(text),
  name: text,
  heated: flag,
  climate: part(record({ target: number, mode: oneOf(["heat", "cool"]) })),
  window: optionalPart(record({ width: number })),
  lamps: rows(record({ id: required(text), name: text })),
});

/**
 * A part and a list are filled in when absent, whereas the optional window stays away.
 */
const bare = { climate: {}, lamps: [] };

it.each([
  ["a record without its optional fields", { id: "1" }, { id: "1", ...bare }],
  [
    "null in every field",
    { id: "1", name: null, climate: null, window: null, lamps: null },
    { id: "1", ...bare },
  ],
  [
    "plain values of other types",
    { id: "1", name: 3, heated: "yes", climate: "warm", lamps: {} },
    { id: "1", ...bare },
  ],
  [
    "an odd row and an odd field in the next",
    { id: "1", lamps: [{ name: "Hall" }, { id: "2", name: null }, null] },
    { id: "1", ...bare, lamps: [{ id: "2" }] },
  ],
])("reads %s", (_what, value, expected) => {
  // A null field is read as a key holding undefined, which toEqual treats like a missing key.
  expect(RoomModel.parse(value)).toEqual(expected);
});

// The unknown mode sits inside climate, and a part passes the error on, so the whole room is
// refused.
it.each([
  ["without what it needs", { name: "Hall" }],
  ["in a state that the app doesn't know", { id: "1", climate: { mode: "dry" } }],
])("refuses a record %s", (_what, value) => {
  expect(() => RoomModel.parse(value)).toThrow();
});
