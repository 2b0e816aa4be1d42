/*
 * Builds what the workshop shows for one system of the car on the bench. detalheSistema works out
 * the engine's figures once, passes them to the settings and the engine boxes, and orders the
 * results around the fitted part. The builders here choose by system and build, and leave falsy
 * entries in the nested list for what doesn't apply. Customers' cars get a reduced set.
 */
import { listaCaixas } from "../shop/gearbox-list";
import {
  caixaCorreia,
  caixasNitro,
  caixasCambio,
  caixaArref,
  caixaCorMangueira,
  caixaCorPress,
} from "../../powertrain";
import { temCorreia, CATS_ARREF, CATS_OLEO, type E, engineSpec, tem3Step } from "../../sim";
import { el, type Filho } from "../../platform";
import { ganchos } from "../../core";
import type { CarroDaBancada } from "../../save";
import { refresh } from "../../shell";
import { nota } from "../panels/notice";
import { listaPecas } from "../shop/part-list";
import { pecaDoZe } from "../shop/part-rows";
import { caixaComando } from "./boxes/cam-timing";
import { caixaCorte } from "./boxes/cut-type";
import { caixaSuperGrande } from "./boxes/large-supercharger";
import { caixa3Step } from "./boxes/three-step";
import { coresDaPeca, pecaMontada } from "./fitted-part";
import { poeAcertos } from "./settings/all-settings";
import { vistaEfeito } from "./settings/effect-view";
import type { AcertoOf } from "./settings/setting";
import { poeSaidaPosAtualiza } from "./window-state";

const TXT_3STEP =
  "O 3-step corta a ignição em três giros: no burnout (BURN-OUT), na largada com a embreagem apertada (PRE-STAGE, como um 2-step de carburado, com chama e pipoco no escape) e no limitador de sempre. Com ele, o pé vai no fundo na largada: o pé marcado sai de cena. Para carro sem módulo ou com o Módulo 1.";

/** The limiters of ignition, module and 3-step. */
function cortes(c: CarroDaBancada, cat: string): Filho {
  if (c.cliente) return null;
  const tem3 = tem3Step(c.b);
  return [
    (cat === "ign" || cat === "step3") && tem3 && caixa3Step(c),
    (cat === "ign" || cat === "ecu") && caixaCorte(c),
    cat === "step3" && !tem3 && nota(TXT_3STEP),
  ];
}

const doMotor = (cat: string): boolean => [...CATS_ARREF, ...CATS_OLEO].some((outra) => outra === cat);

/** Boxes of an engine's systems that stand outside the settings. */
function caixasDoMotor(c: CarroDaBancada, cat: string, e: E): Filho {
  const { id, b, cliente } = c;
  // Worked out before the customer check because it is the one box here that a customer's car
  // keeps.
  const grande = cat === "turbo" && (e.turbo?.grande || e.turbo?.comp) && caixaSuperGrande(c, e);
  if (cliente) return grande;
  // A build without a falta list counts as having its engine: the optional call gives undefined,
  // and its negation is true.
  const temMotor = !b.falta?.includes("motor");
  return [
    (cat === "comando" || cat === "polias") && temMotor && caixaComando(c),
    cat === "correia" && temCorreia(id, b) && caixaCorreia(c),
    doMotor(cat) && temMotor && caixaArref(c),
    cat === "mangueiras" && b.mangueiras === "silicone" && caixaCorMangueira(c),
    cat === "press" && caixaCorPress(c),
    grande,
  ];
}

/** The parts that may take the place of the fitted one. */
function opcoes(c: CarroDaBancada, cat: string): Filho {
  // The note appears just when the hook is absent or gives null or undefined; false or an empty
  // list from it stands as the answer.
  if (c.cliente) {
    return (
      ganchos.pecasCliente?.(c, cat) ??
      nota("Carro de cliente: só dá para acertar (bico e bomba o cliente paga para trocar).")
    );
  }
  return (cat === "caixa" && listaCaixas(c)) || listaPecas(c, cat);
}

function acertos(c: CarroDaBancada, cat: string, e: E): HTMLElement | null {
  const caixa = el("section", { class: "caixa" });
  const filhos: Filho[] = [];
  const painel: AcertoOf = {
    ...c,
    cat,
    e,
    refresh,
    add: (...mais) => void filhos.push(...mais),
    vistaEfeito: (extra) => vistaEfeito(painel, extra),
  };
  poeAcertos(painel);
  const dentro = el("div", { class: "pilha" }, filhos);
  // Counts the nodes made, since filhos may hold nothing but empty values; null tells
  // detalheSistema that there are no settings.
  if (!dentro.childNodes.length) return null;
  caixa.append(dentro);
  return caixa;
}

/** Everything about one system of the car on the bench: what is fitted, how it is set, what may replace it. */
export function detalheSistema(c: CarroDaBancada, cat: string): Filho[] {
  // Comes before acertos, so that a callback of an earlier panel is gone and one set while the
  // settings are built survives.
  poeSaidaPosAtualiza(null);
  const e = engineSpec(c.id, c.b);
  const pedida = !c.cliente && pecaDoZe(cat, true) !== undefined;
  const lista = el("div", null, opcoes(c, cat));
  const ajustes = acertos(c, cat, e);
  const caixas = [
    !c.cliente && coresDaPeca(c, cat),
    cortes(c, cat),
    caixasDoMotor(c, cat, e),
    caixasNitro(c, cat),
    caixasCambio(c, cat),
  ];
  // The jump to the list is offered when something stands in between: settings placed before it,
  // or a box with content. With pedida true and no boxes, the list directly follows the fitted
  // part. flat(2) opens the arrays that builders return, since an array of false entries would
  // itself count as content.
  const longe = !c.cliente && ((ajustes && !pedida) || caixas.flat(2).some(Boolean));
  return [
    pecaMontada(c, cat, longe ? () => lista.scrollIntoView() : undefined),
    caixas,
    pedida ? [lista, ajustes] : [ajustes, lista],
  ];
}
