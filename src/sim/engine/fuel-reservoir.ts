import { type Build, linha } from "../../core";
import { tr } from "../../i18n/translator";
import { clamp, smooth } from "../../core/numbers";
import { bombaDoKit, part } from "../../catalogue";
import type { Sim } from "../car/record";
import type { Passo } from "../car/working";
import { atraso, novoAtraso } from "../step-math";
import type { E } from "./engine";

/** Fuel reservoirs in rising order. */
export const RESERV_ORDEM = ["serie", "cash", "surge", "surge2"];

export const RESERV_NOMES: Record<string, string> = {
  serie: "tanque de série",
  cash: "cash tank",
  surge: "surge tank",
  surge2: "surge tank duplo",
};

/** Pumps with a cell of their own: the reservoir does not matter. */
export const RESERV_BOMBAS_COMP = ["mec", "eng", "promod", "dragster"];

/** Flow of a reservoir that nothing holds back, cv of petrol. */
export const RESERV_TOPO = 800;

interface Reservatorio {
  /** [g, flow in cv of petrol], rising g. */
  pontos: [g: number, vazao: number][];
  /** Seconds in which the fuel leaves the pickup, and comes back. */
  esvazia: number;
  enche: number;
}

/** Reservoirs that run dry under acceleration; the surge tanks don't. */
export const RESERV_FISICA: Record<string, Reservatorio> = {
  serie: {
    pontos: [
      [0.85, RESERV_TOPO],
      [0.97, 210],
      [1.4, 200],
      [1.9, 60],
    ],
    esvazia: 0.2,
    enche: 0.35,
  },
  cash: {
    pontos: [
      [1, RESERV_TOPO],
      [1.25, 450],
      [2, 450],
      [2.6, 240],
    ],
    esvazia: 0.3,
    enche: 0.3,
  },
};

/** g added per px of front lift. */
export const RESERV_EMPINA = 0.05;
/** Share of a twin set's flow that its second pump loses once it starves. */
export const RESERV_PARALELO = 0.2;
/** Range of g over which that pump starves, and how quickly (s). */
export const RESERV_PAR_G = [0.45, 1.05];
export const RESERV_PAR_TAU = 0.25;

/** Slosh: the g that the fuel at the pickup feels, and how far one pump of a twin set has starved. */
export interface EstadoReserv {
  g: number;
  par: number;
}

function vazaoDe({ pontos }: Reservatorio, g: number): number {
  if (g <= pontos[0][0]) return pontos[0][1];
  let i = 1;
  while (i < pontos.length && g >= pontos[i][0]) i++;
  // By index: taking pairs apart costs more than all the rest of this.
  const a = pontos[i - 1];
  if (i === pontos.length) return a[1];
  const b = pontos[i];
  return a[1] + ((b[1] - a[1]) * (g - a[0])) / (b[0] - a[0]);
}

/** Flow in cv of petrol that a reservoir gives under `g`. */
export function vazaoReserv(reserv: string, g: number): number {
  const curva = linha(RESERV_FISICA, reserv);
  return curva ? vazaoDe(curva, g) : Number.POSITIVE_INFINITY;
}

const esvazia = novoAtraso();
const enche = novoAtraso();
const seca = novoAtraso();

/** The g and the seconds of one step, and the share of the pump's flow that reaches the engine. */
const onda = { g: 0.5, dt: 0.5, folga: 0.5 };

/** Works out the share of `onda`. */
function balanca(e: E, st: EstadoReserv, reserv: string): void {
  onda.folga = 1;
  if (!e.reservConta) return;
  const { g, dt } = onda;
  let folga = 1;
  const curva: Reservatorio | undefined = RESERV_FISICA[reserv];
  if (curva) {
    st.g += (g - st.g) * (g > st.g ? atraso(esvazia, dt / curva.esvazia) : atraso(enche, dt / curva.enche));
    if (!Number.isFinite(st.g)) st.g = 0;
    folga = Math.min(1, vazaoDe(curva, st.g) / e.bombaCap);
  }
  if (e.bomba === "dupla" && reserv !== "surge2") {
    const alvo = smooth((g - RESERV_PAR_G[0]) / (RESERV_PAR_G[1] - RESERV_PAR_G[0]));
    st.par += (alvo - st.par) * atraso(seca, dt / RESERV_PAR_TAU);
    folga = Math.min(folga, 1 - RESERV_PARALELO * clamp(st.par, 0, 1));
  }
  onda.folga = folga;
}

/** Share of the pump's flow that reaches the engine in this step; `reserv` is one of `RESERV_ORDEM`. */
export function reservPasso(e: E, st: EstadoReserv, g: number, dt: number, reserv: string): number {
  onda.g = g;
  onda.dt = dt;
  balanca(e, st, reserv);
  return onda.folga;
}

function medeG(s: Sim): void {
  const g = s.rolo ? 0 : Math.max(0, s.a) / 9.81 + RESERV_EMPINA * clamp(s.wheelie, 0, 16);
  onda.g = Number.isFinite(g) ? g : 0;
}

/** g that pushes the fuel back: acceleration, and the tank tilted by a wheelie. */
export function gReserv(s: Sim): number {
  medeG(s);
  return onda.g;
}

/** What the reservoir lets through to the engine in this step, before the torque is read. */
export function folgaReserv(s: Sim, passo: Pick<Passo, "dt">): void {
  medeG(s);
  onda.dt = passo.dt;
  balanca(s.E, s.reservSt, s.E.reserv);
  s.folgaComb = onda.folga;
  s.E.folga = onda.folga;
}

/** Pump capacity that reaches the engine now, cv of petrol. */
export const capBombaAgora = (e: E): number => e.bombaCap * e.folga;

/** Fuel pressure in bar; it falls once the pump is asked for more than it gives (`uso` above 1). */
export function pressaoComb(e: E, boost: number, uso: number): number {
  const pressao = e.injecao ? 3 + Math.max(0, boost) : 0.35 + 0.9 * Math.max(0, boost);
  return uso > 1 ? pressao / (uso * uso) : pressao;
}

/** What the gauges and lights show of the fuel supply, after the torque reading of the step. */
export function reservDepois(s: Sim, { dt, res, thr }: Pick<Passo, "dt" | "res" | "thr">): void {
  s.reservFlash = Math.max(0, s.reservFlash - dt);
  s.usoComb = res.usoBomba;
  s.pComb = pressaoComb(s.E, s.boost, s.usoComb);
  s.faltaReserv = res.faltaBomba && s.folgaComb < 0.995 && thr > 0.05;
  if (s.faltaReserv) {
    s.reservFalhou = true;
    s.reservFlash = 0.3;
  }
}

/** The reservoir matters: the pump has no cell of its own. */
export function reservConta(b: Build): boolean {
  const bomba = part("bomba", b.bomba) ? b.bomba : bombaDoKit(b, 4);
  return !RESERV_BOMBAS_COMP.includes(bomba);
}

/** The fitted reservoir is enough where `pede` is needed. */
export const reservBasta = (b: Build, pede: string): boolean =>
  !reservConta(b) || Math.max(0, RESERV_ORDEM.indexOf(b.reserv)) >= RESERV_ORDEM.indexOf(pede);

export function nomeReserv(id: string): string {
  const nome = linha(RESERV_NOMES, id) ?? RESERV_NOMES.serie;
  return tr(nome);
}
