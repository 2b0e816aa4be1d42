/*
 * Checks the rules of a race on one device, without a network or a real clock. `sala` builds a
 * real race state on a fake world and channel, and the tests feed it messages or changes of
 * presence and then read the state and what was sent. Time and the line stand in one shared object
 * that a test changes by hand, so nothing here depends on how fast it runs.
 */
import { describe, expect, it, vi } from "vitest";
import type { MensagemDeCorrida } from "../../contract";
import { climaSala } from "../race/room-weather";
import { anotaPong } from "./clock-sync";
import { novoEstado } from "./create";
import { oponenteNovo, presenca, recebeOi } from "./hello";
import { oponenteSaiu } from "./opponent-left";
import { serieWo } from "./record";
import { decide, resultadoDe } from "./results";
import { manda, mandaFila } from "./send";
import { recebeLargada } from "./start";
import type { CanalDaCorrida, EstadoRacha, Resultado } from "./state";
import { incompatDe, PROTO } from "./versions";
import type { Mundo } from "./world";

/**
 * A plain valid run, put through `resultadoDe` as a received one is; `mais` comes last and so
 * overrides any field.
 */
const fez = (rt: number | null, et: number | null, mais: Partial<Resultado> = {}): Resultado =>
  resultadoDe({ rt, et, vel: 180, queimou: false, quebrou: false, t60: 2, semT: null, ...mais });

/**
 * The fakes read `linha` at each call, so a test that changes `agora` or `viva` changes them for
 * the whole state at once. `depois` calls nothing back: whatever waits for a timer stays waiting
 * unless a test replaces it.
 */
function sala(papel: EstadoRacha["papel"] = "dono") {
  const enviadas: MensagemDeCorrida[] = [];
  const porPedido: MensagemDeCorrida[] = [];
  const linha = { viva: true, agora: 100_000 };
  const mundo = {
    st: null,
    agora: () => linha.agora,
    depois: vi.fn(),
    canalOk: () => linha.viva,
    visivel: () => true,
    pista: { fecha: vi.fn(), atual: () => null },
    avisa: vi.fn(),
    redesenha: vi.fn(),
    redesenhaResultado: vi.fn(),
    abreSala: vi.fn(),
    meuOi: () => ({ apelido: "Ana", numero: 7, carro: "fernao" }),
    leOi: (oi: object) => ({ ...oi }),
    leMarca: () => ({ apelido: "?", numero: 0, carro: "fernao" }),
  } as unknown as Mundo;
  // Two lists keep the two ways of sending apart, so a test can tell which one a message took.
  const canal = {
    envia: async (m: MensagemDeCorrida) => enviadas.push(m),
    enviaAvulso: async (m: MensagemDeCorrida) => porPedido.push(m),
  } as unknown as CanalDaCorrida;
  const st = novoEstado(mundo, {
    sala: { id: "s", codigo: "ABCDE", local: "pista", serie: 3 },
    papel,
    eu: "ana",
    canal,
  });
  // The state needs the world to be made, so the link back can only be set afterwards.
  mundo.st = st;
  return { st, mundo, linha, enviadas, porPedido };
}

describe("who won", () => {
  const boa = fez(0.2, 8);
  // Reaction and time are added up: 0.15 + 7 and 0.05 + 7.1 both give 7.15, a draw, while 7.101
  // makes it 7.151 and loses. 7.1502 against 7.15 is still a draw, as the difference is below a
  // thousandth.
  it.each<[string, Resultado | null, Resultado | null, "eu" | "ele" | null]>([
    ["equal sums have no winner", fez(0.15, 7), fez(0.05, 7.1), null],
    ["a thousandth decides", fez(0.15, 7), fez(0.05, 7.101), "eu"],
    ["a fifth of one doesn't", fez(0.1502, 7), fez(0.15, 7), null],
    ["a foul loses", fez(0, 7, { queimou: true }), boa, "ele"],
    ["two fouls have no winner", fez(0, 7, { queimou: true }), fez(0, 7, { queimou: true }), null],
    ["2.45 s counts", fez(0.1, 2.45), boa, "eu"],
    ["2.39 s can't be", fez(0.1, 2.39), boa, "ele"],
    ["who slept for six seconds has no reaction", fez(6, 7), boa, "ele"],
    ["a burst tyre has no time", fez(0.1, 7, { semT: "pneu" }), boa, "ele"],
    ["nobody is left but one", boa, null, "eu"],
  ])("%s", (_, eu, ele, quem) => {
    expect(decide(eu, ele)).toBe(quem);
    // Each device sees itself as `eu`, so swapping the sides must swap the winner, and a draw must
    // stay a draw; otherwise both could claim the same run.
    expect(decide(ele, eu)).toBe(quem && (quem === "eu" ? "ele" : "eu"));
  });
});

describe("a room", () => {
  it("lets the light of its track follow its code", () => {
    expect(climaSala({ id: "", codigo: "ABCDE" }).noite).toBe(false);
    expect(climaSala({ id: "", codigo: "K7M2Q" }).noite).toBe(true);
  });

  it("sends a newcomer and its owner to the same first run", () => {
    const { st } = sala();
    Object.assign(st, { op: oponenteNovo(st.mundo, { id: "bia", apelido: "Bia", carro: "fernao" }), feitas: 2 });
    Object.assign(st, { rodada: 3, fase: "pista", placar: { eu: 1, ele: 1 } });
    // With no start set yet, this goes through `saiuAntesDaLargada` to `esperaOutro`, which clears
    // the opponent and puts the run back to 1. `presenca` then passes over the own id and takes
    // caio, whose hello is still to come.
    oponenteSaiu(st, "saiu");
    presenca(st, { ana: {}, caio: {} });
    expect(st).toMatchObject({ fase: "sala", rodada: 1, placar: { eu: 0, ele: 0 }, saiu: null });
    expect(st.op).toMatchObject({ id: "caio", oi: false });
  });

  it("tells who has to update", () => {
    expect([incompatDe({ min: PROTO + 1 }), incompatDe({}), incompatDe({ pr: 2, min: 1 })]).toEqual(["eu", null, null]);
  });

  it("greets back, but not for ever", () => {
    const { st, enviadas } = sala();
    const oi = { k: "oi", de: "bia", apelido: "Bia", numero: 1, carro: "fernao" } as const;
    // The first hello is answered without being counted, the next eight use up `RESPOSTAS`, and
    // the other 31 get nothing: nine answers in all.
    for (let i = 0; i < 40; i++) recebeOi(st, oi);
    expect(enviadas.filter((m) => m.k === "oi").length).toBeLessThan(10);
  });
});

describe("a series that the other gave up", () => {
  it("has its row, also when the server gives its number only at the second asking", async () => {
    const { st, mundo } = sala();
    const [gravados, numeros] = [[] as object[], [null, 12]];
    Object.assign(mundo, {
      ...{ meuCarro: () => "fernao", grava: (r: object) => gravados.push(r) },
      // Runs the callback at once, so the wait before the second asking takes no time.
      depois: (_: number, faz: () => void) => faz(),
      proximaRodada: async () => numeros.shift(),
    });
    // `serieWo` only prepares the row; the function that it returns writes it, hence the second
    // call.
    await serieWo(Object.assign(st, { grupo: {} }), 3)();
    expect(gravados).toMatchObject([{ rodada: 12, wo: true, venceu: true, et: null }]);
  });
});

describe("without a line", () => {
  it("keeps what still counts, once, and sends results by another way at once", () => {
    const { st, linha, enviadas, porPedido } = sala();
    linha.viva = false;
    for (let i = 0; i < 3; i++) manda(st, { k: "alinhado", r: 2 });
    for (let i = 0; i < 2; i++) manda(st, { k: "fim", r: 2, ...fez(0.1, 8) });
    manda(st, { k: "ping", id: 1, t0: 0 });
    // Repeats of one kind for the same run take one place in the queue, and a ping takes none,
    // since a late one would measure nothing.
    expect(st.fila.map((m) => m.k)).toEqual(["alinhado", "fim"]);
    expect(porPedido.map((m) => m.k)).toEqual(["fim"]);
    // Runs 3 to 19 add 17 messages to the two that wait; the queue stops at 16 instead of growing
    // to 19.
    for (let r = 3; r < 20; r++) manda(st, { k: "alinhado", r });
    expect(st.fila).toHaveLength(16);
    mandaFila(st);
    expect([st.fila.length, enviadas.length]).toEqual([0, 16]);
  });
});

describe("the start", () => {
  it("follows the quickest exchange of clocks", () => {
    const { st, linha } = sala();
    // The guest's clock is 5 s ahead; an answer that took long says little.
    for (const [rtt, erro] of [
      [120, 30],
      [90, 0],
      [90, 9],
      [300, 80],
      [6000, 0],
    ]) {
      // The guest reads its clock halfway through the exchange, so each answer yields an offset of
      // 5000 plus `erro`. The 120 ms one gives 5030 until the 90 ms one replaces it; the second of
      // 90 ms doesn't, because a tie keeps the earlier.
      const t0 = linha.agora;
      linha.agora += rtt;
      anotaPong(st, { k: "pong", de: "bia", id: 1, t0, tc: t0 + rtt / 2 + 5000 + erro });
    }
    expect(st).toMatchObject({ rtt: 90, offset: 5000 });
  });

  it.each([
    ["in time", 2000, 2000],
    ["past", -500, 600],
    ["out of another time", 10_000, 2200],
  ])("%s", (_, daqui, comeca) => {
    const { st, linha } = sala("convidado");
    recebeLargada(st, linha.agora + daqui);
    // The clock stands still here, so the differences are exact. A start already past is moved to
    // 600 ms from now and one too far off to 2200, while green keeps its 1500 ms after the start.
    expect([st.Tlocal! - linha.agora, st.Tverde! - st.Tlocal!]).toEqual([comeca, 1500]);
  });
});
