export * from "./bay-picture";
export * from "./bay-scene";
export * from "./canvas-pixels";
export * from "./contact-sheet";
export * from "./engine-key";
export * from "./engine-picture";
export * from "./live";
