import type { ComponentType } from "react";
import { basics } from "./basics";
import { fields } from "./fields";
import { frames } from "./frames";
import { marks } from "./marks";
import { messages } from "./messages";
import { pickers } from "./pickers";

/** Every page by the name under which it is photographed. */
export const pages: Readonly<Record<string, ComponentType>> = {
  ...basics,
  ...fields,
  ...frames,
  ...marks,
  ...messages,
  ...pickers,
};
