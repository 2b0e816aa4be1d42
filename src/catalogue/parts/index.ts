export * from "./record";
export * from "./catalogue";
export * from "./categories";
export { GIC_MAX } from "./generated-parts";
export * from "./home-town";
export * from "./garage-levels";
export * from "./lookup";
export * from "./paints";
export * from "./shop-tabs";
