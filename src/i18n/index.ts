export { Idioma } from "./language";
export { enumera, maiuscula, textosPedidos, tr } from "./translator";
