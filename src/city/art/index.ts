export * from "./colours";
export * from "./hub-art-cache";
export * from "./landmarks";
export * from "./poster";
export * from "./shapes";
export * from "./textures";
