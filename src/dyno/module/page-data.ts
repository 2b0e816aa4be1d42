import { type Build, clamp, type Tune } from "../../core";
import { type PontoPuxada, ultimaPuxada } from "../../save";
import { type E, engineSpec, marchasNoModulo, type RecursosModulo, recursosModulo } from "../../sim";
import { type SugestaoAcerto, sugestaoAcerto } from "./auto-tune";
import { itensDeLargada } from "./launch-settings";
import { type MapaEcu, mapasDaPagina } from "./page-maps";
import type { ItemEcu } from "./map-steps";
import type { PaginaEcu } from "./module-state";

/** What a page of the module edits, and what the last pull says about it. */
export interface DadosPagina {
  mapas: MapaEcu[];
  itens: ItemEcu[];
  px: PontoPuxada[] | null;
  sug: SugestaoAcerto | null;
  E: E;
  R: RecursosModulo | null;
}

/** Reading it may put missing tables of the tune right. */
export function paginaModuloDados(pag: PaginaEcu, id: string, b: Build, t: Tune): DadosPagina {
  const E = engineSpec(id, b);
  const R = recursosModulo(b.ecu);
  const px = ultimaPuxada();
  const sug = px && E.injecao ? sugestaoAcerto(id, b, t, px) : null;
  const marchas = marchasNoModulo(id, b, t);
  return {
    mapas: mapasDaPagina({ pag, b, t, E, R, px, sug, marchas }),
    itens: pag === "larg" ? itensDeLargada(b, t, E, R) : [],
    px,
    sug,
    E,
    R,
  };
}

/** The map on the screen, of a page that has several. */
export const mapaAtual = (mapas: readonly MapaEcu[], i: number): MapaEcu | undefined =>
  mapas[clamp(i, 0, mapas.length - 1)];
