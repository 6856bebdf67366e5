import type { en } from "../en";
import type { Translation } from "../keys";
import { common } from "./common";
import { control } from "./control";
import { dashboard } from "./dashboard";
import { regions } from "./regions";
import { signIn } from "./signIn";

export const frCA: Partial<Translation<typeof en>> = {
  ...common,
  ...signIn,
  ...dashboard,
  ...control,
  ...regions,
};
