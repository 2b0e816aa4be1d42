import { miniaturaDoCarro } from "../../art";
import { part } from "../../catalogue";
import { emFatias } from "../../core";
import { el } from "../../platform";
import { quandoDer } from "../../shell";
import { carroComKit, iconeEmPartes, iconeParte, mostraOCarro } from "../icons/part-icon";

/** Icons that have been shown: they are there again at once. */
const mostrados = new Set<string>();

/** Hands over the icon of a part, "" while its art loads. One that was never shown is drawn between the frames. */
export function pedeIcone(cat: string, id: string, car: string, poe: (endereco: string) => void): void {
  const chave = `${cat}|${id}|${car}`;
  const chega = (endereco: string): void => {
    if (endereco) mostrados.add(chave);
    poe(endereco);
  };
  if (mostrados.has(chave)) quandoDer(() => chega(iconeParte(cat, id, car)));
  else emFatias(iconeEmPartes(cat, id, car), chega, { aVista: true });
}

/** The art that a picture is drawn from is still on its way: it is looked for again, ms, for some seconds. */
const ESPERA_ARTE = 200;
const TENTATIVAS = 50;

/** Picture of a part. Some are drawn on the spot: a long list gets its later ones in the next frames. */
export function fotoDaPeca(cat: string, id: string, car: string): HTMLImageElement {
  if (mostraOCarro(cat)) return miniaturaDoCarro(car, carroComKit(id, car));
  const foto = el("img", { alt: "" });
  let faltam = TENTATIVAS;
  // What stands for doing without a part shows it faded; drawn pictures tell by themselves.
  const sem = !!part(cat, id)?.nome.startsWith("Sem ");
  const poe = (endereco: string): void => {
    if (endereco) {
      foto.src = endereco;
      foto.classList.toggle("sem-peca", sem && endereco.startsWith("assets/"));
    } else if (faltam-- > 0) setTimeout(() => foto.isConnected && pedeIcone(cat, id, car, poe), ESPERA_ARTE);
  };
  pedeIcone(cat, id, car, poe);
  return foto;
}
