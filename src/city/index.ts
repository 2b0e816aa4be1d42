export * from "./condition-bar";
export * from "./station-logo";
