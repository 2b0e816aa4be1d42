export * from "./coils";
export * from "./distributors";
export * from "./inline-ignition";
export * from "./plugs";
export * from "./wing-coil";
