export * from "./record";
export * from "./catalogue";
export * from "./categories";
export * from "./city";
export * from "./garage-levels";
export * from "./lookup";
export * from "./paints";
export * from "./shop-tabs";
