/*
 * Draws a page of engine families as pictures of their sound, one row for each family. `amostra`
 * turns a family into voice parameters, `grava` plays them through a fresh voice into a buffer,
 * and `espectro` turns that buffer into levels by frequency. `linha` lays out the row: an order
 * map over the whole speed range, then a spectrum and a wave for each of the fixed states.
 * Frequencies become orders through the speed, so the speed given for drawing has to be the one
 * that was played.
 */
import { CARS, defaultBuild, type Familia, MOTORES } from "../../catalogue";
import { canvasDe, type Contexto, type Tela } from "../../platform";
import { defaultTune, type E, engineSpec, giroLenta, type Lenta, lentaDe } from "../../sim";
import { somDoMotor } from "../engine/engine-sound";
import { VozDeMotor } from "./engine-voice";
import type { ParametrosDaVoz } from "./message";

// What every engine sounds like, drawn: an ear can't be put into a test. Only development builds carry it.

export const TAXA = 48_000;
const BLOCO = 128;
/** Samples of one spectrum: 0.7 Hz apart. */
const JANELA = 65_536;
/**
 * Bins 2.9 Hz apart. Both windows have to be powers of two, because `espectro` halves its way
 * through them.
 */
const JANELA_MAPA = 16_384;

const POR_FOLHA = 5;
const LARG = 1600;
/**
 * Holds 22 of heading, 92 of spectrum, a gap of 2 and 46 of wave, which leaves 10 before the next
 * row.
 */
const LINHA = 172;
const TOPO = 22;
/** Orders (multiples of the crank's speed) that are shown. */
const ORDENS = 12;
const ORDENS_MAPA = 8;
const PISO_DB = -72;
const PISO_MAPA_DB = -54;

/** One engine, ready to be played. */
export interface Amostra {
  nome: string;
  e: E;
  lenta: Lenta;
  base: Partial<ParametrosDaVoz>;
}

/** Magnitudes of the spectrum of a Hann window, 1 for a full sine. */
export function espectro(som: Float32Array): Float32Array {
  const n = som.length;
  const re = Float64Array.from(som, (v, i) => v * (0.5 - 0.5 * Math.cos((2 * Math.PI * i) / n)));
  const im = new Float64Array(n);
  // Puts the input in bit-reversed order, which the in-place passes below need. `j` counts with
  // its bits mirrored: for n = 8 it runs 0, 4, 2, 6 and so on. Swapping only when `i < j` keeps a
  // pair from being swapped back.
  for (let i = 1, j = 0; i < n; i++) {
    let bit = n >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) [re[i], re[j]] = [re[j], re[i]];
  }
  // Each pass joins pairs of transforms of half the length into one of `passo` points, until a
  // single one spans the whole buffer.
  for (let passo = 2; passo <= n; passo *= 2) {
    const meio = passo / 2;
    for (let k = 0; k < meio; k++) {
      const c = Math.cos((-2 * Math.PI * k) / passo);
      const s = Math.sin((-2 * Math.PI * k) / passo);
      for (let a = k; a < n; a += passo) {
        const b = a + meio;
        const tr = re[b] * c - im[b] * s;
        const ti = re[b] * s + im[b] * c;
        re[b] = re[a] - tr;
        im[b] = im[a] - ti;
        re[a] += tr;
        im[a] += ti;
      }
    }
  }
  // A full sine reaches n / 4 in its bin, since the Hann window halves its n / 2; hence the factor
  // 4 / n. Bin `i` lies at `i * TAXA / n` Hz.
  return Float32Array.from({ length: n / 2 }, (_, i) => (4 * Math.hypot(re[i], im[i])) / n);
}

/**
 * The floor of 1e-9 makes silence −180 dB instead of minus infinity.
 */
export const db = (v: number): number => 20 * Math.log10(Math.max(v, 1e-9));

export function amostra(fam: string, M: Familia): Amostra {
  // The first car that leaves the factory with this family lends its build; a family that no car
  // has is put into a "fernao" with its own standard block.
  const dele = Object.keys(CARS).find((id) => CARS[id].motor === fam);
  const id = dele ?? "fernao";
  const b = defaultBuild(id);
  if (!dele) Object.assign(b, { motor: fam, bloco: M.blocoPadrao });
  const e = engineSpec(id, b);
  const lenta = lentaDe(e, defaultTune(id, b));
  const { alivio, ...som } = somDoMotor(id, b, e);
  const { embola: bravo, caca, pesa, lisa, falha: falhaL } = lenta;
  const nome = `${M.nome} · ${M.cil} cil. · ${e.vd.toFixed(1)} L${som.turbo ? " turbo" : ""}`;
  return { nome, e, lenta, base: { ...som, bravo, caca, pesa, lisa, falhaL, vol: 1 } };
}

/** What the voice plays at a speed; at idle the engine hunts by itself. */
export function grava({ base, lenta }: Amostra, rpm: number | null, carga: number, n: number): Float32Array {
  const voz = new VozDeMotor(TAXA);
  const boost = base.turbo ? 0.8 * carga : 0;
  // Half a second is played and thrown away, so that the smoothed values and filters have settled
  // before the part that is kept.
  const inicio = TAXA / 2;
  // Rounded up to whole blocks: 24000 + 65536 samples are 699.5 blocks, so 700 are played and the
  // surplus is cut off at the end.
  const som = new Float32Array(Math.ceil((inicio + n) / BLOCO) * BLOCO);
  for (let i = 0; i < som.length; i += BLOCO) {
    // New parameters every 1024 samples, about 21 ms; with no fixed speed this is what lets the
    // idle wander.
    if (i % (8 * BLOCO) === 0) voz.recebe({ ...base, rpm: rpm ?? giroLenta(lenta, i / TAXA), carga, boost });
    voz.toca(som.subarray(i, i + BLOCO));
  }
  return som.slice(inicio, inicio + n);
}

const COR_TEXTO = "#f3eee2";
const COR_QUIETA = "#8a83a0";

function escreve(g: Contexto, texto: string, x: number, y: number, cor = COR_QUIETA): void {
  g.fillStyle = cor;
  g.font = "12px sans-serif";
  g.fillText(texto, x, y);
}

/** From silence to the loudest order. */
const CORES_MAPA = ["#0e0d15", "#1e1b2d", "#322d4e", "#4d4770", "#7a4a6a", "#b0563f", "#e0802a", "#ffb43a", "#ffe2a0"];

/** Order against engine speed, from idle to the limit with the foot down. */
function mapa(g: Contexto, a: Amostra, x: number, y: number, w: number, h: number): void {
  const colunas = 40;
  for (let i = 0; i < colunas; i++) {
    // Dividing by one less than the number of columns makes the last one land exactly on the
    // limit.
    const rpm = a.lenta.rpm + ((a.e.lim - a.lenta.rpm) * i) / (colunas - 1);
    const s = espectro(grava(a, rpm, 1, JANELA_MAPA));
    for (let j = 0; j < h; j += 2) {
      // The top row is order 8 and the bottom nears 0. At 6000 rpm order 8 is 800 Hz, which is bin
      // 273.
      const hz = ((1 - j / h) * ORDENS_MAPA * rpm) / 60;
      // 0 dB gives 1 and −54 dB or less gives 0; −27 dB gives 0.5 and so the fifth of the nine
      // colours. The cap on the index catches levels of 0 dB and above.
      const nivel = Math.max(0, 1 - db(s[Math.round((hz * JANELA_MAPA) / TAXA)]) / PISO_MAPA_DB);
      g.fillStyle = CORES_MAPA[Math.min(CORES_MAPA.length - 1, Math.floor(nivel * CORES_MAPA.length))];
      g.fillRect(x + (i * w) / colunas, y + j, w / colunas + 1, 2);
    }
  }
  for (let o = 1; o < ORDENS_MAPA; o++) escreve(g, String(o), x - 10, y + h * (1 - o / ORDENS_MAPA) + 4);
}

/** Levels by order at one speed. */
function ordens(g: Contexto, som: Float32Array, rpm: number, x: number, y: number, w: number, h: number): void {
  g.fillStyle = "#181624";
  g.fillRect(x, y, w, h);
  g.fillStyle = "#3d3859";
  for (let o = 1; o < ORDENS; o++) g.fillRect(x + (o * w) / ORDENS, y, 1, h);
  const s = espectro(som);
  g.fillStyle = "#ffb43a";
  for (let i = 0; i < w; i++) {
    const de = Math.floor((((i / w) * ORDENS * rpm) / 60) * (JANELA / TAXA));
    // At least one bin for each pixel: at 900 rpm a pixel is a little narrower than a bin, and the
    // maximum of an empty range would be minus infinity. Where a pixel covers several bins, the
    // loudest counts, so a thin peak isn't lost.
    const ate = Math.max(de + 1, Math.floor(((((i + 1) / w) * ORDENS * rpm) / 60) * (JANELA / TAXA)));
    const alto = Math.max(0, 1 - db(Math.max(...s.subarray(de, ate))) / PISO_DB) * h;
    g.fillRect(x + i, y + h - alto, 1, alto);
  }
}

function onda(g: Contexto, som: Float32Array, x: number, y: number, w: number, h: number): void {
  g.fillStyle = "#4fd6a0";
  for (let i = 0; i < w; i++) {
    // Each pixel column spans the lowest to the highest sample of its slice, at least one pixel
    // tall so that a flat stretch stays visible.
    const parte = som.subarray((i * som.length) / w, ((i + 1) * som.length) / w);
    const [baixo, alto] = [Math.min(...parte), Math.max(...parte)];
    g.fillRect(x + i, y + (h * (1 - alto)) / 2, 1, Math.max(1, (h * (alto - baixo)) / 2));
  }
}

/**
 * Label, speed and load. A null speed means idle: `grava` lets it wander, and the drawing uses the
 * nominal idle speed for its scale.
 */
const ESTADOS = [
  ["lenta", () => null, 0.08],
  ["3000, carga 0,4", () => 3000, 0.4],
  ["3000, pé no fundo", () => 3000, 1],
  ["limite, carga 0,4", ({ e }: Amostra) => e.lim, 0.4],
  ["limite, pé no fundo", ({ e }: Amostra) => e.lim, 1],
] as const;

function linha(g: Contexto, a: Amostra, y: number): void {
  escreve(g, a.nome, 8, y + 14, COR_TEXTO);
  mapa(g, a, 22, y + TOPO, 280, LINHA - TOPO - 10);
  const w = 248;
  ESTADOS.forEach(([nome, giro, carga], i) => {
    const x = 320 + i * (w + 8);
    const rpm = giro(a);
    const som = grava(a, rpm, carga, JANELA);
    escreve(g, `${nome} (${Math.round(rpm ?? a.lenta.rpm)} rpm)`, x, y + 14);
    ordens(g, som, rpm ?? a.lenta.rpm, x, y + TOPO, w, 92);
    // 0.08 s shows single firings at speed; idle gets 0.6 s, as its cycles are far longer.
    onda(g, som.subarray(0, TAXA * (rpm ? 0.08 : 0.6)), x, y + TOPO + 94, w, 46);
  });
}

/** Page `n` (from 1) of all engine families: order map, levels by order and wave in five states. */
export function folhaDeVozes(n: number): Tela {
  // Page 2 takes families 5 to 9 counted from 0; a page past the end comes out as bare background.
  const familias = Object.entries(MOTORES).slice(POR_FOLHA * (n - 1), POR_FOLHA * n);
  const [tela, g] = canvasDe(LARG, LINHA * POR_FOLHA);
  g.fillStyle = "#0e0d15";
  g.fillRect(0, 0, tela.width, tela.height);
  for (const [i, [fam, M]] of familias.entries()) linha(g, amostra(fam, M), i * LINHA);
  return tela;
}
