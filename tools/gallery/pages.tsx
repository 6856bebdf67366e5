import type { ComponentType } from "react";
import { basics } from "./basics";
import { cards } from "./cards";
import { charts } from "./charts";
import { controls } from "./controls";
import { fields } from "./fields";
import { frames } from "./frames";
import { gestures } from "./gestures";
import { lists } from "./lists";
import { marks } from "./marks";
import { messages } from "./messages";
import { pickers } from "./pickers";
import { rings } from "./rings";
import { secondRings } from "./secondRings";
import { strips } from "./strips";
import { tiles } from "./tiles";

/** Every page by the name under which it is photographed. */
export const pages: Readonly<Record<string, ComponentType>> = {
  ...basics,
  ...cards,
  ...charts,
  ...controls,
  ...fields,
  ...frames,
  ...gestures,
  ...lists,
  ...marks,
  ...messages,
  ...pickers,
  ...secondRings,
  ...strips,
  ...rings,
  ...tiles,
};
