/*
 * Builds the game menu from one table of entries. Opening the menu filters the table by what is
 * available at that moment and turns each remaining entry into a button. A click closes the menu,
 * then either opens the entry's window or runs its function.
 */
import { salvar } from "../save";
import { extensivel, ganchos } from "../core";
import { el } from "../platform";
import { abrir, dispensaModal, modal, temJanela } from "../shell";
import { dormir } from "./sleep";

/**
 * An entry has either a window or a function; if both were set, the window would win and the
 * function would not run.
 */
interface ItemDoMenu {
  titulo: string;
  desc: string;
  /** The window that it opens; left out while nobody fills that window. */
  janela?: string;
  fn?: () => void;
  /**
   * A further condition for showing the entry, asked at each opening of the menu; without it the
   * entry counts as allowed.
   */
  so?: () => boolean;
}

function aoTitulo(): void {
  // Saves before the title screen is asked for, so the progress is written even if no hook is set.
  salvar();
  ganchos.abrirTitulo?.();
}

const ITENS: readonly ItemDoMenu[] = [
  { titulo: "Circuito", desc: "A carreira em fases: rivais, chefes e estrelas", janela: "circuito" },
  { titulo: "Calendário", desc: "Todos os desafios do dia", janela: "quadro" },
  {
    titulo: "Agenda da semana",
    desc: "Escolha a competição principal da semana",
    janela: "agenda",
    // While the hook is not set this gives false, and the entry stays hidden.
    so: () => !!ganchos.agendaLiberada?.(),
  },
  { titulo: "Dormir", desc: "Passa para o dia seguinte", fn: dormir },
  { titulo: "Meus carros", desc: "A garagem: vagas e carro em uso", janela: "carros" },
  { titulo: "Oficina de pintura", desc: "Cor, acabamento, rodas, plotagem e adesivos", janela: "pintura" },
  { titulo: "Visual do piloto", desc: "Cabelo, roupa e acessórios", janela: "visual" },
  { titulo: "Missões", desc: "Ativas, concluídas e em breve", janela: "missoes" },
  { titulo: "Carreira", desc: "Missões, fama e recordes", janela: "carreira" },
  { titulo: "Guia do jogo", desc: "O que cada coisa faz, passo a passo", janela: "guia" },
  {
    titulo: "Referência do Seu Zé",
    desc: "Acerto de referência e estágios de preparação do seu carro",
    janela: "referencia",
  },
  { titulo: "Diamantes e VIP", desc: "Login diário, conquistas e exclusivos", janela: "premium" },
  { titulo: "Rádio", desc: "Estação e as notícias da cidade", janela: "radio" },
  { titulo: "Galeria", desc: "Arte do jogo", janela: "galeria" },
  { titulo: "Configurações", desc: "Som, controles e save", janela: "config" },
  { titulo: "Voltar ao título", desc: "O jogo salva sozinho", fn: aoTitulo },
];

/**
 * Entries without a window, such as sleeping, pass the first test at once.
 */
const naTela = ({ janela, so }: ItemDoMenu): boolean => (!janela || temJanela(janela)) && (so?.() ?? true);

const botaoDoItem = ({ titulo, desc, janela, fn }: ItemDoMenu): HTMLElement =>
  el(
    "button",
    {
      class: "mh px linha",
      type: "button",
      onclick: () => {
        // The menu has to go first: dismissed afterwards, it could take the newly opened window's
        // place in the order of closing.
        dispensaModal();
        if (janela) abrir(janela);
        else fn?.();
      },
    },
    el("span", { class: "linha-txt" }, el("b", null, titulo), el("small", null, desc)),
  );

/** The game menu. Layers find their place among the direct children of its box. */
export const menuJogo = extensivel((): void =>
  modal("Menu", el("div", { class: "menu-jogo" }, ITENS.filter(naTela).map(botaoDoItem)), [
    { t: "Continuar jogando", pri: true },
  ]),
);
