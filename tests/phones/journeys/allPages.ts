import type { navigationRef } from "@/core/navigation/rootNavigation";
import type { DemoCloud } from "@/demo-cloud/cloud";
import { controlPages, pageParams } from "../../support/pageParams";
import type { User } from "../user";
import type { Journey } from "./types";

const UNTIL_DRAWN = 1_000;

/** They need what the household can't give to pages that are opened out of turn, and say so. */
const COMPLAINING = new Set(["activityRedirect", "sdActivity"]);

const findNavigation = ({ phone }: User) => phone.app?.read("navigationRef") as typeof navigationRef;

async function visit(user: User, name: string, params: object, title = name): Promise<void> {
  const { phone } = user;
  const navigation = findNavigation(user);
  const faults = phone.faults.size;
  phone.place = `On the page "${title}"`;
  navigation.dispatch({ type: "PUSH", payload: { name, params } });
  await user.wait(UNTIL_DRAWN);
  if (COMPLAINING.has(name)) phone.alerts = [];
  else user.noteTrouble();
  // Some pages lead on, or back, by themselves.
  if (navigation.canGoBack()) navigation.dispatch({ type: "POP_TO_TOP" });
  await user.wait(UNTIL_DRAWN);
  if (phone.faults.size === faults) return;
  // What failed may have taken the others along.
  phone.start();
  await user.sees("Living room lamp");
}

/** Opens each page, and the control page of each device and group. */
export const allPages: Journey = async (user) => {
  await user.signIn();
  const { customer } = Reflect.get(user.home, "cloud") as DemoCloud;
  const pages = findNavigation(user).getRootState()?.routeNames ?? [];
  for (const name of pages) await visit(user, name, pageParams(customer));
  for (const { name, params } of controlPages(customer)) await visit(user, "deepTile", params, name);
};
