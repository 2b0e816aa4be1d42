import { deUmaVez } from "../../core";
import type { Tela } from "../../platform";
import { bracos, flanela } from "../body/arms";
import { pernas } from "../body/legs";
import { alturaDe, esqueleto, type Moldura } from "../body/skeleton";
import { cos, pescoco, tronco } from "../body/torso";
import { materiais } from "../colours/materials";
import { barba } from "../head/beard";
import { cabeloFrente, cabeloTras } from "../head/hair";
import { chapeu } from "../head/hats";
import { cabeca } from "../head/head";
import { brinco, oculos, protetor } from "../head/worn";
import type { VisualPersonagem } from "../hooks";
import { normaliza, PADRAO } from "../look/look";
import { rnd } from "../raster/lines";
import { arenaDe, devolveArena } from "../raster/mask";
import { finaliza } from "../raster/outline";
import { Quadro } from "../raster/tone-buffer";

/** Head to foot, head and shoulders, or head to foot in the size in which people stand about the city. */
export type Vista = "corpo" | "retrato" | "lugar";

/** A racing number, "" for none. */
export type Numero = number | "";

/** On the chest of whoever has no number of their own. */
export const NUMERO_PADRAO = 71;

const CORPO: Moldura = { E: 1, W: 80, H: 152, cx: 40, chao: 148, busto: false };

/** Drawn in its own size: a face enlarged by a fraction loses pixels. */
const LUGAR: Moldura = { E: 105 / 76, W: 110, H: 210, cx: 55, chao: 204, busto: false };

/** Everybody's head begins at the same height, whatever their stature. */
function retrato(dna: VisualPersonagem | null | undefined): Moldura {
  const E = 1.4;
  const altura = alturaDe(dna?.altura ?? PADRAO.altura);
  return { E, W: 52, H: 52, cx: 26, chao: rnd(9 + E * altura), busto: true };
}

/** One person, painted from behind to the front, with a pause behind each part. */
export function* pessoaEmPartes(
  dna: VisualPersonagem | null | undefined,
  o: Moldura,
  numero: Numero = NUMERO_PADRAO,
): Generator<void, Quadro> {
  const continua = arenaDe(o.W, o.H);
  const D = { ...normaliza(dna), numeroVal: numero };
  const Q = new Quadro(o.W, o.H);
  const K = esqueleto(D, o);
  const M = materiais(Q, D);
  for (const pinta of [
    cabeloTras,
    pescoco,
    !o.busto && pernas,
    tronco,
    !o.busto && cos,
    !o.busto && D.extras.includes("flanela") && flanela,
    bracos,
    cabeca,
    barba,
    cabeloFrente,
    chapeu,
    oculos,
    brinco,
    protetor,
  ]) {
    if (!pinta) continue;
    pinta(Q, D, K, M);
    yield;
    continua();
  }
  devolveArena();
  return Q;
}

export const desenhaPersonagem = (...o: Parameters<typeof pessoaEmPartes>): Quadro => deUmaVez(pessoaEmPartes(...o));

/** The person in one of the game's own views. */
export const vistaEmPartes = (
  dna: VisualPersonagem | null | undefined,
  vista: Vista,
  numero?: Numero,
): Generator<void, Quadro> =>
  pessoaEmPartes(dna, vista === "retrato" ? retrato(dna) : vista === "lugar" ? LUGAR : CORPO, numero);

export const pintaVista = (...o: Parameters<typeof vistaEmPartes>): Quadro => deUmaVez(vistaEmPartes(...o));

/** The same as a picture, with its outline. */
export const renderiza = (dna: VisualPersonagem | null | undefined, vista: Vista, numero?: Numero): Tela =>
  finaliza(pintaVista(dna, vista, numero));
