export * from "./bay";
export * from "./engines";
export * from "./hooks";
export * from "./install";
export * from "./renderer";
export * from "./scene";
export * from "./nitrous/engine-plumbing";
