import { OPC, salvarOpc, el, type Filho } from "../../platform";
import { salvar } from "../../save";
import { caixaCambio, caixaConv, CAIXAS } from "../../catalogue";
import { type Corrida, ganchos, S, brl, fmt2, fmt3 } from "../../core";
import { nomeNaLingua } from "../../rules";
import { refresh, segmentado, stepper } from "../../shell";
import type { DadosPre } from "./pre-race-data";
import { arEChao, prepararCorrida } from "../entry/prepare";
import { race } from "../state";
import { bonusSequencia } from "../run/streak-bonus";
import { apostaDaCorrida } from "../entry/ticket";
import { tr } from "../../i18n";

// What the race is about and what can still be chosen: one row each, null where it doesn't apply.

/** Stakes that the card offers. */
const APOSTAS = [0, 500, 1000, 2000, 5000];

const termo = (nome: string, ...conteudo: Filho[]): HTMLElement =>
  el("div", { class: "termo" }, el("span", { class: "termo-nome" }, nome), el("div", { class: "fila" }, conteudo));

const nota = (texto: string): HTMLElement => el("span", { class: "mut" }, texto);

/** Two cars alone don't decide: what the chance below counts. */
export const contaDaChance = ({ c, R }: DadosPre): Filho =>
  c.tipo === "circuito" && c.rival && ganchos.contaDaChance?.(c.rival, c.local, arEChao(c, R.clima), c.dist);

function chance({ c, R }: DadosPre): Filho {
  if (c.tipo !== "circuito" || !c.rival || !ganchos.chanceVitoria) return null;
  const p = ganchos.chanceVitoria(c.rival, c.local, arEChao(c, R.clima), c.dist);
  const [rotulo, tom] = ganchos.rotuloChance?.(p) ?? ["", ""];
  return termo(
    "Chance de vitória",
    el("b", { class: "num" }, `${Math.round(p * 100)}%`),
    rotulo && el("span", { class: `chip ${tom}` }, rotulo),
  );
}

function sequencia({ c }: DadosPre): Filho {
  const seq = S.seq ?? 0;
  if (seq < 1 || !c.premio) return null;
  const vale = Math.round(bonusSequencia(seq) * 100);
  return el("span", { class: "chip ok" }, `Sequência de ${seq} vitória${seq > 1 ? "s" : ""}: esta vale +${vale}%`);
}

function premio(d: DadosPre): Filho {
  const { c } = d;
  if (c.tipo === "camp" && c.premioFinal) {
    const n = (c.camp && ganchos.CAMPEONATOS?.[c.camp]?.rounds.length) || 1;
    return termo("Prêmio", el("b", { class: "num" }, brl(c.premioFinal)), `para quem vencer as ${n} baterias`);
  }
  if (!c.premio) return null;
  const comAposta = (v: number): string => brl(c.premio!) + (v ? tr(` + aposta de ${brl(v)}`) : "");
  // The text is as wide as its longest: choosing a stake moves nothing.
  const largura = c.apostaLivre && `${comAposta(Math.max(...apostasPossiveis(S.money, c.aposta ?? 0))).length}ch`;
  return termo(
    "Prêmio",
    el("b", { class: "num", style: { minWidth: largura || undefined } }, comAposta(c.aposta ?? 0)),
    sequencia(d),
  );
}

const fantasma = ({ R }: DadosPre): Filho =>
  !R.rival && R.fantasma && termo("Fantasma", `Seu recorde ${fmt3(R.fantasma.et)} s corre na outra faixa`);

/** A fresh lobby: the rival answers the new dial. An open pit box stays open. */
function crava(d: DadosPre, dial: number): void {
  d.c.bracket!.dial = dial;
  const { box, boxVisto } = race!;
  prepararCorrida("lobby");
  Object.assign(race!, { box, boxVisto });
}

function indiceOuCravada(d: DadosPre): Filho {
  const { bracket: b } = d.c;
  if (!b) return null;
  if (b.indice) {
    const regra = b.perto ? "Ganha quem fizer o tempo mais perto, sem ficar abaixo." : "Abaixo disso perde a passada.";
    return termo("Índice", el("b", { class: "num" }, `${fmt2(b.dial)} s`), nota(regra));
  }
  const { rival } = d.R;
  const ajuda = [
    "Abaixo disso você estoura e perde.",
    rival && b.rival != null && `${nomeNaLingua(rival)} cravou ${fmt2(b.rival)} s.`,
    "Quem crava mais alto sai antes.",
  ];
  return stepper(
    "Seu tempo cravado",
    ajuda.filter(Boolean).join(" "),
    () => b.dial,
    (v) => crava(d, v),
    { min: 4, max: 20, step: 0.05, casas: 2, fmt: (v) => `${fmt2(v)} s`, depois: refresh },
  );
}

/** What the player can put on the race: the cash, and what already lies on it. */
export const apostasPossiveis = (dinheiro: number, posta: number): number[] =>
  APOSTAS.filter((v) => v <= Math.max(0, dinheiro + posta));

function aposta({ c }: DadosPre): Filho {
  if (!c.apostaLivre) return null;
  const posta = c.aposta ?? 0;
  return termo(
    "Aposta",
    segmentado(
      apostasPossiveis(S.money, posta).map((v) => [v, v ? brl(v) : "Sem aposta"] as const),
      posta,
      (v) => {
        apostaDaCorrida(c, v);
        salvar();
        refresh();
      },
    ),
  );
}

function poeCambio(auto: boolean): void {
  race!.auto = auto;
  OPC.cambio = auto ? "auto" : "manual";
  salvarOpc();
  refresh();
}

const assistido = ({ rolando }: Corrida): string =>
  rolando
    ? "O jogo troca as marchas: você só larga."
    : "O jogo acelera e troca as marchas: você só solta a EMBREAGEM no verde.";

function cambio({ b, c, R }: DadosPre): Filho {
  if (caixaConv(b)) {
    const sozinho = "pise fundo e solte no verde. Ele troca sozinho em D (▲/▼ passa para o manual).";
    const como = CAIXAS[caixaCambio(b)].trava
      ? "Estilingue de 2 marchas: segure a TRAVA, "
      : "Automático: segure o FREIO, ";
    return termo("Câmbio", tr(como) + tr(sozinho));
  }
  return termo(
    "Câmbio",
    segmentado(
      [
        [false, "Manual"],
        [true, "Assistido"],
      ],
      R.auto,
      poeCambio,
    ),
    nota(R.auto ? assistido(c) : "Você troca no shift light."),
  );
}

/** Stakes and rules of the race, above the choices that are the player's. */
export const termosDaCorrida = (d: DadosPre): Filho[] => [chance(d), premio(d), fantasma(d)];
export const escolhasDaCorrida = (d: DadosPre): Filho[] => [indiceOuCravada(d), aposta(d), cambio(d)];
