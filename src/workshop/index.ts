export * from "./engine-repair";
export * from "./price-within-reach";
export * from "./hooks";
