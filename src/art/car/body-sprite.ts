import type { ArteDoCarro } from "../../catalogue";
import { type Build, deUmaVez, ganchos, modeloDe } from "../../core";
import {
  cacheCanvas,
  CEL_MEM,
  type Contexto,
  fazComTelasEmPartes,
  gerArte,
  K,
  liberaCanvas,
  type Tela,
} from "../../platform";
import { img, ready } from "../../shell";
import { type DadosVisuais, dadosVisuais } from "../anchors";
import { arteDe, arteLateral, corDaPintura, mascaraLateral } from "../art-records";
import { chaveDoCorpo, ehPrep, garrafaAVista, nomeNaPorta, numeroDo, tem } from "./body-key";
import { kitCarroceria } from "../bolt-ons/body-kit";
import { interiorNaJanela } from "../cabin/cabin-interior";
import { gaiolaNaJanela } from "../cabin/cage";
import { pilotoNaJanela } from "../driver/driver-figure";
import type { PoseCabine, TrajePiloto } from "../driver/driver-record";
import { type RetratoSemPiloto, recortePiloto } from "../driver/driver-frames";
import { frenteFibraPintada } from "./fibre-front";
import { aceitaFunnyCar, corpoFunnyCar, ehFunnyCar } from "../dragsters/funny-car";
import { pilotoNoVidro, type Vidros, vidrosDaArte, vidrosDoModelo } from "./glass";
import { adesivosNoCarro } from "../livery/stickers";
import { plotagem } from "../livery/wrap-painter";
import { tingirEmPartes } from "../paint";

/** Body sprites: everything of a car that moves with its body and doesn't animate. */
export const CORPOS = cacheCanvas("corpo", CEL_MEM ? 4 : 8, 6, (c) => {
  c._pre = undefined;
  liberaCanvas(c);
});

/** The canvas that a body is being painted on. */
export interface CorpoEmObra {
  c: Tela;
  g: Contexto;
  /** Bytes of the effective paint mask. */
  m: Uint8ClampedArray;
  vid: Vidros;
  id: string;
  b: Build;
  meta: ArteDoCarro;
  piloto: TrajePiloto | null;
  dados: DadosVisuais | null;
}

/** The cage of a build, if any. Its tubes stand behind the driver, whose pixels are given. */
export function pintaGaiola(o: CorpoEmObra, pixelsDele: Uint8Array | null): void {
  const { c, g, vid, id, b, meta, piloto, dados } = o;
  if (!tem(b.gaiola)) return;
  gaiolaNaJanela(c, g, b.gaiola, vid, dados?.piloto, dados?.assento, !!piloto, {
    b,
    bloqueio: pixelsDele,
    xTorre: meta.wheels[0].cx * K,
    id,
    meta,
  });
}

/** The driver and everything that stands in front of him. */
export function corpoDoPilotoEmDiante(o: CorpoEmObra, pose: PoseCabine | null): void {
  const { c, g, m, vid, id, b, meta, piloto } = o;
  pintaGaiola(o, piloto && pilotoNaJanela(c, g, id, vid, piloto, b, pose));
  if (b.vidro === "acrilico") ganchos.rebitesNaJanela?.(c, g, vid);
  ganchos.lenteXenon?.(c, g, meta, b);
  const nome = nomeNaPorta(b);
  if (nome || Object.keys(b.adesivos ?? {}).length) adesivosNoCarro(c, g, m, meta, b, nome);
  ganchos.adesivoCategoria?.(c, g, m, meta, id, b);
}

/** Paint, cabin, wrap and bodywork, in the order in which one covers the other. */
function* antesDoPiloto({ c, g, m, vid, id, b, meta }: CorpoEmObra): Generator<void> {
  interiorNaJanela(c, g, id, vid, b);
  if (b.vidro === "acrilico") ganchos.acrilicoNaJanela?.(c, g, vid);
  yield;
  const cor = corDaPintura(b.paint);
  if (b.fibra && b.fibra !== "original" && b.fibra !== "funnycar") {
    frenteFibraPintada(c, g, m, meta, b.fibra, b.corFibra, b.acab);
    yield;
  }
  // A wrap goes over a front of another colour too: no number ends at its seam.
  if (ehPrep(b)) yield* plotagem(c, g, m, meta, b, cor, numeroDo(b));
  yield;
  kitCarroceria(c, g, m, meta, b, cor);
  if (garrafaAVista(b)) ganchos.garrafaNaJanela?.(c, g, m, b, vid);
}

interface Pedido {
  id: string;
  b: Build;
  piloto: TrajePiloto | null;
  meta: ArteDoCarro;
  arte: HTMLImageElement;
  mascara: HTMLImageElement;
  chave: string;
}

function* pintaCorpo({ id, b, piloto, meta, arte, mascara, chave }: Pedido): Generator<void, Tela> {
  const cor = corDaPintura(b.paint);
  const { v: tingida, inteiro } = yield* fazComTelasEmPartes(tingirEmPartes(arte, mascara, meta.base, cor, b.acab));
  const [c, g, m] = tingida;
  yield;
  // Glass and seat are kept for good: never take them from a picture that came out blank.
  const vid = inteiro ? vidrosDoModelo(modeloDe(id), c, g, m) : vidrosDaArte(c, g, m);
  yield;
  if (inteiro) pilotoNoVidro(id, vid);
  yield;
  const dados = dadosVisuais(id);
  const obra: CorpoEmObra = { c, g, m, vid, id, b, meta, piloto, dados };
  yield* antesDoPiloto(obra);
  yield;
  const rec = piloto && recortePiloto(c, id, vid);
  const pre: RetratoSemPiloto | undefined = rec
    ? { img: g.getImageData(0, 0, c.width, c.height), m, vid, meta, dados, chave, poses: new Map(), rec }
    : undefined;
  yield;
  corpoDoPilotoEmDiante(obra, null);
  c._pre = pre;
  return ehFunnyCar(b) && aceitaFunnyCar(id) ? corpoFunnyCar(c) : c;
}

/** `corpoCarro` in parts, so that no frame waits for it. */
export function* corpoEmPartes(id: string, b: Build, piloto: TrajePiloto | null = null): Generator<void, Tela | null> {
  const meta = arteDe(id, b);
  if (!meta) return null;
  const chave = chaveDoCorpo(id, b, piloto);
  const pronto = CORPOS.pega(chave);
  if (pronto) return pronto;
  const arte = img(arteLateral(meta.model));
  const mascara = img(mascaraLateral(meta.model));
  if (!ready(arte) || !ready(mascara) || (piloto && !dadosVisuais(id))) return null;
  const ger = gerArte();
  const { v: c, inteiro } = yield* fazComTelasEmPartes(pintaCorpo({ id, b, piloto, meta, arte, mascara, chave }));
  // Meanwhile another caller may have painted it in one go.
  const deOutro = CORPOS.pega(chave);
  if (!deOutro) return CORPOS.guarda(chave, c, inteiro && ger === gerArte());
  liberaCanvas(c);
  return deOutro;
}

/** The body of a car, with its driver when one is given; null while its art isn't loaded: ask again next frame. */
export const corpoCarro = (id: string, b: Build, piloto: TrajePiloto | null = null): Tela | null =>
  CORPOS.pega(chaveDoCorpo(id, b, piloto)) ?? deUmaVez(corpoEmPartes(id, b, piloto));
