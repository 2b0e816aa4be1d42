import { readFileSync } from "node:fs";
import { beforeAll, expect, it, vi } from "vitest";
import { semPagina } from "../../tools/without-page";
import { dirigePassada, type Habitos, ouve } from "../../tools/driven-run";
import { seguePeloGuia } from "../../tools/guided-player";
import { assisteCenas, deixaResultado } from "../../tools/played-moments";
import { brl, type Manifesto, rng, S, poeMAN } from "../core";
import { monta } from "../montagem";
import { OPC } from "../platform";
import { corrida, dicaCorrida, race } from "../race";
import { novoJogo } from "../save";
import { poeModo } from "../shell";
import { fila } from "../characters";
import { chaveDaDerrota } from "./post-race/defeats";

/**
 * Three bad drivers do nothing but what cards and mentor say. Thirty days of each, with every word and race:
 *
 *     DIAS=30 SEMENTE=1 npx vitest run --project unit src/lessons/bad-drivers.test.ts
 */
const DIAS = Number(process.env["DIAS"] ?? 12);
const CONTA = DIAS > 12;

let principal: (() => void) | null = null;
vi.mock("../platform/canvas/elements", async (original) =>
  (await import("../../tools/without-page")).elementosSemPagina(await original()),
);
vi.mock("../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../shell/ui/dialog")>()),
  modal: (_: string, _corpo: unknown, botoes: { pri?: boolean; fn?(): void }[]) => {
    principal = () => botoes.find((b) => b.pri)?.fn?.();
  },
  modalAberto: () => false,
}));
vi.mock("../shell/screens", async (original) =>
  (await import("../../tools/without-page")).telasSemPagina(await original()),
);
vi.mock("../race/result/result", () => ({ mostraResultado() {} }));

beforeAll(() => {
  monta();
  vi.stubGlobal("Image", class {});
  semPagina();
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
});

const PILOTOS: readonly (readonly [como: string, h: Habitos])[] = [
  ["late at the lights", { reacao: 0.55, cedo: 0, burnout: true }],
  ["shifting too early", { reacao: 0.25, cedo: 1500, burnout: true }],
  ["without a burnout", { reacao: 0.25, cedo: 0, burnout: false }],
];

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

it.each(PILOTOS)("beats Rafa within twelve days: %s", { timeout: 900_000 }, (_, habitos) => {
  const h = { ...habitos };
  OPC.cambio = "manual";
  vi.spyOn(Math, "random").mockImplementation(rng(Number(process.env["SEMENTE"] ?? 3)));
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
    const { vitorias } = S.stats;
    deixaResultado();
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
    motoboy: 0.03,
    corre,
    le: (txt) => {
      if (S.mis["a1_rafa"]?.estado === "feita") rafa ||= S.dia;
      conta.push(`${S.dia} · ${brl(S.money)} · ${txt}`);
      if (ultima) ultima.disse ??= txt.replace(/\d+/g, "");
      ouve(h, txt);
    },
    dialogo: () =>
      principal &&
      (() => {
        const fn = principal;
        principal = null;
        fn?.();
      }),
  });
  if (CONTA) console.log([...conta, `Rafa: ${rafa}`, ...falhas].join("\n"));
  expect(S.mis["a1_rafa"]?.estado, conta.slice(-30).join("\n")).toBe("feita");
  expect(falhas).toEqual([]);
});
