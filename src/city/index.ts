export * from "./station-logo";
