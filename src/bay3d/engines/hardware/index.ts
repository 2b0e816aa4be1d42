export * from "./belts";
export * from "./diesel-injection";
export * from "./forced-induction";
export * from "./gearbox";
