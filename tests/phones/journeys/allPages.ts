import type { navigationRef } from "@/core/navigation/rootNavigation";
import type { DemoCloud } from "@/demo-cloud/cloud";
import { controlPages, pageParams } from "../../support/pageParams";
import type { Journey } from "./types";

const UNTIL_DRAWN = 1_000;

/** They need what the household can't give to pages that are opened out of turn, and say so. */
const COMPLAINING = new Set(["activityRedirect", "sdActivity"]);

/** Opens each page, and the control page of each device and group. */
export const allPages: Journey = async (user) => {
  await user.signIn();
  const { app } = user.phone;
  const navigation = app?.read("navigationRef") as typeof navigationRef;
  const visit = async (name: string, params: object, title = name) => {
    user.phone.place = `On the page "${title}"`;
    navigation.dispatch({ type: "PUSH", payload: { name, params } });
    await user.wait(UNTIL_DRAWN);
    if (COMPLAINING.has(name)) user.phone.alerts = [];
    else user.noteTrouble();
    // Some pages lead on, or back, by themselves.
    if (navigation.canGoBack()) navigation.dispatch({ type: "POP_TO_TOP" });
    await user.wait(UNTIL_DRAWN);
  };

  const { customer } = Reflect.get(user.home, "cloud") as DemoCloud;
  for (const name of navigation.getRootState()?.routeNames ?? []) await visit(name, pageParams(customer));
  for (const { name, params } of controlPages(customer)) await visit("deepTile", params, name);
};
