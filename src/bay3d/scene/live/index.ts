export * from "./dyno-box";
export * from "./live-bay";
export * from "./live-frame";
export * from "./live-layers";
export * from "./live-particles";
export * from "./live-state";
