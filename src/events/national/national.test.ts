import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { rng, S } from "../../core";
import { monta } from "../../montagem";
import { poeCorrida } from "../../race";
import { novoJogo, preparaSave } from "../../save";
import { type BotaoModal, poeModo } from "../../shell";
import { esqueceCenas } from "../../story";
import { CATS_CBA, REGRAS } from "../../rules";
import { proximaLuta } from "./knockout";
import { hidrataTemporada, novaTemporada, temporadaDe, temporadaInteira } from "./season";
import { pilotoCBA, type PilotoCBA } from "./series-drivers";
import { encerrarEtapa } from "./stage-end";
import { inscreverEtapa } from "./stage-entry";
import { temporadaAberta } from "./stage-record";
import { correrChave, correrTomada, etapaPassada, fecharTomada } from "./stage-races";
import { listaResultado } from "./street-list/challenge";
import { alvosDaLista, listaRua } from "./street-list/street-list";

/** With INTEIRO=1 a driver of every class is set up. */
const CLASSES = process.env["INTEIRO"] ? CATS_CBA : ["dtc", "tta", "drg"];

const avisos: string[] = [];
let dialogo: readonly BotaoModal[] = [];
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../../shell/ui/dialog")>()),
  modal: (_: string, __: unknown, botoes: readonly BotaoModal[]) => {
    dialogo = botoes;
  },
}));
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);

/** Drivers are drawn with a car that costs nothing to set up: what they run stands in a formula anyway. */
const piloto = (k: number): PilotoCBA => ({
  ...{ nome: `Piloto ${k}`, char: null, car: "fernao", b: {} as PilotoCBA["b"], t: {} as PilotoCBA["t"] },
  ...{ et: 7.5 + k / 100, cons: 0.02, reacao: 0.1 },
});

beforeAll(() => monta());
beforeEach(() => {
  semPagina();
  vi.stubGlobal("Image", class {});
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  S.dia = 10;
  S.temporada = {
    dtc: { etapa: 1, pontos: {}, historico: [], pilotos: [0, 1, 2, 3, 4, 5, 6].map(piloto) },
  };
  esqueceCenas();
  poeModo("hub");
  poeCorrida(null);
  avisos.length = 0;
});

const paga = (): void => dialogo.find(({ pri }) => pri)!.fn!();

const chega = (tipo: "etapa_tomada" | "etapa_chave", venceu: boolean, total = 7.7, foul = false): void =>
  etapaPassada(
    { tipo, local: "pista", etapa: true },
    { venceu, rt: 0.1, et: total - 0.1, total: foul ? null : total, foul, broke: null, segDq: false },
  );

/** Enters the next stage, qualifies with that total, and runs the heats as given. */
function etapa(total: number, baterias: readonly boolean[]): void {
  inscreverEtapa("dtc");
  paga();
  chega("etapa_tomada", false, 0, true);
  chega("etapa_tomada", false, total);
  fecharTomada();
  for (const venceu of baterias) {
    expect(proximaLuta(S.etapa!)).not.toBeNull();
    chega("etapa_chave", venceu);
  }
}

describe("a national stage", () => {
  it("pays a lost semi-final and a won third place, once", () => {
    S.money = 800;
    etapa(7.7, [true, false, true]);
    const E = S.etapa!;
    expect(E.tomadas[0]).toEqual({ motivo: "Queimou a largada: não conta." });
    expect(E.resultado![2]).toBe("Ana #1");
    expect(S.money).toBe(0);
    const [fama, dia, dima] = [S.famaPista, S.dia, S.diamantes ?? 0];
    encerrarEtapa();
    encerrarEtapa();
    expect([S.money, S.famaPista - fama, S.dia - dia, S.etapa]).toEqual([1200, 6, 1, null]);
    // The place's own diamonds, and those of the achievement.
    expect(S.diamantes! - dima).toBe(6 + 25);
    expect(S.temporada!["dtc"]).toMatchObject({ etapa: 2, historico: [{ etapa: 1, voce: 3 }] });
    expect(S.temporada!["dtc"].pontos["Ana #1"]).toBe(12);
    expect(avisos).toContain("3º lugar · + R$ 1.200 · +6 fama na pista.");
  });

  it("runs on without a player who lost in the quarter-finals", () => {
    S.money = 800;
    etapa(99, [false]);
    expect([S.etapa!.seeds!.at(-1), S.etapa!.fase]).toEqual([-1, "fim"]);
    expect(S.etapa!.resultado!.indexOf("Ana #1")).toBe(7);
  });

  it("crowns the champion after six stages; another season only starts while the story asks for the class", () => {
    S.money = 10_000;
    for (let n = 0; n < 6; n++) {
      etapa(5, [true, true, true]);
      encerrarEtapa();
    }
    // Six fees, six prizes and twice the first prize.
    expect(S.money).toBe(10_000 - 6 * 800 + 6 * 6000 + 12_000);
    expect(S.temporada!["dtc"]).toMatchObject({ etapa: 7, campeao: "Ana #1" });
    expect(avisos.some((a) => a.endsWith("CAMPEÃO BRASILEIRO DA DT-C!"))).toBe(true);
    inscreverEtapa("dtc");
    paga();
    expect(S.etapa).toBeNull();
    expect(temporadaAberta("dtc")?.etapa).toBe(7);
    S.mis["a5_cba"] = { estado: "ativa", obj: [false], dia: S.dia };
    expect(temporadaAberta("dtc")).toBeUndefined();
  });

  it("takes no fee without its stage, and books nothing when a run is left", () => {
    S.money = 799;
    inscreverEtapa("dtc");
    paga();
    expect([S.money, S.etapa, avisos.at(-1)]).toEqual([799, undefined, "Dinheiro insuficiente"]);
    S.money = 800;
    paga();
    const { temporada, etapa } = preparaSave(JSON.parse(JSON.stringify(S)))!;
    expect([temporada!["dtc"].etapa, etapa!.fase]).toEqual([1, "tomada"]);
    correrTomada();
    expect(S.etapa!.tomadas).toEqual([]);
  });

  it("lets a car that no longer passes concede its heat", () => {
    S.money = 800;
    etapa(5, []);
    correrChave(proximaLuta(S.etapa!)!);
    expect(dialogo.map(({ t }) => t)).toEqual(["Voltar", "Perder a bateria (W.O.)"]);
    dialogo[1].fn!();
    expect([S.etapa!.eliminado, S.etapa!.fase]).toEqual([true, "fim"]);
  });
});

describe("the drivers", () => {
  it("come in cars that pass their class but for the safety kit, and run its usual times", () => {
    for (const cat of CLASSES) {
      const { car, b, t, et } = pilotoCBA(cat, 0, rng(7));
      const faltas = REGRAS[cat].checa(b, car, t).filter((falta) => !falta.startsWith("kit de segurança"));
      expect(faltas, cat).toEqual([]);
      const [rapido, lento] = REGRAS[cat].tempo!.match(/\d+(,\d+)?/g)!.map((n) => Number(n.replace(",", ".")));
      expect(et, cat).toBeGreaterThan(rapido - 0.4);
      expect(et, cat).toBeLessThan(lento + 0.4);
    }
  }, 60_000);

  it("get their cars back when the season was stored without them; who they are stays", () => {
    const partes = novaTemporada("dta", 3);
    let tp = partes.next();
    while (!tp.done) tp = partes.next();
    const { pilotos } = tp.value;
    expect(new Set(pilotos.map((p) => p.nome)).size).toBe(7);
    const curtos = pilotos.map(({ nome, car, et, cons, reacao, b }) => ({
      ...{ nome, car, et, cons, reacao },
      ...{ paint: b.paint, roda: b.roda },
    }));
    const [primeiro, , ...outros] = curtos;
    const guardada = { etapa: 3, pontos: { x: 1 }, historico: [], pilotos: [primeiro, ...outros] };
    S.temporada!["dta"] = guardada as never;
    const volta = temporadaDe("dta");
    expect(temporadaInteira(volta)).toBe(true);
    expect(volta).toMatchObject({ etapa: 3, pontos: { x: 1 } });
    const dados = ({ nome, et, b }: PilotoCBA) => [nome, et, b.paint, b.roda];
    expect(volta.pilotos.slice(0, 6).map(dados)).toEqual([pilotos[0], ...pilotos.slice(2)].map(dados));
    expect(volta.pilotos.filter(({ nome }) => nome === volta.pilotos[6].nome)).toHaveLength(1);
    expect(hidrataTemporada("constructor", { etapa: 9 } as never)).toEqual({ etapa: 9 });
  }, 60_000);
});

it("the street list moves down for whoever beats it", () => {
  const L = listaRua();
  expect(L.pilotos.map(({ t }) => t.boostGear[0])).toEqual([3, 2.1, 2, 1.4, 1.3, 1.2, 0.8, 0.8, 0.7, 0.7]);
  expect(alvosDaLista(L).map(({ pos }) => pos)).toEqual([9, 10]);
  const desafia = (lista: number, venceu = true) => listaResultado({ tipo: "lista", local: "rua", lista }, venceu);
  desafia(9, false);
  expect(L.minha).toBe(11);
  desafia(9);
  expect([L.minha, ...L.pilotos.map(({ pos }) => pos)]).toEqual([9, 1, 2, 3, 4, 5, 6, 7, 8, 10, 11]);
  L.minha = 3;
  desafia(1);
  expect(L.minha).toBe(1);
  expect(alvosDaLista(L)).toEqual([]);
});
