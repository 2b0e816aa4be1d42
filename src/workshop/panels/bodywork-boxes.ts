/*
 * Makes the notices about body shop work: one for a car that is in there now, and two that warn
 * before a job is bought. The first can sell overtime and calls back after it succeeds; the others
 * only build text.
 */
import { ganchos, S } from "../../core";
import { faltamDias, horaExtra, obraNoCarro, type PassoDeObra, textoDias, textoHoraExtra } from "./bodywork-jobs";
import { botao, caixa } from "./notice";
import { maiuscula } from "../../i18n";

/** The workshop's notice on a car in the body shop, with the overtime that frees it. */
export function avisoObra(car: string, depois: () => void): HTMLElement | null {
  const obra = obraNoCarro(car);
  if (!obra) return null;
  const nome = maiuscula(obra.nome);
  const paga = (): void => {
    // When overtime is turned down, there is no sound and the caller isn't told.
    if (!horaExtra(car)) return;
    ganchos.somUi?.("ok");
    depois();
  };
  return caixa(
    "pe",
    "Na funilaria",
    `${nome}: pronto no dia ${obra.ate} (${faltamDias(obra.falta)}).`,
    botao(textoHoraExtra(car), paga),
  );
}

/** Told before a job is bought. */
export function textoObra(car: string, dias: number): HTMLElement {
  // A new job is added to the end of a running one: ready on day 12 plus 3 days gives 15. Without
  // one it counts from today.
  const ate = (obraNoCarro(car)?.ate ?? S.dia) + dias;
  return caixa(
    "pe",
    "Obra",
    `Funilaria e solda: o carro fica ${textoDias(dias)} na oficina e fica pronto no dia ${ate}. Até lá não corre nem vai ao dinamômetro (os outros carros andam normal). As peças que vêm junto chegam de motoboy.`,
  );
}

export function textoSemVolta(passos: readonly PassoDeObra[]): HTMLElement {
  // One ProMod chassis step anywhere in the list is enough for the stronger warning.
  const proMod = passos.some(({ cat, id }) => cat === "chassi" && id === "promod");
  return caixa(
    "pe",
    "Sem volta",
    proMod
      ? "O ProMod não se desfaz: depois dele, este carro anda sempre de slick, com o coilover na frente e a suspensão de ProMod atrás. Para ter um carro de série de novo, compre outro na Concessionária."
      : "Obra de funilaria não se desfaz: o que for cortado e soldado não volta a ser de série neste carro.",
  );
}
