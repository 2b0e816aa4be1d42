/*
 * Picks the one line of advice shown to the driver from the state of the outing. The cases are
 * tested in a fixed order and the first match wins: nothing to say, broken car, car armed at rest,
 * car rolling. A breakdown therefore hides the launch advice.
 */
import type { Race } from "../../core";
import { regulagemLivre, telaDoModulo } from "./free-drive-tuning";

/** How this engine is set from behind the wheel. */
function comoRegular(R: Race): string {
  const como = regulagemLivre(R.s);
  if (como === "carb") return " Parado, toque no painel para o gicleur e o distribuidor.";
  if (como !== "modulo") return "";
  return telaDoModulo() ? " Toque na tela do Módulo para regular." : " Toque no painel para abrir o Módulo e regular.";
}

function comoSair({ auto, s: { cx } }: Race): string {
  // This case comes before `auto`, because uiLivre offers no gearbox button for such a car and the
  // setting would mislead here.
  if (cx.conv) {
    return cx.trava
      ? "Segure a TRAVA, acelere e solte para sair. Ele troca sozinho."
      : "Acelere para sair: ele troca sozinho.";
  }
  return auto
    ? "Acelere para sair; o assistido solta a embreagem e troca as marchas."
    : "Segure a EMBREAGEM, acelere e solte para sair. Troque no shift light.";
}

function armado(R: Race): string {
  return `Parado: o medidor está armado. ${comoSair(R)} Para dar ré, reduza da 1ª com o carro parado.${comoRegular(R)}`;
}

/** The tip line of a free drive. */
export function dicaLivre(R: Race): string {
  const L = R.livre;
  if (!L || R.fase === "fim" || L.mod.aberto || L.mod.carb) return "";
  if (R.s.broke) return `O ${R.s.quebrouCx ? "câmbio" : "motor"} quebrou. Freie até parar.`;
  if (L.parado) {
    return R.s.gear < 0
      ? "RÉ engatada: acelere para andar para trás. Suba a marcha, com o carro parado, para voltar à 1ª."
      : armado(R);
  }
  // Both armarLivre and segueAndando clear `med`, so a rolling car without one is on an untimed
  // stretch.
  if (!L.med) return "Pare o carro para o medidor armar de novo.";
  if (!L.med.fim) return "";
  return L.med.freou
    ? "Freou: a medição parou aí. Pare o carro para o medidor armar de novo."
    : "Medição completa. Pare o carro para o medidor armar de novo.";
}
