export * from "./cast-manifold";
export * from "./exhaust-ports";
export * from "./headers";
export * from "./inline-centrifugal";
export * from "./inline-exhaust";
export * from "./inline-turbo";
export * from "./turbo-manifold";
export * from "./turbo-place";
