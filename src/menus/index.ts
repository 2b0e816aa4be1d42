export * from "./fullscreen";
export * from "./profiles";
