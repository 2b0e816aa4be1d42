/*
 * Renders engine voices straight into arrays and measures the result: level, peak, the strength of
 * one frequency, or equality sample by sample. The helpers send the messages first and then pull
 * whole blocks, and a voice keeps its state between pulls, so the order of calls in a test is part
 * of what it checks. One test drives the firing layer alone to count pulses, and the last group
 * looks at the profiles and cylinder tables that a voice is built from.
 */
import { describe, expect, test } from "vitest";
import { Cilindros } from "./cylinders";
import { baseDoMotor, perfilPorDados } from "./derived-profile";
import { VozDeMotor } from "./engine-voice";
import { Queimas } from "./firing";
import { JeitoDaLenta } from "./idle-character";
import type { GeometriaDoMotor } from "../../sim";
import type { MensagemDaVoz } from "./message";
import { PERFIS } from "./profiles";
import { EstadoDaVoz } from "./voice-state";

const TAXA = 48_000;
const BLOCO = 128;

const voz = (...mensagens: MensagemDaVoz[]): VozDeMotor => {
  const v = new VozDeMotor(TAXA);
  for (const m of mensagens) v.recebe(m);
  return v;
};

/**
 * The length is rounded to whole blocks: 0.1 s asks for 4800 samples, which is 37.5 blocks, and
 * yields 38 blocks or 4864 samples. Each subarray shares the memory of `som`, so the voice writes
 * straight into it.
 */
function toca(v: VozDeMotor, s: number): Float32Array {
  const som = new Float32Array(Math.round((s * TAXA) / BLOCO) * BLOCO);
  for (let i = 0; i < som.length; i += BLOCO) v.toca(som.subarray(i, i + BLOCO));
  return som;
}

const rms = (som: Float32Array): number => Math.sqrt(som.reduce((a, v) => a + v * v, 0) / som.length);
const pico = (som: Float32Array): number => som.reduce((a, v) => Math.max(a, Math.abs(v)), 0);

/** Amplitude of the part of a sound at `hz`. */
function parte(som: Float32Array, hz: number): number {
  // Correlating with both a cosine and a sine makes the phase irrelevant. A tone of amplitude A
  // adds up to A times half the length, hence the 2 over the length; this is exact only when whole
  // cycles fit the span.
  let [a, b] = [0, 0];
  for (let i = 0; i < som.length; i++) {
    const w = (2 * Math.PI * hz * i) / TAXA;
    a += som[i] * Math.cos(w);
    b += som[i] * Math.sin(w);
  }
  return (2 * Math.hypot(a, b)) / som.length;
}

const AP = { perfil: "ap", cil: 4, vol: 1, escape: 0, bravo: 0.15, valv: 2 };

const GEOMETRIA: GeometriaDoMotor = {
  chave: "ap|ap|4|linha||178|132|",
  base: "",
  cil: 4,
  layout: "linha",
  ordem: null,
  plano: false,
  vd: 1.78,
  lim: 6600,
  ohv: false,
  dohc: false,
  ar: false,
  ajuste: null,
};

describe("the sound of an engine", () => {
  test.each([
    ["ap at half load", { ...AP, rpm: 3000, carga: 0.5 }, 0.21],
    ["ap flat out", { ...AP, rpm: 6000, carga: 1 }, 0.28],
    ["ap with open headers", { ...AP, rpm: 6000, carga: 1, escape: 4 }, 0.39],
    ["v8 at idle", { ...AP, perfil: "v8", cil: 8, rpm: 900, carga: 0.08 }, 0.125],
  ])("%s has its level and never exceeds its volume", (_, m, nivel) => {
    // The voice glides towards its parameters, so the first second is thrown away before the level
    // is taken. The band is 10 percent to each side: 0.21 passes from 0.189 to 0.231.
    const v = voz(m);
    toca(v, 1);
    const som = toca(v, 4);
    expect(rms(som)).toBeGreaterThan(0.9 * nivel);
    expect(rms(som)).toBeLessThan(1.1 * nivel);
    expect(pico(som)).toBeLessThanOrEqual(1);
  });

  test("its firing order stands out: second order of a four, third of a six", () => {
    for (const [perfil, cil, ordem] of [
      ["ap", 4, 2],
      ["s250", 6, 3],
      ["cinco", 5, 2.5],
    ] as const) {
      const v = voz({ ...AP, perfil, cil, rpm: 3000, carga: 0.7 });
      toca(v, 0.5);
      const som = toca(v, 2);
      // 3000 rpm are 50 turns a second, so an order is a multiple of 50 Hz. A four fires four
      // times in two turns, which is order 2 or 100 Hz; a five gives 2.5, or 125 Hz.
      const forte = parte(som, 50 * ordem);
      for (const outra of [0.5, 1, 1.5, 3.5].filter((o) => o !== ordem))
        expect(forte, `${perfil}: order ${outra}`).toBeGreaterThan(2 * parte(som, 50 * outra));
    }
  });

  test.each([
    [0, 0, 0],
    [1, 0.55, 0.41],
    [2, 0.4, 0],
    [3, 0.45, 0.05],
  ])("ignition cut %i takes its share of the firings, and makes its share of bangs", (corte, perdidas, estouros) => {
    const e = new EstadoDaVoz(TAXA);
    // Written into the running state itself, past the gliding of a full voice, so the speed is
    // 5000 rpm from the first sample.
    Object.assign(e, { rpm: 5000, carga: 1 });
    e.p.corte = corte;
    const jeito = new JeitoDaLenta();
    jeito.bloco(e, BLOCO);
    const queimas = new Queimas(e, jeito);
    let [pulsos, bangs] = [0, 0];
    const segundos = 60;
    for (let i = 0; i < segundos * TAXA; i++) {
      queimas.passo();
      queimas.filas.passo();
      // This counts samples that carry a pulse, so two pulses falling on the same sample count
      // once.
      if (queimas.filas.banco0 || queimas.filas.banco1) pulsos++;
      if (queimas.filas.estouro) bangs++;
    }
    // 5000 rpm are 83.3 turns a second with two firings each: 10000 firings in 60 s.
    const todas = (5000 / 60) * 2 * segundos;
    expect(1 - pulsos / todas).toBeCloseTo(perdidas, 1);
    // One decimal means within 0.05. For cut 1 a firing is lost with chance 0.55 and then bangs
    // with chance 0.75, which gives 0.4125.
    expect(bangs / todas).toBeCloseTo(estouros, 1);
  });
});

describe("a voice", () => {
  test("falls silent with its volume and sleeps on exact zeros", () => {
    const v = voz({ ...AP, rpm: 3000, carga: 0.5, vol: 0.68 });
    toca(v, 0.5);
    // With a time constant of 0.06 s, 0.68 takes about 0.67 s to fall to the sleep level of 1e-5.
    // The 0.6 s below end before that, and the further 0.12 s go past it.
    v.recebe({ vol: 0 });
    expect(pico(toca(v, 0.6))).toBeGreaterThan(0);
    toca(v, 0.12);
    expect(pico(toca(v, 0.1))).toBe(0);
    v.recebe({ vol: 0.68 });
    expect(pico(toca(v, 0.3))).toBeGreaterThan(0.05);
  });

  test("goes on after numbers that are none, or beyond every engine", () => {
    const v = voz({ ...AP, rpm: 3000, carga: 0.5 });
    v.recebe({ rpm: Number.NaN, carga: Number.POSITIVE_INFINITY, boost: -1, vol: Number.NaN, bravo: Number.NaN });
    v.recebe({ rpm: 1e300, boost: 1e300, turbo: 1, wg: Number.NaN, rotor: -5, cil: Number.NaN });
    for (const tipo of ["estalo", "espirro", "flauta", "corte"] as const) {
      v.recebe({ tipo, forca: Number.NaN, dur: Number.POSITIVE_INFINITY });
      v.recebe({ tipo, forca: 1e300, dur: Number.NaN });
    }
    toca(v, 0.5);
    v.recebe({ ...AP, rpm: 3000, carga: 0.5, boost: 0, turbo: 0 });
    toca(v, 0.5);
    // The gliding values are computed from their own last value, so a NaN that got into one would
    // stay for good. A normal level here shows that the voice recovered.
    expect(rms(toca(v, 1))).toBeGreaterThan(0.15);
  });

  test("is rebuilt for another engine only", () => {
    const a = voz({ ...AP, rpm: 3000, carga: 0.5, motor: GEOMETRIA });
    const b = voz({ ...AP, rpm: 3000, carga: 0.5, motor: GEOMETRIA });
    expect(toca(a, 0.2)).toEqual(toca(b, 0.2));
    // Neither message changes the profile, the cylinder count or the key of the geometry, so `b`
    // must not restart its cycle.
    b.recebe({ rpm: 3000 });
    b.recebe({ blwRel: 0, blwTam: 0, blwPar: 0 });
    expect(toca(a, 0.1)).toEqual(toca(b, 0.1));
    // A new engine starts its cycle anew: the sounds part.
    b.recebe({ motor: null });
    expect(toca(a, 0.1)).not.toEqual(toca(b, 0.1));
  });

  test("blows off and flutters out loud, also without an engine tone", () => {
    for (const tipo of ["espirro", "flauta"] as const) {
      // Below 120 rpm the firing layer drops its pulses, so the event has no engine tone to hide
      // behind.
      const v = voz({ ...AP, rpm: 0, turbo: 1, rotor: 58 });
      toca(v, 0.5);
      const antes = rms(toca(v, 0.3));
      v.recebe({ tipo, forca: 1 });
      expect(rms(toca(v, 0.3)), tipo).toBeGreaterThan(antes + 0.02);
    }
  });
});

describe("the profile of an engine", () => {
  test("is the table's own for the engine that it was made of", () => {
    expect(perfilPorDados("ap", 4, GEOMETRIA)).toEqual(PERFIS["ap"]);
  });

  test.each([
    ["boxer", { layout: "boxer" }, 4],
    ["v8", {}, 8],
    ["s250", {}, 6],
    ["cinco", {}, 5],
    ["c20xe", { dohc: true }, 4],
    ["s151", { ohv: true }, 4],
    ["ap", {}, 4],
    ["k20", { base: "k20", layout: "boxer" }, 4],
    ["ap", { base: "constructor" }, 4],
  ])("comes from the closest one: %s", (nome, m, cil) => {
    // A base that names a profile wins over the layout, as k20 does over boxer. Plain objects
    // inherit the key `constructor`, which must not pass for a profile.
    expect(baseDoMotor({ ...GEOMETRIA, ...m }, cil)).toBe(nome);
  });

  test("follows size, cooling, firing order and the family's own changes", () => {
    const pequeno = perfilPorDados("fam2", 4, { ...GEOMETRIA, vd: 1, ar: true });
    expect(pequeno.corpo[0] / PERFIS["fam2"].corpo[0]).toBeCloseTo(Math.SQRT2, 3);
    expect(pequeno.vent).toEqual([24, 1.75, 0.6]);
    const v6 = perfilPorDados("s250", 6, { ...GEOMETRIA, layout: "v", ordem: [1, 4, 3, 6, 2, 5] });
    // The geometry counts cylinders from 1 and the profile from 0, so 1-4-3-6-2-5 becomes
    // 0-3-2-5-1-4.
    expect(v6).toMatchObject({ ordem: [0, 3, 2, 5, 1, 4], banco: [0, 0, 0, 1, 1, 1], bancoG: [1, 0.96], cruz: 0 });
    const ajuste = { matraca: 1.5, ordem: "x", inventado: 1 };
    const diesel = perfilPorDados("s151", 4, { ...GEOMETRIA, ajuste });
    // A known key of the right kind is taken over; a string in place of the firing order is
    // refused, and an unknown key is dropped.
    expect(diesel).toMatchObject({ matraca: 1.5, ordem: PERFIS["s151"].ordem });
    expect(diesel).not.toHaveProperty("inventado");
  });

  test("lays every firing into one cycle", () => {
    for (const nome of Object.keys(PERFIS)) {
      const { vao, desq } = new Cilindros(PERFIS[nome], nome, TAXA);
      // The gaps are in cycles. A sum other than 1 would let the firings drift against the phase
      // of the cycle.
      expect(vao.reduce((a, b) => a + b, 0)).toBeCloseTo(1, 9);
      expect(desq).toEqual(new Cilindros(PERFIS[nome], nome, TAXA).desq);
    }
  });
});
