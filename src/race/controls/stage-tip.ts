/*
 * Chooses the instruction shown on the starting line until the car is let go. The tree's number
 * steers it: 6 is the green, 3 to 5 are the ambers, and other values count as waiting. Broken
 * engine and green come first, then the warnings, and last the plain text for the wait or the
 * ambers. The texts name the holding control through one shared function, so they agree for each
 * kind of gearbox.
 */
import type { Race } from "../../core";
import { temToque } from "../../shell";
import { corte2sDe, fase2sDe, type Sim } from "../../sim";
import { oa } from "../../characters";
import { peNoMeio, TPS, tpsPedido, usaPedais } from "../input";
import { seguraNaMao } from "./hold-rule";

/** The control that holds the car on the line. */
export const oQueSegura = ({ cx }: Sim): string => (!cx.conv ? "a EMBREAGEM" : cx.trava ? "a TRAVA" : "o FREIO");

function espera(R: Race): string {
  const { s, tree, treeTimes, auto } = R;
  const segura = oQueSegura(s);
  // On the street somebody with a lamp gives the start.
  const rua = R.local === "rua";
  const comeca = rua ? "a lâmpada acende" : "a árvore desce";
  // Set times mean that the start is already armed, so this comes before the tree's number is
  // looked at.
  if (treeTimes)
    return `Armado. ${oa("Fique pronto", "Fique pronta")}: ${rua ? "a lâmpada vai acender" : "a árvore vai descer"}.`;
  if (tree < 2) return `Entrando no pré-stage… segure ${segura}.`;
  if (auto) return `No stage. Segure ${segura}: o assistido segura o giro e ${comeca}.`;
  if (s.cx.conv) {
    return `No stage. Segure ${segura} e pise no FUNDO: o conversor segura o motor no stall e ${comeca}.`;
  }
  return s.E.step3
    ? `No stage. Segure a EMBREAGEM e pise no FUNDO: o 3-step corta no PRE-STAGE e ${comeca}.`
    : `No stage. Segure a EMBREAGEM e ACELERE até o giro de largada: só assim ${comeca}.`;
}

/** On the green: only who holds the car himself can let it go. */
function larga(R: Race): string {
  const segura = oQueSegura(R.s);
  // With nothing held by hand there is nothing to release, so the driver is told to press first
  // and then let go.
  if (!seguraNaMao(R.s)) return `VERDE! Aperte e solte ${segura}: é o que larga o carro.`;
  // The assisted driver is not asked for throttle, nor is one who already gives some.
  return R.auto || tpsPedido() > 0 ? `VERDE! Solte ${segura}!` : `VERDE! Pise no ACELERADOR e solte ${segura}!`;
}

const empurrando = ({ cx }: Sim): string =>
  cx.trava
    ? "O freio não segura esse motor: o carro está empurrando! Segure a TRAVA (ou tire um pouco o pé)."
    : "O freio não segura esse motor: o carro está empurrando! Tire um pouco o pé ou o carro queima a largada.";

const CORTE = { "2step": "fogo cheio", estalo: "com estalos", limpo: "corte limpo", "": "corte limpo" };

function limitadorArmando(s: Sim, fase: number): string {
  const perde = s.E.turbo ? "menos pressão" : "o giro mais baixo";
  return `${s.em3s ? "PRE-STAGE" : "2-step"} armando: fase ${fase} de 4, ${CORTE[corte2sDe(s)]}. Segure o pé no fundo: quem larga antes da fase 4 sai com ${perde}.`;
}

/** Half throttle on the line is nearly always a mistake. */
function meioPedal(pedal: number): string {
  // The finger is taken as the source only if it accounts for the whole opening: at 0.5 asked for
  // and 0.5 by touch the tip speaks of the finger, at 0.5 and 0 by touch it names the key.
  const dedo = temToque() && TPS.toque >= pedal;
  const faz = dedo
    ? `ponha o dedo no alto ${usaPedais() ? "do pedal" : "da barra"} do ACELERADOR`
    : "aperte 0 (pedal em 100%)";
  return `Pé em ${Math.round(pedal * 100)}% (meio pedal). Para largar forte, ${faz}.`;
}

/** What to do on the line until the car is let go. */
export function dicaStage(R: Race): string {
  const { s, tree } = R;
  if (s.broke) return "O motor quebrou. Solte o acelerador: a passada acaba aqui.";
  if (tree === 6) return larga(R);
  const ambar = tree >= 3 && tree <= 5;
  // Under the ambers these warnings are left out, so that the release on green is what the driver
  // reads.
  if (!ambar) {
    if (!R.auto && peNoMeio()) return meioPedal(tpsPedido());
    if (s.pobreBomba > 0) {
      return "Mistura pobre segurando o giro: a bomba não dá conta do que o motor pede. Tire o pé ou o motor quebra. Bomba maior resolve.";
    }
    // Phase 0 stands for a limiter that is not working; from phase 4 on the warning ends and the
    // ordinary texts return.
    const fase = s.vivo2s ? fase2sDe(s) : 0;
    if (fase >= 1 && fase <= 3) return limitadorArmando(s, fase);
  }
  // Outside the block above, because a car that pushes through its brake must be told under the
  // ambers too.
  if (s.cx.conv && s.empurra) return empurrando(s);
  if (!ambar) return espera(R);
  const segura = oQueSegura(s);
  return R.auto ? `Segure ${segura}… solte no VERDE!` : `Acelerador no fundo… solte ${segura} no VERDE!`;
}
