import { previewCarroEmPartes } from "../../art";
import { type Build, emFatias } from "../../core";
import { el } from "../../platform";

/** The car of the next opponent: it is painted piece by piece once the window stands. */
export function fotoDoAdversario(car: string, comoVem: () => Build): HTMLElement {
  const lugar = el("div", { class: "elim-carro" });
  const pinta = function* (): Generator<void, string> {
    yield;
    return yield* previewCarroEmPartes(car, comoVem());
  };
  const pendura = (foto: string): void => {
    if (foto) lugar.append(el("img", { src: foto, alt: "" }));
  };
  emFatias(pinta(), pendura, { aVista: true });
  return lugar;
}
