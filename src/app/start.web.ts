import { fetchCode } from "@/common/fetchCode";
import { fetchSeveralFiles } from "@/platform/codeFiles";
import { launchApp, signInAhead } from "./launch";

/** In milliseconds: what the browser has kept is read sooner, unless something is wrong with it. */
const LONGEST_WAIT = 50;

fetchSeveralFiles();
const draw = () => fetchCode(() => import("./entry"));

// The code that draws keeps the page busy for a while: a sign-in that is sent before it runs is answered meanwhile.
void launchApp(async (stores) => (await draw()).loadFeatures(stores))
  .then(signInAhead)
  .then(draw);
setTimeout(() => void draw(), LONGEST_WAIT);
