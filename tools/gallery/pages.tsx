import type { ComponentType } from "react";
import { basics } from "./basics";
import { fields } from "./fields";
import { frames } from "./frames";
import { messages } from "./messages";

/** Every page by the name under which it is photographed. */
export const pages: Readonly<Record<string, ComponentType>> = {
  ...basics,
  ...fields,
  ...frames,
  ...messages,
};
