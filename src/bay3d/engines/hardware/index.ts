export * from "./belt-condition";
export * from "./belt-wear";
export * from "./belts";
export * from "./diesel-injection";
export * from "./forced-induction";
export * from "./gearbox";
export * from "./toothed-drive";
