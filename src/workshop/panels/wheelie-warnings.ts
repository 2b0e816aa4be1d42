/*
 * Turns the wheelie forecast and the damage of earlier wheelies into warnings. `avisosEmpinada`
 * returns pairs of tone and text for the pre-race card, while `fichaEmpinada` builds a finished
 * element for the workshop. Both stay silent while `EMPINA.ligado` is off, and neither changes the
 * car.
 */
import { mostraNaOficina } from "../window/window-state";
import { passadaOficial } from "../inspection/official-runs";
import { type Build, type Corrida, type Tune, brl } from "../../core";
import { el } from "../../platform";
import { refresh } from "../../shell";
import { EMPINA, type PrevisaoET } from "../../sim";
import { custoDanoEmpinada, danoEmpinada, motivoSemBarra } from "../../save";
import { botao, nota } from "./notice";

type Previsao = Pick<PrevisaoET, "empFora" | "empCm">;

/** What the pre-race card says about wheelies; without a ticket the run is on the track. */
export function avisosEmpinada(
  id: string,
  b: Build,
  previsao: Previsao | null,
  corrida?: Corrida | null,
): [tom: "pe" | "al", texto: string][] {
  if (!EMPINA.ligado) return [];
  const avisos: [tom: "pe" | "al", texto: string][] = [];
  // A front that stands at the limit may go beyond it with the next launch.
  const noLimite = !!previsao && !previsao.empFora && previsao.empCm >= EMPINA.limite;
  // At most one of the two holds, since `noLimite` already rules out `empFora`. Without a forecast
  // both are false, and only damage can still be reported.
  if (previsao?.empFora || noLimite) {
    // Decides how hard the warning is. When true, a front beyond the limit gets the tone `pe`;
    // otherwise it gets `al` and the sentence saying that it is only a warning.
    const vale = !!corrida && corrida.local === "pista" && passadaOficial(corrida);
    // Where the category bans the bar, advising to buy one would be useless, so the text turns to
    // the setup.
    const saida = motivoSemBarra(id, b)
      ? "Nesta categoria a barra é proibida: segure a frente no acerto (extensão dianteira firme, menos pressão nas primeiras marchas, 2-step mais baixo)."
      : "Monte a wheelie bar na Oficina, em Suspensão e chassi.";
    const soAvisa = vale ? "" : " No treino e na rua só avisa.";
    // A front just at the limit stays at `al` even on an official run, because only a better
    // launch would take it over.
    avisos.push(
      noLimite
        ? [
            "al",
            `Este carro levanta a frente até o limite de ${EMPINA.limite} cm: numa largada melhor pode passar dele, e sem wheelie bar a passada não vale na pista. ${saida}${soAvisa}`,
          ]
        : [
            vale ? "pe" : "al",
            `Este carro levanta a frente ${Math.round(previsao.empCm)} cm: sem wheelie bar não faz tempo na pista (o limite é ${EMPINA.limite} cm), e a queda pode quebrar a suspensão. ${saida}${soAvisa}`,
          ],
    );
  }
  // Reports level 1 alone, the bent suspension. Level 2, the broken one, has its text in
  // `avisoDeDano`.
  if (danoEmpinada(id).susp === 1) {
    avisos.push([
      "al",
      `Suspensão dianteira empenada: o carro anda desalinhado, rola mais pesado e agarra menos. O conserto (${brl(EMPINA.dano.empenada)}) entra na Revisão.`,
    ]);
  }
  return avisos;
}

function avisoDeDano(id: string, { susp, paraChoque }: ReturnType<typeof danoEmpinada>): (HTMLElement | null)[] {
  // Suspension damage comes first and hides the bumper line: with both present, only this branch
  // speaks.
  if (susp) {
    return [
      susp === 2
        ? el("p", { class: "pe-txt" }, "Suspensão dianteira quebrada: o carro não corre.")
        : el("p", { class: "al-txt" }, "Suspensão dianteira empenada: anda desalinhado."),
      nota(`O conserto (${brl(custoDanoEmpinada(id))}) entra na Revisão.`),
    ];
  }
  if (!paraChoque) return [];
  return [nota(`Para-choque traseiro raspado: o conserto (${brl(EMPINA.dano.paraChoque)}) entra na Revisão.`)];
}

/** The wheelie card of the workshop's car sheet, or null when there is nothing to say. */
export function fichaEmpinada(id: string, b: Build, _t: Tune, ficha: Previsao, cliente?: boolean): HTMLElement | null {
  if (!EMPINA.ligado) return null;
  // For a client's car the damage is blanked, so the forecast alone decides whether the card
  // appears.
  const dano = cliente ? { susp: 0 as const, paraChoque: false } : danoEmpinada(id);
  // Unlike the pre-race card, this one says nothing of a front that merely reaches the limit.
  if (!ficha.empFora && !dano.susp && !dano.paraChoque) return null;
  // The bar is selected before the redraw, so that the redraw can show it.
  const barra = (): void => {
    mostraNaOficina("pecas", "barra");
    refresh();
  };
  return el(
    "div",
    { class: "ficha-seg ficha-emp falta pilha", style: { gridColumn: "span 3" } },
    ficha.empFora && [
      el("b", null, `Empina além do limite: ${Math.round(ficha.empCm)} cm (o limite é ${EMPINA.limite} cm)`),
      el(
        "div",
        { class: "fila" },
        el("span", { class: "pe-txt" }, "Sem wheelie bar não faz tempo na pista."),
        motivoSemBarra(id, b)
          ? el("span", { class: "mut" }, "Nesta categoria a barra é proibida: segure a frente no acerto.")
          : botao("Wheelie bar", barra),
      ),
    ],
    avisoDeDano(id, dano),
  );
}
