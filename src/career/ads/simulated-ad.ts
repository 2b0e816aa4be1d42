import { el } from "../../platform";
import { dispensaModal, modal } from "../../shell";

const SEGUNDOS = 5;

/** A countdown in the place of an ad, for builds that try the rewards out without a network. */
export const anuncioSimulado = (motivo: string): Promise<boolean> =>
  new Promise((resolve) => {
    const conta = el("b", { class: "num anuncio-conta" }, SEGUNDOS);
    const corpo = el(
      "div",
      { class: "pilha" },
      el("p", { class: "mut" }, "Espaço de anúncio (simulado nesta versão)."),
      conta,
      el("small", { class: "mut" }, motivo),
    );
    let resta = SEGUNDOS;
    const relogio = setInterval(() => {
      resta--;
      conta.textContent = String(Math.max(0, resta));
      if (resta > 0) return;
      clearInterval(relogio);
      // Another dialog may have taken its place.
      if (corpo.isConnected) dispensaModal();
      resolve(true);
    }, 1000);
    // Dismissed before its end, it brings nothing.
    modal("Anúncio", corpo, [], () => {
      if (resta <= 0) return;
      clearInterval(relogio);
      resolve(false);
    });
  });
