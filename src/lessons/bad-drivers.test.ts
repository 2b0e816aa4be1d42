import { dialogo, montaSemPagina } from "../../tools/hub-without-page";
import { beforeAll, expect, it, vi } from "vitest";
import { dirigePassada, type Habitos, ouve } from "../../tools/driven-run";
import { seguePeloGuia } from "../../tools/guided-player";
import { assisteCenas, deixaResultado } from "../../tools/played-moments";
import { brl, rng, S } from "../core";
import { OPC } from "../platform";
import { corrida, dicaCorrida, race } from "../race";
import { novoJogo } from "../save";
import { poeModo } from "../shell";
import { fila } from "../characters";
import { chaveDaDerrota } from "./post-race/defeats";

/**
 * Three bad drivers do nothing but what cards and mentor say, with the courier and without. Thirty days of each, with
 * every word and race; TEIMOSO=1: their hands never get better, they only do what is a choice:
 *
 *     DIAS=30 SEMENTES=1,2,3 npx vitest run --project unit src/lessons/bad-drivers.test.ts
 */
const DIAS = Number(process.env["DIAS"] ?? 12);
const CONTA = DIAS > 12;
const SEMENTES = (process.env["SEMENTES"] ?? "3").split(",").map(Number);
const teimoso = !!process.env["TEIMOSO"];

beforeAll(montaSemPagina);

const PILOTOS: readonly (readonly [como: string, h: Habitos])[] = [
  ["late at the lights", { reacao: 0.55, cedo: 0, burnout: true }],
  ["shifting too early", { reacao: 0.25, cedo: 1500, burnout: true }],
  ["without a burnout", { reacao: 0.25, cedo: 0, burnout: false }],
];
/** Share of the money that the courier may cost. */
const ENTREGAS = [
  ["with the courier", 0.03],
  ["by sleeping", 0],
] as const;
const TODOS = SEMENTES.flatMap((semente) =>
  PILOTOS.flatMap(([como, h]) => ENTREGAS.map(([entrega, motoboy]) => ({ semente, como, h, entrega, motoboy }))),
);

/** A race lost to somebody, s behind his car, and what the card said next. */
interface Perdida {
  atras: number;
  disse?: string;
}

/** What is wrong with the advice after every second defeat: nothing new, or no closer with it. */
function semAjuda(quem: string, perdidas: readonly Perdida[], agora: number | null): string[] {
  const n = perdidas.length;
  if (!n || n % 2) return [];
  const { atras, disse = "" } = perdidas[n - 1];
  const repetiu = perdidas.slice(0, -1).some((p) => p.disse === disse);
  return [
    ...(repetiu ? [`${quem}, ${n} defeats: again "${disse}"`] : []),
    ...(agora !== null && agora >= atras ? [`${quem}, ${n} defeats: ${agora} after ${atras}, "${disse}"`] : []),
  ];
}

interface Caso {
  semente: number;
  motoboy: number;
  h: Habitos;
  /** How this driver happens to drive today. */
  hoje?(h: Habitos): void;
}

/** Some weeks of a driver: the day of the win against Rafa, or 0, the defeats before it, and what the advice did wrong. */
function vive({ semente, motoboy, h, hoje }: Caso, dias: number) {
  OPC.cambio = "manual";
  vi.spyOn(Math, "random").mockImplementation(rng(semente));
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  poeModo("hub");
  fila.push("intro");
  assisteCenas();

  const perdidas = new Map<string, Perdida[]>();
  const conta: string[] = [];
  const falhas: string[] = [];
  let ultima: Perdida | null = null;
  let rafa = 0;
  let perdeu = 0;

  const corre = (): void => {
    const c = corrida!;
    hoje?.(h);
    dirigePassada(h);
    const { s, rival, foul, released, greenAt } = race!;
    const rt = foul ? null : released! - greenAt!;
    const dica = dicaCorrida(s, rt);
    ouve(h, dica);
    const { dia } = S;
    const { vitorias } = S.stats;
    deixaResultado();
    if (S.mis["a1_rafa"]?.estado === "feita") rafa ||= dia;
    const venceu = S.stats.vitorias > vitorias;
    const dele = rival && ` a ${rival.et.toFixed(2)} + ${rival.rt.toFixed(2)}`;
    conta.push(`   ${c.titulo}: ${s.t201?.toFixed(2)} + ${rt?.toFixed(2)}${dele}, ${venceu}. ${dica}`);
    if (!rival || rt === null || !s.t201) return;
    const quem = chaveDaDerrota(c);
    if (quem === "rafa" && !venceu) perdeu++;
    const antes = perdidas.get(quem) ?? [];
    const atras = s.t201 + rt - rival.et;
    falhas.push(...semAjuda(quem, antes, venceu ? null : atras));
    ultima = venceu ? null : { atras };
    if (ultima) perdidas.set(quem, [...antes, ultima]);
    else perdidas.delete(quem);
  };

  seguePeloGuia({
    dias,
    motoboy,
    corre,
    le: (txt) => {
      conta.push(`${S.dia} · ${brl(S.money)} · ${txt}`);
      if (ultima) ultima.disse ??= txt.replace(/\d+/g, "");
      ouve(h, txt);
    },
    dialogo,
  });
  if (CONTA) console.log([...conta, `Rafa: ${rafa}, after ${perdeu} defeats`, ...falhas].join("\n"));
  return { rafa, perdeu, falhas, fim: conta.slice(-30).join("\n") };
}

it.each(TODOS)("beats Rafa within twelve days: $como, $entrega, seed $semente", { timeout: 900_000 }, (caso) => {
  const { rafa, falhas, fim } = vive({ ...caso, h: { ...caso.h, teimoso } }, DIAS);
  expect(rafa, fim).toBeGreaterThan(0);
  expect(rafa).toBeLessThanOrEqual(12);
  expect(falhas).toEqual([]);
});

/** Starts and shifts late, and forgets the burnout one time in three; practice changes nothing. */
it.each(SEMENTES)("the clumsy lose to Rafa four times at most: seed %i", { timeout: 900_000 }, (semente) => {
  const sorte = rng(semente + 1000);
  const hoje = (h: Habitos): void => {
    h.reacao = 0.35 + 0.1 * sorte();
    h.burnout = sorte() > 1 / 3;
  };
  const h = { reacao: 0.4, cedo: 0, tarde: 0.3, burnout: true, teimoso: true };
  const { rafa, perdeu, fim } = vive({ semente, motoboy: 0.03, h, hoje }, Math.max(DIAS, 20));
  expect(rafa, fim).toBeGreaterThan(0);
  expect(perdeu).toBeLessThanOrEqual(4);
});
