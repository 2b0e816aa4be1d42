export * from "./boxer-engine";
