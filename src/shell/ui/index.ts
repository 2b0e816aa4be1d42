export * from "./condition-bar";
export * from "./dialog";
export * from "./formats";
export * from "./kept-focus";
export * from "./segmented";
export * from "./stepper";
export * from "./toasts";
export * from "./touch";
