export * from "./dyno-shop-logo";
export * from "./fuel-pump";
export * from "./lit-floor";
export * from "./slanted-text";
export * from "./station";
