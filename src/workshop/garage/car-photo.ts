import { fotoGuardada, previewCarroEmPartes } from "../../art";
import { type Build, emFatias } from "../../core";
import { el } from "../../platform";
import { quandoAparecer } from "../shop/part-photo";

/** Art that is still on its way is asked for again, ms and times. */
const REPETE_MS = 700;
const REPETE = 12;

/** Puts a picture into its place: at once when it is kept, else it is painted while the game goes on. */
export function revelaFoto(foto: HTMLImageElement, partes: () => Generator<void, string>, restam = REPETE): void {
  const poe = (imagem: string): void => {
    if (imagem) foto.src = imagem;
    else if (restam > 0)
      setTimeout(() => {
        if (foto.isConnected) revelaFoto(foto, partes, restam - 1);
      }, REPETE_MS);
  };
  const pintura = partes();
  const comeco = pintura.next();
  if (comeco.done) poe(comeco.value);
  else emFatias(pintura, poe, { aVista: true });
}

/** Picture of a car from the side, or in three quarters where the model has that view. */
export function vistaDoCarro(id: string, b: Build, vista = "lado"): HTMLImageElement {
  const foto = el("img", { class: "foto-carro", alt: "" });
  const pronta = fotoGuardada(id, b, vista);
  if (pronta) foto.src = pronta;
  else quandoAparecer(foto, () => revelaFoto(foto, () => previewCarroEmPartes(id, b, vista)));
  return foto;
}
