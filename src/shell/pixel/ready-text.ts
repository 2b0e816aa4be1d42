import { canvasDe, type Contexto, tabelaDeArte, type Tela } from "../../platform";
import { tr } from "../../i18n";
import { type Alinha, escreve, inicio, largura } from "./text";

/** They change in every frame, words stay as they are for long. */
const SINAIS = "0123456789.,";

/** Painted in one colour and size: every digit side by side, and words. */
interface Letras {
  sinais: Tela | null;
  palavras: Map<string, Tela>;
}

/** By colour, then by size. */
const LETRAS = tabelaDeArte<Letras[]>("letras prontas");
/** So many words fill the table; it is then begun anew. */
const MAXIMO = 400;
let palavras = 0;

function pinta(texto: string, cor: string, e: number): Tela {
  // Digits reach a little over the five rows of a letter.
  const [c, g] = canvasDe(largura(texto, e) + e, 7 * e);
  escreve(g, texto, 0, e, cor, e);
  return c;
}

function letrasDe(cor: string, e: number): Letras {
  let daCor = LETRAS.get(cor);
  if (!daCor) LETRAS.set(cor, (daCor = []));
  return (daCor[e] ??= { sinais: null, palavras: new Map() });
}

function palavra(L: Letras, texto: string, cor: string, e: number): Tela {
  const antes = L.palavras.get(texto);
  if (antes) return antes;
  if (++palavras > MAXIMO) {
    LETRAS.clear();
    palavras = 0;
  }
  const nova = pinta(texto, cor, e);
  L.palavras.set(texto, nova);
  return nova;
}

/** `pxText` for what is written in every frame: a few ready pictures in place of a rectangle for each run of dots. */
export const pxTextVivo = (g: Contexto, str: string, x: number, y: number, cor: string, e = 1): void =>
  pxNomeVivo(g, tr(str), x, y, cor, e);

/** The same for a text that stays for a while: one picture. */
export function pxTextPronto(
  g: Contexto,
  str: string,
  x: number,
  y: number,
  cor: string,
  e = 1,
  al: Alinha = "left",
): void {
  const texto = tr(str);
  g.drawImage(palavra(letrasDe(cor, e), texto, cor, e), inicio(x, largura(texto, e), al), Math.round(y) - e);
}

/** `pxTextVivo` for a name that somebody chose: no language changes it. */
export function pxNomeVivo(g: Contexto, str: string, x: number, y: number, cor: string, e = 1): void {
  const L = letrasDe(cor, e);
  const topo = Math.round(y) - e;
  let px = Math.round(x);
  for (let i = 0; i < str.length; ) {
    const sinal = SINAIS.indexOf(str[i]);
    if (sinal >= 0) {
      L.sinais ??= pinta(SINAIS, cor, e);
      g.drawImage(L.sinais, 4 * e * sinal, 0, 4 * e, 7 * e, px, topo, 4 * e, 7 * e);
      px += 4 * e;
      i++;
      continue;
    }
    let fim = i + 1;
    while (fim < str.length && !SINAIS.includes(str[fim])) fim++;
    const pedaco = str.slice(i, fim);
    if (pedaco !== " ") g.drawImage(palavra(L, pedaco, cor, e), px, topo);
    px += largura(pedaco, e) + e;
    i = fim;
  }
}
