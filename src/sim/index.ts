export * from "./car";
export * from "./engine";
export * from "./units";
