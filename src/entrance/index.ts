export * from "./beta-invitation";
export * from "./community-link";
export * from "./install";
export * from "./server";
export * from "./title";
export * from "./title-backdrop";
export * from "./hooks";
export * from "./whole-game";
