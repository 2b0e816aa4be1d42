// Tells how well engines can be told apart by their voices alone, without knowing their speed:
//   npx tsx tools/voice-recognition.ts            all families, and who is taken for whom
// Every family is recorded at eleven speeds and two loads; each recording is compared with all others.
import { amostra, db, espectro, grava, TAXA } from "../src/audio/voice/voice-sheet";
import { MOTORES } from "../src/catalogue";
import { monta } from "../src/montagem";
import { preparaArteNoNode } from "./art-in-node";

const N = 32_768;
const VELOCIDADES = 11;
const CARGAS = [0.4, 1];
const VIZINHOS = 3;

interface Escuta {
  fam: string;
  layout: string;
  velocidade: number;
  tracos: number[];
}

const media = (v: readonly number[]): number => v.reduce((a, b) => a + b, 0) / v.length;

/** What is heard: which fractions of the firing rate carry lines, and how the sound is spread over the bands. */
function tracosDe(som: Float32Array): number[] {
  const s = espectro(som);
  const hz = (f: number): number => Math.round((f * N) / TAXA);
  // The strongest of three neighbouring bins counts, so a line that rounding puts one bin off is
  // still found.
  const nivel = (f: number): number => {
    const i = hz(f);
    return db(Math.max(s[i - 1] ?? 0, s[i] ?? 0, s[i + 1] ?? 0));
  };
  let pico = hz(35);
  // The loudest bin between 35 and 700 Hz is taken as the base; the lower one wins a tie.
  for (let i = pico; i < hz(700); i++) if (s[i] > s[pico]) pico = i;
  const f0 = (pico * TAXA) / N;
  const fracoes = [3, 4, 5, 6, 8].map((n) => {
    // Whole multiples are dropped: for n = 3 this leaves 1/3, 2/3, 4/3, 5/3, 7/3 and 8/3.
    const partes = Array.from({ length: 3 * n }, (_, k) => (k + 1) / n).filter((q) => q % 1);
    // The floor of -80 keeps one silent fraction from dragging the mean down, and subtracting the
    // base's level takes out loudness.
    return media(partes.map((q) => Math.max(-80, nivel(q * f0)))) - nivel(f0);
  });
  // Bands a third of an octave wide, from 50 Hz up to 50 * 2^7 = 6400 Hz.
  const bandas = Array.from({ length: 21 }, (_, k) => {
    const [de, ate] = [hz(50 * 2 ** (k / 3)), hz(50 * 2 ** ((k + 1) / 3))];
    let soma = 0;
    for (let i = de; i < ate; i++) soma += s[i] * s[i];
    return 10 * Math.log10(soma + 1e-12);
  });
  const meio = media(bandas);
  // The five fractions must stay in front, since the distance weighs traits by their index.
  return [...fracoes, ...bandas.map((b) => b - meio)];
}

preparaArteNoNode();
monta();
const escutas: Escuta[] = [];
for (const [fam, M] of Object.entries(MOTORES)) {
  const a = amostra(fam, M);
  const layout = M.diesel ? `diesel ${M.cil}` : `${M.layout} ${M.cil}`;
  for (let v = 0; v < VELOCIDADES; v++) {
    // Even steps from one and a half times the slow speed, at v = 0, to the limit, at v = 10.
    const rpm = a.lenta.rpm * 1.5 + ((a.e.lim - a.lenta.rpm * 1.5) * v) / (VELOCIDADES - 1);
    for (const carga of CARGAS) escutas.push({ fam, layout, velocidade: v, tracos: tracosDe(grava(a, rpm, carga, N)) });
  }
}

// Traits count by how much they vary.
const desvios = escutas[0].tracos.map((_, i) => {
  const v = escutas.map((e) => e.tracos[i]);
  const m = media(v);
  // A trait that never varies would divide by zero; 1 lets it add nothing.
  return Math.sqrt(media(v.map((x) => (x - m) ** 2))) || 1;
});
/**
 * Squared distance in units of each trait's deviation, with the five fractions counting double.
 */
const longe = (a: Escuta, b: Escuta): number =>
  a.tracos.reduce((soma, x, i) => soma + ((x - b.tracos[i]) / desvios[i]) ** 2 * (i < 5 ? 2 : 1), 0);

function palpite(e: Escuta, campo: "fam" | "layout"): string {
  // Only the recording itself is left out; its family's other speeds and loads may vote.
  const perto = escutas
    .filter((o) => o !== e)
    .map((o) => ({ o, d: longe(e, o) }))
    .sort((p, q) => p.d - q.d)
    .slice(0, VIZINHOS);
  const votos = new Map<string, number>();
  // Nearness can beat numbers: at distances 1, 3 and 3, the first weighs 0.99 and the other two
  // 0.66 together.
  for (const { o, d } of perto) votos.set(o[campo], (votos.get(o[campo]) ?? 0) + 1 / (d + 0.01));
  return [...votos].sort((p, q) => q[1] - p[1])[0][0];
}

const total = { fam: 0, layout: 0 };
for (const fam of Object.keys(MOTORES)) {
  const dela = escutas.filter((e) => e.fam === fam);
  const erros = new Map<string, number>();
  let [certas, layouts] = [0, 0];
  for (const e of dela) {
    const p = palpite(e, "fam");
    if (p === fam) certas++;
    else erros.set(p, (erros.get(p) ?? 0) + 1);
    // Layout is voted on separately, so it can be right where the family is wrong.
    if (palpite(e, "layout") === e.layout) layouts++;
  }
  total.fam += certas;
  total.layout += layouts;
  const trocas = [...erros].sort((a, b) => b[1] - a[1]).map(([f, n]) => `${f} ${n}`);
  console.log(`${fam.padEnd(7)} ${certas}/${dela.length}, layout ${layouts}   ${trocas.slice(0, 4).join(", ")}`);
}
const porCento = (n: number): string => `${Math.round((100 * n) / escutas.length)} %`;
console.log(`layouts ${porCento(total.layout)}, famílias ${porCento(total.fam)}`);
