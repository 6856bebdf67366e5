import { z } from "zod";
import type { PlacedTile } from "../types";

const cell = z.int().min(0);
const span = z.int().min(1);

/** A tile as the phone keeps it. Older versions of the app named the device or scene in fields of their own. */
export const TileModel = z.object({
  id: z.string().min(1),
  x: cell,
  y: cell,
  page: cell,
  w: span,
  h: span,
  data: z
    .looseObject({
      created: z.string().default(""),
      id: z.string().default(""),
      vornixDeviceId: z.string().optional(),
      vornixSceneId: z.string().optional(),
      type: z.string(),
      props: z.record(z.string(), z.unknown()).default({}),
    })
    .transform(({ vornixDeviceId, ...data }) => ({
      ...data,
      id: vornixDeviceId || data.vornixSceneId || data.id,
    })),
  locationId: z.string().optional(),
});

/** Passes over damaged records and repeated ids; tiles that name no location go to `homeId`. */
export function readStoredTiles(stored: unknown, homeId: string): PlacedTile[] {
  const tiles = new Map<string, PlacedTile>();
  for (const record of Array.isArray(stored) ? stored : []) {
    const { data: tile } = TileModel.safeParse(record);
    if (tile?.data.id && !tiles.has(tile.id))
      tiles.set(tile.id, { ...tile, locationId: tile.locationId ?? homeId });
  }
  return [...tiles.values()];
}

const MovedDevicesModel = z.array(z.object({ deviceId: z.string(), locationId: z.string() })).catch([]);

export const readStoredMoves = (stored: unknown) => MovedDevicesModel.parse(stored);
