export { Idioma } from "./language";
export { textosEmDia } from "./page-texts";
export { comSentido, enumera, frase, maiuscula, textosPedidos, tr } from "./translator";
