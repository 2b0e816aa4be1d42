export * from "./bodywork-boxes";
export * from "./bodywork-jobs";
export * from "./drawn-height";
export * from "./pro-mod";
export * from "./tyre-events";
export * from "./wheelie-events";
export * from "./second-axle";
