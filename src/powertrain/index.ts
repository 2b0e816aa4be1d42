export * from "./install";
export * from "./panel-rows";
export * from "./hooks";
