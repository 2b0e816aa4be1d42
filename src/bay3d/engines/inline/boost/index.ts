export * from "./bay-intercooler";
export * from "./charge-build";
export * from "./charge-pipes";
export * from "./charge-routes";
export * from "./rear-throttle";
