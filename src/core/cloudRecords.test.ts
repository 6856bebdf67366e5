import { z } from "zod";
import { flag, number, optionalPart, part, rows, text } from "./cloudRecords";

const RoomModel = z.object({
  id: z.string(),
  name: text,
  heated: flag,
  climate: part(z.object({ target: number, mode: z.enum(["heat", "cool"]).optional() })),
  window: optionalPart(z.object({ width: number })),
  lamps: rows(z.object({ id: z.string(), name: text })),
});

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
])("reads %s", (_what, record, expected) => {
  expect(RoomModel.parse(record)).toEqual(expected);
});

it.each([
  ["without what it needs", { name: "Hall" }],
  ["in a state that the app doesn't know", { id: "1", climate: { mode: "dry" } }],
])("refuses a record %s", (_what, record) => {
  expect(RoomModel.safeParse(record).success).toBe(false);
});
