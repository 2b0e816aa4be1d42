import { vi } from "vitest";
import { CARS, PARTS } from "../src/catalogue";
import { rng, S } from "../src/core";
import { refAcerto } from "../src/dyno";
import { MOLDES_CBA, pilotoCBA } from "../src/events";
import { ArmazemDeTeste } from "../src/platform/storage/fixtures/storage";
import { buildOf, novoJogo, tuneOf } from "../src/save";
import { acertoDasTelas, engineSpec, montagemDasTelas } from "../src/sim";
import { executarPlano, levaCarroNovo, planoInstalar } from "../src/workshop";

const CATS = [
  ...["comando", "cabecote", "bloco", "internos", "correia", "coletorEsc", "alim", "bicos", "bomba", "comb"],
  ...["turbo", "wg", "ic", "ign", "ecu", "nitro", "reserv", "caixa", "emb", "pneu"],
];

type Gera = () => number;

export const tira = <T>(r: Gera, lista: readonly T[]): T => lista[Math.floor(r() * lista.length)];

/** Random parts on a car, up to `ate` of them: none that doesn't fit. */
export function mudaPecas(r: Gera, id: string, ate = 9): void {
  for (let i = Math.floor(r() * ate); i > 0; i--) {
    const cat = tira(r, CATS);
    const plano = planoInstalar(
      id,
      cat,
      tira(
        r,
        PARTS[cat].filter((p) => !p.oculto),
      ).id,
    );
    if (!plano.erro) executarPlano(id, plano);
  }
}

/** Sets a car as it comes, by the mentor's reference, or anyhow. */
export function mudaAcerto(r: Gera, id: string): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const acerto = tira(r, ["novo", "referencia", "acaso"]);
  if (acerto === "referencia") Object.assign(t, refAcerto(id, b, t).motor?.tR);
  if (acerto !== "acaso") return;
  const sorteia = (meio: number, passo: number): number => Math.round((r() - 0.5) * meio) * passo;
  const limiter = engineSpec(id, b).lim + sorteia(10, 100);
  const rico = 1 + (r() - 0.5) * 0.2;
  Object.assign(t, {
    ...{ gic: t.gic + sorteia(8, 5), ponto: Math.max(0, t.ponto + sorteia(12, 1)), parafuso: Math.floor(r() * 4) },
    ...{ limiter, shift: limiter - 100 - Math.floor(r() * 5) * 100, injMap: t.injMap.map((v) => v * rico) },
  });
}

/** No driver sets a car further than the game's screens go. */
function comoNasTelas(id: string): void {
  S.builds[id] = montagemDasTelas(id, buildOf(id));
  S.tunes[id] = acertoDasTelas(id, buildOf(id), tuneOf(id));
}

/** Another car in use, or the same with other parts; and another setting. */
export function outroCarro(r: Gera): void {
  S.money = 1e9;
  if (r() < 0.5) levaCarroNovo(tira(r, Object.keys(CARS)));
  mudaPecas(r, S.cur, 5);
  mudaAcerto(r, S.cur);
  comoNasTelas(S.cur);
}

/** A new game of somebody with that one car. */
function jogoCom(id: string, dia: number): void {
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  // What a game draws for its weeks hangs on the moment in which it began.
  Object.assign(S, { money: 1e9, nivel: 7, owned: [id], cur: id, dia, criado: 1 });
}

/** One of the late game, the `n`th: a national driver's, set up for the strip, with other parts and settings since. */
export function carroDePonta(n: number): string {
  const r = rng(n * 7907 + 29);
  const cat = tira(r, Object.keys(MOLDES_CBA));
  const { car, b, t } = pilotoCBA(cat, Math.floor(r() * 16), r);
  jogoCom(car, 100 + Math.floor(r() * 250));
  S.builds[car] = b;
  S.tunes[car] = t;
  if (r() < 0.3) {
    const kit = tira(
      r,
      PARTS["nitro"].filter((p) => !planoInstalar(car, "nitro", p.id).erro),
    );
    if (kit) executarPlano(car, planoInstalar(car, "nitro", kit.id));
  }
  if (r() < 0.6) mudaPecas(r, car, 4);
  if (r() < 0.6) mudaAcerto(r, car);
  comoNasTelas(car);
  return car;
}

/** A new game with one random car, the `n`th. */
export function carroAoAcaso(n: number): string {
  const r = rng(n * 7919 + 13);
  const id = tira(r, Object.keys(CARS));
  jogoCom(id, 1 + Math.floor(r() * 80));
  mudaPecas(r, id);
  mudaAcerto(r, id);
  comoNasTelas(id);
  return id;
}
