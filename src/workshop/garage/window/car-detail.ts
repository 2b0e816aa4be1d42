/*
 * Builds the full view of one garage car: picture, facts, paints, actions and decals.
 * `detalheVaga` reads the build once and hands it to the parts that need it, so they describe the
 * same state. Painting, selling and photos are passed on to other modules, and opening the
 * workshop may first change the current car. The state kept here is whether the decals are
 * unfolded, because a redraw replaces the element that would remember it.
 */
import { categoriaCarro, buildOf, tuneOf, type Unidade } from "../../../save";
import {
  abrirFotoCarro,
  nomeDaTinta,
  painelAdesivos,
  pintarCarro,
  poePintAba,
  poePintCarro,
  tintasPorGrupo,
  vistaDoCarro,
} from "../../../art";
import { CARS, famDe, rotuloFamilia, tracaoRanking } from "../../../catalogue";
import { type Build, ganchos, S, MAN, brl, fmt3 } from "../../../core";
import { el, type Filho } from "../../../platform";
import { abrir, textoCurto } from "../../../shell";
import { massaEixos } from "../../../sim";
import { botao, nota } from "../../panels/notice";
import { valorVendaCarro } from "../car-value";
import { faltaNoCarro, textoFalta } from "../missing-items";
import { venderCarro } from "../sell-car";
import { usaCarro } from "./slot-cards";

const chip = (texto: Filho, tom = ""): HTMLElement => el("span", { class: `chip ${tom}`.trim() }, texto);

/**
 * The order of the tests decides the wording. A rear-engined car that drives all four wheels reads
 * "4x4 integral", and any other rear-engined car is named by its engine's place, not by its driven
 * axle.
 */
function textoTracao(car: Unidade, b: Build): string {
  const tracao = tracaoRanking(car, b);
  if (tracao === "integral") return "4x4 integral";
  if (CARS[car].pos === "traseira") return "Motor traseiro";
  return tracao === "dianteira" ? "Tração dianteira" : "Tração traseira";
}

/**
 * The missing engine is asked about first, because the label is taken from the build's family and
 * would otherwise name an engine that isn't there. "(swap)" marks a family other than the
 * catalogue's for this car.
 */
function textoMotor(car: Unidade, b: Build): string {
  if (faltaNoCarro(car).includes("motor")) return "Sem motor";
  return rotuloFamilia(car, b) + (famDe(car, b) === CARS[car].motor ? "" : " (swap)");
}

/**
 * Records are kept under car and place, as in `<car>:pista`. Without a time there, the result is
 * null in place of a chip.
 */
const recorde = (car: Unidade, lugar: string, nome: string): Filho => {
  const t = S.records[`${car}:${lugar}`];
  return t ? chip(`${nome} ${fmt3(t)} s`, "ok") : null;
};

function fatos(car: Unidade, b: Build): HTMLElement {
  // `r` is the share of the mass that doesn't rest on the front: with a total of 1000 and `r` at
  // 400, the chip says 60% na frente.
  const { total, r } = massaEixos(car, b, tuneOf(car));
  const falta = textoFalta(car);
  return el(
    "div",
    { class: "carro-fatos" },
    ganchos.chipCategoria?.(categoriaCarro(car)),
    chip(textoTracao(car, b)),
    chip(textoMotor(car, b)),
    falta && chip(falta, "pe"),
    chip(`${Math.round(total)} kg`),
    chip(`${Math.round(100 * (1 - r / total))}% na frente`),
    recorde(car, "pista", "Pista"),
    recorde(car, "rua", "Rua"),
  );
}

/**
 * Car and tab are set before the window opens, since `abrir` is given nothing but the window's
 * name.
 */
function vaiPintar(car: Unidade): void {
  poePintCarro(car);
  poePintAba("cor");
  abrir("pintura");
}

/** One swatch per paint; the player's own paint the car at once. */
function pintura(car: Unidade, b: Build): HTMLElement {
  const { suas, aVenda, exclusivas } = tintasPorGrupo();
  const amostra = (tinta: string, minha: boolean): HTMLElement => {
    const nome = nomeDaTinta(tinta) + (minha ? "" : " (comprar na Internet)");
    return el("button", {
      class: "carro-tinta",
      type: "button",
      title: nome,
      "aria-label": nome,
      "aria-pressed": String(b.paint === tinta),
      disabled: !minha,
      style: { "--tinta": MAN?.paints[tinta] ?? "" },
      // A paint the player doesn't own makes a disabled button, which fires no click, so this runs
      // for owned paints.
      onclick: () => pintarCarro(car, tinta),
    });
  };
  return el(
    "div",
    { class: "carro-pintura" },
    el("span", { class: "mut" }, "Pintura"),
    botao("Oficina de pintura ▶", () => vaiPintar(car)),
    el(
      "div",
      { class: "carro-tintas" },
      suas.map((p) => amostra(p, true)),
      [...aVenda, ...exclusivas].map((p) => amostra(p, false)),
    ),
  );
}

function vaiAoCofre(car: Unidade): void {
  // The workshop is opened without naming a car, so the chosen one has to become the current one
  // first.
  if (S.cur !== car) usaCarro(car);
  const abre = (): void => abrir("oficina");
  // With something waiting in the queue, the opening is handed over as what follows it, instead of
  // happening at once.
  if (ganchos.fila?.length) ganchos.tocarFila?.(abre);
  else abre();
}

function acoes(car: Unidade): Filho[] {
  const unico = S.owned.length < 2;
  return [
    el(
      "div",
      { class: "carro-acoes" },
      botao("Cofre e peças", () => vaiAoCofre(car), { pri: true }),
      botao("Foto", () => abrirFotoCarro(car)),
      el(
        "button",
        {
          class: "btn",
          type: "button",
          // Pressed all the same, it says why.
          "aria-disabled": unico && "true",
          title: unico && "É o seu único carro",
          // Unlike `disabled`, `aria-disabled` lets the click through, so the button itself
          // doesn't keep the only car from being sold.
          onclick: () => venderCarro(car),
        },
        `Vender por ${brl(valorVendaCarro(car))}`,
      ),
    ),
    unico && nota("É o seu único carro: para vender, compre outro antes."),
  ];
}

/** Whether the livery is unfolded; kept for the visit. */
let aberta = false;

const adesivos = (car: Unidade): HTMLElement =>
  el(
    "details",
    {
      class: "dobra carro-adesivos",
      open: aberta,
      // Browsers also fire this event for an element that is created open; it then writes back the
      // value it came from.
      ontoggle: (e: Event) => {
        aberta = (e.target as HTMLDetailsElement).open;
      },
    },
    el("summary", null, "Plotagem, capacete e adesivos"),
    painelAdesivos(car),
  );

/** Everything about one car of the garage, and what can be done with it. */
export function detalheVaga(car: Unidade): HTMLElement {
  const b = buildOf(car);
  const { nome, desc } = CARS[car];
  return el(
    "section",
    { class: "carro-detalhe" },
    el("div", { class: "carro-palco" }, vistaDoCarro(car, b, "34")),
    el(
      "header",
      null,
      el("h3", null, nome),
      chip(`Vaga ${S.owned.indexOf(car) + 1}`),
      car === S.cur && chip("Em uso", "ok"),
    ),
    textoCurto(desc),
    fatos(car, b),
    pintura(car, b),
    ganchos.botaoLivre?.(car, "carros"),
    ganchos.painelReboque?.(car),
    acoes(car),
    adesivos(car),
  );
}
