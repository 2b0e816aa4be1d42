import { CARS, ehAwd, instalaCatalogo, mkBuild, PARTS, part, tipoSobre, tracaoDe } from "../../src/catalogue/index.ts";
import type { Categoria, Fantasma, RECUSAS, ResumoDeBuild } from "../../src/contract/checks.ts";
import { type Build, linha } from "../../src/core/index.ts";
import { DEGRAUS_CAT, FAIXAS_CAT } from "../../src/rules/index.ts";
import {
  acertoSeguroDiesel,
  defaultTune,
  ehDiesel,
  engineSpec,
  LEN,
  LEN402,
  massaEixos,
  peakPower,
  SIXTY,
  safeTune,
  tuneDiesel,
} from "../../src/sim/index.ts";

/** What rankings and championships both tell of a run. */
export interface Corrida {
  carro: string;
  categoria: Categoria | null;
  distancia: 201 | 402;
  et: number;
  vel: number;
  sessenta?: number | null;
  build: ResumoDeBuild;
  fantasma: Fantasma;
}

/** s by which a trace may miss what the run's numbers say: its samples are rounded. */
const FOLGA_S = 0.03;
/** The top speed may come behind the line, where the trace ends. */
const MAIS_RAPIDO_DEPOIS = 1.4;
/** m between two samples that speed doesn't explain. */
const FOLGA_M = 0.06;

/** When the trace passes `d`, s; null: never. */
function passaEm({ dt, x }: Fantasma, d: number): number | null {
  const i = x.findIndex((m) => m >= d);
  return i > 0 ? (i - 1 + (d - x[i - 1]) / (x[i] - x[i - 1])) * dt : null;
}

/** m/s² that no car of the game comes near, speeding up or slowing down. */
const ARRANCO = 60;

/** A car stood at the line, and went as far in every moment as its speed takes it. */
function andou({ dt, x, v }: Fantasma): boolean {
  if (x.length !== v.length || x[0] !== 0 || v[0] > 1) return false;
  return x.every((m, i) => {
    if (!i) return true;
    const anda = m - x[i - 1];
    // Slow cars have coarse traces, in which the speed changes more.
    const folga = FOLGA_M + 0.15 * dt * Math.abs(v[i] - v[i - 1]);
    if (Math.abs(v[i] - v[i - 1]) > ARRANCO * dt) return false;
    return anda >= 0 && v[i] >= 0 && Math.abs(anda - ((v[i] + v[i - 1]) / 2) * dt) <= folga;
  });
}

const perto = (a: number | null, b: number): boolean => a !== null && Math.abs(a - b) <= FOLGA_S;

function tracoConfere({ fantasma, distancia, et, vel, sessenta }: Corrida): boolean {
  return (
    andou(fantasma) &&
    perto(passaEm(fantasma, distancia === 402 ? LEN402 : LEN), et) &&
    (!sessenta || perto(passaEm(fantasma, SIXTY), sessenta)) &&
    vel <= Math.max(...fantasma.v) * 3.6 * MAIS_RAPIDO_DEPOIS
  );
}

/** Span over which power is read from the trace, s, and from which speed on, m/s: at the line a flywheel adds its own. */
const JANELA = 0.75;
const LANCADO = 15;
const W_POR_CV = 735.5;

/** Wheel cv per tonne that the car has shown at least. Drag and its turning parts took more: never above the real one. */
function forcaMostrada({ dt, x, v }: Fantasma): number {
  const n = Math.max(1, Math.round(JANELA / dt));
  let w = 0;
  for (let i = 0; i + n < v.length && x[i + n] < LEN402; i++)
    if (v[i] > LANCADO) w = Math.max(w, (v[i + n] ** 2 - v[i] ** 2) / (2 * n * dt));
  return (w * 1000) / W_POR_CV;
}

/** The car with the parts that its summary names and this game knows. */
function carroDe({ carro, build }: Corrida): Build {
  const pecas: Record<string, unknown> = { reserv: "surge2" };
  for (const cat of Object.keys(PARTS)) {
    const id = linha(build, cat);
    if (typeof id === "string" && part(cat, id)) pecas[cat] = id;
  }
  const { motor } = build;
  if (typeof motor === "string") Object.assign(pecas, { motor, kits: [motor] });
  return mkBuild(carro, pecas as Partial<Build>);
}

/** Classes that the car can be in, whatever its tune. A tube chassis and nitrous aren't part of the summary. */
function classesDe(carro: string, b: Build): readonly string[] {
  const { classe, kind } = CARS[carro];
  if (classe) return [classe];
  if (ehDiesel(carro, b)) return ["DSL"];
  if (ehAwd(b)) return ["AWD", "PRO MOD"];
  const lado = kind === "fwd" ? "D" : "T";
  const escada = DEGRAUS_CAT[lado];
  if (part("turbo", b.turbo)?.forcaLivre) return [escada[escada.length - 1], "PRO MOD"];
  return [...escada, "PRO MOD", ...(tipoSobre(b) === null ? [`ST-${lado}`] : [])];
}

/** Wheel cv per tonne at which a class ends. */
function tetoDaClasse(cod: string): number {
  for (const lado of ["D", "T"] as const) {
    const i = DEGRAUS_CAT[lado].indexOf(cod);
    if (i >= 0) return FAIXAS_CAT.cvt[lado][i] ?? Number.POSITIVE_INFINITY;
  }
  return Number.POSITIVE_INFINITY;
}

/** A class is worked out in one gear; the module may give others a little more boost. */
const FOLGA_DA_CLASSE = 1.15;
/** The strongest tune may still be a little better than the mechanic's. */
const FOLGA_DO_MOTOR = 1.1;

/**
 * The most that the car can give, cv per tonne: with all the boost its parts hold, and with what the summary doesn't tell,
 * a tube chassis and, out of the Street classes, nitrous.
 */
function forcaPossivel({ carro, categoria }: Corrida, semExtras: Build): number {
  const street = categoria?.startsWith("ST-");
  const b: Build = { ...semExtras, chassi: "tubular", nitro: street ? "nao" : "direto" };
  const t = defaultTune(carro, b);
  t.parafuso = 8;
  safeTune(carro, b, t);
  const e = engineSpec(carro, b);
  acertoSeguroDiesel(carro, b, t, e);
  tuneDiesel(carro, b, t, e);
  return (peakPower(carro, b, t, { nitro: true }).cv * 1000) / massaEixos(carro, b, t).total;
}

function forcaConfere(c: Corrida, b: Build): boolean {
  const mostrada = forcaMostrada(c.fantasma);
  return (
    mostrada <= tetoDaClasse(c.categoria ?? "") * FOLGA_DA_CLASSE && mostrada <= forcaPossivel(c, b) * FOLGA_DO_MOTOR
  );
}

/**
 * Least time over 201 m by class, s. A search through parts and tunes on the best of days found cars that need 5 % more, in
 * classes without a limit of power 10 %.
 */
const PISOS: Readonly<Record<Categoria, number>> = {
  ...{ "ST-D": 5, "DT-C": 6, "DT-B": 5.1, "DT-A": 4.7, DS: 4.6, FLD: 3.9 },
  ...{ "ST-T": 4.9, TST: 6.1, "TT-B": 4.8, "TT-A": 4.3, FLT: 3.4 },
  ...{ AWD: 3.7, "PRO MOD": 3.4, FC: 2.6, DRG: 2.7, DSL: 4.9 },
};

/** Quickest 60 ft of the same search, s, by what drives and on which tyre; track-only cars: `pista`. */
const LARGADAS: Readonly<Record<string, Readonly<Record<string, number>>>> = {
  fwd: { rua: 2.18, radial: 1.7, drag_radial: 1.64, slick: 1.35 },
  rwd: { rua: 1.97, radial: 1.67, drag_radial: 1.48, slick: 1.18 },
  awd: { rua: 1.93, radial: 1.6, drag_radial: 1.48, slick: 1.3 },
  pista: { rua: 1.78, radial: 1.42, drag_radial: 1.1, slick: 0.92 },
};
/** Track, weather and a master's tune may still beat it. */
const FOLGA_DA_LARGADA = 0.85;

function tempoConfere({ carro, fantasma, categoria }: Corrida, b: Build): boolean {
  const doPneu = LARGADAS[CARS[carro].classe ? "pista" : tracaoDe(carro, b)];
  const largada = (linha(doPneu, b.pneu) ?? doPneu["slick"]) * FOLGA_DA_LARGADA;
  return passaEm(fantasma, SIXTY)! >= largada && passaEm(fantasma, LEN)! >= (categoria ? PISOS[categoria] : 0);
}

/** Why a run can't have been driven like that, or null. Takes some milliseconds. */
export function confereCorrida(c: Corrida): keyof typeof RECUSAS | null {
  instalaCatalogo();
  if (!tracoConfere(c)) return "tracoNaoConfere";
  if (!linha(CARS, c.carro)) return "carroDeOutraCategoria";
  const b = carroDe(c);
  if (c.categoria && !classesDe(c.carro, b).includes(c.categoria)) return "carroDeOutraCategoria";
  return forcaConfere(c, b) && tempoConfere(c, b) ? null : "tempoImpossivel";
}
