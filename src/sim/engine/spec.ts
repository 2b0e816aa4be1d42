/*
 * Turns a car's id and build into the engine record that the simulation reads. `engineSpec` first
 * resolves the chosen parts against their tables, falling back to a standard part where an id is
 * unknown, and lays the record out for standard air. Later steps then scale its turbo and cam in
 * place, for the intercooler, the exhaust, the header and the cam pulley, before the cam switch is
 * derived from the result. A diesel family hands the finished record on to its own model.
 */
import { kAcessorios } from "./cooling-parts";
import { especDiesel } from "../diesel/diesel-engine";
import { type Build, clamp, linha } from "../../core";
import {
  ampDoBuild,
  BLOCOS,
  type Bloco,
  bombaDoKit,
  capBomba,
  coletorEscDe,
  type Familia,
  famDe,
  icTipo,
  motorDeFam,
  part,
  saidaDoEscape,
  temIC,
  nivelDoModulo,
} from "../../catalogue";
import { molde } from "../fractions";
import { comandoDe, VTEC_MIN } from "./cam-phasing";
import type { E, TrocaComando } from "./engine";
import { aplicaClima } from "./engine-climate";
import { COLETORES_ESC, coletorSintonizado } from "./exhaust-header";
import { capIcFabrica } from "./factory-intercooler";
import { SPRING, TURBOS } from "./forced-induction";
import { TEMPO_MORTO } from "./fuel";
import { RESERV_BOMBAS_COMP, RESERV_ORDEM } from "./fuel-reservoir";
import { tem3Step } from "./launch-limiters";
import { combDoBuild } from "./nitromethane";
import { ALIM, CABECOTES, CAMS } from "./tables";

const comFracoes = molde<E>();

/** By strength of the internals (stock, forged, billet): how fast harm adds up, and the torque they take. */
const FRAGIL = [1, 0.55, 0.32];
const FORCA = [1, 1.7, 2.6];

function forcaInternos(b: Build): 0 | 1 | 2 {
  // Exactly one digit has to follow the name: `billet4` gives 2, and an id that fits neither
  // pattern counts as stock.
  if (/^billet\d$/.test(b.internos)) return 2;
  return /^forj\d$/.test(b.internos) ? 1 : 0;
}

function blocoDe(b: Build, fam: string, M: Familia): Bloco {
  const bloco = linha(BLOCOS, b.bloco);
  // A block that names a family fits that family alone; for any other engine the family's standard
  // block steps in.
  return bloco && (!bloco.fam || bloco.fam === fam) ? bloco : BLOCOS[M.blocoPadrao];
}

function alimDe(b: Build): string {
  if (b.alim === "itb6" || b.alim === "itb8") return "itb";
  return linha(ALIM, b.alim) ? b.alim : "carb";
}

/** Fitted injectors, and those that the maps are written for: a carburetted engine borrows the factory's. */
function bicosDe(b: Build, alim: string) {
  const fabrica = part("bicos", "b24");
  if (alim !== "inj" && alim !== "itb") return { bicos: undefined, doMapa: fabrica };
  const id = b.bicos === "b16x160" ? "b720" : b.bicos;
  // `nenhum` and unknown ids end at b24, so an injected engine is not left without injectors. The
  // carburetted one above has none fitted, which makes its `nBicos` 0.
  const bicos = (id !== "nenhum" ? part("bicos", id) : undefined) ?? fabrica;
  return { bicos, doMapa: bicos };
}

/** Seconds in which the manifold follows the throttle: the compressor's piping makes it slower. */
function tempoAdmissao(alim: string, b: Build): number {
  const T = linha(TURBOS, b.turbo);
  const cano = !T ? 1 : !T.mec ? 1.7 : T.tipo === "centr" ? 1.4 : 1.15;
  return ALIM[alim].tau * cano;
}

/** A short exhaust lets the turbine answer sooner and the cylinders breathe. */
function escapeCurto(e: E): void {
  if (!e.escCurto) return;
  if (e.turbo) {
    e.turbo.tau *= e.escAberto ? 0.88 : 0.9;
    e.cam.ve *= e.escAberto ? 1.019 : 1.015;
  } else {
    e.cam.ve *= e.escAberto ? 1.011 : 1.008;
  }
}

function coletorDeEscape(e: E, id: string, b: Build): void {
  e.coletorEsc = coletorEscDe(id, b);
  const tipo = part("coletorEsc", e.coletorEsc)?.tipo;
  // A tuned header counts only without forced induction; with it, the type `tub` alone changes
  // anything.
  if (!e.turbo) {
    e.escC = coletorSintonizado(tipo) ?? null;
  } else if (tipo === "tub") {
    const c = COLETORES_ESC.tub;
    e.turbo.s0 *= c.s0;
    e.turbo.tau *= c.tau;
    e.turbo.cap *= c.cap;
    e.cam.ve *= c.ve;
  }
}

function comandoAjustado(e: E): void {
  if (!e.cmd.ativo) return;
  e.cam.pk += e.cmd.dPk;
  e.cam.w *= e.cmd.wF;
  e.cam.ve *= e.cmd.veF;
  // The spool speed moves with the torque peak: a shift of −240 rpm gives a factor of 0.98. A
  // belt-driven supercharger has no turbine to spool.
  if (e.turbo && !e.turbo.mec) e.turbo.s0 *= 1 + e.cmd.dPk / 12000;
}

function trocaComando(e: E, b: Build, limComando: number): TrocaComando | null {
  const v = e.M.vtec;
  if (!v) return null;
  // The switch point rises by 0.6 of what the cam adds to the limiter: 500 rpm more there, 300 rpm
  // later here.
  const fab = v.rpm + Math.round(0.6 * limComando);
  // Without a module, or with no rpm set, the factory point stays. A chosen one is rounded to
  // hundreds before the clamp, so 5240 becomes 5200 if the range allows it.
  const rpm = b.vtecRpm && e.ecu !== "none" ? clamp(Math.round(b.vtecRpm / 100) * 100, VTEC_MIN, e.lim) : fab;
  return { rpm, fab, baixo: { pk: e.cam.pk - v.dPk, w: e.cam.w * v.wB, ve: e.cam.ve * v.veB } };
}

/** The engine that a build makes of a car, in standard air. */
export function engineSpec(id: string, b: Build): E {
  const fam = famDe(id, b);
  const M = motorDeFam(fam);
  const bloco = blocoDe(b, fam, M);
  const cam0 = linha(CAMS, b.comando) ?? CAMS.serie;
  const cab = linha(CABECOTES, b.cabecote) ?? CABECOTES.serie;
  const internos = forcaInternos(b);
  const alim = alimDe(b);
  const { bicos, doMapa } = bicosDe(b, alim);
  const T = linha(TURBOS, b.turbo);
  const bomba = part("bomba", b.bomba) ? b.bomba : bombaDoKit(b, M.cil);
  const ecu = b.ecu || "none";

  // `turbo` and `cam` are new objects because the steps below multiply them in place; on a shared
  // table row the factors would pile up from call to call. `escC` and `vtec` stay null unless
  // their step finds something to fill in.
  const e: E = comFracoes({
    fam,
    M,
    cil: M.cil,
    vd: bloco.vd,
    lim: bloco.lim + cam0.lim + cab.lim + (internos === 2 ? 200 : 0),
    cam: { pk: cam0.pk + M.pkShift, w: cam0.w * (M.wF ?? 1), ve: cam0.ve * cab.ve * M.veF, lim: cam0.lim },
    cab,
    turbo: T ? { ...T } : null,
    spring: T?.mec ? T.bar : (linha(SPRING, b.wg) ?? 0.4),
    ic: temIC(b),
    icT: icTipo(b),
    icFab: b.ic === "fabrica" ? capIcFabrica(id) : 0,
    fuel: combDoBuild(b),
    bombaCap: capBomba(part("bomba", bomba), M.cil),
    bomba,
    reserv: RESERV_ORDEM.includes(b.reserv) ? b.reserv : "serie",
    reservConta: !RESERV_BOMBAS_COMP.includes(bomba),
    folga: 1,
    vazao: (doMapa?.lbh ?? 24) * (doMapa?.n ?? 1),
    nBicos: (bicos?.n ?? 0) * M.cil,
    bicoLbh: bicos?.lbh ?? 0,
    bicoN: bicos?.n ?? 0,
    tMorto: doMapa?.tm ?? TEMPO_MORTO,
    forjado: internos > 0,
    fragil: FRAGIL[internos] * (bloco.racing ? 0.8 : 1),
    forca: Math.round(M.forca * FORCA[internos] * (bloco.racing ? 1.4 : 1) * (bloco.forcaF ?? 1)),
    calor: M.calor,
    alim,
    alimCap: ALIM[alim].cap * cab.vaz * M.vazF,
    ecu,
    modulo: nivelDoModulo(ecu),
    injecao: ecu !== "none" && (alim === "inj" || alim === "itb"),
    coils: b.ign === "bobinas",
    amp: ampDoBuild(b, M.cil),
    step3: tem3Step(b),
    inertia: M.inercia * (b.volante === "leve" ? 0.68 : 1),
    admTau: tempoAdmissao(alim, b),
    escCurto: !!saidaDoEscape(b).solta,
    escAberto: saidaDoEscape(b).solta === "aberto",
    kAcess: kAcessorios(id, b),
    tAr: 22,
    pressao: 1013,
    umid: 50,
    dens: 1,
    tMotor: 88,
    coletorEsc: "original",
    escC: null,
    cmd: comandoDe(id, b, M),
    vtec: null,
    diesel: null,
    semGelo: false,
    icQuente: 0,
  });
  aplicaClima(e, null);
  if (e.turbo) e.turbo.tau *= e.icT.resp;
  escapeCurto(e);
  coletorDeEscape(e, id, b);
  // Has to run before `trocaComando`, which works out the low cam profile from `e.cam` as it
  // stands then; swapped, the low profile would miss the pulley's shift.
  comandoAjustado(e);
  e.vtec = trocaComando(e, b, cam0.lim);
  // For a diesel the caller gets what `especDiesel` returns, so a step added for both kinds of
  // engine belongs above this line.
  return M.diesel ? especDiesel(e, id, b, M) : e;
}
