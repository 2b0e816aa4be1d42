/*
 * Builds the list of one category's parts for the car being worked on, with filters, order, an
 * expandable row per part and a button to install, buy or unlock it. The rows are made once per
 * call of `listaPecas`; its inner `desenha` only reads the finished gains into them and fills the
 * same box again. Slow figures arrive later and cause another drawing, as long as the box is still
 * on the page. The open row and the folded filters live at module level, so they outlast a
 * rebuild, while filter and order are shared state of the rows module.
 */
import { CAT_NOME, ehAwd } from "../../catalogue";
import { $, el, type Filho, fill } from "../../platform";
import { ganchos, linha, brl } from "../../core";
import { PADRAO_ARREF, peakPower } from "../../sim";
import { buildOf, tuneOf } from "../../save";
import { guardaFoco, janelaArgs, refresh, segmentado, semDedo } from "../../shell";
import { executarPlano } from "../fit";
import { listaPneusAwd } from "../panels/awd-tyre-list";
import type { ContextoOficina } from "../../powertrain";
import { comprarPeca, posInstalar } from "./buy-part";
import { botaoLiberar } from "./locked-part";
import { blocoComparacao, marcaComparar } from "./part-comparison";
import {
  efeitoInteiro,
  type LinhaPeca,
  leGanhos,
  linhasDePecas,
  novasQueServem,
  pecaQueChama,
  ofFiltro,
  ofOrdem,
  ordenadas,
  pecaDoZe,
  poeOfOrdem,
  PROXIMA,
  querGanho,
  resumoDaLinha,
  textoJunto,
} from "./part-rows";
import { CATS_POTENCIA, pedeGanhos, type Ponto, pontoDe, textoGanho } from "./power-gain";
import { fotoDaPeca } from "./part-photo";
import { listaRodas } from "./wheel-list";
import { poePecasAtualizam } from "../window/window-state";
import { pedeValeHoje, valeHoje } from "./worth-today";

/** The open row, of which category. */
let aberta: { cat: string; id: string | null } = { cat: "", id: null };
/** On the phone, filters and order are folded into one line. */
let filtrosAbertos = false;

/**
 * The first entry of each is a key of `ofFiltro`, which `filtros` reads and flips through it.
 */
const CHIPS = [
  ["serve", "Serve no carro", "Esconde as peças que não montam neste carro e neste motor"],
  ["estoque", "No estoque", "Só as peças que você já tem guardadas"],
  ["nivel", "Desbloqueadas", "Esconde as peças que ainda pedem nível de piloto (ou diamantes) para desbloquear"],
] as const;

const ORDENS = [
  ["padrao", "Padrão"],
  ["preco", "Preço"],
  ["ganho", "Mais cv"],
] as const;

/**
 * The capital after "rel" is required: "relTurbo" matches, "reserv" doesn't.
 */
const ehRelogio = (cat: string): boolean => /^rel[A-Z]/.test(cat);

/** Plain water costs nothing, and yet no car left the factory with it. */
function rotuloDeGraca(cat: string, id: string): string {
  // For these categories the free choice means having none, so the label speaks of taking off. A
  // category that the default table doesn't hold falls back to `id` itself and reads as going back
  // to the factory part.
  if (ehRelogio(cat)) return "Tirar (volta para o estoque)";
  const deFabrica = linha(PADRAO_ARREF, cat) ?? id;
  return id === deFabrica ? "Voltar à de série" : "Usar";
}

/** One list on the screen. */
interface Lista {
  c: ContextoOficina;
  cat: string;
  linhas: LinhaPeca[];
  /**
   * Replaced by a new object when the car changes, so late answers can be told apart by comparing
   * it.
   */
  ponto: Ponto;
  /** The part that asks to be fitted. */
  chama?: string;
  desenha(): void;
}

/**
 * The follow-up is chosen from the build and tune read after the plan has run, since `c` was
 * handed over before. If a new part of another category is now worth fitting, the window's
 * arguments point to the way there. The refresh comes after that, and also when the plan failed.
 */
function instala({ c, cat }: Lista, { plano }: LinhaPeca): void {
  if (plano && executarPlano(c.id, plano)) {
    ganchos.somUi?.("ok");
    const agora = { id: c.id, b: buildOf(c.id), t: tuneOf(c.id) };
    if (novasQueServem(agora).some((u) => u.cat !== cat)) Object.assign(janelaArgs, { sel: cat, ajuste: PROXIMA });
  }
  refresh();
  posInstalar();
}

/** What can be done about the part; `chama`: its button takes the accent. */
function acao(lista: Lista, linha: LinhaPeca, chama: boolean): HTMLElement {
  // The order of the cases matters: a locked part offers its unlocking even when it is refused,
  // and a refused one keeps its label on a disabled button.
  const { cat, p, montada, unidades, trancada, plano, recusa } = linha;
  const serie = !p.preco;
  if (montada) return el("span", { class: "chip ok" }, "Instalada");
  if (trancada) return botaoLiberar(cat, p);
  const rotulo = serie ? rotuloDeGraca(cat, p.id) : unidades.length ? "Instalar" : brl(p.preco);
  if (recusa || !plano) return el("button", { class: "btn", type: "button", disabled: true }, rotulo);
  // A factory part goes on for nothing: only whoever was sent for it needs a call.
  const vale = !serie || plano.compras.length > 0 || lista.chama === p.id;
  const classe = chama && vale ? "btn pri" : "btn";
  // Nothing to buy means the plan can run at once. Otherwise the click goes to the purchase, and
  // the price shown is that of the whole plan: an owned part that needs another one for R$ 300
  // reads "Instalar" with 300, not its own price.
  if (!plano.compras.length) {
    return el("button", { class: classe, type: "button", onclick: () => instala(lista, linha) }, rotulo);
  }
  return el(
    "button",
    { class: classe, type: "button", onclick: () => comprarPeca(cat, p, lista.c, plano) },
    serie || unidades.length ? `Instalar · ${brl(plano.custo)}` : brl(plano.custo),
  );
}

function ganhoDaLinha({ c }: Lista, { cat, montada, ganho }: LinhaPeca): Filho {
  // The fitted part has no gain to tell, so it shows the peak power of the whole car, and only
  // where the category moves power and the engine is there.
  if (montada) {
    if (!CATS_POTENCIA.includes(cat) || c.b.falta?.includes("motor")) return null;
    return el("span", { class: "linha-num mut" }, `${Math.round(peakPower(c.id, c.b, c.t).cv)} cv`);
  }
  const texto = textoGanho(ganho);
  return texto && el("span", { class: `linha-num ${(ganho ?? 0) > 0 ? "ok-txt" : "pe-txt"}` }, texto);
}

export const chipDaCategoria = ({ c }: Pick<Lista, "c">, { cat, p, montada, recusa, plano }: LinhaPeca) =>
  montada || recusa ? null : (ganchos.chipCatDepois?.(c.id, c.b, c.t, cat, p.id, plano) ?? null);

function detalhes(lista: Lista, linha: LinhaPeca): HTMLElement {
  const { recusa, semSaida, montada } = linha;
  const junto = textoJunto(lista.c.id, linha);
  return el(
    "div",
    { class: "peca-mais" },
    el("p", null, efeitoInteiro(linha)),
    !montada && valeHoje(lista.ponto, { cat: linha.cat, id: linha.p.id }).map((txt) => el("p", null, txt)),
    semSaida && el("p", { class: "pe-txt" }, recusa),
    junto && el("p", { class: "al-txt" }, junto),
    !montada && el("div", { class: "fila" }, marcaComparar(linha, lista.desenha), chipDaCategoria(lista, linha)),
  );
}

function linhaDaPeca(lista: Lista, linha: LinhaPeca): HTMLElement {
  const { cat, p, montada, trancada, unidades } = linha;
  // The click handler keeps this value from the time of drawing, which holds because each click
  // draws the rows anew.
  const aberto = aberta.id === p.id;
  const { texto, tom } = resumoDaLinha(linha);
  const doZe = !montada && unidades.length > 0 && pecaDoZe(cat, true) === p.id;
  // Nothing open: what was bought for this car asks to be fitted.
  const chama = aberta.id ? aberto : lista.chama === p.id;
  return el(
    "div",
    {
      class: ["linha peca", aberto && "sel", montada && "montada", trancada && "trancada", doZe && "da-lista"]
        .filter(Boolean)
        .join(" "),
      "data-peca": p.id,
    },
    el(
      "button",
      {
        class: "peca-abre",
        type: "button",
        "aria-expanded": String(aberto),
        onclick: () => {
          aberta.id = aberto ? null : p.id;
          ganchos.somUi?.("mover");
          lista.desenha();
          // Looked up again after drawing, because the clicked row has been replaced. When the
          // click closed it there is nothing to find.
          $(".linha.peca.sel")?.scrollIntoView({ block: "nearest" });
        },
      },
      el("span", { class: "linha-ic" }, fotoDaPeca(cat, p.id, lista.c.id)),
      el(
        "span",
        { class: "linha-txt" },
        el("b", null, p.nome, doZe && el("span", { class: "chip al" }, "LISTA DO ZÉ")),
        !aberto && el("small", { class: tom }, texto),
      ),
      ganhoDaLinha(lista, linha),
    ),
    acao(lista, linha, chama),
    aberto && detalhes(lista, linha),
  );
}

function filtros({ linhas, desenha }: Lista): HTMLElement {
  // Zero, null and still unknown gains all count as none, so "Mais cv" is offered only once some
  // part really changes the power.
  const comGanho = linhas.some(({ ganho }) => ganho);
  const ordens = ORDENS.filter(([id]) => id !== "ganho" || comGanho);
  const ligados = CHIPS.filter(([id]) => ofFiltro[id]).map(([, nome]) => nome);
  const ordem = ORDENS.find(([id]) => id === ofOrdem)?.[1];
  return el(
    "div",
    { class: filtrosAbertos ? "peca-filtros aberto" : "peca-filtros" },
    el(
      "button",
      {
        class: "peca-filtro-linha",
        type: "button",
        "aria-expanded": String(filtrosAbertos),
        onclick: () => {
          filtrosAbertos = !filtrosAbertos;
          // Folding only needs a new drawing. The chips below need `refresh`, since they change
          // which rows exist and `linhas` isn't made again by `desenha`.
          desenha();
        },
      },
      [...ligados, linhas.length > 2 && ordem].filter(Boolean).join(" · ") || "Filtros",
    ),
    el(
      "div",
      { class: "fila" },
      CHIPS.map(([id, nome, dica]) =>
        el(
          "button",
          {
            class: "rq-chip",
            type: "button",
            title: dica,
            "aria-pressed": String(ofFiltro[id]),
            onclick: () => {
              ofFiltro[id] = !ofFiltro[id];
              ganchos.somUi?.("mover");
              refresh();
            },
          },
          nome,
        ),
      ),
      linhas.length > 2 &&
        el(
          "span",
          { class: "peca-ordem" },
          el("small", { class: "mut" }, "Ordem"),
          segmentado(ordens, ofOrdem, (nova) => {
            poeOfOrdem(nova);
            refresh();
          }),
        ),
    ),
  );
}

/** The catalogue's parts of one category for the car on the bench. */
export function listaPecas(c: ContextoOficina, cat: string): HTMLElement {
  if (cat === "roda") return listaRodas(c);
  if (cat === "pneu" && ehAwd(c.b)) return listaPneusAwd(c);
  // Entering another category forgets the open row and opens the one from the mentor's list, if
  // any. Within the same category the player's choice stays, also when everything is closed.
  if (aberta.cat !== cat) aberta = { cat, id: pecaDoZe(cat) ?? null };

  const caixa = el("section", { class: "caixa pecas" });
  const linhas = linhasDePecas(c, cat);
  let prontos = false;
  const desenha = (): void => {
    const devolve = guardaFoco(caixa);
    leGanhos(lista.ponto, linhas);
    // The order is shared by the categories, so "ganho" may come from one where it made sense. It
    // is dropped only when `prontos` is true, since gains still being worked out would look like
    // none.
    if (ofOrdem === "ganho" && prontos && !linhas.some(({ ganho }) => ganho)) poeOfOrdem("padrao");
    fill(
      caixa,
      el(
        "header",
        { class: "peca-topo" },
        el("h3", null, `Opções de ${(CAT_NOME[cat] ?? cat).toLowerCase()}`),
        filtros(lista),
      ),
      blocoComparacao(lista, linhas),
      linhas.length
        ? el(
            "div",
            { class: "lista" },
            ordenadas(linhas).map((linha) => linhaDaPeca(lista, linha)),
          )
        : el("p", { class: "vazio" }, "Nenhuma peça passa nesses filtros."),
    );
    devolve();
  };
  const lista: Lista = { c, cat, linhas, ponto: pontoDe(c.id, c.b, c.t), chama: pecaQueChama(c, cat), desenha };
  // The plans already made for the rows go along, so they aren't made twice. A refused part still
  // gets a gain, worked out as if it went on by itself.
  const comGanho = linhas.filter(querGanho).map(({ p, plano }) => ({ cat, id: p.id, plano }));
  const servem = linhas.filter(({ montada, recusa }) => !montada && !recusa).map(({ p }) => ({ cat, id: p.id }));
  // Whether the box is still on the page is asked inside the callback, as it may have left by the
  // time that runs.
  const redesenha = (): void => semDedo(() => caixa.isConnected && desenha());
  const contaOResto = (): void =>
    pedeValeHoje(lista.ponto, servem, () => {
      if (!caixa.isConnected) return;
      redesenha();
      // What was being worked out may have been of the car before.
      contaOResto();
    });
  /** False while the gains are being worked out: the list is drawn again with them. */
  const conta = (): boolean => {
    const { ponto } = lista;
    contaOResto();
    prontos = pedeGanhos(ponto, comGanho, () => {
      // `lista.ponto` is replaced when the car changes, so an answer for the earlier state is
      // dropped and can't set `prontos` for the new one.
      if (lista.ponto !== ponto) return;
      prontos = true;
      redesenha();
    });
    return prontos;
  };
  // Counted before drawing, so that gains already known or quickly worked out are in the first
  // picture.
  conta();
  desenha();
  poePecasAtualizam(() => {
    const ponto = pontoDe(c.id, c.b, c.t);
    // The key is text that holds build, tune, level, unlocked parts and owned parts as they were,
    // so it also tells of changes made inside `c.b`. With the same key there is nothing to work
    // out.
    if (!caixa.isConnected || ponto.chave === lista.ponto.chave) return;
    lista.ponto = ponto;
    // When some gains are missing, the callback in `conta` draws later.
    if (conta()) redesenha();
  });
  return caixa;
}
