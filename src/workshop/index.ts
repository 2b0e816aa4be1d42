export * from "./engine-repair";
export * from "./garage/install-engine";
export * from "./garage/missing-items";
export * from "./garage/race-gate";
export * from "./hooks";
export * from "./panels";
export * from "./price-within-reach";
export * from "./install";
