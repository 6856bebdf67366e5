import { emblems } from "./emblems";
import { compile, type IconGenerator, named } from "./kit/compile";
import { marks } from "./marks";

const drawn = Object.entries(marks).map(([name, draw]): [string, IconGenerator] => [
  name,
  named(name, compile(draw)),
]);

/** The few icons on the way to the sign-in. The others come with the screens behind it. */
export const startIcons = Object.fromEntries([...drawn, ...Object.entries(emblems)]);
