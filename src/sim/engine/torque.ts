import { ganchos, type Tune } from "../../core";
import { clamp } from "../../core/numbers";
import { FAISCA } from "../../catalogue";
import { potencia } from "../exact-math";
import { airTorque } from "./air-torque";
import type { E } from "./engine";
import { calcoHidraulico, ganhoNm, gicIdeal, lamEquiv } from "./fuel";
import { capBombaAgora } from "./fuel-reservoir";
import { knockLimit, limiteFaisca, mbtAdv } from "./knock";
import { bandInterp, mapInterp, porMarcha } from "./map-grids";
import { ecuLeitura, pontoClimaModulo, pressaoColetor } from "./module";
import { recursosModulo } from "./module-kinds";
import type { Nos } from "./nitrous";
import { type MisturaNitro, misturaNitro } from "./nitrous-mix";
import { type LeituraTorque, novaLeitura, novaLeituraModulo } from "./reading";
import { perdaGrande } from "./superchargers";
import { FUEL } from "./tables";

// The model runs some 9,000 times a prediction: what it needs on the way stays in these records.
const ar = { base: Number.NaN, restr: Number.NaN, ve: Number.NaN };
const modulo = novaLeituraModulo();
const gicleur = { gic: Number.NaN, alim: "", fuel: FUEL.gas, lam: Number.NaN };

/** Friction torque, N·m. */
export const atritoMotor = (e: E, rpm: number): number => (4 + 0.0012 * rpm) * e.vd;

/** Lambda that the jets give: the main jet sets the level, the air corrector and the boost bend it. */
function lambdaCarburador(e: E, t: Tune, rpm: number, boost: number): number {
  if (t.gic !== gicleur.gic || e.alim !== gicleur.alim || e.fuel !== gicleur.fuel) {
    gicleur.gic = t.gic;
    gicleur.alim = e.alim;
    gicleur.fuel = e.fuel;
    gicleur.lam = potencia(gicIdeal(e) / Math.max(t.gic, 1), 1.6);
  }
  const corretor = ((t.ar || 180) - 180) * 0.0008;
  return gicleur.lam * (1 + 0.1 * boost) * (1 + (rpm - 4000) / 40000) * (1 + (corretor * (rpm - 4000)) / 1000);
}

/** Advance of a carburetted engine: the distributor's curve, or the module's ignition maps. */
function pontoCarburador(e: E, t: Tune, rpm: number, load: number, boost: number): number {
  if (e.ecu === "none") return t.ponto + Math.min((4.2 * rpm) / 1000, 20);
  return bandInterp(t.ignRpm, rpm) + mapInterp(t.ignMap, pressaoColetor(load, boost));
}

const fatorMistura = (lamE: number): number => {
  const d = lamE - 0.87;
  return clamp(1 - 1.9 * d * d - (lamE > 1.08 ? 3 * (lamE - 1.08) : 0), 0.2, 1.02);
};

const fatorPonto = (adv: number, mbt: number): number => {
  const d = adv - mbt;
  return 1 - (d > 0 ? 0.0009 : 0.0011) * d * d;
};

function fatorFaisca(e: E, rpm: number, boost: number): number {
  const limite = e.coils ? (FAISCA.limiteBobina ? limiteFaisca(e) : Number.POSITIVE_INFINITY) : 1.1;
  const k = boost > limite ? clamp(1 - FAISCA.queda * (boost - limite), 0.55, 1) : 1;
  return rpm > e.lim + 200 ? k * 0.3 : k;
}

/** Torque that the drive of a belt-driven supercharger takes, N·m. */
function perdaCompressor(e: E, base: number, boost: number): number {
  const T = e.turbo;
  if (!T?.perda) return 0;
  return base * T.perda * (T.grande ? perdaGrande(boost) : (0.08 + boost) / (1 + boost));
}

/**
 * What the engine gives at one speed (rpm), throttle fill (`load` 0..1) and boost (bar).
 *
 * `ponto2s` is the launch limiter's advance, `k2s` how far it has taken over; `gear` counts from 0, −1 is reverse;
 * `nos` is the nitrous kit while it fires. `saida` is a record of `novaLeitura()` to write into, for callers that read
 * it at once; always use the record returned: a diesel answers with its own.
 */
export function engineTorque(
  e: E,
  t: Tune,
  rpm: number,
  load: number,
  boost: number,
  ponto2s?: number | null,
  gear?: number | null,
  nos?: Nos | null,
  k2s?: number | null,
  saida: LeituraTorque = novaLeitura(),
): LeituraTorque {
  if (e.diesel && ganchos.torqueDiesel) return ganchos.torqueDiesel(e, t, rpm, load, boost);
  rpm = Math.max(rpm, 700);
  const { base, restr } = airTorque(e, rpm, boost, ar);

  const L = e.injecao ? ecuLeitura(e, t, rpm, load, boost, base, modulo) : null;
  let lam = L ? L.lam : lambdaCarburador(e, t, rpm, boost);
  let adv = L ? L.adv : pontoCarburador(e, t, rpm, load, boost);

  const pedido = ((base * rpm) / 7023) * (0.88 / lam) * e.fuel.mult * load;
  const bomba = capBombaAgora(e);
  let usoBomba = pedido / bomba;
  let faltaBomba = pedido > bomba;
  if (faltaBomba) lam *= usoBomba;

  const rec = recursosModulo(e.ecu);
  const pontoClima = pontoClimaModulo(e, t, rec);
  if (rec?.ignGear && gear != null && gear >= 0) adv += porMarcha(t.ignGear, gear);
  adv += pontoClima;
  if (ponto2s != null) adv = k2s == null || k2s >= 1 ? ponto2s : adv + (ponto2s - adv) * Math.max(0, k2s);

  let nx: MisturaNitro | null = null;
  let baseT = base;
  let boostK = boost;
  let lamMotor = lam;
  if (nos && nos.ativo > 0) {
    nx = misturaNitro(e, t, rpm, load, base, lam, L, nos, saida.nx ?? undefined);
    lamMotor = nx.lamMotor;
    faltaBomba ||= nx.faltaBomba;
    adv -= nx.retardo;
    usoBomba = Math.max(usoBomba, nx.usoBomba);
    baseT += nx.baseN;
    boostK += nx.bEq;
    lam = baseT / (base / lamMotor + nx.baseN / nx.lamN);
  }

  const lamE = lamEquiv(e, lam);
  const mbt = mbtAdv(rpm, boostK, e);
  const limite = knockLimit(e, rpm, boostK, lam);
  const faisca = fatorFaisca(e, rpm, boost);
  const perdaComp = perdaCompressor(e, base, boost);
  const queima = baseT * ganhoNm(e, lamE) * fatorMistura(lamE) * clamp(fatorPonto(adv, mbt), 0.4, 1) * faisca * load;
  const T = Math.max(0, queima - perdaComp) - atritoMotor(e, rpm);

  saida.T = T > 0 ? T * e.kAcess : T;
  saida.lam = lam;
  saida.lamMotor = lamMotor;
  saida.adv = adv;
  saida.advEff = Math.min(adv, mbt + 6);
  saida.knockLim = limite;
  saida.mbt = mbt;
  saida.knock = Math.max(0, adv - limite) * load;
  saida.lean = load * Math.max(0, lamE - (boostK > 0.25 ? 0.92 : 1.02) + (nx ? 0.06 : 0));
  saida.misfire = faisca < 0.99;
  saida.restr = restr;
  saida.duty = L ? L.duty : 0;
  saida.ms = L ? L.ms : 0;
  saida.malha = L ? L.malha : 0;
  saida.comp = L ? L.comp : 1;
  saida.alvo = L ? L.alvo : null;
  saida.vtec = e.vtec !== null && rpm >= e.vtec.rpm;
  saida.pontoClima = pontoClima;
  saida.faltaBomba = faltaBomba;
  saida.usoBomba = usoBomba;
  saida.perdaComp = perdaComp;
  saida.calco = calcoHidraulico(e, rpm, load, lamE);
  saida.nx = nx;
  return saida;
}
