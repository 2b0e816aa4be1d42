export * from "./carburettor";
export * from "./diesel-intake";
export * from "./inline-intake";
export * from "./intake-side";
export * from "./pan-filter";
export * from "./plenum";
export * from "./sidedraughts";
export * from "./throttles";
