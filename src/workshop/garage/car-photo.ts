import { CACHE_PREV, chaveDaImagem, previewCarroEmPartes } from "../../art";
import { type Build, el, emFatias } from "../../core";
import { quandoAparecer } from "../shop/part-photo";

/** Picture of a car from the side, or in three quarters where the model has that view. */
export function vistaDoCarro(id: string, b: Build, vista = "lado"): HTMLImageElement {
  const foto = el("img", { class: "foto-carro", alt: "" });
  const pronta = CACHE_PREV[chaveDaImagem(id, b, vista)];
  if (pronta) foto.src = pronta;
  else
    quandoAparecer(foto, () =>
      emFatias(previewCarroEmPartes(id, b, vista), (imagem) => {
        if (imagem) foto.src = imagem;
      }),
    );
  return foto;
}
