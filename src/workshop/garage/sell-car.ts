/*
 * Sells a car of the garage to the scrapyard's owner, after a dialog that explains the price.
 * `venderCarro` checks that the car may go, then shows either a table of what was paid or a note
 * on its condition. The sale itself happens in `vendeCarro`, which repeats the checks because it
 * runs later, on the button press.
 */
import { esquecerCarro } from "./forget-car";
import { CARS } from "../../catalogue";
import { el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { avisoPersonagem } from "../portraits/portrait-notice";
import { fraseGiovani } from "../portraits/junkyard-owner";
import { salvar, type Unidade } from "../../save";
import { janelaArgs, modal, refresh, toast } from "../../shell";
import { nota } from "../panels/notice";
import { baseVenda, PERDA_VENDA, valorPeloEstado, valorPeloPago, valorVendaCarro } from "./car-value";

/** Sells a car of the garage; null when it is gone, or the only one. */
export function vendeCarro(car: Unidade): number | null {
  if (!S.owned.includes(car) || S.owned.length < 2) return null;
  // Valued before `esquecerCarro`, while the car's records are still there to be read.
  const valor = valorVendaCarro(car);
  S.owned.splice(S.owned.indexOf(car), 1);
  esquecerCarro(car);
  S.money += valor;
  // The sold car has left the list and at least one remains, so index 0 is the first other car,
  // the one that the dialog announced.
  if (S.cur === car) S.cur = S.owned[0];
  salvar();
  return valor;
}

/** What was put into the car, down to what comes back. */
function conta(car: Unidade): HTMLElement {
  const { carro, pecas, retifica } = baseVenda(car);
  // `total` marks the closing row with the `sel` style.
  const linha = (nome: string, valor: string, total = false): HTMLElement =>
    el("tr", { class: total && "sel" }, el("td", null, nome), el("td", { class: "num" }, valor));
  return el(
    "table",
    { class: "tabela" },
    linha("O que foi pago no carro", brl(carro)),
    pecas > 0 && linha("Peças instaladas", brl(pecas)),
    retifica > 0 && linha("Retífica do motor", `\u2212 ${brl(retifica)}`),
    linha(`O Giovani paga ${100 * (1 - PERDA_VENDA)}%`, brl(valorVendaCarro(car)), true),
  );
}

/** The car that came with the garage: nobody ever paid for it. */
const doTio = (car: Unidade): boolean => car === "fernao" && !S.custoCarro?.[car]?.lata;

/** Asks whether the car may go, and says what it brings. */
export function venderCarro(car: Unidade): void {
  if (!S.owned.includes(car)) return;
  if (S.owned.length < 2) {
    toast("É o seu único carro: compre outro antes de vender este.", "al");
    return;
  }
  const { nome } = CARS[car];
  // The table is shown only when the sum paid gives at least as much as the condition does, and
  // something was paid. Otherwise it would not explain the price.
  const peloPago = valorPeloPago(car) >= valorPeloEstado(car) && baseVenda(car).total > 0;
  const corpo = el(
    "div",
    { class: "pilha" },
    avisoPersonagem("giovani", "Giovani", `“${fraseGiovani("venda", car + S.dia)}”`),
    doTio(car) && nota(el("b", { class: "al-txt" }, "É o carro que o seu tio emprestou: vendido, não volta.")),
    peloPago ? conta(car) : nota("O Giovani avalia pelo estado do carro e do motor."),
    nota(
      `As peças instaladas vão junto com o carro e a vaga ${S.owned.indexOf(car) + 1} fica livre. ` +
        "As rodas, as pinturas e o estoque continuam seus.",
    ),
    car === S.cur &&
      nota(`É o carro em uso. Depois da venda, é o ${CARS[S.owned.find((outro) => outro !== car)!].nome}.`),
  );
  const vende = (): void => {
    const valor = vendeCarro(car);
    // Null means that nothing was sold, so no success message appears.
    if (valor === null) return;
    // The window's selection moves to the car now in use before the redraw, since the sold one is
    // no longer there to select.
    janelaArgs["sel"] = S.cur;
    ganchos.somUi?.("ok");
    toast(`${nome} vendido por ${brl(valor)}`, "ok");
    refresh();
  };
  modal(`Vender o ${nome}?`, corpo, [
    { t: "Cancelar" },
    { t: "Vender", valor: brl(valorVendaCarro(car)), pri: true, fn: vende },
  ]);
}
