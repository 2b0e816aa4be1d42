import { CARRETINHA, larguraArte } from "../../art";
import { ganchos, type Race } from "../../core";
import { K } from "../../platform";
import { faixaTopo } from "../../instruments";
import { g0, poeANCHOR, VW } from "../../shell";
import { FOLGA_NARIZ } from "../scene/driven-wheel";
import { hudLivre } from "./free-drive-tuning";
import { medidorLivre } from "../hud/gps-meter-face";
import { desenhaHud } from "../hud/hud";
import { desenhaCorrida } from "../scene/scene";
import { race } from "../state";

/** Between the trailer and the left edge of the screen, and between car and right edge. */
const ATRAS = 4;
const NA_FRENTE = 6;

/** The car slides right for the carburettor panel, and stands far enough right for its trailer. */
export function ancoraLivre({ s, livre, rebocando }: Race): number {
  const { k, lay } = livre!.mod;
  const pad = Math.round(0.64 * VW);
  const x = lay && k >= 0.002 ? Math.round(pad + (lay.anc - pad) * k) : pad;
  if (!rebocando) return x;
  const carretinha = (CARRETINHA.prancha + CARRETINHA.lanca + 24) / K;
  const cabe = Math.round(ATRAS + carretinha + (larguraArte(s) || 240) - FOLGA_NARIZ);
  return Math.min(Math.max(x, cabe), VW - NA_FRENTE);
}

/** Free drive draws itself into the race screen. */
export function instalaLivre(): void {
  desenhaCorrida.estende("race", (antes) => () => {
    if (race?.livre) poeANCHOR(ancoraLivre(race));
    antes();
  });
  desenhaHud.estende("race", (antes) => () => {
    antes();
    const R = race;
    if (!R?.livre) return;
    hudLivre(R);
    if (!R.rebocando) ganchos.RuaOnline?.hud?.(R, g0);
  });
  faixaTopo.estende("race", (antes) => (g, x, y, w, R, s) => {
    if (R.livre) medidorLivre(g, x, y, w, R);
    else antes(g, x, y, w, R, s);
  });
}
