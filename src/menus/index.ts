export * from "./beta-invitation";
export * from "./enter-game";
export * from "./fullscreen";
export * from "./install";
export * from "./new-driver";
export * from "./profiles";
export * from "./title";
export * from "./title-backdrop";
