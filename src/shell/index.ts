export * from "./sound";
export * from "./config";
export * from "./manifest";
export * from "./save";
export * from "./scene-pieces";
export * from "./screens";
export * from "./surface";
export * from "./title-stage";
