/*
 * Tests the chat's message handling with a fake client: rows are cleaned and ordered, then a
 * channel goes through loss, deletion and reloading. The setup before each test opens the general
 * channel; the fake hands its join callback to entrou, answers history calls from historico and
 * counts them in pedidos. Timers are fake, so the tests decide when the connection stands and when
 * time passes.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ESTADO } from "../account/cloud-state";
import { EQ } from "../teams/own-team";
import { apagada, assinar, CH, desligar, insisteNoHistorico, largaPerdidos, naoLidasTotal, recebe } from "./chat";
import { junta, limpa, type Mensagem } from "./messages";

const EU = "00000000-0000-4000-8000-000000000001";
const ELA = "00000000-0000-4000-8000-000000000002";
const EQUIPE = "00000000-0000-4000-8000-00000000000e";

/**
 * A row as the server would send it, with single fields replaced by muda.
 */
const linha = (id: number, muda: object = {}) => ({
  ...{ id, de: ELA, canal: "geral", texto: `m${id}`, apelido: "Bia", numero: 7, em: "2027-01-01T02:00:00Z" },
  ...muda,
});

test("a message out of a row: whatever it holds stays a short text", () => {
  const texto = `<img onerror=alert(1)>\u202e${"\u0301".repeat(10_000)}`;
  const m = limpa(linha(3, { texto, apelido: "  ", numero: 4_000, de: ELA.toUpperCase() }))!;
  // The text of over 10,000 code points comes out at 200, a blank name becomes Piloto and the
  // number 4,000 is held at 999.
  expect([[...m.texto].length, m.apelido, m.numero, m.de]).toEqual([200, "Piloto", 999, ELA]);
  const ruins = [{ id: 0 }, { id: 1.5 }, { de: "admin" }, { texto: "" }, { canal: "sala:1" }, { canal: "equipe:x" }];
  for (const muda of ruins) expect(limpa(linha(1, muda))).toBeNull();
});

test("a list holds each message once, by the server's order, and the newest eighty", () => {
  let lista: readonly Mensagem[] = [];
  // These are 83 different ids with 2 given twice, so 1 to 3 fall off the old end and 4 to 83
  // stay.
  for (const id of [2, 1, 2, 3, ...Array.from({ length: 80 }, (_, i) => i + 4)])
    lista = junta(lista, limpa(linha(id))!);
  expect(lista.map((m) => m.id)).toEqual(Array.from({ length: 80 }, (_, i) => i + 4));
});

let historico: object[] | null;
let pedidos: number;
let entrou: (estado: string) => void;
beforeEach(() => {
  vi.useFakeTimers();
  [historico, pedidos] = [[], 0];
  const canal = {
    aoReceber: () => canal,
    entra(fn: typeof entrou) {
      entrou = fn;
      return canal;
    },
    fecha: async () => {},
  };
  ESTADO.usuario = { id: EU } as never;
  ESTADO.cliente = {
    canal: () => canal,
    async chama() {
      pedidos++;
      if (!historico) throw Object.assign(new Error("sem rede"), { status: 0 });
      return { ok: true, mensagens: historico };
    },
  } as never;
  CH.uid = EU;
  assinar("geral");
});
afterEach(() => {
  desligar();
  Object.assign(ESTADO, { usuario: null, cliente: null });
  EQ.minha = null;
  vi.useRealTimers();
});

const ids = () => CH.conversas.get("geral")!.msgs.map((m) => m.id);

test("after a lost connection: what was missed comes, what was deleted meanwhile goes, what was reported stays away", async () => {
  // The channel isn't being looked at, so it asks for its history, and counts what that brings as
  // unread, only if it was loaded once.
  CH.conversas.get("geral")!.carregada = true;
  for (const id of [1, 2, 3]) recebe("geral", linha(id));
  recebe("geral", linha(3));
  apagada("geral", 1);
  // Deleting takes 1 off the list but not off the unread count, and the second 3 isn't counted.
  expect([ids(), naoLidasTotal()]).toEqual([[2, 3], 3]);
  // Fewer rows than were asked for are the whole history, so 2, which is lacking, goes; 1 is
  // refused because apagada noted its id.
  historico = [linha(1), linha(3), linha(4)];
  entrou("SUBSCRIBED");
  await vi.advanceTimersByTimeAsync(0);
  expect([ids(), naoLidasTotal()]).toEqual([[3, 4], 4]);
  // The newest one was deleted, and another came while the history was on its way.
  historico = [linha(3)];
  entrou("SUBSCRIBED");
  // The request began inside entrou and noted only 3 and 4 as present, so 5 isn't mistaken for a
  // deleted message.
  recebe("geral", linha(5));
  await vi.advanceTimersByTimeAsync(0);
  expect(ids()).toEqual([3, 5]);
});

test("without a network the history is asked for at a growing distance", async () => {
  CH.conversas.get("geral")!.carregada = true;
  historico = null;
  entrou("SUBSCRIBED");
  // The wait doubles from 5 to 40 s, so most of these calls ask for nothing.
  for (let s = 0; s < 120; s++) {
    insisteNoHistorico();
    await vi.advanceTimersByTimeAsync(1_000);
  }
  // At 0, 5, 15, 35 and 75 s.
  expect(pedidos).toBe(5);
});

test("who leaves a team has no unread messages of it", () => {
  const canal = `equipe:${EQUIPE}`;
  EQ.minha = { equipe: { id: EQUIPE, sigla: "RDS" }, membros: [] } as never;
  assinar(canal);
  // The row has to name this same channel, or recebe would drop it and nothing would be unread.
  recebe(canal, linha(9, { canal }));
  CH.canal = canal;
  EQ.minha = null;
  largaPerdidos();
  expect([naoLidasTotal(), CH.conversas.has(canal), CH.canal]).toEqual([0, false, "geral"]);
});
