import { previewCarro } from "../../art";
import { type Build, el } from "../../core";
import { quandoDer } from "../shop/part-photo";

/** Picture of a car from the side, or in three quarters where the model has that view. */
export function vistaDoCarro(id: string, b: Build, vista = "lado"): HTMLImageElement {
  const foto = el("img", { class: "foto-carro", alt: "" });
  quandoDer(() => {
    const imagem = previewCarro(id, b, vista);
    if (imagem) foto.src = imagem;
  });
  return foto;
}
