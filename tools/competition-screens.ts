/*
 * Describes screenshots of races and their windows: knockout nights, a rolling start, a national
 * stage, the weekly agenda and the street list. Each builder starts a new game in the page, brings
 * it to the wanted point with the game's own functions and opens the window. Values from outside
 * reach the page as the argument of `evaluate`, since the functions run there without access to
 * this module.
 */
import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

/** A night of eight drivers after some heats that the player won. */
const chave = (nome: string, vitorias: number): TelaFotografada => ({
  nome,
  vai: async (page: Page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      rq.iniciarElim(rq.deUmaVez(rq.defElimHistEmPartes("q7_elim")), 6);
    });
    await page.evaluate((n) => {
      const { rq } = window;
      // The night set up by the first `evaluate` lives on in `S.elim` in the page, so this second
      // call can go on with it. One win is registered per round.
      for (let i = 0; i < n; i++) rq.registraLutaElim(rq.S.elim!, true);
      rq.esqueceCenas();
      rq.irModo("hub");
      rq.abrir("elim");
    }, vitorias);
    await page.waitForTimeout(600);
  },
});

/** A rolling start after the second horn. */
const rolando: TelaFotografada = {
  nome: "largada-rolando",
  vai: async (page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      const rival = rq.rivalDe("rafa");
      rq.abrirCorrida({ tipo: "racha", local: "rua", titulo: "Racha rolando", rolando: true, noite: true, rival });
      rq.irRolando();
    });
    // Waits for the game's state instead of a fixed time, so the picture is taken at the second
    // horn however fast the machine is. Until there is a race, `?.` gives undefined and the
    // waiting goes on.
    await page.waitForFunction(() => window.rq.race?.buzinas === 2);
  },
};

/** Where the player stands in a national stage: runs made, heats won, and whether it is over. */
interface NaEtapa {
  /**
   * How many of the two prepared runs count: 1 leaves just the foul start, 2 adds the valid run of
   * 7.66 in total.
   */
  passadas: number;
  /**
   * Left out, qualifying stays open. Zero would close it without a heat being run.
   */
  vitorias?: number;
  fim?: true;
}

const nacional = (nome: string, onde: NaEtapa): TelaFotografada => ({
  nome,
  vai: async (page: Page) => {
    await page.evaluate(({ passadas, vitorias, fim }) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      Object.assign(rq.S, { nivel: 3, money: 12_000, criado: 7 });
      const E = rq.novaEtapa("dtc", rq.temporadaDe("dtc"));
      rq.S.etapa = E;
      E.tomadas = [{ motivo: "Queimou a largada: não conta." }, { rt: 0.112, et: 7.548, total: 7.66 }].slice(
        0,
        passadas,
      );
      // Runs one heat of the bracket. `proximaLuta` comes first so that the result passed to
      // `etapaPassada` has a heat to belong to; the times are the same for a win and a loss.
      const corre = (venceu: boolean): void => {
        rq.proximaLuta(E);
        rq.etapaPassada(
          { tipo: "etapa_chave", local: "pista", etapa: true },
          { venceu, rt: 0.1, et: 7.5, total: 7.6, foul: false, broke: null, segDq: false },
        );
      };
      // Compared with undefined rather than tested for truth, so that 0 also closes qualifying.
      if (vitorias !== undefined) {
        rq.fecharTomada();
        for (let n = 0; n < vitorias; n++) corre(true);
        // The stage ends by a defeat: "nacional-fim" wins two heats and loses the third. Without
        // `vitorias`, `fim` has no effect.
        if (fim) corre(false);
      }
      rq.irModo("hub");
      rq.abrir("etapa");
    }, onde);
    await page.waitForTimeout(900);
  },
});

/** The weekly agenda: its offers, or on the day of the race that was entered. */
const agenda = (nome: string, noDia: boolean): TelaFotografada => ({
  nome,
  vai: async (page: Page) => {
    await page.evaluate((noDia) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      Object.assign(rq.S, { ato: 7, nivel: 4, money: 2300, famaRua: 20, famaPista: 20, criado: 7 });
      rq.S.flags["ato1"] = true;
      // One mission active and one done, put in place before `gerarAgenda` so that the agenda is
      // drawn up with them already there.
      rq.S.mis = {
        a7_pontos: { estado: "ativa", obj: [false], dia: 1 },
        a1_rafa: { estado: "feita", obj: [true], dia: 1 },
      };
      const A = rq.gerarAgenda();
      if (noDia) {
        rq.confirmaEscolha(A.ofertas[0].id);
        // The day is taken from the choice just confirmed, so the agenda opens on the date of that
        // race whichever offer came first.
        rq.S.dia = A.escolha!.dia;
      }
      rq.esqueceCenas();
      rq.irModo("hub");
      rq.abrir("agenda");
      document.querySelector("#toasts")!.replaceChildren();
    }, noDia);
    await page.waitForTimeout(2500);
  },
});

/**
 * The player's place, 3, is written into the object that `listaRua()` returns, before the board
 * opens with the filter "rua".
 */
const listaDaRua: TelaFotografada = {
  nome: "lista-da-rua",
  vai: async (page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      rq.S.flags["ato1"] = true;
      rq.listaRua().minha = 3;
      rq.irModo("hub");
      rq.abrir("quadro", { filtro: "rua" });
    });
    await page.waitForTimeout(1200);
  },
};

export const DAS_COMPETICOES: TelaFotografada[] = [
  chave("eliminatoria", 1),
  chave("eliminatoria-fim", 3),
  rolando,
  nacional("nacional-tomada", { passadas: 2 }),
  nacional("nacional-chave", { passadas: 2, vitorias: 1 }),
  nacional("nacional-fim", { passadas: 2, vitorias: 2, fim: true }),
  agenda("agenda", false),
  agenda("agenda-no-dia", true),
  listaDaRua,
];
