/*
 * Draws engine bays to canvases and keeps a few of them for repeat requests. A request copies the
 * build, derives a key from the copy and looks in the cache. On a miss a generator makes the
 * scene, its shadow map and its picture, then a canvas and a map of part categories; it runs
 * through at once or in slices. That map later tells which pixels to highlight.
 */
import { type Build, deUmaVez, emFatias } from "../../core";
import { emBranco, type Tela } from "../../platform";
import { estadoCofre3 } from "../bay/bay-state";
import { nivelAgua3 } from "../bay/cooling";
import { estadoCorreia3 } from "../engines/hardware/belt-condition";
import type { Cofre3 } from "../hooks";
import { type Imagem3, type Passos, renderAosPoucos, type Sombra3, sombraAosPoucos } from "../renderer";
import { type Cena3, cenaAosPoucos } from "./bay-scene";
import { soltaCanvas3, telaDePixels } from "./canvas-pixels";
import { chaveMotor } from "./engine-key";
import { chaveViva } from "./live/live-bay";

/** Bays that are kept, the one used longest ago first. */
const CACHE_COFRE3 = new Map<string, Cofre3>();
const COFRE3_MAX = 4;

/** All that the live bay needs of the latest one. */
export interface Render3 {
  chave: string;
  cena: Cena3;
  sombra: Sombra3 | null;
  imagem: Imagem3;
}
export let ULTIMA3: Render3 | null = null;

/** Forgets every bay: the device took the canvases away. */
export function esqueceCofres(): void {
  // Unlike `guarda`, this spares no canvas, not even that of the live bay.
  for (const { c } of CACHE_COFRE3.values()) soltaCanvas3(c);
  CACHE_COFRE3.clear();
  ULTIMA3 = null;
}

/** The build as it stands now, with what the save tells of its water, belt and damage. */
function copiaDoBuild(id: string, b: Build): Build {
  // A list of its own keeps later changes to the build's `falta` out of a bay that is kept or
  // still being drawn.
  const falta = b.falta && [...b.falta];
  // A build that already carries its state keeps it, instead of having it worked out again.
  if (b._estado) return { ...b, falta };
  const estado = { _estado: estadoCofre3(id, b), _nivelAgua: nivelAgua3(id, b), _correia: estadoCorreia3(id, b) };
  return { ...b, ...estado, falta };
}

/**
 * Numbers the categories in the order their pixels turn up: 0 is an uncovered pixel, and k + 1
 * stands for `cats[k]`. Solids without a category share one number too. A byte per pixel leaves
 * room for 255 categories.
 */
function mapaDePecas({ pid, W, H }: Imagem3, { prims }: Cena3): Pick<Cofre3, "mapa" | "cats"> {
  const mapa = new Uint8Array(W * H);
  const cats: Cofre3["cats"] = [];
  for (let i = 0; i < pid.length; i++) {
    if (pid[i] < 0) continue;
    const { cat } = prims[pid[i]];
    let k = cats.indexOf(cat);
    if (k < 0) k = cats.push(cat) - 1;
    mapa[i] = k + 1;
  }
  return { mapa, cats };
}

/** Draws a scene with its shadows. */
export function* desenhaCena(chave: string, id: string, b: Build): Passos<Render3> {
  const cena = yield* cenaAosPoucos(id, b);
  const sombra = yield* sombraAosPoucos(cena.prims);
  const { prims, cam, W, H, cx, cy } = cena;
  const imagem = yield* renderAosPoucos(prims, cam, W, H, cx, cy, { sombra });
  return { chave, cena, sombra, imagem };
}

function guarda(cofre: Cofre3): void {
  for (const [chave, velho] of CACHE_COFRE3) {
    // Room is made before adding: with 4 kept, the first goes and the new one makes 4 again.
    if (CACHE_COFRE3.size < COFRE3_MAX) break;
    CACHE_COFRE3.delete(chave);
    // Emptying the canvas would blank it for whoever still shows it, so the live bay's leaves the
    // cache intact.
    if (chaveViva() !== chave) soltaCanvas3(velho.c);
  }
  CACHE_COFRE3.set(cofre.chave, cofre);
}

function doCache(chave: string): Cofre3 | undefined {
  const cofre = CACHE_COFRE3.get(chave);
  if (cofre) {
    // Setting an existing key leaves its place in a Map unchanged; only deleting it first moves
    // the bay to the end, furthest from being dropped.
    CACHE_COFRE3.delete(chave);
    CACHE_COFRE3.set(chave, cofre);
  }
  return cofre;
}

const chaveCofre = (id: string, b: Build): string => "cofre3|" + chaveMotor(id, b);

function* cofreAosPoucos(chave: string, id: string, b: Build): Passos<Cofre3> {
  const obra = yield* desenhaCena(chave, id, b);
  // Another request may have drawn it in the meantime.
  const pronto = doCache(chave);
  if (pronto) return pronto;
  const { W, H, cor } = obra.imagem;
  const c = telaDePixels(cor, W, H);
  const cofre: Cofre3 = { c, W, H, ...mapaDePecas(obra.imagem, obra.cena), chave, id, b };
  ULTIMA3 = obra;
  // A blank canvas serves for this frame only.
  if (!emBranco(c)) guarda(cofre);
  return cofre;
}

export function cofreRender(id: string, b: Build): Cofre3 {
  const copia = copiaDoBuild(id, b);
  const chave = chaveCofre(id, copia);
  return doCache(chave) ?? deUmaVez(cofreAosPoucos(chave, id, copia));
}

/** Like `cofreRender`, drawn in slices between the frames; what was drawn before comes back at once. */
export function pedeCofre(id: string, b: Build, pronto: (cofre: Cofre3) => void): () => void {
  // Key and drawing both use this one copy, so changes to the build between two slices can't make
  // them disagree.
  const copia = copiaDoBuild(id, b);
  const chave = chaveCofre(id, copia);
  const feito = doCache(chave);
  if (!feito) return emFatias(cofreAosPoucos(chave, id, copia), pronto, { aVista: true });
  // A kept bay is handed over before this function returns, so the callback can't count on having
  // the cancel function yet.
  pronto(feito);
  return () => {};
}

const BORDA = [255, 210, 90, 255];
const DENTRO = [255, 200, 80, 46];

export function destaqueCofre({ W, H, mapa, cats }: Cofre3, cat: string | readonly string[]): Tela | null {
  const pedidas = typeof cat === "string" ? [cat] : cat;
  // Holds the numbers used in `mapa`, hence k + 1. It stays empty when no pixel shows a requested
  // category, and there is no highlight then.
  const marcas = new Set(cats.flatMap((c, k) => (c && pedidas.includes(c) ? [k + 1] : [])));
  if (!marcas.size) return null;
  // Pixels outside the picture count as not belonging, so a part cut off by the picture's edge
  // gets a border there too.
  const dele = (x: number, y: number): boolean => x >= 0 && y >= 0 && x < W && y < H && marcas.has(mapa[y * W + x]);
  const cor = new Uint8ClampedArray(W * H * 4);
  for (let y = 0; y < H; y++) {
    for (let x = 0; x < W; x++) {
      if (!dele(x, y)) continue;
      const dentro = dele(x + 1, y) && dele(x - 1, y) && dele(x, y + 1) && dele(x, y - 1);
      cor.set(dentro ? DENTRO : BORDA, (y * W + x) * 4);
    }
  }
  return telaDePixels(cor, W, H);
}
