/*
 * Fills the online tab with the best published runs for the player's car model. It first rules out
 * a missing service and a missing login, each with its own message, then shows a waiting text and
 * asks for the ranking in the car's category. The answer replaces that text with a table, an
 * invitation to be the first, or an error, provided the tab is still on the page.
 */
import { categoriaCarro } from "../../save";
import { CARS } from "../../catalogue";
import type { ArgsDe, RespostaDe } from "../../contract";
import { el, type Filho } from "../../platform";
import { ganchos, modeloDe, S, fmt3 } from "../../core";
import { abrir } from "../../shell";
import { cabecaDeTabela } from "../table-head";
import { frase } from "../../i18n";

type LinhaRanking = RespostaDe<"ranking_categoria">[number];

const LINHAS = 8;

type Classe = ArgsDe<"ranking_categoria">["p_categoria"];

/**
 * Connects first, then asks. Having no client is thrown as an error, so the caller handles it in
 * the same branch as a failed request.
 */
async function busca(classe: string | null): Promise<LinhaRanking[]> {
  const cliente = await ganchos.Nuvem?.conectar?.();
  if (!cliente) throw new Error("sem rede");
  // A car without a category is sent as "sem". The distance of 201 matches the column heading in
  // `tabela`, so the two must change together.
  return cliente.chama("ranking_categoria", {
    ...{ p_local: "pista", p_categoria: (classe ?? "sem") as Classe, p_dias: null, p_carro: modeloDe(S.cur) },
    ...{ p_distancia: 201, p_limite: LINHAS },
  });
}

/**
 * Tests the type rather than truthiness, so a 0 would be shown as a time and only a missing value
 * as a dash.
 */
const segundos = (v: number | null): string => (typeof v === "number" ? `${fmt3(v)} s` : "—");

function tabela(linhas: readonly LinhaRanking[], classe: string | null): Filho {
  return [
    el(
      "table",
      { class: "tabela" },
      cabecaDeTabela(["#", "Piloto", "201 m", "60 pés", "Reação", "cv", "Peso", "Turbo"]),
      el(
        "tbody",
        null,
        linhas.map((l) =>
          el(
            "tr",
            null,
            [
              ...[
                l.pos,
                el("span", { translate: "no" }, `${l.apelido} #${l.numero}`),
                segundos(l.et),
                segundos(l.sessenta),
                fmt3(l.rt),
              ],
              ...[l.cv ?? "—", l.peso === null ? "—" : `${l.peso} kg`, l.turbo ? "sim" : "não"],
            ].map((v) => el("td", null, v)),
          ),
        ),
      ),
    ),
    el(
      "p",
      { class: "mut" },
      `Melhor passada de cada piloto com este carro${classe ? ` na categoria ${classe}` : ""} no autódromo. Na aba Ranking dá para correr contra o fantasma de cada um.`,
    ),
  ];
}

/** The best published times of the player's model. */
export function abaOnline(area: HTMLElement): void {
  const { Nuvem, Online } = ganchos;
  // Replaces whatever the area holds, so one message never piles up on another.
  const diz = (...o: Filho[]): void => area.replaceChildren(el("div", { class: "vazio pilha" }, o));
  if (!Nuvem?.ligado?.()) {
    diz("O online não está configurado nesta versão.");
    return;
  }
  // Only a player without an account session gets here, so the message comes with a button that
  // leads to the account.
  if (!Nuvem.usuario) {
    diz(
      el("p", null, "Entre na conta para ver os melhores tempos do mesmo carro no ranking."),
      el(
        "button",
        { class: "btn pri", type: "button", onclick: () => (Online?.abrir ? Online.abrir("conta") : abrir("online")) },
        "Conta online",
      ),
    );
    return;
  }
  diz(el("span", { class: "pisca" }, "Buscando o ranking…"));
  // Read once, so the request and the texts about its result name the same category.
  const classe = categoriaCarro(S.cur)?.cod ?? null;
  void busca(classe).then(
    (linhas) => {
      // The player may have changed tabs during the request; a late answer is then dropped.
      if (!area.isConnected) return;
      if (linhas.length) area.replaceChildren(el("div", { class: "pilha" }, tabela(linhas, classe)));
      else
        diz(
          `Ninguém publicou passada de ${CARS[S.cur].nome}${classe ? ` ${frase("na {0}", classe)}` : ""} na pista ainda. Bata um recorde e seja a referência.`,
        );
    },
    (e: unknown) => {
      // Uses the hook's wording for the error where there is one, else a general message.
      if (area.isConnected) diz(Nuvem.msgErro?.(e) ?? "Sem resposta do servidor.");
    },
  );
}
