import { carMetaKey, MAN } from "../../core";
import { escalaTela, poeTopoDaCena } from "../../shell";
import type { PainelEmPe } from "../manual/placement";
import { type RetPagina, TELAO_PX } from "./big-screen";
import type { VistaDino } from "./dyno-view";

/** The ground line of the car on the rollers, and the rollers' front under it, scene units. */
export const CHAO_DO_ROLO = 326;
const ROLOS = 16;

/** Between two panels; the dock with and without a pedal strip under it; a card of the customer's; window px. */
const VAO = 8;
const DOCK = 190;
const DOCK_MANUAL = 110;
const CARTAO = 130;
/** A narrower big screen can't be read. */
const TELAO_MIN = 180;

/** Height of a car's picture, scene units. */
export const altoDoCarro = ({ carro: { id, b } }: Pick<VistaDino, "carro">): number =>
  MAN?.cars?.[carMetaKey(id, b)]?.size[1] ?? 0;

/** The free part of the window, px. */
export interface JanelaLivre {
  esq: number;
  larg: number;
  teto: number;
  fim: number;
}

export interface LugaresEmPe {
  telao: RetPagina;
  /** Top of the dock, and what it must stay above. */
  dock: number;
  fimDoDock: number;
}

/**
 * A window held upright, from top to bottom: the driver's instruments, the big screen, the car, the dock, the pedals. The
 * room moves to where its car belongs.
 */
export function arrumaEmPe(
  v: VistaDino,
  { esq, larg, teto, fim }: JanelaLivre,
  painel: PainelEmPe | null,
  comCartao: boolean,
): LugaresEmPe {
  const e = escalaTela();
  const alto = altoDoCarro(v);
  const carro = (alto + ROLOS) * e;
  const topo = teto + (painel ? painel.alto + VAO : 0);
  const fundo = painel?.fundo ?? fim;
  const sobra = fundo - topo - carro - 2 * VAO - (painel ? DOCK_MANUAL : DOCK) - (comCartao ? CARTAO : 0);
  const w = Math.min(larg, (sobra * TELAO_PX.w) / TELAO_PX.h);
  const h = w < TELAO_MIN ? 0 : (w * TELAO_PX.h) / TELAO_PX.w;
  const topoCarro = topo + (h && h + VAO);
  poeTopoDaCena(Math.round(topoCarro - (CHAO_DO_ROLO - alto) * e));
  return {
    telao: { l: esq + (larg - w) / 2, t: topo, w: h && w, h },
    dock: topoCarro + carro + VAO,
    fimDoDock: fundo - (comCartao ? CARTAO : 0),
  };
}
