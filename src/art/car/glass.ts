import { VISUAL_CARRO } from "../../catalogue";
import { type Contexto, emBranco, fazComTelas, type Tela, tabelaDeArte } from "../../platform";
import { ganchos } from "../../core";
import { type DadosVisuais, dadosVisuais, rodasDaArte } from "../anchors";
import { medeVidros, type Vidros } from "../measure/glass";
import { type Assento, assentoPadrao, medeAssento } from "../measure/seat";
import type { Ponto } from "../measure/silhouette";

export { type Janela, type Janelas, janelasDoVidro, TONS_VIDRO, tomVidro, type Vidros } from "../measure/glass";
export { type Assento, ESC_PILOTO, MAO_DX, painelDxPx } from "../measure/seat";

/** Glass map of every model whose body was painted. */
export const CACHE_VIDROS = tabelaDeArte<Vidros>("vidros");

/** Finds the glass of a painted body; `m` are the bytes of its effective paint mask. */
export function vidrosDaArte(c: Tela, g: Contexto, m: Uint8ClampedArray): Vidros {
  const { width: w, height: h } = c;
  return medeVidros({ w, h, data: g.getImageData(0, 0, w, h).data }, m);
}

/** The glass map of a model: paint never touches the glass, so one serves all its cars. */
export function vidrosDoModelo(modelo: string, c: Tela, g: Contexto, m: Uint8ClampedArray): Vidros {
  const guardado = CACHE_VIDROS.get(modelo);
  if (guardado && guardado.W === c.width && guardado.H === c.height) return guardado;
  const v = vidrosDaArte(c, g, m);
  if (!emBranco(c)) CACHE_VIDROS.set(modelo, v);
  return v;
}

/** Where a class sticker will stand on the glass. */
function lugarDoAdesivo(id: string): Ponto | null {
  try {
    const p = ganchos.posAdesivoCat?.(id);
    return p ? [p.x, p.y] : null;
  } catch {
    return null;
  }
}

/** The driver's seat by the windows of a body; null when no window holds a head. */
export function assentoPiloto(id: string, v: Vidros): Assento | null {
  const rodas = rodasDaArte(id);
  return rodas && medeAssento(v, rodas[0], rodas[1], lugarDoAdesivo(id));
}

/** Moves the anchors' driver into the window, the first time that a body with real glass is painted. */
export function pilotoNoVidro(id: string, v: Vidros): void {
  const dados = v.rampa ? dadosVisuais(id) : null;
  if (!dados || dados.procurouAssento) return;
  const { v: assento, inteiro } = fazComTelas(() => (VISUAL_CARRO[id]?.piloto ? null : assentoPiloto(id, v)));
  dados.procurouAssento = inteiro;
  if (!assento) return;
  dados.piloto = [assento.hx, assento.hy];
  dados.assento = assento;
}

export const assentoDe = (dados: DadosVisuais, v: Vidros | null | undefined): Assento =>
  dados.assento ?? assentoPadrao(dados.piloto, v);
