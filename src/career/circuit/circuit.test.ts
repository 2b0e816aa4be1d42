/*
 * Pins down the circuit with worked numbers: who the rivals are, when phases open, what a result
 * books, what prizes pay, and how weather and the run of wins shift the odds. The tests talk to
 * the modules through the shared game state S, which a new game resets before each one, so the
 * steps inside a test build on one another. Results are booked straight through circuitoResultado,
 * without driving a race.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { CARS } from "../../catalogue";
import { S } from "../../core";
import { monta } from "../../montagem";
import { arEChao, mediaReacao } from "../../race";
import { novoJogo } from "../../save";
import { type Clima, climaDoDia } from "../../sim";
import { noArDeHoje } from "./entry";
import { circuitoResultado } from "./result";
import { CIRC_SLOTS, FASES, faseDe, type FaseDeCorrida } from "./phases";
import { premioCircuito } from "./prizes";
import { chefeGerado, rivalCircuito } from "./rivals";
import { circ, circFase, faseAtual, faseLiberada, type Vaga } from "./standing";
import { ajusteRival, chanceVitoria, rotuloChance } from "./win-chance";

/**
 * The cast holds only for ids of raced phases; "f7", the national series, has no band, prize or
 * boss.
 */
const corrida = (id: string): FaseDeCorrida => faseDe(id) as FaseDeCorrida;
const abertas = (): string[] => FASES.filter((_, i) => faseLiberada(i)).map(({ id }) => id);
/**
 * The defaults sit just inside both star limits, 0.149 under 0.15 and 0.21 over 0.2, so a plain
 * win earns three stars.
 */
const corre = (fase: string, slot: Vaga, venceu: boolean, folga = 0.21, rt = 0.149): string[] =>
  circuitoResultado({ tipo: "circuito", local: "rua", fase, slot }, { venceu, rt, et: 12, folga });

beforeEach(() => {
  vi.stubGlobal("Image", class {});
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  // Rivals are seeded with the driver's name and `criado`, so both must be fixed for the expected
  // names to hold.
  Object.assign(S, { criado: 1_700_000_000_000, ato: 1 });
});

it("brings the same five drivers to the same game", () => {
  const rivais = Array.from({ length: CIRC_SLOTS }, (_, k) => rivalCircuito(corrida("f1"), k));
  expect(rivais.map(({ nome }) => nome)).toEqual([
    "Brunão",
    "Murilo Turbinado",
    "Luizão Pé de Chumbo",
    "Léo Borracheiro",
    `Léo do ${CARS["bravio"].curto}`,
  ]);
  // The band 12.9 to 12 is split into four equal steps and tightened by 0.985: the second is
  // 12.675 × 0.985 = 12.485, rounded to 12.48.
  expect(rivais.map(({ etAlvo }) => etAlvo)).toEqual([12.71, 12.48, 12.26, 12.04, 11.82]);
  S.criado++;
  expect(rivalCircuito(corrida("f1"), 0).nome).not.toBe("Brunão");
  const fantasma = chefeGerado(corrida("f8"))!;
  expect(fantasma).toMatchObject({ nome: "O Fantasma de Pedra Alta", rid: "fantasma", chefe: true });
  // The highest phases are raced with the cars of the story's best.
  expect(rivalCircuito(corrida("f12"), 4).car).toBe("imperial_cupe");
});

it("opens its phases by the story, the boss and the five races", () => {
  S.ato = 0;
  // With nothing open yet, the current phase still falls back to the first.
  expect([abertas(), faseAtual().id]).toEqual([[], "f1"]);
  S.ato = 1;
  expect(abertas()).toEqual(["f1"]);
  // The finished mission stands for the first phase's boss, which is enough to open the second
  // without any of its five races.
  S.mis["a1_juninho"] = { estado: "feita", obj: [true], dia: 1 };
  expect(abertas()).toEqual(["f1", "f2"]);
  // One star in each of the five races opens the next phase too, with the boss unbeaten.
  for (const id of ["f2", "f3", "f4", "f5", "f6"]) circFase(id).est = [1, 1, 1, 1, 1];
  expect(faseAtual().id).toBe("f7");
  S.flags["cba_podio"] = true;
  circFase("f8").chefe = true;
  expect(faseAtual().id).toBe("f8");
  // Act 21 meets the minimum acts of the ninth to eleventh phases: 8, 14 and 21.
  Object.assign(S, { ato: 21 });
  for (const id of ["f9", "f10"]) circFase(id).chefe = true;
  // The eleventh also waits for its mission.
  expect(faseAtual().id).toBe("f10");
  S.mis["a21_fln"] = { estado: "feita", obj: [true], dia: 1 };
  expect(faseAtual().id).toBe("f11");
});

it("gives stars and diamonds once", () => {
  expect(corre("f1", 0, true)).toEqual(["3 estrelas: + 1 💎", "★★★"]);
  // Exactly on both limits earns neither extra star, as the comparisons are strict.
  expect(corre("f1", 1, true, 0.2, 0.15)).toEqual(["★☆☆"]);
  expect(corre("f1", 0, true, 0.1)).toEqual(["★★☆"]);
  expect(corre("f1", 0, true)).toEqual(["★★★"]);
  // A weaker win shows its own stars but leaves the best of 3 standing, and each start counts as a
  // try.
  expect([circFase("f1").est, circFase("f1").tent, S.diamantes]).toEqual([[3, 1, 0, 0, 0], [3, 1, 0, 0, 0], 1]);
  const dinheiro = S.money;
  corre("f1", 2, true, 0, 0.2);
  corre("f1", 3, true, 0, 0.2);
  // The fifth win pays twice the phase's prize of 500, and its 5 diamonds join the one from the
  // three stars.
  expect(corre("f1", 4, true, 0, 0.2)).toEqual(["★☆☆", "Todas as corridas da fase: + R$ 1.000 e 5 💎"]);
  expect(corre("f1", 4, true, 0, 0.2)).toEqual(["★☆☆"]);
  expect([S.money - dinheiro, S.diamantes]).toEqual([1000, 6]);
  expect(corre("f8", "chefe", true)).toEqual(["Fase Lenda do 201 completa: + 15 💎"]);
  expect(corre("f8", "chefe", true)).toEqual([]);
  expect(S.diamantes).toBe(21);
});

it("pays first wins, repeats and wet streets as announced", () => {
  const f1 = corrida("f1");
  // Each race adds 12% of 500 before rounding to steps of 50: the second gives 560, paid as 550,
  // and the fourth 680, paid as 700.
  expect([0, 1, 2, 3, 4].map((k) => premioCircuito(f1, k))).toEqual([500, 550, 600, 700, 750]);
  expect(premioCircuito(f1, "chefe")).toBe(1500);
  circFase("f1").est[4] = 1;
  expect(premioCircuito(f1, 4)).toBe(200);
  const garoa = { ...climaDoDia(1), chuva: true, forte: false };
  // 900 with a quarter more is 1125, halfway between two steps, and goes up to 1150.
  expect(premioCircuito(corrida("f2"), 0, garoa)).toBe(1150);
  expect(premioCircuito(corrida("f2"), 0, { ...garoa, chuva: false })).toBe(900);
  expect(premioCircuito(corrida("f3"), 0, garoa)).toBe(1400);
});

it("the day's air moves the rival as it moves the player", () => {
  // A run that isn't neutral stretches the rival's target, so the conversion to the day's air has
  // to allow for it.
  circ().dd = 0.5;
  const dias = [
    (c: Clima) => c.forte,
    (c: Clima) => !c.chuva && c.dens < 0.95,
    (c: Clima) => !c.chuva && c.dens > 1.04,
  ];
  const [chuva, calor, frio] = dias.map((serve) => {
    const F = corrida(serve(climaDoDia(S.dia)) ? "f2" : "f3");
    // Days only move forward, so each search starts from the day on which the one before it
    // stopped.
    while (!serve(climaDoDia(S.dia))) S.dia++;
    const clima = climaDoDia(S.dia);
    const r = rivalCircuito(F, 0);
    const rival = noArDeHoje(F, r);
    const hoje = chanceVitoria(rival, F.local, arEChao(F, clima), F.dist);
    // The adjusted rival in today's air must leave the same chance as the plain rival in standard
    // air.
    expect(hoje).toBeCloseTo(chanceVitoria(r, F.local, null, F.dist), 9);
    return rival.etAlvo! / r.etAlvo!;
  });
  expect(chuva).toBeGreaterThan(1.02);
  expect([calor > 1, frio < 1]).toEqual([true, true]);
});

it("follows the player's run of wins and losses", () => {
  for (let i = 0; i < 4; i++) corre("f1", 0, true, 0.26);
  expect(circ().dd).toBe(1);
  const r = rivalCircuito(corrida("f1"), 0);
  const antes = chanceVitoria(r, "rua");
  // ajusteRival draws from Math.random, so the draw is fixed to make its factor exact.
  vi.spyOn(Math, "random").mockReturnValue(0.5);
  expect(ajusteRival(r).f).toBeCloseTo(0.978, 6);
  // The run of wins quickens a boss by 0.77%, against 2.2% for an ordinary rival.
  expect(ajusteRival({ ...r, chefe: true }).f).toBeCloseTo(0.9923, 6);
  corre("f1", 0, false);
  expect(circ().dd).toBe(0.66);
  expect(chanceVitoria(r, "rua")).toBeGreaterThan(antes);
  for (let i = 0; i < 6; i++) corre("f1", 0, false);
  // A missed shift stretches its run; a jumped start is no longer far.
  vi.mocked(Math.random).mockReturnValue(0.09);
  expect(ajusteRival({ ...r, pers: "nervoso" }).queima).toBe(true);
  const calmo = ajusteRival({ ...r, pers: "calmo" });
  expect([calmo.queima, calmo.erra, calmo.f]).toEqual([false, true, 1.022 * 1.025]);
  vi.restoreAllMocks();
  expect(mediaReacao()).toBe(0.16);
  S.reacoes = [6, 0.1, 0.3];
  // 0.2 is the mean of 0.1 and 0.3, so the 6 must not drag the average up.
  expect(mediaReacao()).toBeCloseTo(0.2, 9);
  expect([0.75, 0.5, 0.3, 0.12, 0.11].map((p) => rotuloChance(p)[0])).toEqual([
    "Favorito",
    "Leve vantagem",
    "Equilibrado",
    "Azarão",
    "Muito difícil",
  ]);
});
