import { type Build, type CfgCenario, type EstadoDesenho, type EstadoCena, ganchos } from "../core";
import type { Contexto } from "../platform";
import { PPM, VW } from "../shell";
import { drawCar } from "../art";

const NOITE_NO_POSTO: CfgCenario = { id: "posto", periodo: "noite", chuva: false };
/** The art of the place stands in front of every layer nearer than this parallax factor. */
const CAMADAS_DE_LONGE = 0.3;

/** The moon's height on the screen, however far down the stage is moved. */
const LUA_Y = 32;

/** Night sky and city behind a place whose stage is moved down by `oy`; the moon stands at a share of the width. */
function skyAndCity(g: Contexto, cam: number, oy: number, lua: number): void {
  const est = ganchos.estadoCena?.({ marcos: false, astro: [Math.round(lua * VW), LUA_Y - oy] });
  if (est) ganchos.desenhaCeuCidadeCen?.(g, cam, NOITE_NO_POSTO, est, CAMADAS_DE_LONGE);
}

export interface OpcoesDeFundo {
  cfg?: CfgCenario;
  est?: EstadoCena;
  /** Landmarks; drawn unless false. */
  marcos?: boolean;
  /** Speed of the camera, m/s. */
  v?: number;
  /** Where the sun or the moon stands. */
  astro?: [number, number] | null;
}

/** The backdrop of a place; the later layers take the state that comes back. */
export function trackBackground(g: Contexto, cam: number, local: string, o: OpcoesDeFundo = {}): EstadoCena | null {
  const cfg = o.cfg ?? ganchos.cenarioPorLocal?.(local, o);
  const v = o.v ?? 0;
  const est =
    o.est ??
    ganchos.estadoCena?.({ marcos: o.marcos !== false, v, dpx: (v * PPM) / 60, astro: o.astro ?? null }) ??
    null;
  if (cfg && est) ganchos.desenhaCenarioFundo?.(g, cam, cfg, est);
  return est;
}

/** The places' art was composed for a screen of this width, and hangs this far above it. */
const LARGURA_DA_ARTE = 640;
const ARTE_Y = -60;
const ARTE_ALTURA = 420;

function arteDoLugar(g: Contexto, lugar: "posto" | "desmanche"): number {
  const arte = ganchos.arteDoLugar?.(lugar, VW);
  if (arte) g.drawImage(arte, 0, ARTE_Y, VW, ARTE_ALTURA);
  return Math.round((VW - LARGURA_DA_ARTE) / 2);
}

/** The fuel station of a story scene. */
export function drawPosto(
  g: Contexto,
  carro: { id: string; b: Build; st?: EstadoDesenho } | null | undefined,
  oy: number,
): void {
  skyAndCity(g, 0, oy, 0.82);
  const ox = arteDoLugar(g, "posto");
  ganchos.piscaLampadaPosto?.(g, ox);
  if (carro) drawCar(g, carro.id, carro.b, ox + 110, 272, carro.st);
}

/** The junkyard of a story scene. */
export function drawDesmanche(g: Contexto, oy: number): void {
  skyAndCity(g, 2, oy, 0.62);
  ganchos.vivoDesmancheHub?.(g, arteDoLugar(g, "desmanche"));
}
