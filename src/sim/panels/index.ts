export * from "./bodywork-boxes";
export * from "./bodywork-jobs";
export * from "./pro-mod";
