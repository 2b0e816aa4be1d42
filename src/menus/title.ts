import { modalChangelog } from "./about/changelog-window";
import { jogoIlegivel, recarregarPerfil, SLOT, voltouPorOutraAba } from "../save";
import { CARS } from "../catalogue";
import { aqueceGaragem, entrarJogo } from "../city";
import { ganchos, type Save, S, VERSAO, brl } from "../core";
import { el, type Filho, Plataforma, store } from "../platform";
import {
  audioInit,
  irModo,
  modal,
  modalAberto,
  modo,
  poeModo,
  poeVoltaOpcoes,
  renderUI,
  RQPalco,
  UI,
  btnTelaCheia,
} from "../shell";
import { conviteBeta19 } from "./beta-invitation";
import { modalPerfis } from "./profiles";
import { fundoTitulo } from "./title-backdrop";

/** Back to the title, with the active profile as it is stored. */
export function abrirTitulo(): void {
  recarregarPerfil();
  poeModo("titulo");
  renderUI();
  // The game goes on there.
  if (S) aqueceGaragem(S.piloto.numero, S.nivel, S.dia);
  Plataforma.avisoGuardaSome();
  ganchos.OtaTela?.aoChegarTitulo();
}

interface ItemDoTitulo {
  id: string;
  rotulo: string;
  /** The small items stand in the bottom row. */
  embaixo?: boolean;
  /** What stands under the label of a big item... */
  desc?: () => Filho;
  /** ...and what a small one tells when it is pointed at. */
  dica?: string;
  so?: () => boolean;
  fn: () => void;
}

/** Tells the profile's stored game from any other; null for an empty profile. */
const jogoGuardado = (): number | null =>
  store.tem(SLOT) ? (store.get<Partial<Save> | null>(SLOT, null)?.criado ?? 0) : null;

/** What stood in the profile when the player went to start a new game. */
let aceito: number | null = null;

const perguntaSeSubstitui = (fn: () => void): void =>
  modal("Começar um novo jogo?", "O progresso salvo neste perfil será substituído.", [
    { t: "Cancelar" },
    { t: "Começar do zero", pri: true, fn },
  ]);

/** Nothing is erased until the new game really starts. */
function novoJogoDoTitulo(): void {
  aceito = jogoGuardado();
  const vai = (): void => irModo("novo");
  if (S || aceito !== null) perguntaSeSubstitui(vai);
  else vai();
}

/** Another tab may have put a game into the profile since: that one isn't replaced without a question. */
export function semPerderOutroJogo(comeca: () => void): void {
  const guardado = jogoGuardado();
  if (guardado === null || guardado === aceito) comeca();
  else perguntaSeSubstitui(comeca);
}

function resumoDoSave(): Filho {
  const ato = ganchos.ATOS?.[S.ato];
  return [
    el("span", { translate: "no" }, S.piloto.apelido),
    ato && ` · ${ato.nome}: ${ato.titulo}`,
    el("br"),
    el("span", { translate: "no" }, CARS[S.cur]?.nome ?? S.cur),
    ` · Dia ${S.dia} · ${brl(S.money)}`,
  ];
}

/** Stands there as long as the game does: a toast would pass behind the opening splash. */
const avisoDoIlegivel = (): Filho =>
  jogoIlegivel() && "O jogo salvo neste perfil não abriu nesta versão. Ele continua guardado como está.";

const comSave = (): boolean => !!S;

/** In the order in which they are selected. What a missing room would open isn't offered. */
const ITENS: readonly ItemDoTitulo[] = [
  { id: "m-continuar", rotulo: "CONTINUAR", desc: resumoDoSave, so: comSave, fn: entrarJogo },
  { id: "m-novo", rotulo: "JOGAR", desc: avisoDoIlegivel, so: () => !S, fn: novoJogoDoTitulo },
  { id: "m-online", rotulo: "ONLINE", so: () => !!ganchos.Online?.abrir, fn: () => ganchos.Online?.abrir?.() },
  {
    id: "m-opcoes",
    rotulo: "CONFIGURAÇÕES",
    fn: () => {
      poeVoltaOpcoes("titulo");
      irModo("opcoes");
    },
  },
  { id: "m-novo", rotulo: "Novo jogo", embaixo: true, so: comSave, fn: novoJogoDoTitulo },
  { id: "m-contas", rotulo: "Perfis e backup", embaixo: true, fn: modalPerfis },
  {
    id: "m-creditos",
    rotulo: "Créditos",
    embaixo: true,
    fn: () => irModo("creditos"),
  },
  {
    id: "m-discord",
    rotulo: "Discord",
    embaixo: true,
    so: () => !!ganchos.linkDiscord?.(),
    fn: () => Plataforma.abrirLink(ganchos.linkDiscord?.() ?? ""),
  },
  {
    id: "m-beta19",
    rotulo: "1.9 Beta",
    dica: "Nova versão 1.9 beta: pode ter bugs",
    embaixo: true,
    so: conviteBeta19.tem,
    fn: conviteBeta19.abrir,
  },
];

/** The selected item. */
export let menuIdx = 0;

function botaoDoItem(item: ItemDoTitulo, i: number): HTMLButtonElement {
  const desc = item.desc?.();
  return el(
    "button",
    {
      id: item.id,
      class: "btn t2-item",
      type: "button",
      title: item.dica,
      onclick: () => {
        audioInit();
        ganchos.somUi?.("ok");
        item.fn();
      },
      onpointerenter: () => renderTitulo.sel(i),
      onfocus: () => renderTitulo.sel(i),
    },
    el("b", null, item.rotulo),
    desc && el("small", null, desc),
  );
}

/** The label opens the list of changes, where there is one. */
function versao(): HTMLElement {
  return el(
    "button",
    { class: "t2-versao", type: "button", title: "Toque para ver as novidades", onclick: () => modalChangelog() },
    VERSAO,
  );
}

export function renderTitulo(): void {
  UI.append(fundoTitulo());
  if (ganchos.Beta?.noTitulo?.()) {
    renderTitulo.itens = null;
    RQPalco.todos();
    return;
  }
  const itens = ITENS.filter((item) => item.so?.() ?? true);
  const botoes = itens.map(botaoDoItem);
  const parte = (embaixo: boolean): HTMLElement[] => botoes.filter((_, i) => !!itens[i].embaixo === embaixo);
  UI.append(
    el("img", { class: "logo-img", src: "assets/logo_ronquel_br.png", alt: "Ronquel BR", draggable: "false" }),
    el(
      "nav",
      { class: "t2-menu", "aria-label": "Menu principal" },
      el("div", { class: "t2-itens" }, parte(false)),
      el(
        "div",
        { class: "t2-rodape" },
        parte(true),
        el("span", { class: "espaco" }),
        ganchos.OtaTela?.lugarTitulo(),
        el("span", { class: "espaco" }),
        versao(),
      ),
    ),
    btnTelaCheia("t2-cheia") ?? "",
  );
  renderTitulo.itens = botoes;
  renderTitulo.sel(0);
  RQPalco.todos();
  conviteBeta19.primeiraVez();
  if (voltouPorOutraAba())
    modal("O jogo continuou em outra aba", "Esta voltou ao que a outra salvou. Jogue em uma aba de cada vez.", [
      { t: "Entendi", pri: true },
    ]);
}

/** The menu's buttons in the order of selection; null while something else stands in the menu's place. */
renderTitulo.itens = null as HTMLButtonElement[] | null;

renderTitulo.sel = (i: number): void => {
  const { itens } = renderTitulo;
  if (!itens) return;
  menuIdx = (i + itens.length) % itens.length;
  for (const botao of itens) botao.classList.toggle("sel", botao === itens[menuIdx]);
};

const PASSOS: ReadonlyMap<string, number> = new Map([
  ["ArrowDown", 1],
  ["ArrowRight", 1],
  ["ArrowUp", -1],
  ["ArrowLeft", -1],
]);

function teclaDoTitulo(e: KeyboardEvent): void {
  const { itens } = renderTitulo;
  if (modo !== "titulo" || modalAberto() || !itens) return;
  const foco = document.activeElement;
  const noMenu = itens.some((botao) => botao === foco);
  const passo = PASSOS.get(e.key);
  if (passo) {
    e.preventDefault();
    renderTitulo.sel(menuIdx + passo);
    if (noMenu) itens[menuIdx].focus();
    ganchos.somUi?.("mover");
  } else if (e.key === "Enter" && (noMenu || !foco || foco === document.body)) {
    e.preventDefault();
    // Held down since it closed a dialog, it must not start the game.
    if (e.repeat) return;
    itens[menuIdx].click();
  }
}

export const ouveTeclasDoTitulo = (): void => window.addEventListener("keydown", teclaDoTitulo);
