import { arteDe } from "../art";
import { buildOf } from "../catalogue";
import { drawChar, drawGarage, OY_LOCAL, ZOOM_ANCORA_Y } from "../city";
import { type Build, type ConfigCenario, type Contexto, type EstadoCarro, ganchos, K } from "../core";
import { asfaltoMolhado } from "../race";
import { ANCHOR, drawCar, drawDesmanche, drawPosto, g0, poeANCHOR, PPM, S, trackBackground, VH, VW } from "../shell";
import { climaDoDia } from "../sim";
import { CENARIOS, drawTree, fotocelulasCorrida, luzesCarroCen } from "../venues";

export interface CarroEmCena {
  id: string;
  b: Build;
  st?: EstadoCarro;
}

export interface OpcoesDaCena {
  /** The cast, in the order in which it stands. */
  palco?: readonly string[];
  /** Absent: the player's car; null: none. */
  carro?: CarroEmCena | null;
  /** Id of a venue. */
  cenario?: string;
  /** How far the stage is moved down, scene units. */
  oy?: number;
  /** Height of the cast's feet over the lower edge. */
  pe?: number;
  /** Time of the frame, s. */
  t?: number;
  zoom?: number;
  /** Angle of the dyno's rollers, rad. */
  giro?: number;
}

const carroDoJogador = (): CarroEmCena | null => (S ? { id: S.cur, b: buildOf(S.cur) } : null);

/** The track's own venue, or another one that is no street, as the day has it. */
function cenarioDaPista(id: string | undefined): ConfigCenario {
  const clima = S ? climaDoDia(S.dia) : null;
  const daPista = id !== undefined && Object.hasOwn(CENARIOS, id) && !CENARIOS[id].rua;
  return { id: daPista ? id : "pista", periodo: clima?.noite ? "noite" : "dia", chuva: !!clima?.chuva };
}

/** Camera of the start line, m. */
const CAM_LARGADA = -2.5;

function autodromo(g: Contexto, carro: CarroEmCena | null, cenario: string | undefined): void {
  poeANCHOR(VW * 0.62);
  const cfg = cenarioDaPista(cenario);
  const est = trackBackground(g, CAM_LARGADA, "pista", { cfg, astro: [VW * 0.74, -18] });
  if (cfg.chuva) asfaltoMolhado(g, CAM_LARGADA, climaDoDia(S.dia).chuvaInt);
  drawTree(g, ANCHOR - CAM_LARGADA * PPM + 26, 132, { azul: false });
  if (est) {
    fotocelulasCorrida(g, CAM_LARGADA, est, "meio");
    fotocelulasCorrida(g, CAM_LARGADA, est, "perto");
  }
  if (!carro) return;
  const [x, chao] = [Math.round(VW * 0.2), 292];
  drawCar(g, carro.id, carro.b, x, chao, carro.st);
  const arte = arteDe(carro.id, carro.b);
  if (arte && est) luzesCarroCen(g, x, chao, arte, est, false);
}

function avenida(g: Contexto): void {
  poeANCHOR(VW * 0.62);
  const cfg = { id: "avenida", periodo: "noite", chuva: false };
  trackBackground(g, 36, "rua", { cfg, marcos: false, astro: [VW * 0.3, -6] });
}

function fundo(g: Contexto, cena: string, o: OpcoesDaCena): void {
  const carro = o.carro === undefined ? carroDoJogador() : o.carro;
  if (cena === "garagem") drawGarage(g, S?.nivel ?? 1, carro);
  else if (cena === "posto") drawPosto(g, carro);
  else if (cena === "dyno") ganchos.drawDynoRoom?.(g, carro, o.giro ?? 0);
  else if (cena === "desmanche") drawDesmanche(g);
  else if (cena === "autodromo") autodromo(g, carro, o.cenario);
  else avenida(g);
}

/** Share of the screen's width at which member i of a cast of n stands. */
const lugarNoPalco = (i: number, n: number): number => (n === 1 ? 0.8 : n === 2 ? [0.7, 0.86][i] : 0.62 + 0.13 * i);

/** One frame of the stage: a backdrop, the car on it, the cast in front. */
export function desenharCena(cena: string, o: OpcoesDaCena = {}): void {
  const g = g0;
  g.setTransform(K, 0, 0, K, 0, 0);
  const { zoom = 1, oy = OY_LOCAL, palco = [], pe = 70 } = o;
  g.save();
  if (zoom !== 1) {
    g.translate(VW / 2, ZOOM_ANCORA_Y);
    g.scale(zoom, zoom);
    g.translate(-VW / 2, -ZOOM_ANCORA_Y);
  }
  g.translate(0, oy);
  fundo(g, cena, o);
  g.restore();
  for (const [i, id] of palco.entries()) drawChar(g, id, lugarNoPalco(i, palco.length) * VW, VH - pe, 2);
}
