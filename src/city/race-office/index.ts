export * from "./race-office";
