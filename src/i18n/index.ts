export { Idioma } from "./language";
export { comSentido, enumera, frase, maiuscula, textosPedidos, tr } from "./translator";
