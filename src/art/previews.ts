import { alturaCarro } from "./car/drawn-car";
import { alimInj, saidaDoEscape } from "../catalogue";
import { aoRefazerArtes, canvasDe, fazComTelas, K, liberaCanvas, type Tela } from "../platform";
import { type Build, deUmaVez, ganchos, modeloDe } from "../core";
import { img, ready } from "../shell";
import { arte34, arteDe, carroPronto, COM_34, corDaPintura, mascara34 } from "./art-records";
import { chaveDaLata, chaveDasRodas, tem } from "./car/body-key";
import { cashVisivel } from "./bolt-ons/cash-place";
import { desenhaCarro } from "./car/car-drawer";
import { pecasDoCarro } from "./car/car-pieces";
import { aceitaFunnyCar, ehFunnyCar, FC_ESTICA } from "./dragsters/funny-car";
import { tingir } from "./paint";
import { geoParaquedas } from "./bolt-ons/parachute-packs";
import { acertoDe, desgasteDe } from "./car/saved-car";
import { ATRAS_BARRA, barraAVista, recuoDeTras } from "./bolt-ons/wheelie-bar";
import { alcanceDaAsa } from "./bolt-ons/wings";

/** Small pictures by key, as image addresses. Wheel icons stand here too, under keys that begin with "ic|". */
export const CACHE_PREV: Record<string, string> = {};

/** More pictures of cars than this are too many; then the oldest go until so many are left. */
const TETO = 160;
const FICAM = 120;

const ehIcone = (chave: string): boolean => chave.startsWith("ic|");

/**
 * The device tells late that it took the drawn wheels and parts away: pictures taken so long before, ms, may lack them.
 * The others outlive the loss.
 */
const SEM_AVISO_MS = 10_000;
let recentes: { chave: string; tirada: number }[] = [];

const aindaRecentes = () => recentes.filter(({ tirada }) => Date.now() - tirada < SEM_AVISO_MS);

aoRefazerArtes("fotos recentes", () => {
  for (const { chave } of aindaRecentes()) delete CACHE_PREV[chave];
  recentes = [];
});

/** Keeps a picture; too many of cars drop the oldest of them. */
export function guardaFoto(chave: string, imagem: string): string {
  CACHE_PREV[chave] = imagem;
  recentes = [...aindaRecentes(), { chave, tirada: Date.now() }];
  const carros = Object.keys(CACHE_PREV).filter((k) => !ehIcone(k));
  if (carros.length > TETO) for (const velha of carros.slice(0, carros.length - FICAM)) delete CACHE_PREV[velha];
  return imagem;
}

/** Parts whose mere id shows in the picture. */
const A_VISTA = [
  "chassi",
  "barra",
  "para",
  "carroceria",
  "asa",
  "asaVis",
  "saida",
  "saidaPonta",
  "wgSaida",
  "turbo",
] as const;

/** Everything that changes the still picture of a car. */
export function chaveDaImagem(id: string, b: Build, vista: string): string {
  const campo = b as unknown as Record<string, unknown>;
  const texto = (v: unknown): string => (v ? JSON.stringify(v) : "0");
  const acerto = acertoDe(id, b);
  const gasto = desgasteDe(id, b);
  return [
    vista,
    id,
    chaveDaLata(id, b),
    chaveDasRodas(b),
    ...A_VISTA.map((nome) => campo[nome] ?? ""),
    texto(b.falta),
    saidaDoEscape(b).fim === "lateral" ? texto(b.saidaXY) : "",
    alimInj(b.alim),
    alturaCarro(id, b, acerto).join(","),
    acerto?.barraAlt ?? "",
    `${gasto?.["danoSusp"] ?? 0}${gasto?.["danoPC"] ?? 0}`,
    cashVisivel(b) ? "cash" : "",
  ].join("|");
}

/** The kept picture of a car, if there is one. Working out its key takes a while: only who has any picture needs it. */
export function fotoGuardada(id: string, b: Build, vista = "lado"): string | undefined {
  const comeco = `${vista}|${id}|`;
  const temAlguma = Object.keys(CACHE_PREV).some((chave) => chave.startsWith(comeco));
  return temAlguma && !ganchos.preparaCatDoSprite?.(id, b) ? CACHE_PREV[chaveDaImagem(id, b, vista)] : undefined;
}

/** The recoloured three-quarter view: paint and finish are all that it shows. */
function pinta34(id: string, b: Build): Tela | null {
  const meta = arteDe(id, b);
  const modelo = modeloDe(id);
  const arte = img(arte34(modelo));
  const mascara = img(mascara34(modelo));
  if (!meta || !ready(arte) || !ready(mascara)) return null;
  return tingir(arte, mascara, meta.base, corDaPintura(b.paint), b.acab)[0];
}

/** The view's files will never come. */
const falhou = (i: HTMLImageElement): boolean => i.complete && !ready(i);

const tem34 = (id: string): boolean =>
  !!COM_34[id] && !falhou(img(arte34(modeloDe(id)))) && !falhou(img(mascara34(modeloDe(id))));

/** Room that parts need behind the art, scene units. */
function folgaAtras(id: string, b: Build): number {
  const barra = barraAVista(b) ? recuoDeTras(id) + ATRAS_BARRA + 6 : 0;
  const bolsas = tem(b.para) ? geoParaquedas(id, b) : null;
  return Math.ceil(Math.max(0, barra, bolsas ? -(bolsas.xb - 8) / K : 0, alcanceDaAsa(id, b)[0] / K));
}

function pintaDeLado(id: string, b: Build): Tela | null {
  const meta = arteDe(id, b);
  if (!meta) return null;
  const atras = folgaAtras(id, b);
  const fc = ehFunnyCar(b) && aceitaFunnyCar(id);
  const frente = fc ? Math.ceil(meta.size[0] * FC_ESTICA) + 2 : 0;
  const chao = meta.ground + 4 + Math.ceil(alcanceDaAsa(id, b)[1] / K);
  const [c, g] = canvasDe(Math.ceil((meta.size[0] + atras + frente) * K) + 8, Math.ceil((chao + 6) * K));
  g.scale(K, K);
  if (desenhaCarro(g, id, b, 2 + atras, chao, { estatico: true })) return c;
  liberaCanvas(c);
  return null;
}

/** Paints a picture, or finds it; packing it takes as long again, so that is a part of its own. */
function* fotografa(id: string, b: Build, vista: string): Generator<void, string> {
  const chave = chaveDaImagem(id, b, vista);
  if (Object.hasOwn(CACHE_PREV, chave)) return CACHE_PREV[chave];
  const { v: c, inteiro } = fazComTelas(() => (vista === "34" && tem34(id) ? pinta34(id, b) : pintaDeLado(id, b)));
  if (!c) return "";
  yield;
  const imagem = c.toDataURL();
  liberaCanvas(c);
  return inteiro ? guardaFoto(chave, imagem) : imagem;
}

/** `previewCarro` in parts, so that no frame waits for it. A picture painted earlier comes with the first part. */
export function* previewCarroEmPartes(id: string, b: Build, vista = "lado"): Generator<void, string> {
  if (!carroPronto(id)) return "";
  const classe = ganchos.preparaCatDoSprite?.(id, b);
  if (classe) {
    yield;
    yield* classe;
  }
  if (!Object.hasOwn(CACHE_PREV, chaveDaImagem(id, b, vista))) {
    yield;
    if (vista === "lado") yield* pecasDoCarro(id, b, { parado: 0 });
  }
  return yield* fotografa(id, b, vista);
}

/**
 * A still picture of a car as an image address, kept until something that it shows changes; "" while its art isn't
 * loaded. View "34" asks for the three-quarter view, which few models have.
 */
export const previewCarro = (id: string, b: Build, vista = "lado"): string =>
  carroPronto(id) ? deUmaVez(fotografa(id, b, vista)) : "";
