/*
 * Merges the Canadian French section tables into one flat object, typed against the English table,
 * which is imported as a type only and so adds no runtime import here.
 */
import type { en } from "../en";
import type { Translation } from "../keys";
import { account } from "./account";
import { automations } from "./automations";
import { common } from "./common";
import { control } from "./control";
import { dashboard } from "./dashboard";
import { devices } from "./devices";
import { regions } from "./regions";
import { signIn } from "./signIn";

/**
 * Spreads are shallow and later ones win: if two sections shared a top-level key, the later
 * section's whole subtree would replace the earlier one. Partial lets a top-level key be absent
 * without a compile error, so a missing group has to be noticed by other means.
 */
export const frCA: Partial<Translation<typeof en>> = {
  ...common,
  ...signIn,
  ...account,
  ...devices,
  ...dashboard,
  ...control,
  ...automations,
  ...regions,
};
