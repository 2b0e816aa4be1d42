export * from "./car-sheet";
