export { Idioma } from "./language";
export { enumera, tr } from "./translator";
