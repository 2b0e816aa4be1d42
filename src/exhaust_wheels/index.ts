export * from "./arches";
export * from "./flame-noise";
export * from "./reduced-effects";
export * from "./rim-tables";
export * from "./wheel-sprite";
