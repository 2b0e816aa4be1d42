import { limpaAcerto } from "../engine/tune-repair";
import { AWD, CARS, ehAwd, type Medida, type Modelo, medDe, saidaDoEscape } from "../../catalogue";
import { type Build, clamp, linha, modeloDe, type Tune } from "../../core";
import { aplicaClima, type E, engineSpec, nitroInicio, pressaoComb } from "../engine";
import { potencia, quadrado } from "../exact-math";
import { molde } from "../fractions";
import { iniciaBarraFwd } from "./front-bar";
import { caixaSim } from "./gearbox";
import { massaEixos } from "./mass";
import type { Aero, OpcoesSim, Sim, Susp } from "./record";
import { atitudeSusp, raspaPneu, suspDe } from "./suspension";
import { compostoDe, eixoLSim, muPneu } from "./tyre-grip";

declare module "../../core/records" {
  interface Tune {
    /** The water-to-air intercooler has no ice today. */
    semGelo?: boolean;
  }
}

/** Clutch capacity against the factory clutch. */
const EMB: Record<string, number> = { serie: 1, ref: 1.7, cer: 3, multi: 6 };
/** Factory clutches that hold more than their engine size tells. */
const EMB_SERIE: Record<string, { motor: string; nm: number }> = { marola: { motor: "mod5", nm: 320 } };
/** N·m that a diesel's factory clutch holds per N·m of its factory fuel quantity. */
const EMB_DIESEL = 1.2;
/** Drag area of the open parachute, m². */
const PARAQUEDAS: Record<string, number> = { nao: 0, simples: 1.7, duplo: 2.8 };

const comFracoes = molde<Sim>(["t60", "t100", "v100", "t201", "v201", "tFim", "vFim"]);

const RAD_POR_RPM = (2 * Math.PI) / 60;

/** Torque that the fitted clutch holds, N·m; `cond` is its condition in %. */
function capacidadeEmbreagem(id: string, b: Build, e: E, cond: number): number {
  const c = CARS[id];
  const grande = e.cil >= 6;
  let nm = e.diesel ? e.diesel.q * EMB_DIESEL : (grande ? 380 : 210) * potencia(e.vd / (grande ? 4.1 : 1.6), 0.3);
  const fabrica = linha(EMB_SERIE, modeloDe(id));
  if (fabrica?.motor === e.fam) nm = Math.max(nm, fabrica.nm);
  return nm * (linha(EMB, b.emb) ?? 1) * (c.embK ?? 1) * (0.7 + (0.3 * cond) / 100);
}

function aeroDe(c: Modelo, b: Build, opts: OpcoesSim): Aero | null {
  if (!c.aero || opts.semAero) return null;
  return {
    clT: c.aero.clT,
    clF: c.aero.clF,
    zoom: saidaDoEscape(b).fim === "zoomies" ? c.aero.zoom : 0,
    zoomT: c.aero.zoomT ?? 0.6,
  };
}

/** Inertia of the driven wheels with their share of the driveline, kg·m². */
const inerciaRodas = (med: Medida, awd: boolean): number =>
  1.4 *
  quadrado(med.diam / 600) *
  (0.7 + (0.3 * med.larg) / 220) *
  (med.aro >= 16 ? 1.08 : 1) *
  (awd ? AWD.inercia : 1);

/** Height in art px at which the wheelie bar of a rear-drive car holds the front. */
const alturaDaBarra = (b: Build, t: Tune): number => (b.barra === "ajustavel" ? 1.6 + 0.85 * (t.barraAlt ?? 5) : 3.2);

/**
 * A car at rest on the line. It keeps references to `b` and `t` and changes neither, but for the repair of a broken
 * tune.
 */
export function carSim(id: string, b: Build, t: Tune, opts: OpcoesSim = {}): Sim {
  limpaAcerto(id, b, t);
  const c = CARS[id];
  const e = engineSpec(id, b);
  if (t.semGelo) e.semGelo = true;
  const massa = massaEixos(id, b, t);
  const frente = clamp(massa.pf + atitudeSusp(c, b, t).dpf, 0.2, 0.85);
  const med = medDe(id, b, "T");
  aplicaClima(e, opts.clima ?? (opts.dens ? { dens: opts.dens } : null));

  const temp = opts.temp ?? (opts.burn ? 1 : 0.15);
  const mu = muPneu(b.pneu, med, t.psi, temp, opts.condPneu ?? 100, opts) * (1 - 0.015 * raspaPneu(c, b, t));
  const cx = caixaSim(id, b, t, e, opts);
  const rwd = c.kind === "rwd";
  const awd = ehAwd(b);
  const flancoF = clamp((med.flanco - 90) / 80, -0.6, 1);
  const susp: Susp = suspDe(c, b, t);
  susp.choque *= 1 - 0.5 * Math.max(0, flancoF);

  const s = {
    id,
    b,
    t,
    c,
    E: e,
    rwd,
    kCarga: ((massa.total * c.cg * susp.cg) / c.ent) * susp.k,
    cda: c.cda,
    mass: massa.total,
    frente,
    tire: compostoDe(b.pneu),
    mu,
    gears: cx.gears,
    final: t.final,
    clutchCap: capacidadeEmbreagem(id, b, e, opts.condEmb ?? 100),
    r: med.diam / 2000,
    med,
    flancoF,
    Iw: inerciaRodas(med, awd),
    awd,
    eta: 0.88 * (awd ? 1 - AWD.perda : 1) * cx.eta,
    cx,
    cxModo: "D",
    re: cx.re,
    susp,
    barra: rwd && !awd && (b.barra === "sim" || b.barra === "ajustavel"),
    barCap: alturaDaBarra(b, t),
    para: linha(PARAQUEDAS, b.para) ?? 0,
    tTroca: cx.troca,
    N0: massa.total * 9.81 * (awd ? 1 : rwd ? 1 - frente : frente),
    aero: aeroDe(c, b, opts),
    eixoL: eixoLSim(id, b, t, opts, temp),
    nos: nitroInicio(id, b, t, opts, e),
    risk: opts.risco ?? 0,
    riscoCx: opts.riscoCx ?? 0,
    pComb: pressaoComb(e, 0, 0),
  } as Sim;
  poeEmRepouso(s);
  comFracoes(s);
  iniciaBarraFwd(s, opts);
  return s;
}

/**
 * Every field that the step may write exists from the start, each stored by name: a record that grows while it runs,
 * or one big literal, would make every step several times slower.
 */
function poeEmRepouso(s: Sim): void {
  s.jogador = false;
  s.risco0 = 0;
  s.dist = 0;
  s.autoChute = false;
  s.chuteOn = false;
  s.livre = false;
  s.rolo = null;
  s.reboqueKg = 0;
  s.flare = false;
  s.launched = false;
  s.time = 0;

  s.x = 0;
  s.v = 0;
  s.a = 0;
  s.we = 900 * RAD_POR_RPM;
  s.ww = 0;
  s.gear = 0;
  s.clutch = 0;
  s.shifting = 0;
  s.slip = 0;
  s.sinceLaunch = 0;
  s.carga = 0;
  s.aeroT = 0;
  s.aeroF = 0;
  s.chute = 0;
  s.locked = false;
  s.Troda = 0;
  s.Fpneu = 0;

  s.boost = 0;
  s.pedalIn = 0;
  s.embIn = false;
  s.cargaMotor = 0;
  s.lastT = 0;
  s.lam = 1;
  s.duty = 0;
  s.ms = 0;
  s.adv = 0;
  s.malha = 0;
  s.knockNow = 0;
  s.comp = 1;
  s.lamAlvo = 0;
  s.pontoClima = 0;
  s.misfire = false;
  s.wgAbre = 0;
  s.icQ = 0;
  s.lenta = null;
  s.tLenta = 0;
  s.lentaEm = 0;
  s.pisoLenta = 0;

  // Rivals and predictions hold full pressure at once; the player's car builds it up.
  s.f2s = 1;
  s.c2s = false;
  s.vivo2s = false;
  s.em2s = false;
  s.em3s = false;
  s.seg2s = 0;
  s.estaloT = 0;
  s.corteInj = false;

  s.trocaDe = 0;
  s.trocaDur = 0;
  s.trocaEm = 0;
  s.trocaSem = "";
  s.trocaFogo = false;
  s.trocaEstalo = false;
  s.trocaCorteT = 0;
  s.cxa = null;
  s.gEf = 0;
  s.segPor = "";
  s.empurra = false;
  s.picoCx = 0;

  s.folgaComb = 1;
  s.reservSt = { g: 0, par: 0 };
  s.usoComb = 0;
  s.faltaReserv = false;
  s.reservFalhou = false;
  s.rNx = null;
  s.litros = 0;

  s.riscoBloco = 0;
  s.rBlw = 0;
  s.broke = null;
  s.quebrouCx = false;
  s.quebrouCorreia = false;
  s.faltouBomba = false;
  s.gasto = 0;
  s.patinou = 0;

  s.t60 = null;
  s.t100 = null;
  s.v100 = null;
  s.t201 = null;
  s.v201 = null;
  s.tFim = null;
  s.vFim = null;
  s.vmax = 0;

  s.smoke = 0;
  s.flame = 0;
  s.bov = 0;
  s.knockFlash = 0;
  s.leanFlash = 0;
  s.pobreBomba = 0;
  s.reservFlash = 0;
  s.noLimite = 0;
  s.pitch = 0;
  s.pitchV = 0;
  s.wheelAng = 0;
  s.frontAng = 0;
  s.zF = 0;
  s.zR = 0;
  s.zFv = 0;
  s.zRv = 0;
  s.wheelie = 0;
  s.whMax = 0;
  s.barHit = 0;

  s.egt = 180;
  s.egtMax = 180;
  s.egtFlash = 0;
  s.fumacaD = 0;
  s.riscoEgt = 0;

  s.emp = null;
  s.barraF = null;
  s.pn = null;
  s.term = null;
  s.cor = null;
  s.relatouNaN = false;
}
