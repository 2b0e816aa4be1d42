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

it.each(TODOS)("beats Rafa within twelve days: $como, $entrega, seed $semente", { timeout: 900_000 }, (caso) => {
  const h: Habitos = { ...caso.h, teimoso };
  OPC.cambio = "manual";
  vi.spyOn(Math, "random").mockImplementation(rng(caso.semente));
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  poeModo("hub");
  fila.push("intro");
  assisteCenas();

  const perdidas = new Map<string, Perdida[]>();
  const conta: string[] = [];
  const falhas: string[] = [];
  let ultima: Perdida | null = null;
  let rafa = 0;

  const corre = (): void => {
    const c = corrida!;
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
    const antes = perdidas.get(quem) ?? [];
    const atras = s.t201 + rt - rival.et;
    falhas.push(...semAjuda(quem, antes, venceu ? null : atras));
    ultima = venceu ? null : { atras };
    if (ultima) perdidas.set(quem, [...antes, ultima]);
    else perdidas.delete(quem);
  };

  seguePeloGuia({
    dias: DIAS,
    motoboy: caso.motoboy,
    corre,
    le: (txt) => {
      conta.push(`${S.dia} · ${brl(S.money)} · ${txt}`);
      if (ultima) ultima.disse ??= txt.replace(/\d+/g, "");
      ouve(h, txt);
    },
    dialogo,
  });
  if (CONTA) console.log([...conta, `Rafa: ${rafa}`, ...falhas].join("\n"));
  expect(S.mis["a1_rafa"]?.estado, conta.slice(-30).join("\n")).toBe("feita");
  expect(falhas).toEqual([]);
});
