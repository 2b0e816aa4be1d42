import { type Contexto, emBranco, tabelaDeArte, type Tela } from "../platform";
import { tr } from "../i18n";
import { arteCache } from "./art-cache";
import { novoCanvas } from "./device-pixels";
import { fonteL, fonteModOk, txtL } from "./module-font";

/** What readings are written with. */
const SINAIS = "0123456789,.-";
const SO_SINAIS = /^[0-9,.-]+$/;
/** Letters stand on quarters of a pixel. */
const QUARTOS = 4;

/** Every sign in a row of its own for each quarter. */
interface Sinais {
  c: Tela;
  /** One cell. */
  w: number;
  h: number;
  avanco: readonly number[];
  /** Painted with the module's own font. */
  comFonte: boolean;
}

const pinta = (px: number, cor: string): Sinais =>
  arteCache(`sinais:${px}:${cor}:${fonteModOk}`, () => {
    const [, medidor] = novoCanvas(1, 1);
    medidor.font = fonteL(px);
    const avanco = [...SINAIS].map((s) => medidor.measureText(s).width);
    const w = Math.ceil(Math.max(...avanco)) + 2;
    const h = Math.ceil(1.2 * px);
    const [c, g] = novoCanvas(SINAIS.length * w, QUARTOS * h);
    g.font = fonteL(px);
    g.fillStyle = cor;
    for (let q = 0; q < QUARTOS; q++) {
      [...SINAIS].forEach((s, i) => {
        g.fillText(s, i * w + 1 + q / QUARTOS, q * h + px);
      });
    }
    return { c, w, h, avanco, comFonte: fonteModOk };
  });

/** By colour, then by size: a frame asks a dozen times. */
const prontos = tabelaDeArte<Map<number, Sinais>>("leituras do módulo");

function sinaisDe(px: number, cor: string): Sinais {
  let daCor = prontos.get(cor);
  if (!daCor) prontos.set(cor, (daCor = new Map()));
  const antes = daCor.get(px);
  if (antes?.comFonte === fonteModOk) return antes;
  const S = pinta(px, cor);
  if (!emBranco(S.c)) daCor.set(px, S);
  return S;
}

/** `txtL` for readings, which change in every frame: their signs are ready pictures. */
export function leituraL(
  g: Contexto,
  t: string,
  x: number,
  y: number,
  altura: number,
  cor: string,
  al: "left" | "center" = "left",
): void {
  const texto = tr(t);
  if (!SO_SINAIS.test(texto)) {
    txtL(g, t, x, y, altura, cor, 700, al);
    return;
  }
  const px = Math.round(altura);
  const { c, w, h, avanco } = sinaisDe(px, cor);
  const topo = Math.round(y) - px;
  let em = Math.round(x);
  if (al === "center") for (const s of texto) em -= avanco[SINAIS.indexOf(s)] / 2;
  for (const s of texto) {
    const i = SINAIS.indexOf(s);
    const quartos = Math.round(QUARTOS * em);
    g.drawImage(c, i * w, (quartos % QUARTOS) * h, w, h, Math.floor(quartos / QUARTOS) - 1, topo, w, h);
    em += avanco[i];
  }
}
