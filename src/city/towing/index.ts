export * from "./arrival-scene";
export * from "./towing-panel";
export * from "./towing-rules";
export * from "./trip";
