export * from "./hooks";
export * from "./module/auto-tune";
export * from "./module/pull-log";
