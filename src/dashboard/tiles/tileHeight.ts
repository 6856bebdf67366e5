import { createContext } from "react";

/** In points; whoever draws a tile says it. */
export const TileHeight = createContext(Number.POSITIVE_INFINITY);
