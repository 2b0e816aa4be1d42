import { $, el, fill, foca, OPC } from "../../platform";
import { emFatias, fmt1, fmt2, S } from "../../core";
import { SEM_CHEGADA, tempoNaturalEmPartes } from "../../rules";
import { buildOf, difAtual, tuneOf } from "../../save";
import { climaDaCorrida, condicoesDoRival } from "../../events";
import { arEChao, corrida, estimativa, mediaReacao } from "../../race";
import { predictETEmPartes } from "../../sim";
import { ignoraToques, modalAberto, modo, temToque, UI } from "../../shell";
import { aplicarEfeito } from "./choice-effects";
import { type CenaAtual, cenaAtual } from "./current-scene";
import { letreiro } from "./scene-caption";
import { avancarDialogo, passo, pularCena } from "./scene-player";
import { type CartaoDeAto, type LinhaCena, type OpcaoCena, charInfo, vars } from "../../characters";
import { baixaPalco, medeFala } from "./stage-lift";

/** One step of the typing, ms, and the speed from which on a text stands there at once. */
const TIQUE_MS = 30;
const DE_UMA_VEZ = 999;

/** Who presses on through the text answers a question only once it stood there so long, ms. */
const LE_A_PERGUNTA_MS = 700;

/** The timer that types the current text; null when it stands there. */
export let digitando: ReturnType<typeof setInterval> | null = null;

export function paraDigitar(): void {
  if (digitando !== null) clearInterval(digitando);
  digitando = null;
}

const textoDe = (L: LinhaCena): string => (L.t ? vars(L.t) : "");

/** Shows the first n letters. The rest keeps its place, so that no word jumps to the next row while it is typed. */
function mostraAte(texto: string, n: number): void {
  const p = $(".fala-txt", UI);
  if (p) fill(p, texto.slice(0, n), n < texto.length && el("span", { class: "fala-resto" }, texto.slice(n)));
}

/** Ends the typing of the line on the screen. */
export function mostraFalaInteira(): void {
  paraDigitar();
  const L = cenaAtual?.fala;
  if (L) mostraAte(textoDe(L), Number.POSITIVE_INFINITY);
}

function digita(texto: string): void {
  const passoDoTique = Math.max(1, Math.round(OPC.texto / TIQUE_MS));
  const desde = performance.now();
  mostraAte(texto, 0);
  digitando = setInterval(() => {
    // By the clock: a slow device draws fewer steps, but reads at the same pace.
    const n = passoDoTique * Math.round((performance.now() - desde) / TIQUE_MS);
    mostraAte(texto, n);
    if (n >= texto.length) paraDigitar();
  }, TIQUE_MS);
}

/** A choice on the screen has to be made: nothing skips it, so nothing offers to. */
function poeEscolha(c: CenaAtual, espera: boolean): void {
  c.esperandoEscolha = espera;
  const pula = $(".pular-cena", UI);
  if (pula) pula.hidden = espera;
}

function escolhe({ efeito }: OpcaoCena): void {
  const c = cenaAtual;
  if (!c?.esperandoEscolha) return;
  poeEscolha(c, false);
  const botoes = $(".fala-escolhas", UI);
  if (botoes) fill(botoes);
  aplicarEfeito(efeito ?? {});
  passo();
}

/** The first option has the focus, and it is often a stake: neither a key still held nor a quick second tap takes it. */
const botaoDeEscolha = (o: OpcaoCena): HTMLElement =>
  el(
    "button",
    {
      class: "btn",
      type: "button",
      translate: "no",
      onkeydown: (e: KeyboardEvent) => {
        if (e.repeat) e.preventDefault();
      },
      onclick: (e: MouseEvent) => {
        e.stopPropagation();
        if (e.detail < 2) escolhe(o);
      },
    },
    vars(o.t),
  );

/** Nobody lays a stake before he knows what he races against. */
function contraQuem({ escolha }: LinhaCena): HTMLElement | null {
  const c = corrida;
  const { rival } = c ?? {};
  if (!c || !rival || !escolha?.some(({ efeito }) => efeito?.aposta)) return null;
  const [tempo, meu] = [el("span", null, "\u00a0"), el("span")];
  emFatias(tempoNaturalEmPartes(rival, condicoesDoRival(c)), (natural) => {
    const et = rival.etAlvo ?? natural * difAtual().et;
    if (et < SEM_CHEGADA) fill(tempo, `costuma fazer ${fmt1(et)} s`);
  });
  // At the same place and in the same weather: the car's time on a dry track says nothing of a wet street.
  const ar = arEChao(c, climaDaCorrida(c));
  emFatias(predictETEmPartes(S.cur, buildOf(S.cur), tuneOf(S.cur), c.local, null, "assistido", ar), ({ et }) => {
    const faria = c.rolando ? null : estimativa(et);
    if (faria) fill(meu, `· seu carro ≈ ${faria} s + ${fmt2(mediaReacao())} s de reação`);
  });
  return el("small", null, el("span", null, rival.nome), " ", tempo, " ", meu);
}

function mostraQuem(caixa: HTMLElement, q: string): void {
  const { nome, ret, proprio } = q === "narr" ? { nome: "", ret: null } : { proprio: false, ...charInfo(q) };
  caixa.classList.toggle("narrador", q === "narr");
  fill(
    $(".fala-ret", caixa)!,
    ret && el("img", { src: ret, alt: "", onerror: (e: Event) => (e.target as Element).remove() }),
  );
  fill($(".fala-nome", caixa)!, nome && el("span", proprio ? { translate: "no" } : null, nome));
}

/** Puts a line into the dialogue box. */
export function mostrarFala(L: LinhaCena, inteira = false): void {
  const c = cenaAtual;
  const caixa = $(".fala", UI);
  paraDigitar();
  if (!c || !caixa) return;
  c.fala = L;
  poeEscolha(c, !!L.escolha);
  caixa.classList.remove("fora");
  caixa.classList.toggle("com-escolha", !!L.escolha);
  mostraQuem(caixa, L.q ?? "narr");

  const texto = textoDe(L);
  // Read aloud in one piece, not letter by letter.
  fill($(".so-leitor", caixa)!, texto);
  if (inteira || L.escolha || !texto || OPC.texto >= DE_UMA_VEZ) mostraAte(texto, Number.POSITIVE_INFINITY);
  else digita(texto);

  const botoes = fill($(".fala-escolhas", caixa)!, contraQuem(L), L.escolha?.map(botaoDeEscolha));
  medeFala(caixa);
  foca($("button", botoes));
  if (L.escolha) ignoraToques(LE_A_PERGUNTA_MS);
}

/** While the stage plays alone. */
export function escondeFala(): void {
  $(".fala", UI)?.classList.add("fora");
  baixaPalco();
}

const cartaoDaTela = (): HTMLElement | null => $(".cartao-ato", UI);

export function escondeCartao(): void {
  const cartao = cartaoDaTela();
  if (cartao) cartao.hidden = true;
}

/** The card of a new act, read out by the narrator. */
export function mostrarCartao(cartao: CartaoDeAto, inteira = false): void {
  const { nome, titulo } = cartao;
  const caixa = cartaoDaTela();
  if (caixa) {
    fill(caixa, el("small", null, vars(nome)), el("b", null, vars(titulo)));
    caixa.hidden = false;
  }
  mostrarFala({ cartao, q: "narr", t: `${nome} — ${titulo}` }, inteira);
}

function caixaDaFala(): HTMLElement {
  const dica = temToque() ? "Toque para continuar" : "Clique ou Espaço para continuar";
  return el(
    "section",
    { class: "fala fora", tabindex: 0, onclick: avancarDialogo },
    el(
      "div",
      { class: "fala-dentro" },
      el("div", { class: "fala-ret" }),
      el(
        "div",
        { class: "fala-corpo" },
        el("b", { class: "fala-nome" }),
        // Its lines come translated, and are written letter by letter: half a word may be a Portuguese one.
        el("p", { class: "fala-txt", "aria-hidden": "true", translate: "no" }),
        el("p", { class: "so-leitor", "aria-live": "polite", translate: "no" }),
        el("div", { class: "fala-escolhas" }),
      ),
      el("span", { class: "fala-seta", title: dica, "aria-label": dica, role: "img" }, !temToque() && dica),
    ),
  );
}

/** The interface of a scene. Rebuilt in the middle of one, it shows the same line again. */
export function renderCenaUI(): void {
  UI.append(
    letreiro(),
    el("div", { class: "cartao-ato", hidden: true }),
    caixaDaFala(),
    el("button", { class: "btn pular-cena", type: "button", onclick: pularCena }, "Pular cena ▸▸"),
  );
  const c = cenaAtual;
  if (!c?.fala) return;
  if (c.fala.cartao) mostrarCartao(c.fala.cartao, true);
  else mostrarFala(c.fala, true);
  if (c.espera) escondeFala();
}

/** Enter and the space bar go on wherever the focus is, unless it is on a control of its own. */
function teclaDaCena(e: KeyboardEvent): void {
  if (modo !== "cena" || e.defaultPrevented || modalAberto() || (e.key !== "Enter" && e.key !== " ")) return;
  const foco = document.activeElement;
  if (foco && foco !== document.body && !foco.classList.contains("fala")) return;
  e.preventDefault();
  if (!e.repeat) avancarDialogo();
}

export const ouveTeclasDaCena = (): void => window.addEventListener("keydown", teclaDaCena);
