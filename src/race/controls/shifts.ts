import { atualizaDica } from "./live-tip";
import { ganchos, type Race, type Tune } from "../../core";
import { Plataforma, OPC } from "../../platform";
import { condDe, setCond } from "../../save";
import {
  engataRe,
  estadoTroca,
  RE_PARADO,
  type Sim,
  saiDaRe,
  semTirarPe,
  shiftDown,
  shiftUp,
  wheelRpm,
} from "../../sim";
import { giroDaLuz, giroDaTroca, rpmDe } from "../run/engine-speed";
import { trocaComPe } from "../entry/players-car";
import { keys, tpsPedido } from "../input";
import { gravaAto } from "../inputs/tape";
import { pop } from "../hud/messages";
import { race } from "../state";
import type { Troca } from "../types";

/** rpm under the limiter from which a shift counts as made on it, and distance from the shift light of a perfect one. */
const NO_CORTE = 60;
const PERTO = 250;
/** rpm between engine and wheels that tell a spin. */
const PATINA = 400;
/** Clutch points that a shift with the foot down costs. */
const COM_PE_GASTA = 0.6;

const AMARELO = "#ffd27a";
const NEUTRO = "#cfe0f6";

/** rpm before the best moment at which the shift light comes on: a thumb needs that long. */
const ADIANTA = 120;
/** s from the light to the lever: who is that quick did what it asked for, and a quick engine is at its limiter by then. */
const DEDO = 0.4;

/** Another gear waits for a driver who changes them himself. */
function podeSubir({ fase, auto, dist, s }: Race): boolean {
  if (fase !== "run" || auto || s.shifting > 0 || s.gear < 0 || s.gear >= s.gears.length - 1 || s.x >= dist)
    return false;
  return !s.cx.conv || s.cxModo === "M";
}

/** The shift light is on for a driver who changes gears himself; it waits until a spinning tyre grips. */
export const luzPedeTroca = (R: Race): boolean => podeSubir(R) && giroDaLuz(R.s) >= R.s.t.shift - ADIANTA;

/** The engine alone has reached the shift point, and the lamps of the limiter flash: a shift now would take its force. */
export const patinaNoCorte = (R: Race): boolean =>
  podeSubir(R) && !luzPedeTroca(R) && rpmDe(R.s) >= R.s.t.shift - ADIANTA && rpmDe(R.s) - wheelRpm(R.s) > PATINA;

const treme = (R: Race, s: number): void => {
  if (OPC.tremor) R.tremor = s;
};

/** A request by hand takes an automatic out of D. */
function tiraDoAutomatico(R: Race): void {
  if (R.s.cx.conv && !R.auto) R.s.cxModo = "M";
}

function comOPe(R: Race, troca: Troca): void {
  const { s } = R;
  trocaComPe(s);
  setCond(s.id, "emb", condDe(s.id, "emb") - COM_PE_GASTA);
  troca.flare = true;
  if (R.avisouPe) return;
  R.avisouPe = true;
  pop("TIRE O PE NA TROCA", AMARELO);
}

/** What the engine does with the shift. */
function somDaTroca(R: Race, troca: Troca): void {
  const { s } = R;
  const { fogo, estalo } = estadoTroca(s);
  if (fogo) ganchos.motorParam?.({ tipo: "corte", dur: Math.max(0.15, s.tTroca + 0.08) });
  else if (estalo) ganchos.motorParam?.({ tipo: "estalo" });
  else if (tpsPedido() > 0.5 && !R.auto && !semTirarPe(s)) comOPe(R, troca);
}

/** Too early, because the tyres were still spinning: the next gear finds a slow car. */
export const trocouPatinando = ({ rpm, rl = rpm, luz }: Troca, shift: number): boolean =>
  !luz && rl < shift - PERTO && rpm - rl > PATINA;

export const trocouNoCorte = ({ rpm, logo }: Troca, limiter: number): boolean => !logo && rpm > limiter - NO_CORTE;

/** The message that judges an upshift. */
function julga(troca: Troca, { shift, limiter }: Tune): [texto: string, cor: string] {
  const { rpm, rl = rpm, flare, perf, luz } = troca;
  // A spinning tyre takes the engine to its limiter: that shift came too early, not too late.
  if (trocouPatinando(troca, shift)) return ["PATINANDO: TROCOU CEDO", AMARELO];
  if (trocouNoCorte(troca, limiter)) return ["TROCOU NO CORTE", "#ff5a4a"];
  if (!luz && rl < shift - PERTO) return ["TROCOU CEDO", AMARELO];
  if (perf) return ["TROCA PERFEITA", "#43f08a"];
  return [flare ? "TROCA COM O PE" : "TROCA BOA", NEUTRO];
}

/** When the shift light came on in the gear that the car is in, s of the run. */
export function luzAcendeu({ s, log }: Pick<Race, "s" | "log">): number | undefined {
  const porMs = wheelRpm({ ...s, v: 1 });
  return log.find(
    ({ g, rpm, v, slip, t }) => g === s.gear + 1 && giroDaTroca(rpm, porMs * v, slip, t) >= s.t.shift - ADIANTA,
  )?.t;
}

/** Upshift; leaves reverse in free drive. */
export function trocar(): void {
  const R = race;
  if (R?.fase !== "run") return;
  const { s } = R;
  if (s.gear < 0) {
    sairRe();
    return;
  }
  const rpm = rpmDe(s);
  const rl = Math.min(rpm, wheelRpm(s));
  const acendeu = luzAcendeu(R);
  tiraDoAutomatico(R);
  if (!shiftUp(s)) return;

  const troca: Troca = { t: s.time, rpm, rl, luz: acendeu !== undefined, logo: s.time - acendeu! <= DEDO };
  R.trocas.push(troca);
  treme(R, 0.12);
  ganchos.somUi?.("engate");
  Plataforma.vibra("leve");
  somDaTroca(R, troca);
  gravaAto(s, troca.flare ? "sobeComPe" : "sobe");
  troca.perf = !R.auto && !troca.flare && rpm <= s.t.limiter - NO_CORTE && Math.abs(rl - s.t.shift) <= PERTO;
  if (!R.auto) pop(...julga(troca, s.t));
}

/** Downshift; engages reverse from a standing first gear in free drive. */
export function reduzir(): void {
  const R = race;
  if (R?.fase !== "run") return;
  const { s } = R;
  if (R.livre && s.gear === 0 && s.shifting <= 0) {
    engatarRe();
    return;
  }
  tiraDoAutomatico(R);
  const rpm = rpmDe(s);
  if (!shiftDown(s)) return;
  gravaAto(s, "desce");
  R.trocas.push({ t: s.time, rpm, baixo: true });
  treme(R, 0.1);
}

const pisando = (s: Sim): boolean => keys.clutch || (!!s.cx.conv && keys.brake);

const emMovimento = (s: Sim): boolean => s.v > RE_PARADO;

function engatou(): void {
  ganchos.somUi?.("engate");
  Plataforma.vibra("leve");
  atualizaDica();
}

/** Reverse, in free drive only: true when it was engaged. */
export function engatarRe(): boolean {
  const R = race;
  if (!R?.livre || R.s.gear !== 0) return false;
  const { s } = R;
  if (!engataRe(s, R.livre.parado || pisando(s))) {
    if (emMovimento(s)) pop("PARE PARA ENGATAR A RÉ", AMARELO);
    return false;
  }
  pop("RÉ", AMARELO);
  engatou();
  return true;
}

/** From reverse back to first: true when done. */
export function sairRe(): boolean {
  const R = race;
  if (!R || R.s.gear >= 0) return false;
  const { s } = R;
  if (!saiDaRe(s, !R.livre || R.livre.parado || pisando(s))) {
    if (emMovimento(s)) pop("PARE PARA SAIR DA RÉ", AMARELO);
    return false;
  }
  engatou();
  return true;
}
