export * from "./build-record";
export * from "./car-models";
export * from "./car-table";
export * from "./parts";
export * from "./unit-ids";
