import { z } from "zod";
import { buildSettings } from "@/common/buildInfo";

type EnvironmentGroup = "dev" | "staging" | "uat" | "production";

const groups: [prefix: string, group: EnvironmentGroup][] = [
  ["staging", "staging"],
  ["uat", "uat"],
  ["prod", "production"],
];

const Tokens = z.record(z.string(), z.record(z.string(), z.string()));

function readTokens(text: string): z.infer<typeof Tokens> {
  return text ? Tokens.parse(JSON.parse(text)) : {};
}

const tokens = readTokens(buildSettings.configurationTokens);

/** What the cloud asks the app for before anybody has signed in: one token for each brand and kind of environment. */
export function getConfigToken(brand: string, environment: string): string | undefined {
  const group = groups.find(([prefix]) => environment.startsWith(prefix))?.[1] ?? "dev";
  return tokens[brand]?.[group];
}
