/*
 * Draws the safety inspection in the workshop, as a small cell on the car's sheet and as a full
 * table of speed bands. Both ask for the car's predicted run over the distance it races, then show
 * the bands reached and what is fitted. Nothing is kept between calls: a button for a missing item
 * turns the workshop to its parts and refreshes the screen.
 */
import { mostraNaOficina } from "../window/window-state";
import { seOnline, type Build, type Tune, fmt2 } from "../../core";
import { el } from "../../platform";
import { soCorre402 } from "../../rules";
import { refresh } from "../../shell";
import { botao, nota } from "../panels/notice";
import { segDoCarro } from "./car-check";
import { FAIXAS_SEG, type FaixaSeg, type ItemSeg, limitesDe } from "./safety-bands";
import { nomeSeg, temNivelSeg } from "./safety-levels";
import { enumera } from "../../i18n";
import { SEM_TEMPO } from "../../sim";

/** Turns the workshop to the parts that mend what is missing. */
function itemQueFalta({ cat, min, texto }: ItemSeg): HTMLElement {
  const b = botao(nomeSeg(cat, min), () => {
    // The category has to be chosen before the refresh, which draws the screen anew.
    mostraNaOficina("pecas", cat);
    refresh();
  });
  // The label has only the item's name; the limits that ask for it go in the tooltip.
  b.title = texto;
  return b;
}

/** The safety cell of the workshop's car sheet. */
export function fichaSeguranca(id: string, b: Build, t: Tune): HTMLElement {
  const { et, falta, faixas } = segDoCarro(id, b, t, soCorre402(id, b, t) ? 402 : 201);
  // Bands run from slowest to fastest, so the last one reached names the cell. An empty list gives
  // undefined, and the cell says that nothing is required.
  const faixa = faixas.at(-1);
  if (!faixa) {
    return el(
      "div",
      { class: "ficha-seg pilha" },
      el("small", null, "Segurança"),
      el(
        "div",
        null,
        el("b", null, "nada obrigatório"),
        et < SEM_TEMPO && el("small", { class: "mut" }, ` (prev. ${fmt2(et)} s)`),
      ),
    );
  }
  // A car can reach a band by speed without a usable predicted time, so the heading then speaks of
  // speed and not of seconds.
  return el(
    "div",
    { class: `ficha-seg ${falta.length ? "falta " : ""}pilha`, style: { gridColumn: "span 3" } },
    el(
      "small",
      null,
      et < SEM_TEMPO
        ? `Itens obrigatórios para ${fmt2(et)} s (${faixa.nome})`
        : `Itens obrigatórios para essa velocidade (${faixa.nome})`,
    ),
    falta.length
      ? el("div", { class: "fila" }, el("b", { class: "pe-txt" }, "Falta:"), falta.map(itemQueFalta))
      : el("b", { class: "ok-txt" }, "tudo montado"),
  );
}

/**
 * For the first band over 201 m this reads "< 8,50 s ou > 150 km/h".
 */
const limite = (faixa: FaixaSeg, dist: number): string => {
  const { t, v } = limitesDe(faixa, dist);
  // Where it is narrow, the line breaks between the two.
  return `<\u00a0${fmt2(t)}\u00a0s ou\u00a0>\u00a0${v}\u00a0km/h`;
};

function linhaDaFaixa(faixa: FaixaSeg, b: Build, alcancada: boolean): HTMLElement {
  // Levels are compared, not ids, so cage "b" also meets the band that asks for "santo". The
  // result covers this band's own items only, and is shown only if the car reaches the band.
  const ok = faixa.itens.every(([cat, min]) => temNivelSeg(b, cat, min));
  return el(
    "tr",
    { class: alcancada && "sel" },
    el("td", null, el("b", null, faixa.nome)),
    el("td", null, limite(faixa, 201)),
    el("td", null, limite(faixa, 402)),
    el("td", null, enumera(faixa.itens.map(([cat, min]) => nomeSeg(cat, min)))),
    el("td", null, alcancada && el("span", { class: ok ? "chip ok" : "chip pe" }, ok ? "ok" : "falta")),
  );
}

/** The inspection on the workshop's class page: what each speed asks, and where this car stands. */
export function painelSeguranca(id: string, b: Build, t: Tune): HTMLElement {
  // Chosen as on the car sheet, so both views judge the same run.
  const dist = soCorre402(id, b, t) ? 402 : 201;
  // The table looks these bands up by identity, so they must be the very objects of the band list;
  // copies would leave every row unmarked.
  const { et, kmh, faixas } = segDoCarro(id, b, t, dist);
  return el(
    "section",
    { class: "vistoria-seg pilha" },
    el("h3", null, "Itens de segurança pelo tempo"),
    nota(
      "Quanto mais rápido, mais itens a vistoria pede (as faixas somam). ",
      et < SEM_TEMPO && `Seu carro: ${fmt2(et)} s nos ${dist} m, ${Math.round(kmh)} km/h. `,
      `Evento ou campeonato sem os itens: desclassificado. No treino e na rua só avisa${seOnline("; passada sem os itens não entra no ranking online")}.`,
    ),
    el(
      "table",
      { class: "tabela" },
      el(
        "tr",
        null,
        ["Faixa", "201 m", "402 m", "Itens", ""].map((titulo) => el("th", null, titulo)),
      ),
      FAIXAS_SEG.map((faixa) => linhaDaFaixa(faixa, b, faixas.includes(faixa))),
    ),
    nota(
      "Kits: o básico tem cinto de 5 pontos e extintor; o intermediário, mais banco concha e chave geral; o completo, mais macacão antichama, luvas e sapatilha. A Força Livre e os campeonatos grandes pedem o completo em qualquer tempo.",
    ),
  );
}
