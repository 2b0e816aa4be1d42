export { Idioma } from "./language";
export { enumera, frase, maiuscula, textosPedidos, tr } from "./translator";
