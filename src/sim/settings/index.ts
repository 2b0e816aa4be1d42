export * from "./as-on-screens";
export * from "./steps";
