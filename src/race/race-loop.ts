import { arredonda, ganchos, type Race } from "../core";
import { g0, modalAberto, pedeGiro, poeANCHOR, VH, VW } from "../shell";
import { tickBurnout } from "./run/burnout";
import { quebraTela } from "./blow-up/blow-up-screen";
import { burnPiloto, passoBurnVis } from "./scene/burnout-visuals";
import { FOLGA_NARIZ } from "./scene/driven-wheel";
import { larguraArte } from "../art";
import { esperaNaLinha } from "./entry/players-car";
import { iniciaQuebra, passoQuebra } from "./blow-up/engine-blow-up";
import { passoLivre } from "./free-drive/free-drive-step";
import { pintaCambio } from "./controls/gear-lever";
import { desenhaHud } from "./hud/hud";
import { aqueceInstrumentos } from "./entry/instrument-warm-up";
import { gravaQuadro, passosDe } from "./inputs/tape";
import { atualizaDica } from "./controls/live-tip";
import { luzPedeTroca } from "./controls/shifts";
import { passoRivalOffline } from "./rival/offline-rival";
import { passoPassada } from "./run/run-step";
import { lugarPronto } from "./scene/first-picture";
import { chegouAVista } from "./scene/last-picture";
import { desenhaCorrida } from "./scene/scene";
import { passoArvore, seguraSeEspera } from "./run/stage";
import { corrida, race } from "./state";
import { passoFumaca } from "./scene/tyre-smoke";

/** Phases that wait for the player: while the place is painted, a dialog or the request to turn the phone lies over it. */
const ESPERAM = ["tree", "burnout", "rolando"];

const podeEsperar = (R: Race): boolean => corrida !== null && !corrida.online && ESPERAM.includes(R.fase);

/** The race stands still: something lies over it. Live online races never wait. */
export const corridaPausada = (R: Race): boolean => podeEsperar(R) && (modalAberto() || pedeGiro);

/** The race that stands still. */
let pausada: Race | null = null;

/** A pedal let go meanwhile must not launch the car when it goes on. */
function acabouPausa(R: Race): void {
  if (pausada === R) seguraSeEspera(R);
  pausada = null;
}

/** The player's car stands at two thirds of the screen, a longer one further right. */
function poeAncora(R: Race): void {
  const padrao = Math.round(VW * 0.64);
  const comprido = larguraArte(R.s) - FOLGA_NARIZ + 8;
  poeANCHOR(comprido > padrao ? Math.min(comprido, VW - 49) : padrao);
}

/** One sub-step; `ate` is the share of the frame at which it ends. */
function subPasso(R: Race, dt: number, ate: number): void {
  if (R.fase === "tree") passoArvore(R, dt, ate);
  else if (R.livre) passoLivre(R, dt);
  else passoPassada(R, dt);
}

function passoFase(R: Race, dt: number): void {
  if (R.fase === "burnout") tickBurnout(dt);
  else if (R.fase === "rolando") ganchos.tickRolando?.(dt);
  else if (R.fase !== "lobby") {
    gravaQuadro(R.s, dt);
    const passos = passosDe(dt);
    // A step may leave the race.
    for (let i = 1; i <= passos && race === R; i++) subPasso(R, dt / passos, i / passos);
  }
}

function passoDaQuebra(R: Race, dt: number): void {
  if (R.s.broke && !R.quebra && R.fase !== "burnout") iniciaQuebra(R);
  if (R.quebra) passoQuebra(R, dt);
}

function passoDoBurnout(R: Race, dt: number): void {
  const burn = burnPiloto(R);
  if (burn && R._bv) passoBurnVis(R._bv, burn, R.x0 + (R._bv.dxRoda ?? 0), dt);
}

/** Everything that one frame changes; false while the race waits, and nothing is drawn anew. */
export function avancaCorrida(real: number): boolean {
  if (!race) return false;
  // Whole microseconds: a run can be written down and driven again exactly.
  const dt = arredonda(real, 6);
  if (corridaPausada(race)) {
    pausada = race;
    return false;
  }
  if (pausada) acabouPausa(race);
  poeAncora(race);
  if (corrida?.aula) ganchos.aulaTick?.();
  passoFase(race, dt);
  // The burnout ends in a new race object: the rest of the frame belongs to that one.
  const R = race;
  if (!R) return false;
  passoRivalOffline(R, dt);
  passoDaQuebra(R, dt);
  passoFumaca(R, dt);
  if (R.fase === "burnout") passoDoBurnout(R, dt);
  R.tremor = Math.max(0, R.tremor - dt);
  if (R.fase === "tree" && R.released === null) esperaNaLinha(R.s, dt);
  return true;
}

function clarao(R: Race, dt: number): void {
  if (R.flash <= 0) return;
  R.flash -= dt;
  if (R.flash <= 0) return;
  g0.fillStyle = `rgba(255,240,200,${R.flash * 1.4})`;
  g0.fillRect(0, 0, VW, VH);
}

function desenha(R: Race, dt: number): void {
  pintaCambio(R);
  if (!lugarPronto(R)) {
    if (R.fase === "lobby") aqueceInstrumentos(R);
    return;
  }
  chegouAVista();
  desenhaCorrida();
  clarao(R, dt);
  desenhaHud();
  if (R.quebra) quebraTela(R);
}

/** What the tip waits for: the next tenth of a second, or a lamp that the driver waits for. */
const momento = (R: Race): string => `${Math.floor(R.clock * 10)} ${R.tree} ${luzPedeTroca(R)}`;

/** Advances and draws the race by one frame. Nobody drives through a place that can't be seen yet. */
export function tickCorrida(dt: number): void {
  if (race && (podeEsperar(race) || race.livre) && !lugarPronto(race)) return;
  const antes = race && momento(race);
  if (!avancaCorrida(dt) || !race) return;
  desenha(race, dt);
  if (momento(race) !== antes) atualizaDica();
}
