import { nitroAoInstalar } from "../../powertrain";
import { alimInj, compNoBuild, ehAwd, ehTubular, finalDe, icCarro, normSaida, turboNoBuild } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { ajustaColetorEsc, CATS_MAPA, mudaCorte } from "../../save";
import {
  ajustaPoliaSuper,
  burn3Padrao,
  compostoDe,
  corteSeguro,
  type E,
  ecuAceita3Step,
  engineSpec,
  largadaTurbo,
  mapaBase,
  preStageIdeal,
  reservServe,
  tem3Step,
  WG_VOLTAS,
} from "../../sim";
import { espelhaKit } from "../inspection/safety-kits";
import { medProMod } from "../panels/pro-mod";
import { ganhaJatos, recalibra } from "./carry-setup";
import { pecasDe } from "./fit-question";

/** What became of the player's setting: a fresh base map, the maps or the carburettor carried over, or nothing. */
export type Acerto = "base" | "mapa" | "carb" | null;

/** `simula`: only the given build and tune change. The rest tells what happened. */
export interface OpcoesAplica {
  simula?: boolean;
  coletorEscTroca?: { de: string; para: string };
  /** Launch rpm raised for a turbo, and the one found for a 3-step. */
  largadaNova?: number;
  preStage?: number;
}

/** A fitting in progress: the build before and after, and the tune that follows it. */
interface Montagem {
  car: string;
  antes: Build;
  b: Build;
  t: Tune;
  cat: string;
  id: string;
  o: OpcoesAplica;
}

const MOTOR = ["bloco", "comando", "cabecote", "internos"];
const MOTOR_DIESEL = ["bomba", "modDiesel"];

function seguemOTurbo({ car, antes, b, t, cat, o }: Montagem): void {
  if (cat !== "turbo") return;
  const troca = ajustaColetorEsc(car, b, { estoque: true });
  if (troca) o.coletorEscTroca = troca;
  if (b.turbo !== "none" && !compNoBuild(b) && (t.parafuso || 0) > WG_VOLTAS) t.parafuso = WG_VOLTAS;
  ajustaPoliaSuper(b, t, antes);
}

/** The car's own intercooler waits with it for the next turbo. */
function segueOIntercooler({ car, antes, b }: Montagem): void {
  if (b.turbo === "none") b.ic = "none";
  else if (antes.turbo === "none" && b.ic === "none" && icCarro(car).fabrica) b.ic = "fabrica";
}

/** Parts that can't stay beside the new one. */
function seguemAPeca(m: Montagem): void {
  const { car, b, cat, id } = m;
  if (cat === "alim") {
    if (!alimInj(id)) b.bicos = "nenhum";
    else if (!b.bicos || b.bicos === "nenhum") b.bicos = "b24";
  }
  if (cat === "ecu" && !ecuAceita3Step(id)) b.step3 = "nao";
  if (cat === "bomba" && !reservServe(b.reserv, b)) b.reserv = "serie";
  if (cat === "turbo" && !turboNoBuild(b)) b.wgSaida = "junto";
  if (cat === "turbo") segueOIntercooler(m);
  if (cat === "nitro" && id === "nao") b.aqNitro = "nao";
  if (cat === "tracao" && ehAwd(b) && b.pneuL === "magrela") delete b.pneuL;
  if (cat !== "chassi") return;
  if (ehTubular(b)) b.gaiola = "b";
  if (id !== "promod") return;
  b.fibra = "frente";
  if (b.pneu === "slick") b.medT = medProMod(car, b);
}

function regula3Step({ car, antes, b, t, cat, id, o }: Montagem): void {
  if (cat !== "step3" || id === "nao" || id === antes.step3) return;
  t.burn3 = burn3Padrao(engineSpec(car, b), t);
  if (!o.simula) o.preStage = t.largada = preStageIdeal(car, b, t);
}

/** A new engine part never turns the belt faster than it takes; a stronger belt frees what the old one held back. */
function acertaCorte({ car, antes, b, t, cat }: Montagem, e: E): void {
  const doMotor = MOTOR.includes(cat) || (!!e.diesel && MOTOR_DIESEL.includes(cat));
  const presoNaVelha = cat === "correia" && t.limiter < e.lim && t.limiter === corteSeguro(car, antes, e.lim);
  if (!doMotor && !presoNaVelha) return;
  mudaCorte(t, corteSeguro(car, b, e.lim));
  t.shift = t.limiter - 300;
}

function seguemOMotor(m: Montagem, e: E): void {
  const { car, b, t, cat } = m;
  acertaCorte(m, e);
  if (cat === "pneu") t.psi = compostoDe(b.pneu).ideal + 4;
  if (cat === "dif") t.final = finalDe(car, b);
  largaComTurbo(m, e);
}

/** Without a 2-step the engine has to bring the turbo up by itself. */
function largaComTurbo({ b, t, cat, o }: Montagem, e: E): void {
  const pede = e.diesel ? null : largadaTurbo(e, t);
  if (!pede || cat === "step3" || tem3Step(b) || (t.largada || 0) >= pede - 150) return;
  t.largada = pede;
  if (!o.simula && ecuAceita3Step(b.ecu)) o.largadaNova = pede;
}

function levaAcerto({ car, antes, b, t, cat, o }: Montagem): Acerto {
  const primeiroModulo = cat === "ecu" && (antes.ecu || "none") === "none" && b.ecu !== "none";
  if (primeiroModulo || (alimInj(b.alim) && !alimInj(antes.alim))) {
    mapaBase(car, b, t);
    if (!o.simula && !alimInj(b.alim)) ganhaJatos(t);
    return "base";
  }
  return cat === "ecu" || CATS_MAPA.includes(cat) ? recalibra(car, antes, b, t, o) : null;
}

/** Writes one part into a build and its tune, with all that follows from it. */
export function aplicaPeca(car: string, b: Build, t: Tune, cat: string, id: string, o: OpcoesAplica = {}): Acerto {
  const m: Montagem = { car, antes: { ...b }, b, t, cat, id, o };
  pecasDe(b)[cat] = id;
  if (cat === "kitSeg") espelhaKit(b);
  seguemOTurbo(m);
  seguemAPeca(m);
  nitroAoInstalar(car, b, t, cat, id, m.antes, o);
  regula3Step(m);
  seguemOMotor(m, engineSpec(car, b));
  const acerto = levaAcerto(m);
  // An exit that the car no longer carries comes off where its build is next read, and is kept.
  if (o.simula) normSaida(car, b);
  if (cat === "turbo" && tem3Step(b) && !o.simula) o.preStage = t.largada = preStageIdeal(car, b, t);
  return acerto;
}
