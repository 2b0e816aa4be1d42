export * from "./car-styles";
export * from "./contact-sheet";
export * from "./plate-table";
export * from "./plates";
export * from "./style-table";
