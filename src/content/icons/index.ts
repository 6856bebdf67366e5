import { actions, loading } from "./actions";
import { badgeGenerators, badges } from "./badges";
import { bands } from "./bands";
import { general } from "./general";
import { homeAndPeople } from "./homeAndPeople";
import { compile, type IconGenerator, named } from "./kit/compile";
import type { Picture } from "./kit/picture";
import { marks } from "./marks";
import { ICON_NAMES, type IconName } from "./names";
import { status } from "./status";
import { tabBar } from "./tabBar";
import { topNav } from "./topNav";

export type { IconGenerator, IconParameters } from "./kit/compile";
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
};

/** Icons whose markup follows rules of its own. */
const generators: Partial<Record<IconName, IconGenerator>> = { loading, ...badgeGenerators, ...bands };

const known: ReadonlySet<string> = new Set(ICON_NAMES);

function isIconName(text: string): text is IconName {
  return known.has(text);
}

/** The one door through which a name from the cloud becomes an icon name. */
export function toIconName(text: string | null | undefined): IconName | undefined {
  return text != null && isIconName(text) ? text : undefined;
}

export const icons: Readonly<Partial<Record<IconName, IconGenerator>>> = Object.assign(
  // No prototype: a name from data such as "constructor" must find nothing.
  Object.create(null),
  Object.fromEntries([
    ...Object.entries(drawings).map(([name, draw]) => [name, named(name, compile(draw))]),
    ...Object.entries(generators).map(([name, generate]) => [name, named(name, generate)]),
  ]),
);
