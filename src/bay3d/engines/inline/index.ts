export * from "./block";
export * from "./inline-build";
export * from "./inline-engine";
