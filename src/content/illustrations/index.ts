export { type IllustrationGenerator, type IllustrationName, illustrations } from "./registry";
