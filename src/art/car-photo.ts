import { type Build, emFatias } from "../core";
import { BRANCO_MS, el, fazComTelasEmPartes } from "../platform";
import { quandoAparecer } from "../shell";
import { fotoGuardada, previewCarroEmPartes } from "./previews";

/** Art that is still on its way is asked for again, ms and times. */
const REPETE_MS = 700;
const REPETE = 18;

/** Puts a picture into its place: at once when it is kept, else it is painted while the game goes on and `espera` holds. */
export function revelaFoto(
  foto: HTMLImageElement,
  partes: () => Generator<void, string>,
  espera?: () => boolean,
  restam = REPETE,
): void {
  const poe = ({ v: imagem, inteiro }: { v: string; inteiro: boolean }): void => {
    if (imagem) foto.src = imagem;
    if ((imagem && inteiro) || !restam) return;
    // What the device had no memory for is painted again too, once the blank parts are forgotten.
    const pausa = imagem ? BRANCO_MS + REPETE_MS : REPETE_MS;
    setTimeout(() => {
      if (foto.isConnected) revelaFoto(foto, partes, espera, restam - 1);
    }, pausa);
  };
  const pintura = fazComTelasEmPartes(partes());
  const comeco = pintura.next();
  if (comeco.done) poe(comeco.value);
  else emFatias(pintura, poe, { aVista: true, espera });
}

/** The car from the side, in a place that has its size already. */
export function miniaturaDoCarro(id: string, b: Build): HTMLImageElement {
  const foto = el("img", { alt: "" });
  revelaFoto(foto, () => previewCarroEmPartes(id, b));
  return foto;
}

/** Picture of a car from the side, or in three quarters where the model has that view. */
export function vistaDoCarro(id: string, b: Build, vista = "lado"): HTMLImageElement {
  const foto = el("img", { class: "foto-carro", alt: "" });
  const pronta = fotoGuardada(id, b, vista);
  if (pronta) foto.src = pronta;
  else quandoAparecer(foto, () => revelaFoto(foto, () => previewCarroEmPartes(id, b, vista)));
  return foto;
}

/** The pictures of a car in the shops that change its looks, by what they show. */
type FotosDaLoja = Map<string, { imagem: string }>;

const NA_LOJA = new WeakMap<object, FotosDaLoja>();

/** The car from the side: it stands for whatever the shop has not painted yet. */
export const DE_LADO = "lado";

/**
 * A picture in a shop that changes the car's looks: until the new one is painted, the last one keeps the place. The
 * shop's pictures live as long as `dono`.
 */
export function fotoNaLoja(dono: object, mostra: string, partes: () => Generator<void, string>): HTMLImageElement {
  const foto = el("img", { class: "foto-carro", alt: "", decoding: "sync" });
  const fotos: FotosDaLoja = NA_LOJA.get(dono) ?? new Map();
  NA_LOJA.set(dono, fotos);
  const antes = fotos.get(mostra)?.imagem ?? fotos.get(DE_LADO)?.imagem ?? "";
  if (antes) foto.src = antes;
  const atual = { imagem: antes };
  fotos.set(mostra, atual);
  const pintura = function* (): Generator<void, string> {
    const imagem = yield* partes();
    if (imagem) atual.imagem = imagem;
    return imagem;
  };
  revelaFoto(foto, pintura, () => fotos.get(mostra) === atual);
  return foto;
}
