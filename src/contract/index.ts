export type * from "./account";
export * from "./channels";
export * from "./limits";
export type * from "./messages";
export type * from "./procedures";
export type * from "./tables";
export * from "./transport";
export type * from "./values";
