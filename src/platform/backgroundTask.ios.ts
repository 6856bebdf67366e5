export * from "./backgroundTask.web";
