export * from "./accountRows";
export * from "./authentication";
export * from "./configuration";
export * from "./locations";
