export * from "./map-screen";
