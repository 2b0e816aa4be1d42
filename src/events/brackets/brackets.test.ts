import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { defaultBuild } from "../../catalogue";
import { deUmaVez, ganchos, type Race, S } from "../../core";
import { monta } from "../../montagem";
import { type BotaoModal, modo, poeModo } from "../../shell";
import { corrida, fechaCorrida, poeCorrida, aposPassadaHistoria } from "../../race";
import { novoJogo } from "../../save";
import { esqueceCenas, entrarElimHist } from "../../story";
import { fila } from "../../characters";
import { ELIM_HIST } from "../story-tables/tables";
import { pilotosElimAgenda } from "../../career";
import { etCorridaPiloto, iniciarElim, proximaLutaElim } from "./bracket-draw";
import { correrElim, voltaElim } from "./bracket-heat";
import { type DefElim, type Elim, EU } from "./bracket-record";

const avisos: string[] = [];
let dialogo: readonly BotaoModal[] = [];
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../../shell/ui/dialog")>()),
  modal: (_: string, __: string, botoes: readonly BotaoModal[]) => {
    dialogo = botoes;
  },
}));
vi.mock("../../rules/rivals/natural-time", async (original) => ({
  ...(await original<typeof import("../../rules/rivals/natural-time")>()),
  tempoNatural: () => 9,
}));
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);

const CHAVE: DefElim = {
  id: "noite",
  titulo: "Noite",
  local: "rua",
  dist: 201,
  premio: 25000,
  famaRua: 15,
  origem: "historia",
  vitoria: "ganhou",
  derrota: "perdeu",
  pil: [7, 7.1, 7.2, 7.3, 7.4, 7.5, 7.6].map((et, i) => ({
    nome: `Piloto ${i}`,
    char: null,
    car: "fernao",
    b: defaultBuild("fernao"),
    etAlvo: et,
    etCorrida: et,
  })),
};

beforeAll(() => monta());
beforeEach(() => {
  semPagina();
  vi.stubGlobal("Image", class {});
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  S.dia = 10;
  esqueceCenas();
  poeModo("hub");
  poeCorrida(null);
  avisos.length = 0;
  dialogo = [];
});

/** Races the next heat as the game does: from its ticket to the lines of its result. */
function corre(venceu: boolean): string[] {
  correrElim();
  const c = corrida!;
  expect(c).toMatchObject({ tipo: "elim", semDia: true, premio: 0 });
  const linhas = aposPassadaHistoria(c, { rival: null } as Race, venceu, 0.1, 7);
  fechaCorrida();
  return linhas;
}

const quem = (): number => {
  const l = proximaLutaElim(S.elim)!;
  return l.a === EU ? l.b! : l.a!;
};

describe("the draw", () => {
  it("seeds by time and lets the player meet who stands across", () => {
    const E = iniciarElim(CHAVE, 7.23);
    expect(E.seeds).toEqual([0, 1, 2, 3, EU, 4, 5, 6]);
    expect(quem()).toBe(3);
    expect(iniciarElim(CHAVE, 7.18).seeds[3]).toBe(EU);
    expect(etCorridaPiloto("fernao", defaultBuild("fernao"), 9, "pista", 402)).toBeGreaterThan(13);
  });

  it("runs the night on when the player loses, and passes one day", () => {
    iniciarElim(CHAVE, 7.23);
    const dinheiro = S.money;
    expect(corre(false)).toEqual([
      "Eliminatória: Piloto 3 passou. Você caiu nas quartas de final.",
      "A eliminatória ficou com Piloto 0.",
    ]);
    expect(S.elim!.resultado).toEqual([0, 1, 3, 2, 6, EU, 5, 4]);
    expect([S.dia, S.money, fila]).toEqual([11, dinheiro, ["perdeu"]]);
  });

  it("pays the champion once, a quarter more with the pass", () => {
    ganchos.vipAtivo = () => true;
    iniciarElim(CHAVE, 7.23);
    const [dinheiro, fama] = [S.money, S.famaRua];
    const contra: number[] = [];
    const linhas = [1, 2, 3].flatMap(() => {
      contra.push(quem());
      return corre(true);
    });
    delete ganchos.vipAtivo;
    expect(contra).toEqual([3, 0, 2]);
    expect(linhas).toEqual([
      "Eliminatória: você passou para a semifinal.",
      "Eliminatória: você passou para a final.",
      "Campeão da eliminatória: + R$ 31.250 · +15 fama na rua",
    ]);
    expect([S.money - dinheiro, S.famaRua - fama, S.dia]).toEqual([31250, 15, 11]);
    expect(fila).toEqual(["ganhou"]);
    voltaElim();
    expect(S.money - dinheiro).toBe(31250);
  });
});

describe("leaving", () => {
  it("counts a heat that was left as lost", () => {
    iniciarElim(CHAVE, 7.23);
    correrElim();
    corrida!.destino!();
    expect(S.elim).toMatchObject({ eliminado: true, luta: null, fechado: true });
    expect(S.dia).toBe(11);
  });

  it("lets the player give a heat up whose car may not race", () => {
    iniciarElim({ ...CHAVE, regras: "turbo" }, 7.23);
    correrElim();
    expect(corrida).toBeNull();
    expect(S.elim!.resultado).toBeNull();
    dialogo.find(({ t }) => t === "Perder a bateria (W.O.)")!.fn!();
    expect(S.elim!.resultado).not.toBeNull();
    expect(modo).not.toBe("corrida");
  });
});

describe("the fields", () => {
  const oferta = { id: "x:1", nome: "X", local: "pista", regras: "livre", dist: 201, premio: 1, fama: 1 } as const;

  it("draws the same seven for an offer, around the player's time", () => {
    const tira = (pet: number, rival = {}) => deUmaVez(pilotosElimAgenda({ ...oferta, pet, rival }));
    const pil = tira(4.7);
    expect(new Set(pil.map(({ nome }) => nome)).size).toBe(7);
    expect(pil.map(({ etAlvo }) => etAlvo)).toEqual([4.6, 4.65, 4.74, 4.82, 4.9, 5, 5.12]);
    expect(tira(4.7)).toEqual(pil);
    expect(tira(13.9).at(-1)!.etAlvo).toBe(14);
  });

  it("takes the fee of a story night only with its bracket", async () => {
    const pilotos = (["rafa", "galego", "kelly", "marcao", "bia", "kelly2", "valdir"] as const).map(
      (k) => [k, 7] as const,
    );
    const noite = {
      titulo: "Noite",
      desc: "",
      local: "pista",
      regras: "livre",
      dist: 201,
      rival: "",
      noite: true,
    } as const;
    Object.assign(ELIM_HIST, { teste: { ...noite, inscricao: 2000, premio: 1000, pilotos, falas: {} } });
    S.money = 1999;
    entrarElimHist("teste");
    dialogo.find(({ pri }) => pri)!.fn!();
    expect([S.elim, avisos.at(-1)]).toEqual([null, "Dinheiro insuficiente"]);
    S.money = 2000;
    dialogo.find(({ pri }) => pri)!.fn!();
    expect(S.money).toBe(2000);
    await vi.waitFor(() => expect(S.elim).toBeTruthy());
    expect([S.money, (S.elim as Elim).pil.map(({ k }) => k)]).toEqual([0, pilotos.map(([k]) => k)]);

    entrarElimHist("constructor");
    Object.assign(ELIM_HIST, { outra: ELIM_HIST["teste"] });
    entrarElimHist("outra");
    expect(avisos.at(-1)).toBe("Termine antes a eliminatória que está em andamento.");
    delete ELIM_HIST["teste"];
    delete ELIM_HIST["outra"];
  });
});
