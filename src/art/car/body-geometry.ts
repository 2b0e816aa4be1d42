import { fazComTelas, liberaCanvas } from "../../platform";
import { modeloDe } from "../../core";
import { img, ready } from "../../shell";
import { rodasDaArte } from "../anchors";
import { arteDe, arteLateral, mascaraLateral } from "../art-records";
import { type GeomFibra, medeLataria } from "../measure/bonnet";
import { pixelsDe } from "../measure/pixels";
import { tingir } from "../paint";

export type { GeomFibra } from "../measure/bonnet";

const medidas = new Map<string, GeomFibra>();

/**
 * Bonnet line and front door edge of a car's body; null while its art isn't loaded. Measured once a model, on the
 * bare art in white: wraps draw edges of their own, and dark paint hides the real ones.
 */
export function geomFibra(id: string): GeomFibra | null {
  const modelo = modeloDe(id);
  const pronta = medidas.get(modelo);
  if (pronta) return pronta;
  const meta = arteDe(modelo);
  const rodas = rodasDaArte(modelo);
  const arte = img(arteLateral(modelo));
  const mascara = img(mascaraLateral(modelo));
  if (!meta || !rodas || !ready(arte) || !ready(mascara)) return null;
  const { v, inteiro } = fazComTelas(() => {
    const [c, , m] = tingir(arte, mascara, meta.base, "#ffffff");
    const geom = medeLataria(pixelsDe(c), m, ...rodas);
    liberaCanvas(c);
    return geom;
  });
  if (inteiro) medidas.set(modelo, v);
  return v;
}
