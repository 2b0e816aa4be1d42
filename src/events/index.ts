export * from "./difficulty";
export * from "./difficulty-selector";
export * from "./difficulty-table";
export * from "./install";
export * from "./rival-by-level";
export * from "./wet-track";
