export * from "./family-art";
export * from "./family-colours";
export * from "./family-rules";
