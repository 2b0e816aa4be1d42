/*
 * Builds the panel for one car's wrap, stickers, door name and plate, together with the driver's
 * helmet. The sticker and door name controls write straight into the build, save, and then refresh
 * the screen. Purchases go into the save's own list instead, which decides what the selects offer
 * for every car.
 */
import { buildOf, salvar } from "../../save";
import { type Build, ganchos, S } from "../../core";
import { el, type Filho } from "../../platform";
import { refresh, toast } from "../../shell";
import { painelCapacete } from "../helmets/helmet-picker";
import { ehRegistro } from "./outside-values";
import { linhaDaPlaca } from "./plate";
import { ADESIVOS, type AdesivoDef, LUGARES_ADESIVO, type LugarAdesivo } from "./sticker-table";
import { painelPlotagem } from "./wrap-editor";

declare module "../../core/records" {
  interface Save {
    /** Ids of the stickers that were bought or won. */
    adesivos?: string[];
  }
}

/** The player's stickers: the list is made when it is missing. */
const adesivosTidos = (): string[] => (S.adesivos ??= []);

/**
 * A sticker with neither a price nor a prize mark is open to everyone; otherwise its own id or
 * that of its junto must be in the list. So turbo is offered at once, but chama, priced 15, only
 * once its id is there.
 */
const disponivel = (id: string, { dia, premio, junto }: AdesivoDef): boolean => {
  const tidos = adesivosTidos();
  return (!dia && !premio) || tidos.includes(id) || (!!junto && tidos.includes(junto));
};

function escolha(b: Build, lugar: LugarAdesivo, nome: string): HTMLElement {
  // Anything but a record is replaced here, while the panel is being built, so that muda can set
  // and delete keys on it.
  if (!ehRegistro(b.adesivos)) b.adesivos = {};
  const { adesivos } = b;
  const muda = (e: Event): void => {
    const id = (e.target as HTMLSelectElement).value;
    // The empty value stands for no sticker and removes the key. Key order is the pasting order:
    // changing a place's sticker keeps its turn, but clearing it and choosing again sends it to
    // the end, behind stickers that take their room first.
    if (id) adesivos[lugar] = id;
    else delete adesivos[lugar];
    salvar();
    refresh();
  };
  return el(
    "label",
    { class: "campo" },
    nome,
    el(
      "select",
      { onchange: muda, "aria-label": nome },
      el("option", { value: "" }, "— nenhum —"),
      Object.entries(ADESIVOS)
        .filter(([id, d]) => disponivel(id, d))
        .map(([id, d]) => el("option", { value: id, selected: adesivos[lugar] === id }, d.nome)),
    ),
  );
}

function compra(id: string, { nome, dia = 0 }: AdesivoDef): void {
  // Payment comes first: a refused payment or a missing wallet ends here, before the id is added
  // and saved.
  if (!ganchos.gastarDiamantes?.(dia)) return;
  adesivosTidos().push(id);
  salvar();
  toast(`Adesivo ${nome} liberado`, "ok");
  refresh();
}

function exclusivos(): Filho {
  const aVenda = Object.entries(ADESIVOS).filter(([id, { dia }]) => dia && !adesivosTidos().includes(id));
  // Without a diamond wallet there is nothing to pay with.
  if (!aVenda.length || !ganchos.gastarDiamantes) return null;
  return el(
    "div",
    { class: "fila" },
    el("span", { class: "mut" }, "Exclusivos"),
    aVenda.map(([id, d]) =>
      el("button", { class: "btn", type: "button", onclick: () => compra(id, d) }, `${d.nome} · ${d.dia} 💎`),
    ),
  );
}

/**
 * Stores only a flag in the build; the nickname beside it is read from the save whenever the panel
 * is built.
 */
function nomeNaPorta(b: Build): HTMLElement {
  const muda = (e: Event): void => {
    b.nomePorta = (e.target as HTMLInputElement).checked;
    salvar();
    refresh();
  };
  return el(
    "label",
    { class: "marca" },
    el("input", { type: "checkbox", checked: !!b.nomePorta, onchange: muda }),
    el("span", null, "Seu apelido na porta (", el("span", { translate: "no" }, S.piloto.apelido), ")"),
  );
}

const caixaDeAdesivos = (b: Build): HTMLElement =>
  el(
    "div",
    { class: "caixa adesivos" },
    el("h3", null, "Adesivos, nome e placa"),
    el(
      "div",
      { class: "grade" },
      Object.entries(LUGARES_ADESIVO).map(([lugar, nome]) => escolha(b, lugar as LugarAdesivo, nome)),
    ),
    nomeNaPorta(b),
    exclusivos(),
    linhaDaPlaca(b),
  );

/** Everything that goes over the paint, and the driver's helmet. */
export const painelAdesivos = (id: string): Filho[] => [
  painelPlotagem(id),
  painelCapacete(),
  caixaDeAdesivos(buildOf(id)),
];
