/*
 * Offers the player a paid setup of the current car, on the event board and in a dialog, and
 * reports what it did. A car without a module goes to Vorara and one with a module to Bia, but the
 * first module request plays her scene and then asks again. Nothing is paid until the dialog is
 * confirmed; the shop then checks the car and the money once more, and its result or its refusal
 * ends up in a toast.
 */
import { CARS } from "../../catalogue";
import { poeLocal, abrir, modal, refresh, toast } from "../../shell";
import { el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import type { Build } from "../../core/records";
import { peakPower } from "../../sim";
import { buildOf, salvar, tuneOf } from "../../save";
import { fila, tocarFila, vars } from "../../characters";
import { avisoPersonagem } from "../../workshop";
import {
  aplicarAcertoOficina,
  impedeAcertoOficina,
  precisaModulo,
  precoAcertoOficina,
  resumoAcerto,
} from "./shop-tune";
import { FALAS_BIA_ACERTO, FALAS_VORARA_ACERTO } from "./tuner-lines";

/** The scene in which Bia is called. */
export const CENA_BIA = "tedim_chama_bia";

const ehDiesel = ({ alim }: Build): boolean => alim === "dz";

/** His lines take turns; one of them is about jets. */
const falaDoVorara = (b: Build, vez: number): string => FALAS_VORARA_ACERTO[ehDiesel(b) ? 1 : vez % 2];

/**
 * The lines hold forms such as {fofo|fofa}, which vars has to fill in before they are shown.
 */
const aspas = (fala: string): string => `“${vars(fala)}”`;

const potencia = (id: string): number => Math.round(peakPower(id, buildOf(id), tuneOf(id)).cv);

function acerta(id: string, quem: string): void {
  // Measured first, because the shop writes its result into the saved tune: the same call in the
  // toast below then gives the new power.
  const antes = potencia(id);
  const r = aplicarAcertoOficina(id);
  if ("motivo" in r) {
    toast(r.motivo, "pe");
    return;
  }
  ganchos.somUi?.("ok");
  toast(`${quem} acertou: ${resumoAcerto(r)} Motor: ${antes} → ${potencia(id)} cv.`, "ok");
  refresh();
}

/** Somebody new has to be called for the first module; then the request goes on. */
function chamaBia(id: string): void {
  // The flag has to be set before the request is repeated at the end of the scene. Otherwise that
  // request would find it missing and call Bia again, without end.
  S.flags["bia_modulo"] = true;
  salvar();
  fila.push(CENA_BIA);
  tocarFila(() => {
    poeLocal("oficina");
    abrir("quadro", { filtro: "servico" });
    pedirAcertoVorara(id);
  });
}

/** Asks the dyno shop to set the player's car up, for money. */
export function pedirAcertoVorara(id = S.cur): void {
  const motivo = impedeAcertoOficina(id);
  if (motivo) {
    toast(motivo, "pe");
    return;
  }
  const b = buildOf(id);
  const modulo = precisaModulo(id, b);
  if (modulo && !S.flags["bia_modulo"]) {
    chamaBia(id);
    return;
  }
  // Counts paid setups, so the line changes only once one was bought: after 3 of them Bia says the
  // one at 3 % 2 = 1.
  const vez = S.acertosOficina ?? 0;
  // Only for show: the shop works the price out again when it takes the money.
  const preco = brl(precoAcertoOficina(id, b));
  const carro = CARS[id].nome;
  const [quem, retrato, titulo, fala, texto] = modulo
    ? ([
        "Bia",
        "bia",
        "Acerto de módulo com a Bia",
        FALAS_BIA_ACERTO[vez % 2],
        `A Bia refaz o mapa do ${carro} no módulo: lambda e ponto com margem pequena. ${preco}.`,
      ] as const)
    : ([
        "Vorara",
        "tedim",
        "Acerto com o Vorara",
        falaDoVorara(b, vez),
        ehDiesel(b)
          ? `O Vorara acerta a bomba injetora do ${carro}: débito e avanço com margem pequena. ${preco}.`
          : `O Vorara acerta o gicleur e o ponto do ${carro}: mistura e avanço com margem pequena. ${preco}.`,
      ] as const);
  modal(titulo, el("div", { class: "pilha" }, avisoPersonagem(retrato, quem, aspas(fala)), el("p", null, texto)), [
    { t: "Agora não" },
    { t: `Pode acertar · ${preco}`, pri: true, fn: () => acerta(id, quem) },
  ]);
}

/** The same offer on the event board, beside the customers' cars. */
export function caixaAcertoVorara(): HTMLElement | null {
  const id = S?.cur;
  if (!id || !Object.hasOwn(CARS, id)) return null;
  const b = buildOf(id);
  const carro = CARS[id].nome;
  const modulo = precisaModulo(id, b);
  const bia = modulo && !!S.flags["bia_modulo"];
  const preco = precoAcertoOficina(id, b);
  const motivo = impedeAcertoOficina(id);
  // The board takes turns by the day, not by paid setups, so Vorara may say one line here and the
  // other in the dialog.
  const fala = !modulo
    ? falaDoVorara(b, S.dia)
    : bia
      ? "Módulo é comigo. Quer que eu acerte o seu?"
      : "Módulo? Deixa eu ver... chega aqui que eu te ajudo, {fofo|fofa}.";
  // No price is named while Bia has yet to be called, though the button already needs the money
  // for it.
  const oQue = !modulo
    ? `Acerto ${ehDiesel(b) ? "da bomba injetora" : "de carburador e ponto"} do ${carro}: ${brl(preco)}`
    : bia
      ? `Acerto de módulo do ${carro} com a Bia: ${brl(preco)}`
      : `Acerto do módulo do ${carro}`;
  const extra = [
    el(
      "div",
      { class: "fila" },
      el("span", { class: "mut" }, oQue),
      el(
        "button",
        {
          class: "btn",
          type: "button",
          disabled: !!motivo || S.money < preco,
          title: motivo,
          // Wrapped so that the click event isn't passed as the car's id. The default then takes
          // the car that is current at the click.
          onclick: () => pedirAcertoVorara(),
        },
        bia ? "Pedir pra Bia acertar" : "Pedir pro Vorara acertar",
      ),
    ),
    motivo && el("small", { class: "mut" }, motivo),
  ];
  return bia
    ? avisoPersonagem("bia", "Bia", aspas(fala), extra)
    : avisoPersonagem("tedim", "Vorara", aspas(fala), extra);
}
