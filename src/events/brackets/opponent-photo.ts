import { previewCarro } from "../../art";
import { type Build, el } from "../../core";

const UM_QUADRO = 20;

/** The car of the next opponent: it is painted once the window stands. */
export function fotoDoAdversario(car: string, comoVem: () => Build): HTMLElement {
  const lugar = el("div", { class: "elim-carro" });
  setTimeout(() => {
    const foto = previewCarro(car, comoVem());
    if (foto) lugar.append(el("img", { src: foto, alt: "" }));
  }, UM_QUADRO);
  return lugar;
}
