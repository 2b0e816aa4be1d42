export * from "./engine-repair";
