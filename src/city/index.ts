export * from "./art";
export * from "./condition-bar";
export * from "./garage";
export * from "./station-logo";
export * from "./tool-chest";
