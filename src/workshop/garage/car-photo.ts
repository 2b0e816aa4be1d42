import { previewCarro } from "../../art";
import { CARS } from "../../catalogue";
import { type Build, el, modeloDe } from "../../core";
import { quandoDer } from "../shop/part-photo";

/** Picture of a car from the side, or in three quarters where the model has that view. */
export function vistaDoCarro(id: string, b: Build, vista = "lado"): HTMLImageElement {
  const foto = el("img", { class: "foto-carro", alt: CARS[modeloDe(id)].nome });
  quandoDer(() => {
    const imagem = previewCarro(id, b, vista);
    if (imagem) foto.src = imagem;
  });
  return foto;
}
