import {
  integer,
  lenient,
  looseRecord,
  type Model,
  part,
  record,
  required,
  rows,
  text,
  withDefault,
} from "@/core/cloudRecords";
import type { PlacedTile } from "../types";

const atLeast = (least: number): Model<number> => ({
  parse(value) {
    const read = required(integer).parse(value);
    if (read < least) throw new RangeError(`below ${least}`);
    return read;
  },
});
const cell = atLeast(0);
const span = atLeast(1);

const place = { x: cell, y: cell, page: cell, w: span, h: span };

/** A tile as the phone keeps it. Older versions of the app named the device or scene in fields of their own. */
const TileModel = record({
  id: required(text),
  ...place,
  sideways: lenient(record(place)),
  data: looseRecord({
    created: withDefault(text, ""),
    id: text,
    vornixDeviceId: text,
    vornixSceneId: text,
    type: required(text),
    props: part(looseRecord({})),
  }),
  locationId: text,
});
const StoredTileModel = lenient(TileModel);

/** Passes over damaged records and repeated ids; tiles that name no location go to `homeId`. */
export function readStoredTiles(stored: unknown, homeId: string): PlacedTile[] {
  const tiles = new Map<string, PlacedTile>();
  for (const entry of Array.isArray(stored) ? stored : []) {
    const tile = StoredTileModel.parse(entry);
    if (!tile?.id || tiles.has(tile.id)) continue;
    const { vornixDeviceId, ...data } = tile.data;
    const id = vornixDeviceId || data.vornixSceneId || data.id;
    if (id) tiles.set(tile.id, { ...tile, data: { ...data, id }, locationId: tile.locationId ?? homeId });
  }
  return [...tiles.values()];
}

const MovedDevicesModel = rows(record({ deviceId: required(text), locationId: required(text) }));

export const readStoredMoves = (stored: unknown) => MovedDevicesModel.parse(stored);
