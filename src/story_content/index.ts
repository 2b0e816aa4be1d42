export * from "./guards";
export * from "./hooks";
export * from "./install";
export * from "./later-scenes";
