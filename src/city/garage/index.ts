export * from "./scene";
export * from "./street";
