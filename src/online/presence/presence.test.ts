/*
 * Runs the driver list and the challenge inbox against a cloud client that lives in memory, on
 * fake timers. The client serves queued pages of drivers and answers every other call with one
 * room, noting its code; the channel notes what is sent. Before each test the account, the race
 * hook and the inbox are set up anew, and afterwards they are torn down, so that nothing leaks
 * from one test into the next.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ganchos } from "../../core";
import { ESTADO } from "../account/cloud-state";
import { carregarPilotos, esquecePilotos, pilotoDaLinha, PL } from "./drivers";
import { caixaDesliga, caixaLiga, recebeCaixa } from "./inbox";

const id = (n: number): string => `00000000-0000-4000-8000-${String(n).padStart(12, "0")}`;
const EU = id(1);
const SALA = id(99);

/**
 * The last spread wins, so a test can replace any field, the id included.
 */
const linha = (n: number, muda: object = {}) => ({
  ...{ id: id(n), apelido: "Bia", numero: 7, carro: "fernao", nivel: 3, et_pista: 7.104, et_rua: null, sit: "livre" },
  ...{ desafios: true, ...muda },
});

let paginas: object[][];
let conferidos: string[];
let enviadas: object[];
let dono: string;
beforeEach(() => {
  vi.useFakeTimers();
  // The room belongs to driver 2, who also sends the challenges below; a test that changes the
  // owner makes them unsound.
  [paginas, conferidos, enviadas, dono] = [[], [], [], id(2)];
  const canal = {
    aoReceber: () => canal,
    entra: () => canal,
    fecha: async () => {},
    async enviaAvulso(m: object) {
      enviadas.push(m);
      return "ok";
    },
  };
  ESTADO.usuario = { id: EU } as never;
  ESTADO.cliente = {
    canal: () => canal,
    async chama(nome: string, args: { p_codigo: string }) {
      if (nome === "pilotos_online") return paginas.shift() ?? [];
      conferidos.push(args.p_codigo);
      return { sala_id: SALA, criador: dono, codigo: args.p_codigo, apelido: "Bia", numero: 7 };
    },
  } as never;
  ganchos.RachaOnline = { st: null, ocupado: "", respostaDesafio: vi.fn() } as never;
  caixaLiga();
});
afterEach(() => {
  caixaDesliga();
  esquecePilotos();
  delete ganchos.RachaOnline;
  Object.assign(ESTADO, { usuario: null, cliente: null });
  vi.useRealTimers();
});

test("drivers: neither the player nor a bad id, nobody twice, cars that this game knows", async () => {
  // Ids 2 to 21 fill the first page. Of the second, 21 is a repeat, 1 is the player and "x" is no
  // id, so only 23 is added: 20 + 1 = 21.
  const vinte = Array.from({ length: 20 }, (_, i) => linha(i + 2));
  paginas = [vinte, [linha(21), linha(1), linha(22, { id: "x" }), linha(23)]];
  await carregarPilotos(false);
  expect([PL.lista.length, PL.mais]).toEqual([20, true]);
  await carregarPilotos(true);
  expect([PL.lista.length, PL.mais]).toEqual([21, false]);
  // "toString" is inherited by every plain object, so a careless lookup would take it for a car.
  const estranho = pilotoDaLinha(linha(5, { carro: "toString", sit: "voando", nivel: 0, et_pista: 2.3 }) as never);
  expect(estranho).toMatchObject({ carro: null, sit: "livre", nivel: null, desafios: false, et: { pista: null } });
});

test("challenges: only sound ones are looked up, one a second, and a driver without a game answers busy", async () => {
  const chega = async (codigo: string, muda: object = {}): Promise<void> => {
    await recebeCaixa({ k: "desafio", de: id(2), sala: SALA, codigo, ...muda } as never);
    await vi.advanceTimersByTimeAsync(0);
  };
  for (const codigo of ["ABCD1", "abcde", "ABCDEF", ""]) await chega(codigo);
  await chega("K7M2Q", { de: EU });
  await chega("K7M2Q", { sala: "x" });
  expect(conferidos).toEqual([]);

  await chega("K7M2Q");
  expect(enviadas).toEqual([{ k: "recusa", sala: SALA, motivo: "ocupado", de: EU }]);
  // Neither of these two is looked up: driver 3 comes at once after the first, and driver 2
  // repeats himself after two seconds. Four seconds later his challenge is checked again.
  await chega("K7M2Q", { de: id(3) });
  await vi.advanceTimersByTimeAsync(2_000);
  await chega("K7M2Q");
  expect(conferidos).toHaveLength(1);

  // A room of somebody else: no card, no answer.
  await vi.advanceTimersByTimeAsync(4_000);
  dono = id(4);
  await chega("K7M2Q");
  expect([conferidos.length, enviadas.length]).toEqual([2, 1]);

  await recebeCaixa({ k: "recusa", de: id(2), sala: SALA, motivo: "recusou" });
  expect(ganchos.RachaOnline!.respostaDesafio).toHaveBeenCalledOnce();
});
