/*
 * Finds what to advise when the current car's front rises so far that its run on the track doesn't
 * count. A generator predicts the run, then tries a coilover setup and after it the bars, yielding
 * on the way so that the work can be spread out. The answer is remembered under a key of car,
 * setup, rules, distance and level, and becomes a step for the player, or null.
 */
import { PARTS } from "../../catalogue";
import { type Build, brl, S, type Tune } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { regraDe } from "../../rules";
import { buildOf, chaveDoDia, lembraEmPartes, liberadaNv, tuneOf, type Unidade } from "../../save";
import { acertoSuspEmPartes, copia, predictETEmPartes } from "../../sim";
import { compativel } from "../../workshop";
import { precoMecanico } from "../labour/mechanic-prices";
import { daPeca } from "./car-step";
import type { Peca } from "./fitted-car";
import { passoDinheiro } from "./money-step";
import { comPorque } from "./part-step";
import type { Lugar } from "./quicker-car";
import { coilover } from "./suspension-tune";
import { type Entrada, irMexer } from "./ways";

/** What keeps the front down: a mechanic who sets the coilovers, or a bar where the rules allow one. */
type Cura = { suspensao: "suspF" | "suspR"; custo: number } | { barra: Peca } | null;

function* sobeDemais(id: Unidade, b: Build, t: Tune, { dist }: Lugar): Generator<void, boolean> {
  return (yield* predictETEmPartes(id, b, t, "pista", dist, "assistido")).empFora;
}

function* cura(id: Unidade, lugar: Lugar): Generator<void, Cura> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  if (!(yield* sobeDemais(id, b, t, lugar))) return null;
  const suspensao = coilover({ b, t });
  // The setup is worked out on a copy, so that the bars below are still tried with the tune that
  // the car has now.
  if (
    suspensao &&
    !(yield* sobeDemais(id, b, yield* acertoSuspEmPartes(id, b, copia(t), { piloto: "assistido" }), lugar))
  )
    return { suspensao, custo: precoMecanico("susp", id, b, t) };
  // Broken rules are counted, not forbidden: a car that already breaks one may take a bar that
  // leaves it at one, but not a bar that makes it two.
  const contra = (com: Build): number => regraDe(lugar.regras).checa(com, id, t).length;
  const barras = PARTS["barra"]
    .filter((p) => p.preco > 0 && !p.oculto && liberadaNv("barra", p) && !compativel(id, "barra", p, b))
    .filter((p) => contra({ ...b, barra: p.id }) <= contra(b))
    .toSorted((x, y) => x.preco - y.preco);
  // Cheapest first, so the first bar that keeps the front down ends the search.
  for (const { id: barra } of barras)
    if (!(yield* sobeDemais(id, { ...b, barra }, t, lugar))) return { barra: { cat: "barra", id: barra } };
  return null;
}

/** A car that lifts its front too far runs for nothing on the track: no time counts there. */
export function passoDaFrente(lugar: Lugar): Entrada | null {
  if (lugar.local !== "pista") return null;
  const id = S.cur;
  const { regras, dist } = lugar;
  const pergunta = `frente|${chaveDoDia(id, buildOf(id), tuneOf(id))}|${regras}|${dist}|${S.nivel}`;
  const c = jaOuDepois(
    pergunta,
    () => lembraEmPartes(pergunta, () => cura(id, { local: "pista", regras, dist })),
    mostraResposta,
  );
  if (!c) return null;
  if ("barra" in c) return comPorque("A frente sobe demais, e assim a passada não vale.", daPeca(c.barra));
  // Money is no part of the key, so it is compared afresh here and a remembered cure outlives what
  // the player earns or spends.
  if (S.money < c.custo) return passoDinheiro(c.custo, "o acerto da suspensão");
  return {
    ...irMexer({ j: "oficina", sel: c.suspensao, ajuste: "mecanico" }),
    txt: `A frente sobe demais, e assim a passada não vale: o mecânico do Cofre acerta a suspensão por ${brl(c.custo)}.`,
  };
}
