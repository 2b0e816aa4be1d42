export * from "./canvas";
export * from "./extension";
export * from "./numbers";
export * from "./records";
export * from "./hooks";
