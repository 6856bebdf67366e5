import type { MovedDevice } from "@/auth/stores/types";
import { isRecord } from "@/common/isRecord";
import { layOver } from "@/common/layOver";
import type { PlacedTile } from "../types";

/** What the phone keeps of an account's dashboard. */
export interface KeptDashboard {
  readonly tiles: readonly PlacedTile[];
  /** Of the location that its user has chosen; empty until he does. */
  readonly selection: string;
  readonly moves: readonly MovedDevice[];
}

/** Half of one place and half of another would be one where nobody has put the tile. */
const UNITS = ["place", "sideways"];

const withPlaces = ({ tiles, ...rest }: KeptDashboard) => ({
  ...rest,
  tiles: tiles.map(({ id, x, y, page, w, h, ...tile }) => ({ id, place: { x, y, page, w, h }, ...tile })),
});

const identify = (row: unknown) => (isRecord(row) ? String(row.id ?? row.deviceId) : undefined);

/** The newest dashboard with only what has changed in this tab of the browser between `before` and `after`. */
export function withOwnChange(
  newest: KeptDashboard,
  before: KeptDashboard,
  after: KeptDashboard,
): KeptDashboard {
  const isMoving = ({ moves }: KeptDashboard, { data }: PlacedTile) =>
    moves.some(({ deviceId }) => deviceId === data.id);
  // Another tab has found them their places, and its user may have changed that since.
  const arrived = after.tiles.filter((tile) => isMoving(before, tile) && !isMoving(newest, tile));
  const known = { ...before, tiles: [...before.tiles, ...arrived] };
  const { tiles, ...rest } = layOver(withPlaces(newest), withPlaces(known), withPlaces(after), {
    identify,
    units: UNITS,
    keepsRemoved: true,
  });
  const merged = tiles.map(({ id, place, ...tile }) => ({ id, ...place, ...tile }));
  // Newcomers come last, so that the grid finds them a place beside those who are there.
  const homes = new Map(newest.tiles.map(({ id, locationId }) => [id, locationId]));
  const isNew = ({ id, locationId }: PlacedTile) => homes.get(id) !== locationId;
  return { ...rest, tiles: [...merged.filter((tile) => !isNew(tile)), ...merged.filter(isNew)] };
}
