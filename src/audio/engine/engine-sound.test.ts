/*
 * Checks what the engine sound is told about a car, when an ignition cut is heard, and that the
 * engine families differ to the ear. The first tests compare plain values from somDoMotor,
 * nivelEscape and corteSomDe. The last one renders every family through VozDeMotor, measures the
 * strength of its crank orders and compares the families pair by pair.
 */
import { beforeAll, describe, expect, test } from "vitest";
import { CARS, defaultBuild, MOTORES } from "../../catalogue";
import type { Build } from "../../core";
import { monta } from "../../montagem";
import { carSim, defaultTune, engineSpec, corteSomDe } from "../../sim";
import { VozDeMotor } from "../voice/engine-voice";
import { nivelEscape, somDoMotor } from "./engine-sound";

beforeAll(monta);

test("a stock AP 1.8 sounds by its profile alone", () => {
  const b = { ...defaultBuild("fernao"), bloco: "1.8" };
  const { perfil, cil, turbo, motor } = somDoMotor("fernao", b);
  expect({ perfil, cil, turbo }).toEqual({ perfil: "ap", cil: 4, turbo: 0 });
  expect(motor).toMatchObject({ base: "", layout: "linha", ordem: null, ajuste: null });
  // The key holds family, profile, cylinders, layout, firing order, displacement times 100 and
  // limit over 50, so 132 stands for about 6600 rpm. The empty places are an order and an
  // adjustment that the family doesn't set.
  expect(motor?.chave).toBe("ap|ap|4|linha||178|132|");
});

// An outlet with a level of its own wins over the turbo, and the turbo wins over the camshaft.
test.each([
  [{ saida: "aberto" }, true, 4],
  [{ saida: "lateral" }, false, 3],
  [{ saida: "traseira" }, true, 2],
  [{ saida: "traseira", comando: "c270" }, false, 1],
  [{ comando: "serie" }, false, 0],
])("the exhaust of %o, turbo %s, is open to level %i", (b, turbo, nivel) => {
  expect(nivelEscape(b as unknown as Build, turbo)).toBe(nivel);
});

describe("an ignition cut", () => {
  const sim = (id: string, campos: object) =>
    Object.assign(carSim(id, defaultBuild(id), defaultTune(id, defaultBuild(id))), campos);

  test("bangs with the flames, keeps quiet for a pop that is an event, never comes from a diesel", () => {
    expect(corteSomDe(null)).toBe(0);
    expect(corteSomDe(sim("fernao", {}))).toBe(0);
    expect(corteSomDe(sim("fernao", { flame: 0.1 }))).toBe(1);
    const troca = { flame: 0.1, trocaCorteT: 0.1, trocaEstalo: true };
    expect(corteSomDe(sim("fernao", troca))).toBe(0);
    // On the limiter the cut is heard even while the gear change pop has its own event.
    expect(corteSomDe(sim("fernao", { ...troca, noLimite: 0.1 }))).toBe(1);
    const s = sim("fernao", { flame: 0.1 });
    // Copies the car and its engine data, so the diesel mark doesn't change s itself.
    expect(corteSomDe({ ...s, E: { ...s.E, diesel: {} as typeof s.E.diesel } })).toBe(0);
  });

  test("on the launch limiter follows its build-up", () => {
    const largada = { em2s: true, seg2s: 0 };
    expect(corteSomDe(sim("fernao", largada))).toBe(2);
    expect(corteSomDe(sim("fernao", { ...largada, seg2s: 2 }))).toBe(3);
  });
});

const TAXA = 48_000;

/** Levels (dB) of the half orders of the crank in the sound of a family. */
function ordensDe(fam: string): number[] {
  const M = MOTORES[fam];
  const dele = Object.keys(CARS).find((id) => CARS[id].motor === fam);
  const id = dele ?? "fernao";
  const b = defaultBuild(id);
  if (!dele) Object.assign(b, { motor: fam, bloco: M.blocoPadrao });
  const { alivio, ...som } = somDoMotor(id, b, engineSpec(id, b));
  return [0.4, 1].flatMap((carga) => {
    const voz = new VozDeMotor(TAXA);
    voz.recebe({ ...som, vol: 1, rpm: 3000, carga, boost: som.turbo ? 0.8 * carga : 0 });
    const tudo = new Float32Array(0.8 * TAXA);
    for (let i = 0; i < tudo.length; i += 128) voz.toca(tudo.subarray(i, i + 128));
    // Drops the first 0.3 s, so the voice's start isn't measured, and keeps 0.5 s.
    const onda = tudo.subarray(0.3 * TAXA);
    return Array.from({ length: 20 }, (_, o) => {
      // 3000 rpm is 50 turns a second, so half orders lie 25 Hz apart, here from 25 to 500 Hz.
      const w = (2 * Math.PI * 25 * (o + 1)) / TAXA;
      let [a, q] = [0, 0];
      for (let i = 0; i < onda.length; i++) {
        a += onda[i] * Math.cos(w * i);
        q += onda[i] * Math.sin(w * i);
      }
      // Twice the correlation over the length is the amplitude. The tiny addend keeps the
      // logarithm finite, and the floor of -60 dB stops near silence from counting as a
      // difference.
      return Math.max(-60, 20 * Math.log10((2 * Math.hypot(a, q)) / onda.length + 1e-9));
    });
  });
}

test("no two engine families sound alike", () => {
  const ouvidas = Object.keys(MOTORES).map((fam) => [fam, ordensDe(fam)] as const);
  const parecidas = ouvidas.flatMap(([a, va], i) =>
    ouvidas.slice(i + 1).flatMap(([b, vb]) => {
      // Root mean square over 40 levels, 20 orders at each of two loads.
      const distancia = Math.sqrt(va.reduce((soma, v, k) => soma + (v - vb[k]) ** 2, 0) / va.length);
      return distancia < 3.5 ? [`${a} and ${b}: ${distancia.toFixed(1)} dB`] : [];
    }),
  );
  expect(parecidas).toEqual([]);
});
