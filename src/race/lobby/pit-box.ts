import { buildOf, tuneOf, salvar } from "../../save";
import { CARS } from "../../catalogue";
import { $, el, fill } from "../../platform";
import { ganchos, S } from "../../core";
import { barraDeAbas, refresh, stepper, UI } from "../../shell";
import { engineSpec } from "../../sim";
import { previsaoDoBox } from "./pit-box-prediction";
import { abasDoBox, type AcertoNoBox, CONTEUDO_DA_ABA, nomeDaAba, temEditorDeModulo } from "./pit-box-tabs";
import { painelPre } from "./pre-race-card";
import { dadosPre, quandoPrevisto } from "./pre-race-data";
import { avisosPre } from "./pre-race-warnings";
import { prepararCorrida } from "../entry/prepare";
import { corrida, race } from "../state";
import type { AbaBox } from "../types";

/** Opens the pit box; from a result the race goes back to its lobby. */
export function abrirBox(aba: AbaBox = "pneu"): void {
  if (race?.fase === "fim") prepararCorrida("lobby");
  if (!race) return;
  race.box = aba;
  ganchos.somUi?.("ok");
  refresh();
}

/** Closes it: a fresh lobby with the new setup, against the same rival and its same run. */
export function fecharBox(): void {
  prepararCorrida("lobby", true);
  refresh();
}

function abas(atual: AbaBox, a: AcertoNoBox): HTMLElement {
  const lista = abasDoBox(a).map((aba) => [aba, nomeDaAba(aba, a)] as const);
  return barraDeAbas(lista, atual, (aba) => {
    if (race) race.box = aba;
    refresh();
  });
}

/** The card beside the box tells power and warnings: they follow the setup, while the control in use stays. */
function refazFicha(): void {
  const antes = $(".pre.com-box", UI);
  if (!antes) return;
  const rolou = $(".jan-corpo", antes)?.scrollTop ?? 0;
  const agora = painelPre();
  agora.className = `${antes.className} sem-entrada`;
  antes.replaceWith(agora);
  const corpo = $(".jan-corpo", agora);
  if (corpo) corpo.scrollTop = rolou;
}

/** The gravest danger of the setup, where the card beside the box doesn't show its own. */
function mostraPerigo(onde: HTMLElement): void {
  const perigo = avisosPre(dadosPre()).find(([tom]) => tom === "pe");
  fill(onde, perigo && [el("span", { class: "chip pe" }, "Perigo"), el("span", null, perigo[1])]);
}

/** The pit box window for the current car. */
export function painelBox(): HTMLElement {
  const car = S.cur;
  const b = buildOf(car);
  const t = tuneOf(car);
  const perigo = el("div", { class: "previsao perigo", role: "status" });
  mostraPerigo(perigo);
  const previsao = previsaoDoBox(car, b, t, corrida);
  const mudou = (): void => {
    salvar();
    quandoPrevisto(() => {
      if (comPrevisao) previsao.atualiza();
      mostraPerigo(perigo);
      refazFicha();
    });
  };
  const acerto: AcertoNoBox = {
    car,
    b,
    t,
    E: engineSpec(car, b),
    mudou,
    passo: (nome, sub, get, set, o) =>
      stepper(nome, sub, get, set, {
        ...o,
        depois: (v) => {
          o.depois?.(v);
          mudou();
        },
      }),
  };
  const aba = abasDoBox(acerto).find((aba) => aba === race?.box) ?? "pneu";
  const comPrevisao = !(aba === "alim" && temEditorDeModulo(acerto));
  if (comPrevisao) previsao.atualiza();
  return el(
    "section",
    // The module's editor needs the width of the whole window.
    {
      class: "janela lado box-pista" + (comPrevisao ? "" : " modulo"),
      role: "dialog",
      "aria-label": "Acerto no box",
    },
    el(
      "header",
      { class: "jan-topo" },
      el("h2", null, "Box · acerto na pista"),
      el("small", null, CARS[car].nome),
      el("button", { class: "btn icone", type: "button", "aria-label": "Fechar", onclick: fecharBox }, "✕"),
    ),
    abas(aba, acerto),
    el("div", { class: "jan-corpo pilha" }, CONTEUDO_DA_ABA[aba](acerto)),
    el(
      "footer",
      null,
      perigo,
      comPrevisao && previsao.bloco,
      el("button", { class: "btn pri", type: "button", onclick: fecharBox }, "Pronto, voltar para a pista"),
    ),
  );
}
