import { canvasDe, type Contexto, OPACA } from "../platform";
import { ANCHOR, poeANCHOR, poeVW, VW } from "../shell";
import { desenhaCenarioFundo, estadoCena } from "./backdrop";
import { desenhaCenarioFrente, lugarDoAstro } from "./race-effects/race-effects";
import { CENARIOS } from "./venue-table";

// Every venue in every light, to be looked at while drawing them. Only development builds carry it.

const W = 640;
const H = 360;
/** Races are seen from this row down. */
const TOPO = 38;
const PERIODOS = ["dia", "anoitecer", "noite"];

export interface OpcoesDaFolha {
  /** Rows of the venue table; all of them when absent. */
  de?: number;
  ate?: number;
  /** Camera position, m, and speed, m/s. */
  cam?: number;
  v?: number;
  t?: number;
  marcos?: boolean;
}

function cena(g: Contexto, id: string, periodo: string, chuva: boolean, o: OpcoesDaFolha): void {
  const { cam = 0, v = 0, t = 3, marcos = true } = o;
  const cfg = { id, periodo, chuva };
  const est = estadoCena({ t, v, dpx: v, marcos, astro: lugarDoAstro(cfg) });
  g.translate(0, -TOPO);
  desenhaCenarioFundo(g, cam, cfg, est);
  desenhaCenarioFrente(g, cam, cfg, est);
}

/** Covers the page with one row a venue: day, dusk and night, each of them dry and wet. */
export function mostraCenarios(o: OpcoesDaFolha = {}): void {
  const ids = Object.keys(CENARIOS).slice(o.de, o.ate);
  const colunas = PERIODOS.flatMap((periodo) => [false, true].map((chuva) => ({ periodo, chuva })));
  const [folha, g] = canvasDe(W * colunas.length, H * ids.length, OPACA);
  const [vw, anchor] = [VW, ANCHOR];
  poeVW(W);
  poeANCHOR(Math.round(0.64 * W));
  ids.forEach((id, j) => {
    colunas.forEach(({ periodo, chuva }, i) => {
      // Each scene on a canvas of its own: what hangs over its edges stays out of the next one.
      const [c, p] = canvasDe(W, H, OPACA);
      cena(p, id, periodo, chuva, o);
      g.drawImage(c, i * W, j * H);
    });
  });
  poeVW(vw);
  poeANCHOR(anchor);
  const fundo = document.createElement("div");
  fundo.id = "folha-cenarios";
  fundo.style.cssText = "position:fixed;inset:0;z-index:9999;overflow:auto;background:#0e0d15";
  folha.style.cssText = "width:100%;display:block";
  fundo.append(folha);
  document.querySelector("#folha-cenarios")?.remove();
  document.body.append(fundo);
}
