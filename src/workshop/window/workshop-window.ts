import { controleMotorLivre } from "../garage/idling/engine-controls";
import { painelMontar } from "../garage/swap/assembly-pane";
import { painelTrocaMotor } from "../garage/swap/swap-pane";
import { desligarMotorLivre } from "../garage/idling/free-engine";
import { CARS, CAT_NOME } from "../../catalogue";
import { $, el, type Filho, fill } from "../../platform";
import { ganchos, milhar, S, brl } from "../../core";
import { type CarroDaBancada, carCtx } from "../../save";
import { janela, janelaArgs, montaEmSeguida, chamaOlho, refresh, sairDaJanela, segmentado, semDedo } from "../../shell";
import { engineSpec } from "../../sim";
import { pecasDe } from "../fit";
import { renderCategorias } from "../inspection/class-page";
import { rotuloMotor } from "../inspection/engine-label";
import { fotoDaPeca } from "../shop/part-photo";
import { poePedido } from "../shop/part-rows";
import { renderEstoque } from "../shop/stock-pane";
import { palcoCofre } from "./bay-stage";
import { oficinaDeitada } from "./lying-phone";
import { gavetaOf, mostraSistema, poeGavetaOf } from "./navigation";
import { abasDaOficina, chipsDaGaragem, chipsDeSistemas, mostraNaArea } from "./rail";
import { palcoCarro } from "./side-stage";
import { fichaDaOficina } from "./summary-sheet";
import { detalheSistema } from "./system-panel";
import { abasDoCarro, sistemaValido, VISTA_CAT, type VistaOf } from "./systems";
import { avisosDaOficina } from "./warnings";
import { ofAba, ofSel, poeFichaAtualiza, poeOfAba, poeOfSel, poePalcoRedesenha } from "./window-state";

/** How the window was laid out last, with which arguments it was opened, and what it showed. */
let deitadaAntes = false;
let abertaCom: object | null = null;
let mostrava = "";
/** What the player came for: a setting, or a part of the list. */
let procurado = "";

/** The arguments choose a system once; later the player's choice stays. */
function leArgumentos(): void {
  if (janelaArgs !== abertaCom) {
    abertaCom = janelaArgs;
    // What another visit was for, perhaps with another car, is over.
    poePedido("");
    poeGavetaOf(false);
  }
  const { sel, ajuste, peca } = janelaArgs;
  if (typeof sel !== "string") return;
  poeOfSel(sel);
  poeOfAba("pecas");
  poePedido(sel, peca as string | undefined, ajuste as string | undefined);
  procurado = ajuste ? `[data-ajuste="${ajuste}"]` : peca ? `[data-peca="${peca}"]` : "";
  for (const lido of ["sel", "ajuste", "peca"]) delete janelaArgs[lido];
}

const caixa = (): HTMLElement => el("span", { class: "num ofx-caixa" }, brl(S.money));

/** On the phone one bar holds where one is, the cash and the way out. */
function barraDeitada({ id, b }: CarroDaBancada, garagem: HTMLElement | null): HTMLElement {
  const sel = ofSel!;
  return el(
    "header",
    { class: "ofx-barra" },
    garagem ??
      el(
        "button",
        {
          class: "ofx-onde",
          type: "button",
          "aria-expanded": String(gavetaOf),
          onclick: () => mostraSistema(sel, !gavetaOf),
        },
        fotoDaPeca(sel, pecasDe(b)[sel] ?? "", id),
        CAT_NOME[sel],
      ),
    caixa(),
    el("button", { class: "btn icone sai", type: "button", "aria-label": "Fechar", onclick: sairDaJanela }, "✕"),
  );
}

const VISTAS: readonly [VistaOf, string][] = [
  ["cofre", "Motor"],
  ["carro", "Carro"],
];

function legenda({ id, b, t }: CarroDaBancada, vista: VistaOf): string {
  if (vista === "carro") return "Toque no carro para escolher";
  const corte = b.falta?.includes("motor") ? "" : ` · corte ${milhar(t.limiter)} rpm`;
  return rotuloMotor(id, b) + corte;
}

/** The car itself: its engine bay or its side, and what runs there. */
function cena(c: CarroDaBancada, vista: VistaOf): Filho[] {
  const livre = vista === "cofre" && !c.cliente ? controleMotorLivre(c.id, c.b) : null;
  if (!livre) desligarMotorLivre();
  return [
    el(
      "div",
      { class: "ofx-vista" },
      segmentado(VISTAS, vista, (nova) => mostraSistema(nova === "cofre" ? "turbo" : "pneu")),
      el("small", { class: "ofx-legenda" }, legenda(c, vista)),
    ),
    vista === "cofre" ? palcoCofre(c, ofSel!) : palcoCarro(c, ofSel!),
    livre,
  ];
}

/** In a narrow column long words keep to one line; a tap opens them. */
function abreTextos(e: MouseEvent): void {
  const alvo = e.target as Element;
  if (alvo.closest("button, input, label, canvas")) return;
  alvo.closest(".aviso, .ofx-peca, p.mut, .passo-nome")?.classList.toggle("aberto");
}

/** The worst warning first. */
const piorPrimeiro = (avisos: HTMLElement): HTMLElement => {
  avisos.prepend(...avisos.querySelectorAll(":scope > .aviso.pe"));
  return avisos;
};

function painelDaGaragem({ id, b, t }: CarroDaBancada): Filho {
  if (ofAba === "estoque") return renderEstoque();
  if (ofAba === "swap") return painelTrocaMotor(id);
  return ofAba === "montar" ? painelMontar(id) : renderCategorias(id, b, t);
}

/** The workshop: the car on the bench, system by system, and the garage behind it. */
export function renderOficina(onde: HTMLElement): void {
  const c = carCtx();
  leArgumentos();
  if (c.cliente && (ofAba === "swap" || ofAba === "montar")) poeOfAba("pecas");
  const sel = sistemaValido(c, ofSel);
  poeOfSel(sel);
  poePalcoRedesenha(null);
  poeFichaAtualiza(null);

  const e = engineSpec(c.id, c.b);
  const abas = abasDoCarro(c);
  const garagem = ofAba !== "pecas";
  const atual = garagem ? "garagem" : (abas.find(({ cats }) => cats.includes(sel))?.id ?? "motor");
  const deitada = oficinaDeitada();
  deitadaAntes = deitada;

  const chips = garagem ? chipsDaGaragem(c) : chipsDeSistemas(c, abas.find(({ id }) => id === atual)?.cats ?? []);
  const trilho = el("div", { class: "ofx-rail" }, chips);
  const avisos = piorPrimeiro(el("div", { class: "ofx-avisos" }, avisosDaOficina(c, e)));
  const bancada = ganchos.blocoBancada?.();
  const depois: Arranjo["depois"] = onde.closest(".entra") ? montaEmSeguida : (_, parte) => parte();
  const miolo = garagem
    ? daGaragem(c, [bancada, avisos])
    : daPeca(c, { deitada, bancada, avisos, gaveta: deitada && gavetaOf ? trilho : null, depois });

  onde.closest(".janela")?.classList.toggle("deitada", deitada);
  onde.append(
    el(
      "div",
      {
        class: ["ofx", garagem && "garagem", deitada && "deitada"].filter(Boolean).join(" "),
        onclick: deitada && abreTextos,
      },
      el(
        "nav",
        { class: "ofx-nav", "aria-label": "Sistemas do carro" },
        abasDaOficina(abas, atual, deitada),
        !deitada && trilho,
      ),
      deitada && barraDeitada(c, garagem ? trilho : null),
      miolo,
    ),
  );
  const titulo = onde.parentElement?.querySelector("#jan-sub");
  if (titulo) fill(titulo, el("span", null, CARS[c.id].nome), caixa());
  depois(onde, () => mostraDoComeco(onde, trilho, `${ofAba} ${sel}`));
}

/** Another system is read from its beginning, its chip in view; after a refresh put back how far areas were scrolled. */
function mostraDoComeco(onde: HTMLElement, trilho: HTMLElement, agora: string): void {
  const outro = agora !== mostrava;
  mostrava = agora;
  // When the browser lays the window out anyway.
  requestAnimationFrame(() => {
    mostraNaArea(trilho, $('[aria-pressed="true"]', trilho));
    const painel = $(".ofx-painel, .ofx-largo", onde);
    if (outro && painel) painel.scrollTop = 0;
    const alvo = procurado && $(procurado, onde);
    // What is drawn anew meanwhile is looked for there.
    if (!alvo || !alvo.isConnected) return;
    procurado = "";
    alvo.scrollIntoView({ block: "center" });
    chamaOlho(alvo);
  });
}

function daGaragem(c: CarroDaBancada, antes: Filho): Filho {
  desligarMotorLivre();
  return el("div", { class: "ofx-largo" }, antes, painelDaGaragem(c));
}

interface Arranjo {
  deitada: boolean;
  bancada: Filho;
  avisos: HTMLElement;
  /** The systems, while they lie open over the panel. */
  gaveta: HTMLElement | null;
  /** Fills a part of the window: in a turn of its own while the window slides in, else at once. */
  depois: typeof montaEmSeguida;
}

function daPeca(c: CarroDaBancada, { deitada, bancada, avisos, gaveta, depois }: Arranjo): Filho {
  const { numeros, mais } = fichaDaOficina(c);
  const painel = el("section", { class: "ofx-painel" }, deitada && [gaveta, bancada, avisos]);
  depois(painel, () =>
    painel.append(
      ...el("div", null, c.cliente && ganchos.cartaoServico?.("oficina"), detalheSistema(c, ofSel!), deitada && mais)
        .childNodes,
    ),
  );
  return [
    el(
      "section",
      { class: "ofx-cena" },
      !deitada && bancada,
      cena(c, VISTA_CAT[ofSel!] ?? "cofre"),
      numeros,
      !deitada && [mais, avisos],
    ),
    painel,
  ];
}

/** Turning the phone lays the open window out anew. */
export function instalaOficinaNaPagina(): void {
  window.addEventListener("resize", () => {
    semDedo(() => janela === "oficina" && oficinaDeitada() !== deitadaAntes && refresh());
  });
}
