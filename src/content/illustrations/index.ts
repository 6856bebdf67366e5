export type { IllustrationName } from "./names";
