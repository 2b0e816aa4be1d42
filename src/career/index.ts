export * from "./anonymous-rival";
export * from "./car-service";
export * from "./driver-names";
export * from "./driver-portrait";
export * from "./period-look";
export * from "./personalities";
export * from "./seeded-generator";
export * from "./hooks";
