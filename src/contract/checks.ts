/** The room's second door, for the server and for tests: what checks values while running. The page never loads it. */
export * from "./account";
export * from "./messages";
export * from "./procedures";
export * from "./refusals";
export * from "./tables";
export * from "./values";
