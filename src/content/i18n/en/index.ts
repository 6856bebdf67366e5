/*
 * Merges the English texts of the separate topic modules into one object, so that a text is
 * reached by its group and key without knowing which module holds it.
 */
import { account } from "./account";
import { activity } from "./activity";
import { automations } from "./automations";
import { cloudWords } from "./cloudWords";
import { common } from "./common";
import { control } from "./control";
import { dashboard } from "./dashboard";
import { devicePages } from "./devicePages";
import { devices } from "./devices";
import { notifications } from "./notifications";
import { pairing } from "./pairing";
import { plans } from "./plans";
import { regions } from "./regions";
import { signIn } from "./signIn";
import { signInPages } from "./signInPages";

/**
 * The spreads are shallow and later ones win: if two modules export the same top-level group, the
 * later one replaces the whole group and its nested keys aren't merged.
 */
export const en = {
  ...common,
  ...signIn,
  ...signInPages,
  ...account,
  ...devices,
  ...devicePages,
  ...dashboard,
  ...control,
  ...pairing,
  ...automations,
  ...activity,
  ...notifications,
  ...plans,
  ...regions,
  ...cloudWords,
};
