export * from "./glyphs";
export * from "./images";
export * from "./part-icons";
export * from "./primitives";
export * from "./text";
