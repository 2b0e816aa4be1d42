import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { ganchos, type Race, S } from "../../core";
import { monta } from "../../montagem";
import { corrida, poeCorrida, aposPassadaHistoria } from "../../race";
import { novoJogo } from "../../save";
import { type BotaoModal, poeModo } from "../../shell";
import { esqueceCenas } from "../../story";
import { resolveEmCursoGc } from "./after-run";
import { lutaIAGc, ordemSeedsGc, proximaLutaGc } from "./bracket";
import { elencoGc, NOMES_GC } from "./casts";
import { tudoOuNadaGc } from "./double-or-nothing";
import { inscreverGc } from "./entry";
import { correrChaveGc, correrTomadaGc, fecharTomadaGc } from "./event-actions";
import { classificacaoGc, IND_SL, montarEventoGc } from "./field";
import { encerrarGc } from "./result";
import { campeonatoQueAbre, catGcDoCarro, diaNoAno, eventosDoMomento, anoGc, situacaoGc } from "./season-days";
import { anoCatGc, CHAVE_EU, EU_GC, type EventoGc, gcSave } from "./season-record";
import { CAL_GC, type CatGc, CATS_GC, defGc, ORDEM_CATS_GC, taxaGc } from "./season-tables";
import { atualizaTemporadasGc } from "./season-title";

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

beforeAll(() => monta());
beforeEach(() => {
  semPagina();
  vi.stubGlobal("Image", class {});
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  Object.assign(S, { criado: 0, money: 10_000, nivel: 3 });
  S.flags["ato1"] = true;
  esqueceCenas();
  poeModo("hub");
  poeCorrida(null);
  avisos.length = 0;
  dialogo = [];
});

const aperta = (texto: string): void => dialogo.find(({ t }) => t === texto)!.fn!();

/** Enters an event on its day. */
function entra(id: string, cat: CatGc, adere = false, ano = 1): EventoGc {
  const d = defGc(id)!;
  S.dia = (ano - 1) * 84 + d.dia;
  return montarEventoGc(ano, d, cat, adere, cat === "sl" ? 12 : null);
}

/** Qualifies with a time and draws the bracket. */
function naChave(ev: EventoGc, et: number): EventoGc {
  Object.assign(ev, { fase: "tomada", tomadas: [{ et, rt: 0.1 }] });
  fecharTomadaGc();
  return ev;
}

/** Wins the pending heats, or the first `n` of them, and loses the next. */
function corre(ev: EventoGc, n = Infinity): void {
  for (let feitas = 0; proximaLutaGc(ev); feitas++) bateria(ev, feitas < n);
}

const R = { foul: false, s: { broke: null } } as Race;
const bateria = (ev: EventoGc, venceu: boolean): string[] =>
  aposPassadaHistoria({ tipo: "gc_chave", gc: { k: ev.k, tipo: "gc_chave" }, local: "pista" }, R, venceu, 0.1, 7);

describe("the year", () => {
  it("turns after 84 days, and its last event reaches into the next", () => {
    expect([84, 85].map((dia) => [anoGc(dia), diaNoAno(dia)])).toEqual([
      [1, 84],
      [2, 1],
    ]);
    S.dia = 87;
    const { abertos, proximo } = eventosDoMomento();
    expect(abertos.map(({ ano, d }) => [ano, d.id])).toEqual([[1, "juizo"]]);
    expect([proximo!.ano, proximo!.d.id, proximo!.abs]).toEqual([2, "copa1", 98]);
    S.dia = 88;
    expect(situacaoGc(1, defGc("juizo")!)).toBe("perdido");
  });

  it("is announced on the morning of its day to whoever may enter", () => {
    S.famaPista = 20;
    const { dia, titulo } = defGc("copa1")!;
    expect([dia, dia + 1, dia + 84].map(campeonatoQueAbre)).toEqual([titulo, undefined, titulo]);
    delete S.flags["ato1"];
    expect(campeonatoQueAbre(dia)).toBeUndefined();
  });

  it("has a fee to the ten, and classes for the cars that may enter", () => {
    expect(ORDEM_CATS_GC.map((cat) => taxaGc(defGc("juizo")!, cat))).toEqual([
      1350, 1200, 900, 600, 480, 480, 480, 380, 380, 270, 270, 180,
    ]);
    expect(CAL_GC.map(({ cats }) => cats.length)).toEqual([12, 12, 11, 12, 12, 9, 12, 12, 11]);
    expect(catGcDoCarro()).toBe("sl");
    const cods = Object.values(CATS_GC).flatMap((C): readonly string[] => C.cods);
    expect([new Set(cods).size, cods.includes("DSL")]).toEqual([15, false]);
  });
});

describe("the field", () => {
  it("is drawn once for a save, a class and a year", () => {
    const dtb = elencoGc(1, "dtb");
    expect(dtb.slice(0, 3).map(({ nome, num }) => [nome, num])).toEqual([
      ["Cris Slick", 55],
      ["Gui Corte-Giro", 45],
      ["Rô do Metanol", 90],
    ]);
    expect(new Set(dtb.map(({ nome }) => nome)).size).toBe(23);
    expect(dtb.every(({ nome }) => NOMES_GC.includes(nome))).toBe(true);
    expect(elencoGc(1, "dtc").map(({ nome }) => nome)).toEqual(dtb.map(({ nome }) => nome));
    expect(elencoGc(1, "dtb")).toBe(dtb);
  });

  it("pairs seeds so that the best two meet last", () => {
    expect(ordemSeedsGc(8)).toEqual([1, 8, 4, 5, 2, 7, 3, 6]);
    expect(ordemSeedsGc(16)).toEqual([1, 16, 8, 9, 4, 13, 5, 12, 2, 15, 7, 10, 3, 14, 6, 11]);
  });

  it("keeps everybody of the index class above the index", () => {
    const ev = entra("copa1", "sl");
    expect(IND_SL).toContain(ev.indice);
    expect(ev.quali.every(({ et }) => et >= ev.indice! + 0.01)).toBe(true);
    const [a, b] = ev.rivais;
    // Both break the index: who is quicker wins.
    const onde = { ...ev, quali: [a, b].map((k) => ({ k, et: k === a ? 11 : 10.9 })) };
    expect(lutaIAGc(onde, a, b, () => 0.5)).toBe(b);
  });
});

describe("an event", () => {
  it("takes the fee with the field, and not before", async () => {
    S.dia = 14;
    S.money = 269;
    inscreverGc(1, "copa1");
    aperta("Com adesão");
    expect([S.money, avisos.at(-1)]).toEqual([269, "Dinheiro insuficiente"]);
    S.money = 270;
    inscreverGc(1, "copa1");
    aperta("Com adesão");
    expect([S.money, gcSave()!.ev]).toEqual([270, null]);
    await vi.waitFor(() => expect(gcSave()!.ev).toBeTruthy(), 20_000);
    expect([S.money, gcSave()!.ev!.adere, gcSave()!.ev!.taxa]).toEqual([0, true, 120]);
    S.dia = 28;
    inscreverGc(1, "copa2");
    expect(avisos.at(-1)).toBe("Termine antes o evento que está em andamento.");
  }, 30_000);

  it("pays the pot of the first stage to the champion, once", () => {
    const ev = naChave(entra("copa1", "dtb", true), 1);
    corre(ev);
    expect(ev.premios).toMatchObject({ pote: 2700, eu: 2700, ganhador: EU_GC });
    const [dinheiro, fama, dia] = [S.money, S.famaPista, S.dia];
    encerrarGc(ev.tudo);
    encerrarGc(ev.tudo);
    expect([S.money - dinheiro, S.famaPista - fama, S.dia - dia]).toEqual([2700, 8, 1]);
    expect(avisos).toContain("1º lugar na DT-B · + R$ 2.700 · +8 fama na pista.");
    expect(anoCatGc(1, "dtb").pontos[CHAVE_EU]).toBe(20);
    expect(gcSave()).toMatchObject({ ev: null, trofeus: [{ pos: 1, premio: 2700, dia: 14, tudo: null }] });
  });

  it("goes on without who didn't qualify", () => {
    const ev = naChave(entra("copa1", "dtb"), 60);
    expect(avisos).toContain("Ficou fora dos 8 melhores tempos.");
    expect(ev.resultado).toHaveLength(12);
    expect(ev.resultado!.indexOf(EU_GC)).toBe(11);
    encerrarGc(null);
    expect(anoCatGc(1, "dtb").pontos[CHAVE_EU]).toBe(2);
    const quatro = entra("cidades", "dtb");
    Object.assign(quatro, { fase: "tomada" });
    fecharTomadaGc();
    expect([quatro.eliminado, classificacaoGc(quatro).at(-1)!.et]).toEqual([false, 99]);
  });

  it("forgets one that the game doesn't know", () => {
    const ev = entra("copa1", "dtb");
    expect(gcSave()!.ev).toBe(ev);
    Object.assign(ev, { cat: "constructor" });
    expect(gcSave()!.ev).toBeNull();
  });

  it("counts a heat that was left, or in which the page was closed, as lost", () => {
    const ev = naChave(entra("copa1", "sl"), 12.1);
    Object.assign(ev, { indice: 12 });
    correrChaveGc();
    expect(corrida).toMatchObject({ tipo: "gc_chave", semDia: true, bracket: { dial: 12, rival: 12, indice: true } });
    resolveEmCursoGc();
    expect(ev.resultado).toBeNull();
    // The save comes back without the race.
    const volta = JSON.parse(JSON.stringify(S.gcamp));
    poeCorrida(null);
    poeModo("hub");
    S.gcamp = volta;
    resolveEmCursoGc();
    const lutas = gcSave()!.ev!.rod!.flat();
    expect(lutas.filter(({ obs }) => obs === "W.O.")).toHaveLength(1);
    expect(gcSave()!.ev).toMatchObject({ eliminado: true, emCurso: null, fase: "fim" });
  });

  it("books the runs of the qualifying, and says why one doesn't count", () => {
    const ev = entra("copa1", "sl");
    const passa = (et: number | null, r: Partial<Race> = {}) => {
      ev.fase = "tomada";
      correrTomadaGc();
      const c = corrida!;
      const linhas = aposPassadaHistoria(c, { ...R, ...r } as Race, false, 0.1, et);
      poeCorrida(null);
      poeModo("hub");
      return linhas;
    };
    expect(passa(11.999)).toEqual(["Tomada de tempo: a passada não conta"]);
    expect(passa(12)).toEqual(["Tomada de tempo: 12,000 s · 1º na classificação parcial"]);
    passa(13, { foul: true });
    expect(ev.tomadas).toEqual([
      { motivo: "Quebrou o índice: não conta." },
      { et: 12, rt: 0.1 },
      { motivo: "Queimou: não conta." },
    ]);
  });
});

describe("the Juízo Final", () => {
  it("lets the champion stake the prize, and only that", () => {
    const diamantes: number[] = [];
    const antes = ganchos.ganharDiamantes;
    ganchos.ganharDiamantes = (n) => void diamantes.push(n);
    const ev = naChave(entra("juizo", "drg"), 1);
    corre(ev);
    expect(ev.premios!.eu).toBe(60_000);
    const [dinheiro, fama, dia] = [S.money, S.famaPista, S.dia];
    ev.emCurso = { tipo: "tudo" };
    resolveEmCursoGc();
    expect(ev.tudo).toBe("perdeu");
    dialogo = [];
    tudoOuNadaGc();
    expect(dialogo).toEqual([]);
    encerrarGc(ev.tudo);
    ganchos.ganharDiamantes = antes;
    expect([S.money - dinheiro, S.famaPista - fama, S.dia - dia, diamantes]).toEqual([0, 16, 2, [24]]);
    expect(gcSave()!.trofeus).toMatchObject([{ premio: 0, tudo: "perdeu" }]);
  });
});

describe("the season", () => {
  it("pays a title that nobody came for, a year later and once", () => {
    corre(naChave(entra("copa4", "dtb"), 1));
    encerrarGc(null);
    anoCatGc(1, "dtb").pontos[CHAVE_EU] = 200;
    S.dia = 90;
    const dinheiro = S.money;
    expect(atualizaTemporadasGc()).toEqual([{ texto: "CAMPEÃO DA SPRINTOL CUP NA DT-B! + R$ 8.000", seu: true }]);
    expect(atualizaTemporadasGc()).toEqual([]);
    expect(S.money - dinheiro).toBe(8000);
    expect(anoCatGc(1, "dtb").etapas["copafinal"]).toMatchObject({ voce: null, faltou: true });
    expect(gcSave()!.trofeus.at(-1)).toMatchObject({ ano: 1, id: "temporada", pos: 1, premio: 8000 });
  });

  it("runs the stages that the player missed before it names the champion", () => {
    const ev = naChave(entra("copafinal", "dtb"), 60);
    corre(ev);
    encerrarGc(null);
    const T = anoCatGc(1, "dtb");
    expect(Object.keys(T.etapas)).toHaveLength(6);
    const [melhor] = Object.entries(T.pontos).sort((a, b) => b[1] - a[1]);
    expect(T.campeao).toBe(melhor[0]);
    // 100 points a stage of a full field of eleven, of fifteen at the festival, and both doubled.
    const total = Object.values(T.pontos).reduce((soma, p) => soma + p, 0);
    expect(total).toBe(4 * (91 + 3 * 2) + (91 + 7 * 2) + 2 * (123 + 2 * 2));
  });

  it("gives every tie to the cast", () => {
    elencoGc(1, "sl");
    const T = anoCatGc(1, "sl");
    for (const { id, pontos } of CAL_GC) if (pontos) T.etapas[id] = { voce: 1, vencedor: EU_GC };
    T.pontos = { [CHAVE_EU]: 50, 7: 50, 3: 50 };
    S.dia = 84;
    expect(atualizaTemporadasGc()[0].texto).toMatch(/^Título da SL/);
    expect(T.campeao).toBe("3");
  });
});
