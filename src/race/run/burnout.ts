import {
  excessoBurnout,
  giroBurnout,
  giroBurnoutLimitado,
  giroLenta,
  kCalorMurcho,
  type MotorBurnout,
  passoMotorBurnout,
  pneuBurnout,
  pneuNoBurnout,
  relMarcha,
  RPM_POR_RAD,
  type Sim,
  tipoCorte,
} from "../../sim";
import { condDe, setCond, guardaPneu } from "../../save";
import { pneuNaTela } from "./tyre-events";
import { pneuSeparado } from "../../catalogue";
import { clamp, ganchos, type Race, S } from "../../core";
import { $, Plataforma, OPC } from "../../platform";
import { renderUI, toast } from "../../shell";
import { burnVisDe } from "../scene/burnout-visuals";
import { recuoDaMotriz } from "../scene/driven-wheel";
import { keys, soltaTeclas, tpsPedido } from "../input";
import { atualizaDica } from "../controls/live-tip";
import { pop } from "../hud/messages";
import { rivalNaLinha } from "../rival/offline-rival";
import { prepararCorrida } from "../entry/prepare";
import { marcaFim } from "./run-over";
import { irStage } from "./stage";
import { race } from "../state";
import { DESGASTE } from "./wear-table";

/** After so long at full throttle, s, an engine that spins the tyres no faster than this won't heat them. */
const SEM_FORCA = { depois: 2, fritando: 0.35 };

/** Holding on leads nowhere: the engine is too weak for its tyres. */
export const naoFrita = ({ burnFundo, fritando }: Race): boolean =>
  burnFundo > SEM_FORCA.depois && fritando < SEM_FORCA.fritando;

/** Places of the burnout in m from the start line, and its limits. */
export const BURN = {
  inicio: -12.5,
  /** The water box, and the stage line. */
  agua: -9,
  linha: -1.2,
  /** Nearest stop after a dry burnout that moved the car. */
  para: 2.4,
  /** The car creeps no further. */
  fim: 8,
  /** m past the water box that count as having moved. */
  andou: 2.5,
  /** s off the throttle that end a burnout. */
  folga: 0.12,
  /** Band of ideal tyre heat. */
  tempIdeal: [0.8, 1.2],
} as const;

/** The pedal counts as pressed from here. */
const PISOU = 0.005;
const NO_FUNDO = 0.9;
const FRITA = 0.05;
/** Wetness from which a tyre counts as dry. */
const SECO = 0.25;
/** Tyre heat: the warning and the ceiling. */
const QUENTE = 1.25;
const TETO = 1.7;

/** Creep of a burnout, m/s: slow on water, faster as the tyre dries. */
export const velBurnout = (pedal: number, molhado: number, fritando: number): number =>
  (1 + 3.2 * (1 - molhado)) * Math.sqrt(pedal) * Math.min(1, 2 * fritando);

/** Speed at which a car backs up to the line, m/s: that of 1500 rpm in reverse. */
export const velRe = (s: Sim): number =>
  clamp((1500 / RPM_POR_RAD / ((s.re || s.gears[0]) * s.final)) * (s.r || 0.29), 1.6, 3.2);

/** Where a car stops after its burnout, m. */
export const paraBurnout = (x: number, seco: boolean): number =>
  seco && x > BURN.agua + BURN.andou ? clamp(x + 2.2, BURN.para, BURN.fim + 1.5) : Math.max(x, BURN.linha);

/** From the lobby into the burnout. */
export function irBurnout(): void {
  prepararCorrida("burnout");
  ganchos.somUi?.("ok");
  renderUI();
}

/** Ends the burnout now and drives to the line. */
export function alinharStage(): void {
  const R = race;
  if (R?.fase !== "burnout" || R.alinhando) return;
  if (!R.bm) iniciaBurnout(R);
  soltaTeclas();
  fimBurnout(R);
  ganchos.somUi?.("engate");
  renderUI();
}

/** The burnout is over: the car rolls out, and back to the line if it went past. */
export function fimBurnout(R: Race): void {
  if (R.alinhando) return;
  R.alinhando = true;
  if (R.bf === "entrando" || R.bf === "agua") {
    R.xPara = paraBurnout(R.x0, R.burnFez && R.burnSeco);
    R.bf = "parando";
    R.bPausa = 0;
  }
  atualizaBotaoAlinhar();
}

/** Takes the align button away once it has no use. */
export function atualizaBotaoAlinhar(): void {
  if (!race || race.fase !== "burnout" || race.alinhando || race.burnFez) $("#btn-alinhar")?.remove();
}

/** How wet the tyres are that drive into a burnout: the strip has its water box, the street its rain. */
export const aguaNoPneu = ({ local, clima }: Race): number =>
  local === "pista" ? 1 : clima.chuva ? 0.4 + 0.6 * clamp(clima.chuvaInt, 0, 1) : 0;

/** The first step of the phase. */
export function iniciaBurnout(R: Race): MotorBurnout {
  R.bm = {
    rpm: R.s.lenta?.rpm ?? R.burnRpm,
    carga: R.s.cargaMotor,
    boost: 0,
    corteT: 0,
    flame: 0,
    fritando: 0,
    bov: 0,
    bovArmado: false,
    noCorte: false,
    espirrou: false,
  };
  R.bf = "entrando";
  R.xPara = BURN.linha;
  R.molhado = aguaNoPneu(R);
  R.burnSeco = R.molhado < SECO;
  R._bv = burnVisDe(recuoDaMotriz(R.s), R.local === "pista");
  return R.bm;
}

/** With the clutch in, the engine revs and the tyres rest. */
const naEmbreagem = (R: Race): boolean => R.bf === "agua" && !R.alinhando && keys.clutch && !R.s.cx.conv;

/** A burnout that was done ends when the foot comes off for a moment. */
function vigiaPe(R: Race, dt: number, pisa: boolean, emb: boolean): void {
  if (R.bf !== "agua" || R.alinhando) return;
  if (pisa && !emb) R.burnFez = true;
  if (pisa || emb || !R.burnFez) {
    R.burnSolta = 0;
    return;
  }
  R.burnSolta += dt;
  if (R.burnSolta > BURN.folga) fimBurnout(R);
}

function vigiaEmbreagem(R: Race, pisa: boolean, emb: boolean): void {
  if (emb && pisa) R.embSegurou = true;
  if (R.embAnt && !emb && pisa && R.embSegurou) {
    R.embSoltou = true;
    pop("SOLTOU!", "#ffd27a");
    Plataforma.vibra("leve");
  }
  R.embAnt = emb;
}

function passoMotor(R: Race, M: MotorBurnout, dt: number, ped: number, emb: boolean, temp: number): void {
  const { s } = R;
  const entrando = R.bf === "entrando";
  const anda = (R.alinhando || entrando) && Math.abs(R.burnV) > 0.05;
  const lenta = (s.lenta ? giroLenta(s.lenta, R.bT) : 950) + (R.alinhando ? 350 : 0);
  const rodaRpm = (Math.abs(R.burnV) / s.r) * relMarcha(s) * s.final * RPM_POR_RAD;
  const bateu = passoMotorBurnout(M, s, dt, {
    ped,
    lim: giroBurnout(s.E, s.t),
    rapido: s.E.step3 || giroBurnoutLimitado(s.E, s.t),
    molhado: R.molhado,
    temp,
    lenta,
    cargaMin: R.alinhando ? 0.08 : 0,
    solto: (R.alinhando && !anda) || emb,
    limpo: tipoCorte(s.E, s.t, s.E.step3 ? "3s" : "fim") !== "ign",
    rodaRpm: anda && rodaRpm > lenta ? rodaRpm : null,
  });
  if (bateu && OPC.tremor) R.tremor = Math.max(R.tremor, 0.05);
  if (M.espirrou) pop("ESPIRRO", "#4ab8ff");
  copiaMotor(R, M, emb);
}

/** Instruments, sound and exhaust read the engine where they always do. */
function copiaMotor(R: Race, M: MotorBurnout, emb: boolean): void {
  const { s } = R;
  R.burnRpm = M.rpm;
  R.noCorte = M.noCorte;
  R.fritando = M.fritando;
  R.corteT = M.corteT;
  R.bovArmado = M.bovArmado;
  R.embCorte = emb && (R.embCorte || M.noCorte);
  s.cargaMotor = M.carga;
  s.boost = M.boost;
  s.flame = M.flame;
  s.bov = M.bov;
  s.we = M.rpm / RPM_POR_RAD;
}

const vaiPara = (R: Race, v: number, taxa: number): void => {
  R.burnV += (v - R.burnV) * Math.min(1, taxa);
};

/** Rolls to a place; true once there. */
function rolaAte(R: Race, x: number, v: number, perto: number, dt: number): boolean {
  vaiPara(R, v, 4 * dt);
  if (Math.abs(x - R.x0) > perto) return false;
  R.x0 = x;
  R.burnV = 0;
  return true;
}

function move(R: Race, dt: number, ped: number, emb: boolean): void {
  const falta = (x: number): number => x - R.x0;
  if (R.bf === "entrando") {
    if (rolaAte(R, BURN.agua, clamp(falta(BURN.agua) * 2.2, 0.25, 2.6), 0.04, dt)) R.bf = "agua";
  } else if (R.bf === "agua") {
    const segura = keys.brake || emb || R.x0 >= BURN.fim;
    if (ped > PISOU && !segura) vaiPara(R, velBurnout(ped, R.molhado, R.fritando), 1.5 * dt);
    else vaiPara(R, 0, (segura ? 8 : 2.5) * dt);
  } else if (R.bf === "parando") {
    const d = falta(R.xPara) * 2.4;
    const v = d < 0 ? clamp(d, -3.2, -0.2) : clamp(d, 0.2, 3.2);
    if (rolaAte(R, R.xPara, v, 0.06, dt)) parou(R, dt);
  } else if (R.bf === "re") {
    if (!rolaAte(R, BURN.linha, clamp(falta(BURN.linha) * 2.4, -velRe(R.s), -0.2), 0.06, dt)) return;
    R.s.gear = 0;
    R.bf = "alinhado";
  } else R.burnV = 0;
}

/** Past the line the car stands a moment, then backs up. */
function parou(R: Race, dt: number): void {
  if (R.xPara <= BURN.linha + 0.1) {
    R.bf = "alinhado";
    return;
  }
  R.bPausa += dt;
  if (R.bPausa < 0.35) return;
  R.bf = "re";
  R.s.gear = -1;
  ganchos.somUi?.("engate");
}

/** The driven wheel of a burnout turns by a share of its picture a frame, whatever the time: its spokes then read as a spin. */
function giraRodas(R: Race, dt: number): void {
  R.freeAng += (R.burnV * dt) / 0.29;
  R.burnAng += R.fritando > 0 ? R.perTr * (0.31 + 0.12 * R.fritando) : (R.burnV * dt) / R.s.r;
}

/**
 * Adds wear up: the save rounds conditions to a tenth of a point, so a frame's share would be lost. Whole tenths are
 * written, the rest when the phase ends.
 */
function gasta(R: Race, cat: string, pontos: number): void {
  const soma = (R.gastoBurn[cat] ?? 0) + pontos;
  const inteiro = Math.floor(soma * 10) / 10;
  R.gastoBurn[cat] = soma - inteiro;
  if (inteiro > 0) setCond(R.s.id, cat, condDe(R.s.id, cat) - inteiro);
}

/** The burnout is over: what is left of its wear goes into the save. */
export function fechaGasto(R: Race): void {
  for (const [cat, resto] of Object.entries(R.gastoBurn)) setCond(R.s.id, cat, condDe(R.s.id, cat) - resto);
  R.gastoBurn = {};
}

function fritaPneus(R: Race, dt: number, temp: number): void {
  const { s } = R;
  const { b } = s;
  const giro = R.burnRpm;
  const { molhado, calor } = pneuBurnout(giro, R.fritando, R.molhado, dt);
  R.molhado = molhado;
  if (molhado < SECO) R.burnSeco = true;

  const arrasta = s.c.kind === "rwd" && keys.brake && b.freio !== "linelock";
  const novo = Math.min(TETO, temp + calor * (arrasta ? 0.45 : 1) * kCalorMurcho(s));
  S.temp[s.id] = novo;

  const gasto = dt * R.fritando * excessoBurnout(giro);
  gasta(R, "pneu", gasto * (DESGASTE.burn[b.pneu] ?? 0));
  if (pneuSeparado(b)) gasta(R, "pneuL", gasto * (DESGASTE.burn[b.pneuL ?? "rua"] ?? 0));

  if (novo > QUENTE && !R.quente) {
    R.quente = true;
    toast("Pneu quente demais: começa a perder aderência", "pe");
  }
  if (OPC.tremor) R.tremor = Math.max(R.tremor, 0.03);
}

/** What the visuals, the offline rival and the online race know of the burnout. */
export function preencheBurn(R: Race, M: MotorBurnout, s: Sim): void {
  const vCarro = R.burnV;
  const vMotor = (M.rpm / RPM_POR_RAD / (s.gears[0] * s.final)) * s.r;
  R.burn = {
    jogo: true,
    fase: R.bf === "agua" && R.molhado <= SECO ? "seco" : R.bf,
    xm: R.x0,
    vRoda: M.fritando > FRITA ? Math.max(vCarro, vMotor) : vCarro,
    vCarro,
    tPneu: R.temp ?? 0,
    molhado: R.molhado,
    giro: M.rpm,
  };
}

function passoPneus(R: Race, dt: number): void {
  const { s } = R;
  if (!s.pn) return;
  const estourou = pneuNoBurnout(s, dt, R.temp ?? 0, R.fritando, R.burn?.vRoda ?? 0);
  guardaPneu(s.id, s);
  if (estourou && !R.pneuFora) {
    R.pneuFora = R.clock || 0.001;
    R.burnV = 0;
    R.fritando = 0;
    fimBurnout(R);
  }
  if (s.pn.avisos.length) pneuNaTela(R, s, dt);
}

/** A burst tyre: the car stands, and the run ends without a start. */
function passoEstouro(R: Race, M: MotorBurnout, dt: number): void {
  if (!R.pneuFora) return;
  R.pneuForaT += dt;
  R.fritando = 0;
  M.fritando = 0;
  R.burnV = 0;
  if (R.pneuForaT <= 2 || R.done) return;
  R.semLargada = true;
  // The result shows the car where it stands.
  R.s.x = R.x0;
  fechaGasto(R);
  marcaFim(R);
}

/** One frame of the burnout phase. */
export function tickBurnout(dt: number): void {
  const R = race;
  if (!R) return;
  const { s } = R;
  const M = R.bm ?? iniciaBurnout(R);
  const temp = S.temp[s.id] ?? 0;
  R.bT += dt;

  const ped = R.alinhando || R.bf === "entrando" ? 0 : tpsPedido();
  const emb = naEmbreagem(R);
  R.burnFundo = ped > NO_FUNDO && !emb ? R.burnFundo + dt : 0;
  vigiaPe(R, dt, ped > PISOU, emb);
  vigiaEmbreagem(R, ped > PISOU, emb);
  passoMotor(R, M, dt, ped, emb, temp);
  if (!R.pneuFora) move(R, dt, ped, emb);
  if (R.bf === "alinhado" && !R.pneuFora && rivalNaLinha(R)) {
    R.temp = temp;
    preencheBurn(R, M, s);
    fechaGasto(R);
    irStage();
    return;
  }
  R.x0 += R.burnV * dt;
  giraRodas(R, dt);
  if (R.fritando > 0) fritaPneus(R, dt, temp);
  R.temp = S.temp[s.id] ?? 0;
  preencheBurn(R, M, s);
  passoPneus(R, dt);
  passoEstouro(R, M, dt);

  R.bDica += dt;
  if (R.bDica < 0.2) return;
  R.bDica = 0;
  atualizaDica();
}
