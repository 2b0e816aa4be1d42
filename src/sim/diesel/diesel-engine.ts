import { type Familia, MOTORES, motorDo, part } from "../../catalogue";
import { arredonda, type Build, clamp, type Tune } from "../../core";
import type { E } from "../engine/engine";

/** The diesel model; °C, N·m, bar, seconds and rpm. */
export const DIESEL = {
  /** Torque against the spark engine's for the same air: lambda = air torque × this ÷ fuel. */
  ar: 1.6,
  /** Lambda under which fuel is left over: black smoke. */
  lamFumaca: 1.45,
  /** Richest lambda that the smoke limiter lets through at the factory's quantity, and from `pisoFolga` above it. */
  pisoFabrica: 1.3,
  pisoAberto: 1,
  pisoFolga: 0.3,
  /** Share of the fuel that burns at lambda 1. */
  queimaRica: 0.8,
  egtBase: 110,
  egtK: 770,
  egtTau: 0.6,
  /** Risk per second and °C over what the pistons take; the instruments warn so much earlier. */
  risco: 0.3,
  aviso: 40,
  corteMax: 5500,
  /** Share of the rev limit in which the governor closes the fuel. */
  regulador: 0.05,
  /** Torque lost 1600 rpm above the speed that combustion keeps up with. */
  giroQueda: 0.22,
  debMin: 60,
  debPasso: 5,
  /** Turns of the wastegate screw. */
  wgMax: 12,
  /** Read-outs look at the speeds from this share of the limit on. */
  giroLeitura: 0.5,
  avGanho: 0.012,
  avQuad: 0.0012,
  avEgt: 9,
  avPressao: 0.03,
  /** °C per bar without an intercooler. */
  semIc: 25,
  /** By strength of the internals: stock, forged, billet. */
  forcaInternos: [1, 1.7, 2.6],
  fragilInternos: [1, 0.55, 0.32],
  giroInternos: [0, 300, 500],
};

export const famDiesel = (fam: string): boolean => Object.hasOwn(MOTORES, fam) && !!MOTORES[fam].diesel;

export const ehDiesel = (id: string, b?: Build | null): boolean => !!b && !!motorDo(id, b).diesel;

type Injecao = "rail" | "mec";

/** What pump and injectors deliver against the factory's, and the rpm that they add. */
function doSistema(b: Build, inj: Injecao) {
  const bomba = part("bomba", b.bomba);
  const bicos = part("bicos", b.bicos);
  const dz = bomba?.diesel && bomba.dz?.[0] === inj ? bomba.dz : null;
  const [, vezesBomba, giroBomba] = dz ?? [inj, inj === "rail" ? 1.25 : 1.15, 0];
  const [vezesBicos, giroBicos] = (bicos?.diesel && bicos.dz) || [1.2, 0];
  return { maxPecas: Math.min(vezesBomba, vezesBicos), giroBomba, giroBicos };
}

function avancoDoBuild(b: Build, inj: Injecao, regulavel: boolean): [min: number, max: number] {
  const av = inj === "mec" ? part("avanco", b.avanco)?.av : undefined;
  return av ?? (regulavel ? [-2, 8] : [0, 0]);
}

/** Turns the spark engine of a diesel family into what it is. */
export function especDiesel(e: E, _id: string, b: Build, M: Familia): E {
  const dz = M.diesel!;
  const { maxPecas, giroBomba, giroBicos } = doSistema(b, dz.inj);
  const modulo = dz.inj === "rail" ? part("modDiesel", b.modDiesel) : undefined;
  const [mdMax, mdBar, mdAvanco, mdGiro, twostep] = modulo?.md ?? [1, 0, false, 0, false];
  const internos = part("internos", b.internos);
  const forte = b.internos === "dbillet" ? 2 : internos?.diesel ? 1 : 0;
  const [avMin, avMax] = avancoDoBuild(b, dz.inj, mdAvanco);
  e.diesel = {
    inj: dz.inj,
    q: dz.q,
    max: dz.inj === "rail" ? Math.min(maxPecas, mdMax) : maxPecas,
    maxPecas,
    rpmBom: dz.rpmBom + giroBicos,
    egtLim: (internos?.diesel && internos.egt) || dz.egt || 750,
    avMin,
    avMax,
    am: part("aguaMet", b.aguaMet)?.am ?? null,
    twostep: !!twostep,
    md: modulo?.md ? modulo.id : null,
    forte,
  };
  e.injecao = false;
  e.coils = true;
  e.step3 = false;
  e.ecu = "none";
  e.forjado = forte > 0;
  e.fragil = DIESEL.fragilInternos[forte];
  e.forca = Math.round(M.forca * DIESEL.forcaInternos[forte]);
  e.lim = Math.min(DIESEL.corteMax, e.lim + giroBomba + mdGiro + DIESEL.giroInternos[forte]);
  if (e.turbo && !e.turbo.mec) e.spring += mdBar;
  e.admTau = e.turbo ? 0.03 : 0.02;
  return e;
}

/** Fuel quantity in force; 1 = factory. */
export function debitoDe(e: E, t: Tune): number {
  const minimo = DIESEL.debMin / 100;
  return clamp((t.debito || 100) / 100, minimo, Math.max(minimo, e.diesel?.max ?? 1));
}

/** Injection advance in force, degrees. */
export function avancoDe(e: E, t: Tune): number {
  const { avMin, avMax } = e.diesel!;
  return avMin === avMax ? avMin : clamp(Math.round(t.avancoD || 0), avMin, avMax);
}

/** Highest quantity that can be set, in steps of 5 %. */
export const debitoMax = (e: E): number =>
  Math.floor(arredonda(e.diesel!.max * 100) / DIESEL.debPasso) * DIESEL.debPasso;
