export * from "./style-table";
export * from "./plates";
