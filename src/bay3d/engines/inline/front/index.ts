export * from "./accessories";
export * from "./fan-shroud";
export * from "./front-drive";
export * from "./open-drive";
export * from "./timing-covers";
