/*
 * Draws the paint shop window: the chosen car with its photo beside the section of the open tab.
 * The car and the tab live in this module and outlast a drawing; a press changes them or the car's
 * build, and refresh then draws everything again from that state. Colours and finishes are changed
 * by their own modules, while the wheel colour is written to the build right here.
 */
import { buildOf, salvar } from "../../save";
import { CARS, carroCurto } from "../../catalogue";
import { type Build, ganchos, S, MAN, brl } from "../../core";
import { $, el, type Filho, fill } from "../../platform";
import { CORES_RODA } from "../wheels/stock-wheels";
import { RODAS_DESENHO } from "../wheels/rim-designs";
import { abasDaJanela, barraDeAbas, refresh } from "../../shell";
import { ehPrep } from "../car/body-key";
import { DE_LADO, fotoNaLoja } from "../car-photo";
import { previewCarroEmPartes } from "../previews";
import { comOutroVisual } from "../car/saved-car";
import { ACABAMENTOS, acabamentoDe, mudarAcabamento } from "./finishes";
import { comprarEPintar, nomeDaTinta, PRECO_TINTA, pintarCarro, tintasPorGrupo } from "./paints";
import { abrirFotoCarro } from "./photo-window";
import { painelAdesivos } from "./sticker-panel";
import { maiuscula } from "../../i18n";

const ABAS = { cor: "Cor", acab: "Acabamento", roda: "Rodas", plot: "Plotagem e adesivos" } as const;

/**
 * Taken from the tab table, so a tab added there without an entry in SECOES does not compile.
 */
export type AbaPintura = keyof typeof ABAS;

/** Car and tab of the paint shop: they stay as they were left, and others set them before they open it. */
export let pintCarro: string | null = null;
/**
 * Importers see pintCarro as read-only, so other modules need this setter; the same goes for the
 * tab.
 */
export const poePintCarro = (id: string | null): void => {
  pintCarro = id;
};
export let pintAba: AbaPintura = "cor";
export const poePintAba = (aba: AbaPintura): void => {
  pintAba = aba;
};

/** The car shown: the current one once the chosen car was sold. */
export function carroDaPintura(): string {
  // The fallback is stored, not just returned: a sold car that is bought back later does not
  // become the chosen one by itself.
  if (!pintCarro || !S.owned.includes(pintCarro)) pintCarro = S.cur;
  return pintCarro;
}

/**
 * The car must be set before the refresh, because the redraw reads it.
 */
function troca(id: string): void {
  poePintCarro(id);
  refresh();
}

/** More cars than these don't fit side by side. */
const FICHAS = 5;

function escolhaDoCarro(atual: string): Filho {
  // With a single car there is nothing to choose, so no control is shown.
  if (S.owned.length < 2) return null;
  // Five cars still get a button each; the sixth turns the row into a drop-down list.
  if (S.owned.length > FICHAS) {
    return el(
      "label",
      { class: "campo" },
      "Carro",
      el(
        "select",
        { "aria-label": "Carro", onchange: (e: Event) => troca((e.target as HTMLSelectElement).value) },
        S.owned.map((id) => el("option", { value: id, selected: id === atual }, CARS[id]?.nome)),
      ),
    );
  }
  return el(
    "div",
    { class: "pint-fichas" },
    S.owned.map((id) =>
      el(
        "button",
        { class: "rq-chip", type: "button", "aria-pressed": String(id === atual), onclick: () => troca(id) },
        carroCurto(id),
      ),
    ),
  );
}

function colunaDoCarro(id: string, b: Build): HTMLElement {
  const foto = fotoNaLoja(b, DE_LADO, () => previewCarroEmPartes(id, b));
  foto.alt = CARS[id].nome;
  return el(
    "div",
    { class: "pint-carro" },
    escolhaDoCarro(id),
    el("div", { class: "pint-palco" }, foto),
    el(
      "div",
      { class: "pint-ficha" },
      el(
        "div",
        { class: "linha-txt" },
        el("b", null, CARS[id].nome),
        el("small", null, `${nomeDaTinta(b.paint)} · ${ACABAMENTOS[acabamentoDe(b.acab)].nome}`),
      ),
      el("button", { class: "btn", type: "button", onclick: () => abrirFotoCarro(id) }, "Foto"),
    ),
  );
}

/**
 * What one swatch shows and does; the paint, wheel and other sections can share it because the
 * action comes along as a function.
 */
export interface Amostra {
  nome: string;
  /** Fill of the square. */
  cor: string;
  /**
   * Second line under the name, such as a price. It is also read out after the name, as in "Azul ·
   * VIP"; when absent, neither the line nor the separator appears.
   */
  sub?: string;
  /**
   * Reported through aria-pressed, so it has to be worked out anew for each drawing.
   */
  sel: boolean;
  fn: () => void;
}

/** A colour to choose, with its name. */
export const amostra = ({ nome, cor, sub, sel, fn }: Amostra): HTMLElement =>
  el(
    "button",
    {
      class: "btn amostra",
      type: "button",
      "aria-pressed": String(sel),
      "aria-label": [nome, sub].filter(Boolean).join(" · "),
      "data-foco": nome,
      onclick: fn,
    },
    el("i", { style: { background: cor } }),
    el("span", null, nome, sub && el("small", null, sub)),
  );

/**
 * Gives false for an empty list, so that no heading and text stand over nothing, as when the
 * player owns every paint on sale.
 */
const grupo = (titulo: string, texto: string, amostras: readonly Amostra[]): Filho =>
  amostras.length > 0 && [
    el("h3", null, titulo),
    el("p", { class: "mut" }, texto),
    el("div", { class: "amostras" }, amostras.map(amostra)),
  ];

/**
 * The three groups differ in what a press does: an owned colour goes on at once, one for sale asks
 * first through comprarEPintar, and an exclusive one is left to a hook, which does nothing when it
 * isn't installed.
 */
function secaoCor(id: string, b: Build): Filho {
  const { suas, aVenda, exclusivas } = tintasPorGrupo();
  const tinta = (p: string, fn: () => void, sub?: string): Amostra => ({
    nome: nomeDaTinta(p),
    cor: MAN?.paints?.[p] ?? "",
    sub,
    sel: b.paint === p,
    fn,
  });
  const preco = brl(PRECO_TINTA);
  // The third entry of the paint's row is its price in diamonds. The row can be read without a
  // check because tintasPorGrupo puts a paint among the exclusive ones only when the table has it
  // as its own key.
  const diamantes = (p: string): string => (p === "dourado_vip" ? "VIP" : `${ganchos.PINTURAS_EXCL?.[p][2] ?? ""} 💎`);
  return [
    grupo(
      "Suas cores",
      "Trocar entre as cores que você já tem não custa nada.",
      suas.map((p) => tinta(p, () => pintarCarro(id, p))),
    ),
    grupo(
      "Comprar e pintar",
      `Funilaria e pintura completa por ${preco}: o carro sai pintado e a cor fica sua.`,
      aVenda.map((p) => tinta(p, () => comprarEPintar(id, p), preco)),
    ),
    grupo(
      "Exclusivas",
      "Cores especiais, com diamantes. Também ficam suas para todos os carros.",
      exclusivas.map((p) => tinta(p, () => ganchos.comprarPintura?.(p), diamantes(p))),
    ),
  ];
}

function secaoAcabamento(id: string, b: Build): Filho {
  // The build's value goes through acabamentoDe first, so the comparison below is made with a key
  // of ACABAMENTOS. The current finish reads "No carro" whatever it costs; of the others, a price
  // of 0 reads "Sem custo".
  const atual = acabamentoDe(b.acab);
  return el(
    "div",
    { class: "acabamentos" },
    Object.entries(ACABAMENTOS).map(([k, { nome, preco, desc }]) =>
      el(
        "button",
        {
          class: "btn acabamento",
          type: "button",
          "aria-pressed": String(k === atual),
          onclick: () => mudarAcabamento(id, k),
        },
        fotoNaLoja(b, k, () => previewCarroEmPartes(id, comOutroVisual(b, { acab: k }))),
        el("b", null, nome),
        el("small", null, desc),
        el("span", { class: "num" }, k === atual ? "No carro" : preco ? brl(preco) : "Sem custo"),
      ),
    ),
  );
}

/** The swatch of bare metal. */
export const SEM_PINTURA = "linear-gradient(135deg, #e4e6ea 0 35%, #a5aab3 35% 65%, #6b707b 65%)";

function secaoRodas(b: Build): Filho {
  // Writes straight to the build, then saves, then redraws; without the refresh the pressed swatch
  // would still show the old choice.
  const pinta = (cor: string | null): void => {
    // The original colour is the absence of the field, which is what the "Original" swatch tests
    // for, so null deletes it instead of storing a value.
    if (cor) b.corRoda = cor;
    else delete b.corRoda;
    salvar();
    ganchos.somUi?.("ok");
    refresh();
  };
  // A wheel without a drawn design has no entry here, and reading its tipo would throw; the
  // own-key test also keeps out names inherited from Object.
  const deFoto = Object.hasOwn(RODAS_DESENHO, b.roda) && RODAS_DESENHO[b.roda].tipo === "img";
  return [
    el("p", { class: "mut" }, "A cor das rodas do carro (sem custo). O modelo da roda e o pneu se trocam na Oficina."),
    deFoto && el("p", { class: "aviso" }, "A roda deste carro é do catálogo novo: ela tem a cor do próprio desenho."),
    b.roda === "aco" &&
      el(
        "p",
        { class: "aviso" },
        "A roda de série fica na cor de fábrica: a tinta aparece na que você puser no lugar.",
      ),
    el(
      "div",
      { class: "amostras" },
      amostra({ nome: "Original", cor: SEM_PINTURA, sel: !b.corRoda, fn: () => pinta(null) }),
      Object.entries(CORES_RODA).map(([id, cor]) =>
        amostra({ nome: maiuscula(id), cor, sel: b.corRoda === id, fn: () => pinta(id) }),
      ),
    ),
    ganchos.coresGaiolaUi?.(b, refresh, "pint"),
  ];
}

/**
 * All sections share one signature, so renderPintura can call whichever belongs to the open tab
 * without knowing it.
 */
const SECOES: Readonly<Record<AbaPintura, (id: string, b: Build) => Filho>> = {
  cor: secaoCor,
  acab: secaoAcabamento,
  // Wheel colours need only the build, so the car's id is dropped here.
  roda: (_, b) => secaoRodas(b),
  plot: painelAdesivos,
};

/**
 * A function and not a constant, because pintAba has to be read at each drawing.
 */
const abas = (): HTMLElement =>
  barraDeAbas(Object.entries(ABAS), pintAba, (aba) => {
    poePintAba(aba as AbaPintura);
    refresh();
  });

/** The paint shop: the car on the left, what can be done to its looks on the right. */
export function renderPintura(corpo: HTMLElement): void {
  // This comes first because it may replace a sold car; the build, the photo and the section below
  // all have to belong to the same id.
  const id = carroDaPintura();
  const b = buildOf(id);
  // The balance sits in the window's subtitle, looked up by id and not inside corpo, so it may be
  // absent and is then skipped.
  const saldo = $("#jan-sub");
  if (saldo) fill(saldo, "Caixa ", brl(S.money));
  fill(
    corpo,
    el(
      "div",
      { class: `pint aba-${pintAba}${ehPrep(b) ? " com-kit" : ""}` },
      colunaDoCarro(id, b),
      el(
        "div",
        { class: "pint-opcoes" },
        abasDaJanela(corpo, abas()),
        el("div", { class: "pint-secao" }, SECOES[pintAba](id, b)),
      ),
    ),
  );
}
