export * from "./hooks";
export * from "./supercharger-sound";
