export * from "./art-reset";
export * from "./canvas";
export * from "./canvas-cache";
export * from "./device";
export * from "./extension";
export * from "./numbers";
export * from "./records";
export * from "./hooks";
