export * from "./hooks";
export * from "./tutor/pull-summary";
export * from "./tutor/setup-searches";
