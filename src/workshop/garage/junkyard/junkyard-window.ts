/*
 * Draws the scrapyard window: a tab bar, a notice with the owner's words, and the content of the
 * chosen tab. A render takes today's yard, saves, reads a tab asked for in `janelaArgs`, and hands
 * the yard to that tab's function in `CONTEUDO`. The parts tab is built here, while engines and
 * cars come from their own modules. A purchase marks the item itself as sold and then refreshes,
 * so the next render shows it as sold.
 */
import { CARS, CAT_NOME, type Peca } from "../../../catalogue";
import { el, type Filho } from "../../../platform";
import { ganchos, S, brl } from "../../../core";
import { avisoPersonagem } from "../../portraits/portrait-notice";
import { FALAS_GIOVANI, falasDasPecas, fraseGiovani, linhaGiovani } from "../../portraits/junkyard-owner";
import { type ItemDesmanche, pagar, receberItem, salvar } from "../../../save";
import { barraDeAbas, janelaArgs, refresh, textoCurto, toast, mostraCaixa } from "../../../shell";
import { compativel } from "../../fit/suitability";
import { filtroPecas } from "../../shop/part-filter";
import { fotoDaPeca } from "../../shop/part-photo";
import { ganhoLoja } from "../../shop/site/product-area";
import { medidorCond } from "../../shop/stock-pane";
import { type Patio, patioDesmanche } from "./yard";
import { renderCarrosDesmanche } from "./cars-tab";
import { renderMotoresDesmanche } from "./engines-tab";
import { textoGanho } from "../../shop/power-gain";
import { DIAS_DO_PATIO, pecaDoPatio } from "./junkyard-parts";

const ABAS = { pecas: "Peças", motores: "Motores", carros: "Carros" };

type AbaDesmanche = keyof typeof ABAS;

/**
 * Held outside the render, so the chosen tab outlasts a refresh.
 */
let desmAba: AbaDesmanche = "pecas";

/**
 * `Object.hasOwn` keeps out inherited names such as "toString", which `in` would accept and
 * `CONTEUDO` has no renderer for.
 */
const ehAba = (v: unknown): v is AbaDesmanche => typeof v === "string" && Object.hasOwn(ABAS, v);

/** Pays a used part and takes it home. False when it is sold or the money is short. */
export function levaPecaUsada(item: ItemDesmanche): boolean {
  const { cat, pid, cond, preco } = item;
  // `pagar` takes the money, so it is asked last: a sold item returns before anything is paid.
  if (item.vendida || !pagar(preco)) return false;
  receberItem({ cat, id: pid, cond, pago: preco });
  // The part is received and the offer closed before `salvar`, so no save falls between the
  // payment and the sold mark.
  item.vendida = true;
  salvar();
  return true;
}

function compra(item: ItemDesmanche, { nome }: Peca): void {
  if (!levaPecaUsada(item)) return;
  const onde = item.cat === "carretinha" ? "na garagem" : "no estoque";
  toast(`${nome} ${onde}. Giovani: “${fraseGiovani("compra", S.dia + item.pid)}”`, "ok");
  refresh();
}

interface PecaNoPatio {
  cat: string;
  p: Peca;
  item: ItemDesmanche;
  /** What Giovani says of it. */
  fala: string;
}

/** What a part does, and the power that it would add to the current car: it is paid with one press. */
function oQueTraz({ cat, p }: PecaNoPatio): HTMLElement {
  // An empty gain text leaves out both the bold figure and the dot after it. Any text that doesn't
  // start with "+" gets the `pe-txt` style.
  const ganho = textoGanho(ganhoLoja(cat, p));
  const texto = el(
    "small",
    { class: "curto", onclick: () => texto.classList.toggle("aberto") },
    ganho && el("b", { class: ganho.startsWith("+") ? "num ok-txt" : "num pe-txt" }, ganho),
    ganho && " · ",
    p.ef,
  );
  return texto;
}

function linha(peca: PecaNoPatio): HTMLElement {
  const { cat, p, item, fala } = peca;
  // A "carretinha" isn't checked against the current car. A refusal only greys the row and adds
  // its reason; the button stays usable, because the part goes to the stock and not onto the car.
  const recusa = cat === "carretinha" ? null : compativel(S.cur, cat, p);
  const classes = ["linha usado", recusa && "nao-serve", item.vendida && "vendido"];
  return el(
    "div",
    { class: classes.filter(Boolean).join(" ") },
    el("span", { class: "linha-ic" }, fotoDaPeca(cat, p.id, S.cur)),
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, p.nome),
      el("small", null, `${CAT_NOME[cat] ?? cat} · nova ${brl(p.preco)}`, recusa && ` · ${recusa}`),
      !item.vendida && oQueTraz(peca),
      !item.vendida && linhaGiovani(fala),
    ),
    medidorCond(item.cond),
    item.vendida
      ? el("span", { class: "chip" }, "Vendida")
      : el(
          "button",
          { class: "btn", type: "button", disabled: S.money < item.preco, onclick: () => compra(item, p) },
          brl(item.preco),
        ),
  );
}

function pecas(patio: Patio): Filho {
  const falas = falasDasPecas(patio.itens);
  const itens = patio.itens.flatMap((item): PecaNoPatio[] => {
    const p = pecaDoPatio(item);
    // An item whose part isn't found gives an empty array, which `flatMap` drops. The phrases are
    // looked up by the item object itself, so they must be built from this same `patio.itens`.
    return p ? [{ cat: item.cat, p, item, fala: falas.get(item)! }] : [];
  });
  // Two empty cases differ: a yard without items shows neither bar nor message, while items that
  // the filter hides leave the bar and the message about the current car.
  const { lista, barra } = filtroPecas("desm", itens);
  return [
    textoCurto(
      "Peça usada sai na hora e vai direto para o estoque da garagem. Custa menos, mas vem gasta: peça de motor gasta deixa menos margem para detonação e mistura pobre.",
    ),
    itens.length > 0 && barra,
    itens.length > 0 &&
      !lista.length &&
      el("p", { class: "vazio" }, `Nenhuma peça do pátio serve no ${CARS[S.cur].nome} hoje.`),
    el("div", { class: "lista" }, lista.map(linha)),
  ];
}

function quandoTroca({ dia }: Patio): string {
  // The yard's age is taken off its term: a yard of day 10 seen on day 12 has two days less to go.
  // At 1 the text says "amanhã".
  const n = DIAS_DO_PATIO - (S.dia - dia);
  return `Pátio novo ${n === 1 ? "amanhã" : `em ${n} dias`}.`;
}

const abas = (): HTMLElement =>
  barraDeAbas(Object.entries(ABAS), desmAba, (aba) => {
    // Set before `refresh`, since the redraw reads it to choose the content.
    desmAba = aba as AbaDesmanche;
    ganchos.somUi?.("mover");
    refresh();
  });

const CONTEUDO: Readonly<Record<AbaDesmanche, (patio: Patio) => Filho>> = {
  pecas,
  motores: (patio) => renderMotoresDesmanche(patio),
  carros: (patio) => renderCarrosDesmanche(patio),
};

/** The scrapyard: used parts, engines and cars. */
export function renderDesmanche(corpo: HTMLElement): void {
  const patio = patioDesmanche();
  // `patioDesmanche` may have just drawn engines and cars, so they are saved before the player
  // sees them.
  salvar();
  const { aba } = janelaArgs;
  if (ehAba(aba)) desmAba = aba;
  // Used once, then removed. If it stayed, the refresh after a tab press would put the old request
  // back and the player couldn't leave that tab.
  delete janelaArgs["aba"];

  mostraCaixa();
  // The day picks the phrase, so it stays the same through redraws on one day; with 7 phrases, day
  // 16 gives index 2.
  const fala = FALAS_GIOVANI.patio[S.dia % FALAS_GIOVANI.patio.length];
  corpo.append(
    el(
      "div",
      { class: "pilha desmanche" },
      abas(),
      avisoPersonagem("giovani", "Giovani", `“${fala}” ${quandoTroca(patio)}`),
      CONTEUDO[desmAba](patio),
    ),
  );
}
