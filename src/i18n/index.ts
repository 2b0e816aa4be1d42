export { Idioma } from "./language";
export { enumera, textosPedidos, tr } from "./translator";
