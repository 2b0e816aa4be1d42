export * from "./blocks";
export * from "./build-record";
export * from "./car-models";
export * from "./car-table";
export * from "./engine-families";
export * from "./engine-of-car";
export * from "./parts";
export * from "./unit-ids";
