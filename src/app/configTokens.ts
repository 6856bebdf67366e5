import { buildSettings } from "@/common/buildInfo";
import { cloudModule } from "@/core/sdk/native";
import { demoCloud } from "@/demo-cloud";

type EnvironmentGroup = "dev" | "staging" | "uat" | "production";
/** By brand. */
type Tokens = Partial<Record<string, Partial<Record<EnvironmentGroup, string>>>>;

const groups: [prefix: string, group: EnvironmentGroup][] = [
  ["staging", "staging"],
  ["uat", "uat"],
  ["prod", "production"],
];

/** The demo cloud lets everybody in, but the app asks it for a configuration only with a token in hand. */
const demoTokens = { halvo: { dev: "demo", staging: "demo", uat: "demo", production: "demo" } };

function readTokens(): Tokens {
  if (buildSettings.configurationTokens) return JSON.parse(buildSettings.configurationTokens);
  return cloudModule === demoCloud ? demoTokens : {};
}

const tokens = readTokens();

/** What the cloud asks the app for before anybody has signed in: one token for each brand and kind of environment. */
export function getConfigToken(brand: string, environment: string): string | undefined {
  const group = groups.find(([prefix]) => environment.startsWith(prefix))?.[1] ?? "dev";
  return tokens[brand]?.[group];
}
