export * from "./boxer";
export * from "./engine-build";
export * from "./engine-model";
export * from "./family";
export * from "./hardware";
export * from "./injection-extras";
export * from "./inline";
export * from "./vee";
