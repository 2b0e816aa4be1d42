export * from "./canvas-memory";
export * from "./platform";
export * from "./reporter";
