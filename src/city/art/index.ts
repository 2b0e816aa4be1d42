export * from "./colours";
export * from "./crisp";
export * from "./curtain";
export * from "./hub-art-cache";
export * from "./landmarks";
export * from "./poster";
export * from "./shapes";
export * from "./textures";
