export * from "./art-cache";
export * from "./cluster-record";
export * from "./clusters";
export * from "./device-pixels";
export * from "./module-font";
export * from "./peak-rpm";
export * from "./shapes";
