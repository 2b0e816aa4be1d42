export * from "./hooks";
export * from "./present";
