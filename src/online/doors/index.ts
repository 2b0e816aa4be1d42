export { trazOnline } from "./arrival";
export { instalaPortas } from "./install";
