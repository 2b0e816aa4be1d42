export * from "./v6-engine";
export * from "./v8-engine";
