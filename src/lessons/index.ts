export * from "./hooks";
export * from "./tutor/pull-summary";
export * from "./tutor/setup-searches";
export * from "./portraits/junkyard-owner";
export * from "./portraits/portrait-notice";
export * from "./install";
