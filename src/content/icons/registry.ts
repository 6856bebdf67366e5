import { actions, loading } from "./actions";
import { badgeGenerators, badges } from "./badges";
import { bands } from "./bands";
import { controls } from "./controls";
import { general } from "./general";
import { homeAndPeople } from "./homeAndPeople";
import { compile, type IconGenerator, named } from "./kit/compile";
import type { Picture } from "./kit/picture";
import { marks } from "./marks";
import type { IconName } from "./names";
import { status } from "./status";
import { tabBar } from "./tabBar";
import { topNav } from "./topNav";

export type { IconName };

/** One drawing for each name, made when it is first needed. */
const drawings: Partial<Record<IconName, () => Picture>> = {
  ...marks,
  ...tabBar,
  ...topNav,
  ...actions,
  ...homeAndPeople,
  ...general,
  ...badges,
  ...status,
  ...controls,
};

/** Icons whose markup follows rules of its own. */
const generators: Partial<Record<IconName, IconGenerator>> = { loading, ...badgeGenerators, ...bands };

export const icons: Readonly<Partial<Record<IconName, IconGenerator>>> = Object.assign(
  // No prototype: a name from data such as "constructor" must find nothing.
  Object.create(null),
  Object.fromEntries([
    ...Object.entries(drawings).map(([name, draw]) => [name, named(name, compile(draw))]),
    ...Object.entries(generators).map(([name, generate]) => [name, named(name, generate)]),
  ]),
);
