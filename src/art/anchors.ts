import { VISUAL_CARRO } from "../catalogue";
import { canvasDe, fazComTelas, K, LIDA, liberaCanvas } from "../platform";
import { modeloDe } from "../core";
import { img, ready } from "../shell";
import { arteDe, arteLateral } from "./art-records";
import { type Ancoras, medeAncoras, type Perfil, perfilDosPixels } from "./measure/silhouette";
import type { RodaPx } from "./measure/pixels";
import type { Assento } from "./measure/seat";

/** The fixed points of a model that parts are hung on. One record a car id, shared by everything that reads it. */
export interface DadosVisuais extends Ancoras {
  /** Once a window was found that holds the driver. */
  assento?: Assento;
  /** The seat was looked for. */
  procurouAssento?: boolean;
}

const medidos = new Map<string, DadosVisuais>();

/** Outline of a model's bare art; null while its picture isn't loaded. */
export const perfilDeCima = (id: string): Perfil | null => medePerfil(id)?.v ?? null;

function medePerfil(id: string): { v: Perfil; inteiro: boolean } | null {
  const arte = img(arteLateral(modeloDe(id)));
  if (!ready(arte)) return null;
  const { naturalWidth: w, naturalHeight: h } = arte;
  return fazComTelas(() => {
    const [c, g] = canvasDe(w, h, LIDA);
    g.drawImage(arte, 0, 0);
    const perfil = perfilDosPixels({ w, h, data: g.getImageData(0, 0, w, h).data });
    liberaCanvas(c);
    return perfil;
  });
}

/** The wheels of a model's art record in art pixels, the rear one first. */
export function rodasDaArte(id: string): [tras: RodaPx, frente: RodaPx] | null {
  const arte = arteDe(id);
  if (!arte) return null;
  const [tras, frente] = arte.wheels.map(({ cx, cy, r }) => ({ cx: cx * K, cy: cy * K, r: r * K }));
  return [tras, frente];
}

/** The anchors of a car; null while its art isn't loaded: ask again on a later frame. */
export function dadosVisuais(id: string): DadosVisuais | null {
  const pronto = medidos.get(id);
  if (pronto) return pronto;
  const rodas = rodasDaArte(id);
  const perfil = rodas && medePerfil(id);
  if (!rodas || !perfil) return null;
  const [tras, frente] = rodas;
  // The art shows the wheel higher than the car stands on it.
  const naArte = { ...tras, cy: tras.cy - (arteDe(id)?.sobe ?? 0) };
  const dados = medeAncoras(perfil.v, naArte, frente, VISUAL_CARRO[id]);
  if (perfil.inteiro) medidos.set(id, dados);
  return dados;
}
