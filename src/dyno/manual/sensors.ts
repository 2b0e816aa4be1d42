import { clamp } from "../../core";
import { condDe } from "../../save";
import { pressaoComb, RPM_POR_RAD } from "../../sim";
import { dinoFala } from "./operator";
import { type DinoMan, gira } from "./run-record";

/** Engine speed above which oil pressure matters, rpm, and the pressures that warn and that harm, bar. */
const GIRO_OLEO = 2500;
const OLEO_AVISA = 1.8;
const OLEO_FUNDE = 1.4;
const AGUA_AVISA = 104;

/** Heat that the running engine gives off; a launch limiter burns in the exhaust what makes no power. */
const calorDoMotor = ({ s, t }: DinoMan, rpm: number, carga: number): number =>
  carga * clamp(rpm / Math.max(3000, t.limiter), 0, 1.1) * (s.em2s || s.em3s ? 1.6 : 1) + 0.06;

/** What knock and lean mixture add. A diesel always runs lean. */
const calorDoMau = ({ s, E }: DinoMan, carga: number): number =>
  carga > 0.5 ? (s.knockNow > 0.3 ? 0.4 : 0) + (s.lam > 1 && !E.diesel ? 0.5 : 0) : 0;

function passoAgua(D: DinoMan, dt: number, calor: number): void {
  const { sens, E, arref } = D;
  // The player's own cooling writes the engine's temperature by itself, in every step.
  const propria = !D.cliente;
  const base = propria ? E.tMotor - 2 : D.termostato;
  const foge = gira(D) ? 0 : 0.02 * Math.max(0, sens.tAgua - E.tAr);
  sens.tAgua += (1.7 * calor * (E.calor || 1) - 0.065 * arref.k * Math.max(0, sens.tAgua - base) - foge) * dt;
  E.tMotor = sens.tAgua;
}

function pressaoDoOleo({ id, cliente, sens }: DinoMan, rpm: number): number {
  const bloco = cliente ? 1 : 0.55 + (0.45 * condDe(id, "bloco")) / 100;
  return clamp(1.2 + (0.72 * rpm) / 1000, 0, 6.2) * bloco * clamp(1 - 0.025 * (sens.tOleo - 108), 0.35, 1.05);
}

function arrisca(D: DinoMan, dt: number, rpm: number): void {
  const { s, sens, E, arref } = D;
  const fragil = Math.max(0.5, E.fragil);
  if (sens.tAgua > arref.ferve) {
    const risco = dt * (sens.tAgua - arref.ferve) * 2.2 * fragil;
    s.risk += risco;
    D.riscoCalor += risco;
  }
  if (rpm > GIRO_OLEO && sens.pOleo < OLEO_FUNDE) {
    const risco = dt * (OLEO_FUNDE - sens.pOleo) * 28 * fragil;
    s.risk += risco;
    D.riscoOleo += risco;
  }
}

/** What the operator sees on the gauges. */
function avisa({ s, sens }: DinoMan, rpm: number, carga: number): void {
  if (s.knockNow > 0.3 && carga > 0.5) dinoFala("detona");
  else if (s.leanFlash > 0 && carga > 0.5) dinoFala("pobre");
  if (sens.tAgua > AGUA_AVISA) dinoFala("quente");
  if (rpm > GIRO_OLEO && sens.pOleo < OLEO_AVISA) dinoFala("oleo");
}

/** One step of the dyno's own sensors. */
export function sensoresDino(D: DinoMan, dt: number): void {
  const { s, sens, E, arref } = D;
  const vivo = gira(D);
  const rpm = vivo ? s.we * RPM_POR_RAD : 0;
  const carga = vivo ? clamp(s.cargaMotor, 0, 1) : 0;
  const q = vivo ? calorDoMotor(D, rpm, carga) : 0;
  passoAgua(D, dt, vivo ? q + calorDoMau(D, carga) : 0);
  sens.tOleo += (sens.tAgua + 6 + 12 * q + arref.oleo - sens.tOleo) * (1 - Math.exp(-dt / 14));
  const sopro = Math.max(0, s.boost) * (E.ic ? 9 : 24);
  sens.tAr += (E.tAr + 6 + sopro - sens.tAr) * (1 - Math.exp(-2.4 * dt));
  sens.pOleo = vivo ? pressaoDoOleo(D, rpm) : 0;
  sens.pComb = D.ligado ? (vivo ? (s.pComb ?? pressaoComb(E, 0, 0)) : pressaoComb(E, 0, 0)) : 0;
  if (!vivo) return;
  arrisca(D, dt, rpm);
  avisa(D, rpm, carga);
}
