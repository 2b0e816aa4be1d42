import { jogoIlegivel, perfilInfo, recarregarPerfil, SLOT, voltouPorOutraAba } from "../save";
import { CARS } from "../catalogue";
import { ganchos, type Save, S, VERSAO, brl } from "../core";
import { $, el, type Filho, fill, Plataforma, store } from "../platform";
import { Idioma } from "../i18n";
import {
  aqueceTela,
  audioInit,
  corridaAberta,
  irModo,
  modal,
  modalAberto,
  modalSemPedido,
  modo,
  poeModo,
  poeVoltaOpcoes,
  renderUI,
  RQPalco,
  UI,
  btnTelaCheia,
} from "../shell";
import { conviteBeta19 } from "./beta-invitation";
import { linkDiscord } from "./community-link";
import { ligado } from "./server";
import { completaFundo, fundoTitulo } from "./title-backdrop";
import { atendePedido, esquecePedido, jogoInteiro, marcaInteiro, quandoInteiro } from "./whole-game";

/** What waits for the stored game to be read. The screen that most likely comes next is painted ahead. */
function aposCarregar(): void {
  const jogo = S;
  if (jogo) {
    ganchos.aqueceGaragem?.(jogo.piloto.numero, jogo.nivel, jogo.dia);
    ganchos.preparaPasso?.(() => modo === "titulo" && S === jogo);
  } else ganchos.aqueceNovoPiloto?.();
  Plataforma.avisoGuardaSome();
  ganchos.OtaTela?.aoChegarTitulo();
}

/** Back to the title, with the active profile as it is stored. */
export function abrirTitulo(): void {
  if (corridaAberta()) ganchos.interrompeCorrida?.();
  // What repairs a stored game arrives with the other rooms.
  if (jogoInteiro) recarregarPerfil();
  poeModo("titulo");
  renderUI();
  if (jogoInteiro) aposCarregar();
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

/** Act and title join the first line once the story is there. */
function resumoDoSave(): Filho {
  if (!S) {
    const p = perfilInfo(SLOT);
    return (
      p && [
        el("span", { translate: "no" }, p.apelido),
        el("br"),
        el("span", { translate: "no" }, p.carro),
        ` · Dia ${p.dia} · ${brl(p.money)}`,
      ]
    );
  }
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

/** The browser speaks another of the game's languages, and nobody has chosen one yet. */
const procuraIdioma = (): boolean => Idioma.escolhido() === null && Idioma.doAparelho() !== "pt";

const comSave = (): boolean => !!S || (!jogoInteiro && store.tem(SLOT));

/** In the order in which they are selected. What a missing room would open isn't offered. */
const ITENS: readonly ItemDoTitulo[] = [
  { id: "m-continuar", rotulo: "CONTINUAR", desc: resumoDoSave, so: comSave, fn: () => ganchos.entrarJogo?.() },
  { id: "m-novo", rotulo: "JOGAR", desc: avisoDoIlegivel, so: () => !comSave(), fn: novoJogoDoTitulo },
  { id: "m-online", rotulo: "ONLINE", so: ligado, fn: () => ganchos.Online?.abrir?.() },
  {
    id: "m-opcoes",
    rotulo: "CONFIGURAÇÕES",
    desc: () => procuraIdioma() && el("span", { translate: "no" }, "Idioma · Language"),
    fn: () => {
      poeVoltaOpcoes("titulo");
      irModo("opcoes");
      if (procuraIdioma()) $("#cfg-idioma")?.scrollIntoView({ block: "center" });
    },
  },
  { id: "m-novo", rotulo: "Novo jogo", embaixo: true, so: comSave, fn: novoJogoDoTitulo },
  { id: "m-contas", rotulo: "Perfis e backup", embaixo: true, fn: () => ganchos.modalPerfis?.() },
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
    so: () => !!linkDiscord(),
    fn: () => Plataforma.abrirLink(linkDiscord()),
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

/** Takes the look of a waiting press from every button. */
function soltaBotoes(): void {
  for (const botao of UI.querySelectorAll("[aria-busy]")) botao.removeAttribute("aria-busy");
}

/** A press that comes before the rest of the game stays pressed until it is answered. */
function pede(botao: HTMLElement, faz: () => void): void {
  soltaBotoes();
  if (!jogoInteiro) botao.setAttribute("aria-busy", "true");
  quandoInteiro(faz);
}

function botaoDoItem(item: ItemDoTitulo, i: number): HTMLButtonElement {
  const desc = item.desc?.();
  const botao: HTMLButtonElement = el(
    "button",
    {
      id: item.id,
      class: "btn t2-item",
      type: "button",
      title: item.dica,
      onclick: () => {
        audioInit();
        ganchos.somUi?.("ok");
        pede(botao, item.fn);
      },
      onpointerenter: () => renderTitulo.sel(i),
      onfocus: () => renderTitulo.sel(i),
    },
    el("b", null, item.rotulo),
    desc && el("small", null, desc),
  );
  return botao;
}

/** The label opens the list of changes, where there is one. */
function versao(): HTMLElement {
  const botao: HTMLElement = el(
    "button",
    {
      class: "t2-versao",
      type: "button",
      title: "Toque para ver as novidades",
      onclick: () => pede(botao, () => ganchos.modalChangelog?.()),
    },
    VERSAO,
  );
  return botao;
}

const itensDeAgora = (): ItemDoTitulo[] => ITENS.filter((item) => item.so?.() ?? true);

export function renderTitulo(): void {
  UI.append(fundoTitulo());
  if (ganchos.Beta?.noTitulo?.()) {
    renderTitulo.itens = null;
    RQPalco.todos();
    return;
  }
  const itens = itensDeAgora();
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
    modalSemPedido(
      "O jogo continuou em outra aba",
      "Esta voltou ao que a outra salvou. Jogue em uma aba de cada vez.",
      [{ t: "Entendi", pri: true }],
    );
}

/** The buttons on the screen are those that the whole game offers. */
const mesmoMenu = (): boolean =>
  !ganchos.Beta &&
  itensDeAgora()
    .map(({ id }) => id)
    .join() === renderTitulo.itens?.map(({ id }) => id).join();

/** The rest of the game is there: the title tells all of the loaded one, and no button moves under a finger. */
export function completaTitulo(): void {
  marcaInteiro();
  recarregarPerfil();
  if (mesmoMenu()) {
    soltaBotoes();
    completaFundo();
    if (S) fill(UI.querySelector("#m-continuar > small")!, resumoDoSave());
    UI.querySelector(".t2-rodape > .espaco")?.after(ganchos.OtaTela?.lugarTitulo() ?? "");
  } else {
    // What was pressed isn't offered any more.
    esquecePedido();
    renderUI();
  }
  aposCarregar();
  aqueceTela();
  atendePedido();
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
