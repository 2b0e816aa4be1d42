/*
 * Draws the race instruments on the shared canvas, choosing by the phase of the current race: the
 * lobby only warms them up, the phase "fim" draws none, and the others draw the whole set. The
 * strip goes first, because the area it returns tells the alerts whether there is a pod. The top
 * of the screen then works downwards, handing a y from item to item so that alerts and messages
 * land below what is already there.
 */
import { nitroQuadro } from "../nitrous/frame";
import { OPC, K } from "../../platform";
import { extensivel, ganchos, type Race, S } from "../../core";
import { botaoTelaModulo } from "../controls/module-button";
import { faixaTopo, HUDV, type AreaPainel } from "../../instruments";
import { g0 } from "../../shell";
import { alertas, desenhaAlertas } from "./hud-alerts";
import { blocoDeDados } from "./hud-data-block";
import { leiturasDoHud } from "./hud-readings";
import { desenhaTira } from "./hud-strip";
import { aqueceInstrumentos } from "../entry/instrument-warm-up";
import { desenhaAvisos } from "./rising-messages";
import { margensCanvas } from "../scene/screen-margins";
import { QUADRO_REAL, race } from "../state";
import { arrumaTopo, lugarNoMeio } from "./top-layout";
import { ALTURA_TERMOMETRO, termometroPneu } from "./tyre-thermometer";

const W_TERMOMETRO = 180;
/** Distance from the alerts to the first rising message. */
const DESCE_AVISO = 36;

/**
 * Ages the messages by real time, in s; before a frame is measured it assumes 1/60.
 */
const segundosDoQuadro = (): number => (QUADRO_REAL ? (QUADRO_REAL.fim - QUADRO_REAL.ini) / 1000 : 1 / 60);

/** Times, tyre heat, figures, alerts and messages over the scene. */
function desenhaTopo(R: Race, A: AreaPainel): void {
  const m = margensCanvas();
  const topo = arrumaTopo();
  const queima = R.fase === "burnout";
  // Under the tip it would hide the faces of the start crew, and no clock runs yet.
  const noLugarDosTempos = queima && topo.embaixo;
  if (!noLugarDosTempos) faixaTopo(g0, m.l, m.t, topo.w, R, R.s);

  let yAlertas = topo.y2;
  if (queima) {
    const { x, y } = noLugarDosTempos ? { x: m.l, y: m.t } : lugarNoMeio(topo, W_TERMOMETRO);
    termometroPneu(g0, x, y, W_TERMOMETRO, S.temp[R.s.id] ?? 0);
    // With a top margin of 0 and a wide middle, the thermometer stands at 4 and ends at 34 with
    // its gap, where the alerts start anyway. In a middle narrower than 184 it stands at 34 and
    // pushes them to 64.
    yAlertas = Math.max(yAlertas, y + ALTURA_TERMOMETRO + 4);
  }
  const fimDasBuzinas = R.rolando && ganchos.buzinasHud?.(g0, R, (largura) => lugarNoMeio(topo, largura));
  if (fimDasBuzinas) yAlertas = Math.max(yAlertas, fimDasBuzinas + 4);
  if (OPC.hudModo !== "simples") blocoDeDados(g0, m.l, topo.yDados, R);

  const lista = alertas(R, A.pod !== null);
  const ditos = lista.map(([texto]) => texto);
  if (HUDV.ult) HUDV.ult.al = ditos;
  const yUltimos = desenhaAlertas(g0, lista, topo.centro, yAlertas, topo.xR - topo.xL);
  // Messages whose text is already an alert aren't drawn, but still age.
  desenhaAvisos(g0, R, topo.centro, yUltimos + DESCE_AVISO, segundosDoQuadro(), ditos);
}

function desenhaTudo(R: Race): void {
  g0.setTransform(K, 0, 0, K, 0, 0);
  const A = desenhaTira(g0, R, leiturasDoHud(R));
  desenhaTopo(R, A);
  nitroQuadro(g0);
}

/** Draws the instruments of the current race. */
export const desenhaHud = extensivel((): void => {
  const R = race;
  if (!R) return;
  if (R.fase === "lobby") aqueceInstrumentos(R);
  else if (R.fase !== "fim") desenhaTudo(R);
  botaoTelaModulo(R);
});
