import { preparaTermo } from "../../powertrain";
import { buildOf, tuneOf, condDe, riscoInicial, iniciaEmpinada, iniciaPneu } from "../../save";
import { ganchos, type Race, S } from "../../core";
import { Plataforma } from "../../platform";
import { carSim, climaDoDia, ligaLenta, type Sim, zera2s } from "../../sim";
import type { SaidaLivre } from "./free-drive-record";
import { gastaLivre } from "./free-drive-wear";
import { medicaoNova } from "../hud/gps-meter";
import { keys } from "../input";

/** Start on the avenue, and the lowest position there, m. */
export const LIVRE_X0 = 240;
/** Below this the car stands, m/s. */
export const LIVRE_PARADO = 0.25;
/** s in which the clutch bites. */
const ENGATE = 0.09;

/** What goes on through a stop. */
const SEGUE = [
  "wheelAng",
  "frontAng",
  "we",
  "boost",
  "cargaMotor",
  "pitch",
  "pitchV",
  "zF",
  "zR",
  "zFv",
  "zRv",
] as const satisfies readonly (keyof Sim)[];

/** The car of the outing with its parts, wear and settings as they are now; its tune is the car's own record. */
export function simLivre(R: Race): Sim {
  const car = S.cur;
  const clima = R.clima ?? climaDoDia(S.dia);
  const temp = S.temp[car] ?? 0;
  const s = carSim(car, buildOf(car), tuneOf(car), {
    local: "rua",
    temp,
    condPneu: condDe(car, "pneu"),
    condEmb: condDe(car, "emb"),
    risco: riscoInicial(car),
    dens: clima.dens,
    clima,
    preparo: clima.molhado,
  });
  preparaTermo(car);
  s.jogador = true;
  s.livre = true;
  s.risco0 = s.risk;
  zera2s(s);
  ligaLenta(s);
  iniciaEmpinada(s, car);
  const pn = iniciaPneu(s, car, { local: "rua", temp, semFuro: true });
  const furo = R.livre?.furo;
  if (pn && furo && !pn[furo.eixo].furado && !pn[furo.eixo].estourado) pn.furoEm = furo;
  s.dist = -1;
  if (R.rebocando) s.reboqueKg = R.rebocando.kg;
  return s;
}

function comecaTrecho({ s, livre }: Race): void {
  livre!.trecho = { x0: s.x, r0: s.risk, pat0: s.patinou, gas0: s.gasto };
}

const zeraLog = (R: Race, logT: number): void => {
  Object.assign(R, { log: [], trocas: [], logT, picoBoost: 0, picoDuty: 0, slipMax: 0, lamMax: 0 });
};

/** Stands the car at the meter, ready for the next launch. */
export function armarLivre(R: Race, x = R.s.x): void {
  const antes = R.s;
  const s = simLivre(R);
  for (const k of SEGUE) if (Number.isFinite(antes[k])) s[k] = antes[k];
  Object.assign(s, { x, gear: antes.gear < 0 ? -1 : 0, launched: false, clutch: 0, time: 0, v: 0, ww: 0, a: 0 });
  // The save keeps a rounded figure: many short stretches would wear nothing.
  s.cor = antes.cor;
  R.s = s;
  Object.assign(R.livre!, { parado: true, tParado: 0, segurou: keys.clutch, revT: 0, med: null, dump: ENGATE });
  comecaTrecho(R);
}

/** The clutch bites in `dump` s: a new launch, a new measurement. */
export function largaLivre(R: Race, dump = ENGATE): void {
  const { s } = R;
  Object.assign(R.livre!, { parado: false, segurou: false, dump, tParado: 0, med: medicaoNova(s.x) });
  s.launched = true;
  s.sinceLaunch = 0;
  s.time = 0;
  zeraLog(R, -1);
  Plataforma.vibra("leve");
}

/** A car that still rolls drives on; the meter waits for its next stop. */
export function segueAndando(R: Race): void {
  Object.assign(R.livre!, { parado: false, med: null, tParado: 0 });
  comecaTrecho(R);
  zeraLog(R, R.s.time);
}

/** Keeps the launch that ends here: its times, and its datalog when there is one. */
export function fechaSaidaLivre(R: Race): void {
  const L = R.livre;
  if (!L) return;
  if (L.med && L.med.t0 !== null) L.ultMed = L.med;
  L.med = null;
  if (R.log.length <= 5) return;
  const { s, log, trocas, picoBoost, picoDuty, slipMax } = R;
  L.ultimo = { s, log, trocas, picoBoost, picoDuty, slipMax } satisfies SaidaLivre;
}

/** The car came to a stop. */
export function pararLivre(R: Race): void {
  fechaSaidaLivre(R);
  gastaLivre(R);
  armarLivre(R);
  ganchos.somUi?.("mover");
}
