export * from "./classic-cover";
export * from "./cover-fittings";
export * from "./flat-cover";
export * from "./ridged-cover";
export * from "./twin-cam-cover";
export * from "./valley-cover";
export * from "./valve-cover";
