import { PALAVROES_INTEIRAS, PALAVROES_RAIZ } from "./word-lists";
import { textoLido } from "./outside-values";
import { PLOT_TXT_MAX } from "./wrap-tables";

const semMarcas = (s: string): string => s.normalize("NFD").replace(/[\u0300-\u036f]/g, "");

/** Text as a wrap can letter it: capitals, digits and a few signs. */
export const textoPlotLimpo = (texto: unknown): string =>
  semMarcas(textoLido(texto))
    .toUpperCase()
    .replace(/[^A-Z0-9\s.\-!#+/]/g, "")
    .replace(/\s+/g, " ")
    .trim()
    .slice(0, PLOT_TXT_MAX)
    .trim();

/** Signs that stand in for letters. */
const DISFARCES: Readonly<Record<string, string>> = {
  0: "o",
  1: "i",
  3: "e",
  4: "a",
  5: "s",
  7: "t",
  "@": "a",
  $: "s",
  "!": "i",
};

const normTextoPlot = (s: string): string =>
  semMarcas(s)
    .toLowerCase()
    .replace(/[013457@$!]/g, (c) => DISFARCES[c]);

/** Every run of one repeated letter becomes a single one. */
const semRepetir = (s: string): string => s.replace(/(.)\1+/g, "$1");

function ehPalavrao(palavra: string): boolean {
  const curta = semRepetir(palavra);
  return PALAVROES_INTEIRAS.has(palavra) || (curta.length >= 3 && PALAVROES_INTEIRAS.has(curta));
}

/** The words of a text; letters that stand alone, one after the other, make one word. */
function palavras(s: string): string[] {
  const lista: string[] = [];
  let soltas = "";
  for (const pedaco of [...s.split(/[^a-z]+/).filter(Boolean), ""]) {
    if (pedaco.length === 1) {
      soltas += pedaco;
      continue;
    }
    lista.push(soltas, pedaco);
    soltas = "";
  }
  return lista.filter(Boolean);
}

/** Other players see the text: true when it can't stay. */
export function temPalavrao(texto: string): boolean {
  const s = normTextoPlot(texto);
  const bruto = s.replace(/[^a-z]/g, "");
  const junto = semRepetir(bruto);
  return ehPalavrao(bruto) || PALAVROES_RAIZ.some((raiz) => junto.includes(raiz)) || palavras(s).some(ehPalavrao);
}
