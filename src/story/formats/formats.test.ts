/*
 * Plays story races, part stakes and licence tests through the real game state, with the screens,
 * the notices and the natural time replaced. Each test starts from a new save and the race NOITE,
 * opens runs with comecarSerie or correrSerie, and ends them with termina, which reports a result
 * without driving. The checks then read the save, the scene queue and the notices, all of which
 * are shared module state, so the setup before each test matters.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { type Race, S } from "../../core";
import { monta } from "../../montagem";
import { corrida, poeCorrida, race, aposPassadaHistoria } from "../../race";
import { modo, poeModo } from "../../shell";
import { carSim, climaDoDia } from "../../sim";
import { CENAS, type EventoHistoria, ENTRE_SERIE, EVENTOS, MISSOES } from "../../events";
import { entrarProva } from "../licence/licence-tests";
import { ativarMissao } from "../missions/missions";
import { esqueceCenas } from "../stage/scene-queue";
import { cenaAtual } from "../stage/current-scene";
import { fila, type LinhaCena } from "../../characters";
import { descEvento } from "./event-descriptions";
import { opcoesAposta, resolverAposta } from "./part-bet";
import { comecarSerie, correrSerie, largaSerieSemEvento } from "./series";
import { textoChuva } from "./wet-street";

const avisos: string[] = [];
// Vitest lifts this call above the imports, which works because avisos is read only once a toast
// is shown, not while the mock is built.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
// A fixed natural time keeps the results independent of how the rival's car would be simulated.
vi.mock("../../rules/rivals/natural-time", () => ({ SEM_CHEGADA: 90, tempoNatural: () => 9 }));
// Keeps the real module and passes it through telasSemPagina, so only what that helper replaces
// differs from the game.
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);

/**
 * It sets no vitorias, so two wins decide the night. Tests that need a variant spread it into a
 * new object, which leaves this one intact for the others.
 */
const NOITE: EventoHistoria = {
  titulo: "Revanche do Rei",
  desc: "Melhor de três na avenida.",
  local: "rua",
  rival: "rafa",
  regras: "livre",
  inscricao: 0,
  premio: 20000,
  famaRua: 40,
  formato: "serie",
  entre: "rafa",
  vitoria: "ganhou",
  derrota: "perdeu",
};

beforeAll(() => monta());
beforeEach(() => {
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  Object.assign(EVENTOS, { noite: NOITE });
  // Keys are the player's score, then the rival's: "0x1" is said when the first run is lost.
  ENTRE_SERIE["rafa"] = { "0x1": "Foi a lua." };
  esqueceCenas();
  poeModo("hub");
  poeCorrida(null);
  // Emptied in place, because the mocked toast keeps pushing to this same array.
  avisos.length = 0;
});

/** The open race ends; the player's time is always 9 s + 0.1 s. */
function termina(venceu: boolean, et = 9): string[] {
  // Needs an open run: corrida and race are set when one is opened, so comeca or correrSerie has
  // to come first. Returning to the hub lets the next run open from there.
  const linhas = aposPassadaHistoria(corrida!, race!, venceu, 0.1, et);
  poeModo("hub");
  return linhas;
}
const comeca = (id: string): void => comecarSerie(id, { pipa: 0, aposta: null });

// Goes 0 x 1, 1 x 1, 2 x 1. The prize, the fame and the day must stay untouched until the second
// win.
it("a night of three runs pays once, counts once and takes one day", () => {
  const { money, famaRua, dia } = S;
  comeca("noite");
  expect(corrida!.titulo).toBe("Revanche do Rei · passada 1 · você 0 x 0");
  expect(termina(false)).toEqual(["Melhor de três: você 0 x 1 Rafa Turbina. A próxima passada é na mesma noite."]);
  expect(fila).toEqual([
    [
      { cena: "rua", palco: ["rafa"] },
      { q: "rafa", t: "Foi a lua." },
    ],
  ]);
  correrSerie("noite");
  // There is no line for "1x1", so the result text is all that this run yields.
  expect(termina(true)).toHaveLength(1);
  expect([S.dia, S.money, descEvento("noite", "A avenida.")]).toEqual([
    dia,
    money,
    "A avenida. Placar da noite: você 1 x 1.",
  ]);
  correrSerie("noite");
  expect(termina(true)).toEqual([
    "Venceu a melhor de três (2 x 1): + R$ 20.000 · +40 fama na rua",
    "Placar contra rafa: você 1 x 0",
  ]);
  // The closing scene is first in the queue although the remark from 0 x 1 is still waiting there,
  // since fimSerie puts it in front.
  expect([S.dia, S.money, S.famaRua, S.serie, fila[0]]).toEqual([dia + 1, money + 20000, famaRua + 40, null, "ganhou"]);
  expect(S.rivais!["rafa"]).toMatchObject({ v: 1, d: 0, ult: { r: "v", placar: "2 x 1", onde: "Revanche do Rei" } });
});

// After a recorded loss in this very race, the plain joke is left out, while the backdrop and the
// line with a choice must stay.
it("who comes back from a lost night isn't told the same again", () => {
  const [fundo, piada] = [{ cena: "rua" }, { q: "rafa", t: "Carro de padaria." }];
  const pergunta = { q: "rafa", t: "Vale mil?", escolha: [{ t: "Vale." }] };
  EVENTOS["noite"] = { ...NOITE, antes: "antes" };
  CENAS["antes"] = [fundo, piada, pergunta];
  const ouvidas = (): readonly LinhaCena[] => {
    S.serie = null;
    comeca("noite");
    return cenaAtual!.linhas;
  };
  expect(ouvidas()).toEqual([fundo, piada, pergunta]);
  S.rivais = { rafa: { v: 0, d: 1, ult: { r: "d", dia: 1, onde: NOITE.titulo } } };
  expect(ouvidas()).toEqual([fundo, pergunta]);
});

it("a run left half-way is lost, and the night goes on", () => {
  comeca("noite");
  termina(true);
  correrSerie("noite");
  // largou holds the number of the run that has started. One run is scored, so n is 1, and 1 here
  // marks the second run as begun and not finished. Reopening turns 1 x 0 into 1 x 1 and leads to
  // run 3.
  S.serie!.largou = 1;
  poeModo("hub");
  correrSerie("noite");
  expect(avisos).toContain("A passada que ficou pela metade conta como derrota.");
  expect(corrida!.titulo).toBe("Revanche do Rei · passada 3 · você 1 x 1");
  // The same again with n at 2 makes it 1 x 2, which ends the night without opening another run.
  S.serie!.largou = 2;
  poeModo("hub");
  correrSerie("noite");
  expect([S.serie, avisos.at(-1), fila[0], modo]).toEqual([null, "Perdeu a melhor de três (1 x 2).", "perdeu", "hub"]);
});

it("stakes what a scene agreed on, up to the cash", () => {
  S.money = 3200;
  comeca("noite");
  // Set after comeca, which resets it to 0, and before the first run is scored, as a stake is no
  // longer taken after that. Of the 5000 asked only the 3200 in hand are taken.
  S.vars["aposta"] = 5000;
  poeModo("hub");
  correrSerie("noite");
  expect([S.money, S.serie!.apostaDin]).toEqual([0, 3200]);
  termina(true);
  correrSerie("noite");
  expect(termina(true)).toContain("Aposta: + R$ 3.200");
  // The stake comes back doubled, 2 × 3200 = 6400, on top of the prize of 20000 and a cash balance
  // of 0.
  expect(S.money).toBe(6400 + 20000);
});

// Cash goes from 100 to 600 through the 500 staked in a scene, and the player's own turbo returns
// to stock; the rival's part is not handed over.
it("gives stakes back when the race has left the game", () => {
  S.money = 100;
  S.serie = {
    ...{ ev: "sumiu", alvo: 2, eu: 0, ele: 0, n: 0, molhada: false, dia: 1, apostaDin: 500 },
    aposta: { minha: { cat: "turbo", id: "t50", cond: 80 }, dele: { cat: "turbo", id: "t80", cond: 80 } },
  };
  largaSerieSemEvento();
  expect([S.serie, S.money, S.estoque]).toEqual([null, 600, [{ cat: "turbo", id: "t50", cond: 80 }]]);
});

it("offers the cheapest parts that will do, then money, and the winner takes both", () => {
  const peca = { cat: "tracao", id: "awd", cond: 85, minimo: 1000, dinheiro: 3000 };
  const ev: EventoHistoria = { ...NOITE, formato: "unica", peca };
  const turbos = ["t47", "t50", "t58", "t67", "t72", "t80", "t88", "t98"];
  // Nine items but eight different ones, as t47 appears twice in the same condition. The list is
  // cut at six parts, and cash comes after that cut, so it can be a seventh option.
  S.estoque = [...turbos, "t47"].map((id) => ({ cat: "turbo", id, cond: 100 }));
  S.money = 2999;
  expect(opcoesAposta(ev)).toHaveLength(6);
  S.money = 3000;
  const opcoes = opcoesAposta(ev);
  expect(opcoes.at(-1)).toEqual({ dinheiro: 3000 });

  const texto = resolverAposta({ minha: { dinheiro: 3000 }, dele: { cat: "tracao", id: "awd", cond: 85 } }, true);
  expect(texto).toMatch(/^Valendo a peça: .+ \(85%\) é sua \(está no estoque\) e R\$ 3\.000 voltou\.$/);
  // The cash stake was never set aside in this test, so its return lifts 3000 to 6000. The won
  // part is also unlocked, under category and id.
  expect([S.money, S.estoque.at(-1)!.id, S.liberadas]).toEqual([6000, "awd", ["tracao:awd"]]);
});

it("reads the radio's forecast out", () => {
  expect(climaDoDia(1).chuva).toBe(false);
  expect(textoChuva()).toBe(
    "Hoje está seco. Previsão do rádio: chuva no dia 6 (daqui a 5 dias). " +
      "Ou o Galego molha a avenida com o caminhão-pipa por R$ 300.",
  );
});

it("keeps the margin of a race in which the dials start the cars apart", () => {
  // The rival's rt includes the head start of 1.5 s. He finishes at −1.37 + 12.55 = 11.18 and the
  // player at 0.2 + 11.05 = 11.25, hence a margin of 0.07. Using reacao instead would give 1.43.
  const rival = { nome: "Rafa", char: "rafa", et: 12.55, reacao: 0.13, rt: 0.13 - 1.5 };
  const s = { ...carSim("fernao", buildOf("fernao"), tuneOf("fernao")), broke: null };
  const R = { rival, foul: false, s, trocas: [], log: [], local: "pista", dist: 201 } as unknown as Race;
  aposPassadaHistoria({ tipo: "bracket", local: "pista", titulo: "Bracket" }, R, false, 0.2, 11.05);
  expect(S.rivais!["rafa"].ult!.m).toBe(0.07);
});

it("tests a driver's constancy, and the time that he calls", () => {
  for (const teste of ["constancia", "indice"] as const)
    MISSOES.push({ id: `lp_${teste}`, titulo: "", desc: "", obj: [{ tipo: "teste", teste }] });
  const prova = (id: "constancia" | "indice", tempos: number[], dial = 0): string[] => {
    ativarMissao(`lp_${id}`);
    return tempos.flatMap((et) => {
      entrarProva(id);
      if (dial) corrida!.bracket!.dial = dial;
      return termina(false, et);
    });
  };
  const { dia } = S;
  // The spread is 10.662 − 10.512 = 0.150 s, taken between the fastest and the slowest of the
  // three.
  expect(prova("constancia", [10.512, 10.601, 10.662]).at(-1)).toBe(
    "Constância aprovada: três passadas com 0,150 s de diferença.",
  );
  expect([S.mis["lp_constancia"].estado, S.dia, S.prova]).toEqual(["feita", dia + 1, null]);
  // Against a dial of 9.8, 10.03 is 0.230 too slow and 9.79 is 0.010 too fast; either one starts
  // the sequence over.
  expect(prova("indice", [9.85, 10.03, 9.79], 9.8).slice(1)).toEqual([
    "Ficou 0,230 s acima do cravado (máximo 0,100 s). A sequência recomeça: na tela da largada, crave perto de 10,00 s.",
    "Quebrou o índice: 0,010 s abaixo do cravado. A sequência recomeça: crave um tempo mais alto na tela da largada.",
  ]);
  // 9.7998 lies a hair below the dial but must still count, and 9.9 sits right on the upper limit
  // of 0.100.
  expect(prova("indice", [9.85, 9.7998, 9.9], 9.8).at(-1)).toBe(
    "Índice aprovado: três passadas entre 0 e 0,100 s acima do cravado.",
  );
  // Empties the shared list, the two missions added above included; a test placed after this one
  // would find no missions.
  MISSOES.length = 0;
});
