export * from "./hooks";
export * from "./renderer";
