import { canvasDe, type Contexto, tabelaDeArte, type Tela } from "../../platform";
import { tr } from "../../i18n";
import { escreve, largura } from "./text";

/** Painted characters and words by text, colour and size. */
const PRONTAS = tabelaDeArte<Tela>("letras prontas");
/** So many fill the table; it is then begun anew. */
const MAXIMO = 400;

/** Words stay as they are for long, digits change in every frame: those are kept one by one. */
const PEDACOS = /[0-9.,]|[^0-9.,\s]+(?: +[^0-9.,\s]+)*| +/g;

function pronta(texto: string, cor: string, e: number): Tela {
  const chave = `${e}${cor}${texto}`;
  const antes = PRONTAS.get(chave);
  if (antes) return antes;
  if (PRONTAS.size >= MAXIMO) PRONTAS.clear();
  // Digits reach a little over the five rows of a letter.
  const [c, g] = canvasDe(largura(texto, e) + e, 7 * e);
  escreve(g, texto, 0, e, cor, e);
  PRONTAS.set(chave, c);
  return c;
}

/** `pxText` for what is written in every frame: a few ready pictures in place of a rectangle for each run of dots. */
export const pxTextVivo = (g: Contexto, str: string, x: number, y: number, cor: string, e = 1): void =>
  pxNomeVivo(g, tr(str), x, y, cor, e);

/** The same for a name that somebody chose: no language changes it. */
export function pxNomeVivo(g: Contexto, str: string, x: number, y: number, cor: string, e = 1): void {
  let px = Math.round(x);
  for (const pedaco of str.match(PEDACOS) ?? []) {
    if (pedaco.trim()) g.drawImage(pronta(pedaco, cor, e), px, Math.round(y) - e);
    px += largura(pedaco, e) + e;
  }
}
