/*
 * Builds the strip over a place from the current state at each call: day and cash with what the
 * hooks add, the counted buttons, the place's name and the group on the right. An open window
 * makes `livre` false, which drops the missions, cars and challenges buttons and the name, while
 * the state block, full screen and menu stay. Many pieces come through optional hooks, so one that
 * isn't installed just yields undefined in its slot.
 */
import { ganchos, S } from "../../core";
import { el } from "../../platform";
import { btnTelaCheia, abrir, protege, temJanela, local, NOME_LOCAL } from "../../shell";
import { menuJogo } from "../game-menu";
import { blocoDeEstado } from "./status-block";
import { marcaUsoObj } from "./used-objects";
import { tr } from "../../i18n";

/**
 * `nome` becomes the aria-label, which replaces the button's contents for a screen reader, so a
 * count or news is heard only if the caller puts it there.
 */
const botaoComConta = (
  id: string,
  rotulo: string,
  conta: number,
  { title, nome, novo, vai }: { title: string; nome: string; novo?: boolean; vai(): void },
): HTMLElement =>
  el(
    "button",
    { id, class: "btn conta", type: "button", title, "aria-label": nome, onclick: vai },
    el("small", null, rotulo),
    el("b", { class: "num" }, conta),
    novo && el("i", { class: "pulso" }),
  );

export function botaoMissoes(): HTMLElement {
  // Without the hook the count is 0, which takes the plural. One active mission and one new give
  // "Missões: 1 ativa, com novidade" before translation.
  const n = ganchos.ativas?.().length ?? 0;
  const novo = !!ganchos.missoesNovas?.().length;
  return botaoComConta("btn-missoes", "Missões", n, {
    title: "Missões: ativas, concluídas e em breve",
    nome: `Missões: ${tr(n === 1 ? "1 ativa" : `${n} ativas`)}${novo ? tr(", com novidade") : ""}`,
    novo,
    vai: () => abrir("missoes"),
  });
}

export const botaoCarros = (): HTMLElement =>
  botaoComConta("btn-carros", "Meus carros", S.owned.length, {
    title: "Meus carros: trocar de carro, vagas e pintura",
    nome: "Meus carros",
    vai: () => {
      // Only the first press writes and saves the mark; later ones return from `marcaUsoObj` at
      // once.
      marcaUsoObj("chaves");
      abrir("carros");
    },
  });

const grupoDireito = (livre: boolean): HTMLElement =>
  el(
    "div",
    { class: "grupo direita" },
    livre && S.ato >= 1 && protege("hub: desafios", () => ganchos.botaoDesafios?.()),
    S.cliente && el("span", { class: "chip" }, "Serviço: " + S.cliente.nome),
    btnTelaCheia(),
    protege("hub: atualização", () => ganchos.OtaTela?.lugarOficina()),
    el("button", { id: "btn-menu", class: "btn", type: "button", onclick: () => menuJogo() }, "MENU"),
  );

/** `livre`: no window lies over the place. */
export const barraDoTopo = (livre: boolean): HTMLElement =>
  el(
    "div",
    { class: "topo" },
    el(
      "div",
      { class: "grupo" },
      blocoDeEstado(
        protege("hub: diamantes", () => ganchos.botaoDiamantes?.()),
        protege("hub: nível", () => ganchos.blocoNivel?.()),
      ),
      livre && temJanela("missoes") && protege("hub: missões", botaoMissoes),
      livre && local === "garagem" && temJanela("carros") && botaoCarros(),
    ),
    livre && el("h1", { class: "nome-local" }, NOME_LOCAL[local]),
    grupoDireito(livre),
  );
