export * from "./block";
export * from "./covers";
export * from "./exhaust";
export * from "./front";
export * from "./ignition";
export * from "./inline-build";
export * from "./inline-engine";
export * from "./intake";
