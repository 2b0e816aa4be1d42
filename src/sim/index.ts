export * from "./car";
export * from "./engine";
