export * from "./engine-stock";
export * from "./install-engine";
export * from "./missing-items";
export * from "./race-gate";
