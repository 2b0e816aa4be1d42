/*
 * These tests run sincronizar against an in-memory server and a test storage, and check that a
 * grant is paid exactly once or not at all. The server binds one-time grants as the real flow
 * expects, and can lose its answer after binding or run code while the rows are being read. Each
 * test starts from a new game and a signed-in account; the storage is stubbed before the game is
 * made, because making and saving it need the storage.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ganchos, poeS, S } from "../../core";
import { monta } from "../../montagem";
import type { ClienteNuvem } from "../../online";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import { carregar, novoJogo } from "../../save";
import { type Direito, sincronizar } from "./grants";
import { idJogo } from "./save-id";

/** A server that binds a one-time grant to the first save that asks. */
class Servidor implements ClienteNuvem {
  linhas: Direito[] = [];
  perdeResposta = false;
  aoLer = (): void => {};

  chama = (async (nome: string, args: { p_id: number; p_save: string }) => {
    if (nome === "direitos_le") {
      this.aoLer();
      // A copy, so that a later binding doesn't change the rows that the client has already read.
      return structuredClone(this.linhas);
    }
    const d = this.linhas.find(({ id }) => id === args.p_id)!;
    const novo = !d.aplicado_save;
    d.aplicado_save ??= args.p_save;
    // Thrown after the binding: the server has given the grant away, but the client only sees a
    // failure.
    if (this.perdeResposta) throw new Error("sem rede");
    return { ok: d.aplicado_save === args.p_save, novo };
  }) as ClienteNuvem["chama"];
}

let sb: Servidor;
let armazem: ArmazemDeTeste;
const unico = (id: number, diamantes: number, mais: Partial<Direito> = {}): Direito => ({
  id,
  escopo: "unico",
  diamantes,
  ...mais,
});
const novo = (): void => novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });

beforeEach(() => {
  armazem = new ArmazemDeTeste();
  vi.stubGlobal("localStorage", armazem);
  monta();
  novo();
  sb = new Servidor();
  ganchos.Nuvem = { usuario: { id: "ana" }, sb };
});
afterEach(() => {
  delete ganchos.Nuvem;
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it("applies each grant once, also when two syncs are asked for at the same time", async () => {
  sb.linhas = [
    { id: 1, diamantes: 1200 },
    unico(2, 30),
    unico(3, 99, { aplicado_save: "j-0123456789abcdef" }),
    { id: 4, diamantes: 50, estornado: true },
    { id: 5, diamantes: 2.5 },
    { id: 6, diamantes: -10 },
  ];
  // The second call waits for the first, then finds the ids among those applied and brings
  // nothing.
  const [um, dois] = await Promise.all([sincronizar(), sincronizar()]);
  expect([um, dois]).toEqual([
    { ok: true, novos: ["1.200 💎", "30 💎"] },
    { ok: true, novos: [] },
  ]);
  // 1200 and 30 make 1230. Grants 5 and 6 pay nothing, as 2.5 isn't whole and -10 isn't positive,
  // but are noted as applied. Grant 3 belongs to another save and 4 is withdrawn, so neither is
  // noted.
  expect([S.diamantes, S.direitos!.aplicados]).toEqual([1230, [1, 2, 5, 6]]);
});

it("pays a grant whose answer was lost, after the page was opened anew too", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  sb.linhas = [unico(7, 40)];
  sb.perdeResposta = true;
  expect(await sincronizar()).toEqual({ ok: false, novos: [] });
  expect(S.diamantes ?? 0).toBe(0);
  // Dropping the save from memory and loading it proves that the mark in ligando was stored before
  // the server was asked. On the next try the server answers that the binding isn't new, and only
  // that mark gets the 40 paid.
  poeS(null);
  carregar();
  sb.perdeResposta = false;
  expect((await sincronizar()).novos).toEqual(["40 💎"]);
  expect((await sincronizar()).novos).toEqual([]);
  expect([S.diamantes, S.direitos]).toEqual([40, { aplicados: [7], ligando: [] }]);
});

it("asks for no grant that the device couldn't remember", async () => {
  sb.linhas = [unico(8, 40)];
  // The id is made and saved while there is still room, so the write that fails later is the
  // grant's mark.
  idJogo();
  armazem.cheio = true;
  expect((await sincronizar()).novos).toEqual([]);
  // An unbound row shows that the server was never asked, so the grant can still be had later.
  expect([S.diamantes ?? 0, sb.linhas[0].aplicado_save]).toEqual([0, undefined]);
});

it("gives nothing to a game that was loaded meanwhile", async () => {
  sb.linhas = [{ id: 9, diamantes: 10 }];
  // The new game starts while the rows are on their way, so the save's id no longer matches the
  // one that the sync began with.
  sb.aoLer = novo;
  expect(await sincronizar()).toEqual({ ok: false, novos: [] });
  expect(S.diamantes ?? 0).toBe(0);
  ganchos.Nuvem = { usuario: null, sb };
  expect(await sincronizar()).toEqual({ ok: false, novos: [] });
});
