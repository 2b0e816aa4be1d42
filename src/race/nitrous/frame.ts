import { OPC, $, type Contexto } from "../../platform";
import { clamp, type Race } from "../../core";
import { HUDV } from "../../instruments";
import { margensCanvas } from "../scene/screen-margins";
import { race } from "../state";
import { temToque, UI } from "../../shell";
import { nitroCfg } from "../../sim";
import { painelNitroPc, pintaNitro } from "./controls";
import { desenhaNitroHud } from "./display";
import { somNitro, estadoNitro } from "../../powertrain";
import { nuvemPurga, purga } from "./purge";

/** Page clock of the last frame with nitrous, ms. */
let nitroT = 0;

function segundosDoQuadro(): number {
  const agora = performance.now();
  const dt = nitroT ? clamp((agora - nitroT) / 1000, 0, 0.1) : 0;
  nitroT = agora;
  return dt;
}

/** The first frame on the line purges by itself what the driver hasn't purged. */
function purgaSozinho(R: Race): void {
  const { s } = R;
  if (R.fase !== "tree" || s.launched || s.nos?.purgado || R._nPurga || !nitroCfg(s.t, s.E).purgaAuto) return;
  R._nPurga = true;
  purga(R);
}

/** The panel of whoever drives with keys and mouse is there only while the car is driven. */
function cuidaDoPainel(R: Race): void {
  const quer = R.fase !== "lobby" && R.fase !== "fim" && !R.box && !temToque();
  const painel = $(".nitro-pc", UI);
  if (!quer) painel?.remove();
  // Ahead of the rest: what shares its corner makes room for it.
  else if (!painel) UI.prepend(painelNitroPc());
}

/** Top of the display at the screen's edge: under the times, or under the figures that stand there. */
function alturaNaBorda({ s }: Race): number {
  if (OPC.hudModo === "simples") return 40;
  return 40 + (s.E.ecu === "none" ? 5 : 4) * 8 + 6 + 4;
}

/** One drawn frame of the nitrous: purge, sound, controls and display. */
export function nitroQuadro(g: Contexto): void {
  const dt = segundosDoQuadro();
  const R = race;
  const n = R?.s.nos;
  if (!R || !n) {
    somNitro(0);
    return;
  }
  if (R.livre) {
    R.s.nos = null;
    return;
  }
  purgaSozinho(R);
  if (n.purga > 0) {
    nuvemPurga(R, R.s, dt);
    n.purga = Math.max(0, n.purga - dt);
  }
  somNitro(R.fase === "tree" || R.fase === "run" ? n.ativo : 0);
  cuidaDoPainel(R);
  pintaNitro();
  if (R.fase === "lobby" || R.fase === "fim" || HUDV.ult?.nitro) return;
  desenhaNitroHud(g, margensCanvas().l, alturaNaBorda(R), estadoNitro(R));
}
