// biome-ignore-all format: a few rows of facts each.

type Par = readonly [number, number];

/** The character of an engine. Lengths in m, frequencies in Hz, times in s. */
export interface PerfilDaVoz {
  // ── firing ──
  cil: number;
  /** Cylinder (from 0) that each slot of the cycle fires; null: one after the other. */
  ordem: readonly number[] | null;
  /** Exhaust bank, 0 or 1, of each cylinder; null: in turns. */
  banco: readonly number[] | null;
  /** How far each slot is off its even place, cycles. */
  desvio: readonly number[] | null;
  /** Extra way of each bank to the mouth of the exhaust, and its level. */
  atraso: Par | null;
  bancoG: Par | null;
  /** Longest extra way of a single cylinder. */
  atrasoC: number;
  /** 1: a V8 with its crank pins in a cross. */
  cruz: number;
  // ── pulse ──
  /** Length. */
  tau: number;
  agudo: number;
  aspero: number;
  /** How unlike the cylinders are, and a factor on it. */
  deseq: number;
  meia: number;
  /** Chance in each firing. */
  varC: number;
  /** Sway of the idle speed, and misfires at idle. */
  lenta: number;
  falha: number;
  ruido: number;
  // ── pipes: length, feedback; `ch` is the share of the headers ──
  Lh: Par | null;
  gLh: number;
  ch: number;
  L1: number;
  L2: number;
  L3: number;
  gL1: number;
  gL2: number;
  gL3: number;
  // ── muffler: corner at rest, and what load, each rpm and boost add; body: frequency, gain, damping ──
  abaf: number;
  abafC: number;
  abafR: number;
  abafT: number;
  corpo: readonly [number, number, number];
  sat: number;
  /** rpm at which it starts to run out of breath. */
  folego: number;
  ganho: number;
  /** Lift of the highs and cut of the lows, dB. */
  presenca: number;
  grave: number;
  // ── intake: level, pitch of its rush, runner, howl; pitch of the turbo's whistle; chirp: frequency, gain ──
  adm: number;
  admF: number;
  admL: number;
  uivo: number;
  assobio: number;
  pio: Par | null;
  // ── mechanics ──
  /** Valve lifters. */
  tucho: number;
  /** Knock of the block. */
  batida: number;
  batidaF: number;
  /** Clatter of a diesel. */
  matraca: number;
  matracaF: number;
  /** Toothed belt: teeth per turn of the crank, level. */
  correia: Par | null;
  /** Fan: blades, turns per turn of the crank, level. */
  vent: readonly [number, number, number] | null;
  // ── what the wild side of a variable cam adds, and how far below its speed it lets go (rpm) ──
  vtecAdm: number;
  vtecUivo: number;
  vtecAg: number;
  vtecAbaf: number;
  vtecAsp: number;
  vtecSat: number;
  vtecUivoF: number;
  vtecG: number;
  vtecAdmS: number;
  vtecHist: number;
  vtecPos: number;
}

const PADRAO: PerfilDaVoz = {
  cil: 4, ordem: null, banco: null, desvio: null, atraso: null, bancoG: null, atrasoC: 0.0003, cruz: 0,
  tau: 1, agudo: 0.2, aspero: 0.15, deseq: 0.05, meia: 2.2, varC: 0.08, lenta: 0.01, falha: 0, ruido: 1,
  Lh: null, gLh: 0, ch: 0, L1: 2.2, L2: 0.62, L3: 0.24, gL1: -0.5, gL2: 0.45, gL3: -0.35,
  abaf: 520, abafC: 900, abafR: 0.08, abafT: 2600, corpo: [100, 0, 1],
  sat: 1, folego: 6000, ganho: 1, presenca: 6, grave: 7,
  adm: 1, admF: 500, admL: 0.38, uivo: 0, assobio: 1, pio: null,
  tucho: 0, batida: 0, batidaF: 160, matraca: 0, matracaF: 1900, correia: null, vent: null,
  vtecAdm: 0, vtecUivo: 0, vtecAg: 0, vtecAbaf: 0, vtecAsp: 0, vtecSat: 0,
  vtecUivoF: 0, vtecG: 0, vtecAdmS: 0, vtecHist: 0, vtecPos: 0,
};

/** What sets each engine apart from the rest. */
const PROPRIO: Readonly<Record<string, Partial<PerfilDaVoz>>> = {
  ap: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], atrasoC: 0.0005,
    agudo: 0.22, aspero: 0.2, deseq: 0.07,
    Lh: [0.44, 0.5], gLh: 0.3, ch: 0.18,
    abaf: 560, abafC: 950, abafR: 0.09, corpo: [118, 0.22, 0.8], sat: 1.08,
    admF: 520,
    tucho: 0.15, correia: [20, 0.6],
  },
  boxer: {
    ordem: [0, 3, 2, 1], banco: [0, 0, 1, 1], desvio: [0.025, 0, 0, 0.025], atraso: [0.0001, 0], bancoG: [1.3, 0.78], atrasoC: 0.0007,
    tau: 0.95, agudo: 0.24, aspero: 0.18, deseq: 0.1, varC: 0.1, lenta: 0.018, falha: 0.004,
    Lh: [0.88, 0.8], gLh: 0.42, ch: 0.32, L1: 1.25, L2: 0.5, L3: 0.3, gL1: -0.45, gL2: 0.5, gL3: -0.4,
    abaf: 620, abafC: 800, abafR: 0.09, corpo: [165, 0.35, 0.7], sat: 0.95, folego: 5000, ganho: 0.85, presenca: 3,
    adm: 0.9, admF: 640, admL: 0.55, pio: [3100, 2.2],
    tucho: 0.9, vent: [24, 1.75, 1],
  },
  ohc: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], atrasoC: 0.00042,
    tau: 0.8, agudo: 0.3, aspero: 0.14, deseq: 0.06, lenta: 0.012,
    L1: 1.9, L2: 0.5, L3: 0.2, gL1: -0.38, gL2: 0.38, gL3: -0.3,
    abaf: 620, abafR: 0.07, corpo: [430, 0.4, 0.7], sat: 1.05, folego: 5600, ganho: 0.95,
    adm: 1.1, admF: 700, admL: 0.3,
    correia: [19, 0.75],
  },
  fam2: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], atrasoC: 0.00035,
    tau: 1.1, agudo: 0.15, aspero: 0.1, deseq: 0.03, varC: 0.05, lenta: 0.006,
    Lh: [0.6, 0.62], gLh: 0.25, ch: 0.12, L1: 2.5, L2: 0.7, L3: 0.28, gL1: -0.52, gL2: 0.42, gL3: -0.32,
    abaf: 490, abafC: 880, abafR: 0.075, abafT: 400, corpo: [96, 0.3, 0.75], sat: 0.9, folego: 5600,
    adm: 0.85, admF: 480, admL: 0.42,
    tucho: 0.06, correia: [22, 0.5],
  },
  fam1: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], desvio: [0.004, 0, 0.003, 0], atrasoC: 0.00042,
    tau: 1.05, aspero: 0.18, deseq: 0.06, varC: 0.09, lenta: 0.011, falha: 0.002,
    L1: 2.45, L2: 0.66, L3: 0.27, gL2: 0.44, gL3: -0.33,
    abaf: 500, abafT: 450, corpo: [104, 0.34, 0.7], folego: 5600,
    adm: 1.1, admF: 560, admL: 0.4,
    tucho: 0.08, correia: [22, 0.5],
  },
  c20xe: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], atrasoC: 0.00017,
    tau: 0.8, agudo: 0.28, aspero: 0.13, deseq: 0.035, varC: 0.06, lenta: 0.011,
    Lh: [0.8, 0.84], gLh: 0.42, ch: 0.3, L1: 2.3, L2: 0.56, L3: 0.22, gL1: -0.48, gL2: 0.48, gL3: -0.36,
    abaf: 640, abafC: 1050, abafR: 0.14, abafT: 600, corpo: [128, 0.2, 0.85], sat: 1.02, folego: 7200,
    adm: 1.6, admF: 760, admL: 0.3, uivo: 3.5,
    tucho: 0.08, correia: [24, 0.85],
  },
  s250: {
    cil: 6, ordem: [0, 4, 2, 5, 1, 3], banco: [1, 0, 0, 0, 0, 1], atraso: [0, 0.0003], bancoG: [1, 0.96], atrasoC: 0.00042,
    tau: 1.45, agudo: 0.1, aspero: 0.1, deseq: 0.025, varC: 0.05, lenta: 0.006,
    Lh: [0.4, 0.55], gLh: 0.3, ch: 0.12, L1: 3.3, L2: 0.95, L3: 0.36, gL1: -0.56, gL2: 0.44, gL3: -0.3,
    abaf: 330, abafC: 760, abafR: 0.055, abafT: 300, corpo: [68, 0.55, 0.55], sat: 0.95, folego: 4500, ganho: 1.3,
    adm: 0.75, admF: 360, admL: 0.6, assobio: 0.75,
    tucho: 0.25,
  },
  s151: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], desvio: [0.008, 0, 0.006, 0.001], atrasoC: 0.00056,
    tau: 1.25, agudo: 0.24, aspero: 0.2, deseq: 0.14, varC: 0.2, lenta: 0.03, falha: 0.012,
    Lh: [0.45, 0.62], gLh: 0.3, ch: 0.24, L1: 3, L2: 1, L3: 0.32, gL1: -0.52, gL2: 0.42, gL3: -0.32,
    abaf: 360, abafC: 700, abafR: 0.045, abafT: 350, corpo: [62, 0.6, 0.5], sat: 1.2, folego: 4300, ganho: 1.05,
    admF: 400, admL: 0.48, assobio: 0.92,
    tucho: 0.85, batida: 1.2, batidaF: 110,
  },
  v8: {
    cil: 8, ordem: [0, 4, 3, 1, 5, 2, 6, 7], banco: [0, 0, 0, 0, 1, 1, 1, 1], atraso: [0, 0.0009], bancoG: [1.3, 0.75], atrasoC: 0.00042, cruz: 1,
    tau: 1.3, agudo: 0.12, aspero: 0.1, varC: 0.07, lenta: 0.014,
    Lh: [0.6, 0.72], gLh: 0.45, ch: 0.45, L1: 2.8, L2: 0.85, L3: 0.32, gL1: -0.55, gL3: -0.32,
    abaf: 330, abafC: 780, abafR: 0.085, corpo: [58, 0.55, 0.6], folego: 5600, ganho: 1.15,
    adm: 0.95, admF: 400, admL: 0.5, uivo: 0.55,
    tucho: 0.3,
  },
  s250i: {
    cil: 6, ordem: [0, 4, 2, 5, 1, 3], banco: [1, 1, 1, 0, 0, 0], atraso: [0, 0.00018], bancoG: [1, 0.97], atrasoC: 0.00028,
    tau: 1.4, agudo: 0.09, aspero: 0.06, deseq: 0.012, varC: 0.03, lenta: 0.004,
    Lh: [0.52, 0.56], gLh: 0.28, ch: 0.14, L1: 3.1, L2: 0.9, L3: 0.34, gL1: -0.55, gL2: 0.44, gL3: -0.3,
    abaf: 300, abafC: 820, abafR: 0.06, abafT: 320, corpo: [74, 0.5, 0.6], sat: 0.9, folego: 4700, ganho: 1.25,
    adm: 0.6, admF: 300, admL: 0.75, assobio: 0.78,
    tucho: 0.18,
  },
  ea888: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], atrasoC: 0.00014,
    tau: 0.95, agudo: 0.17, aspero: 0.07, deseq: 0.02, varC: 0.035, lenta: 0.004,
    Lh: [0.3, 0.32], gLh: 0.2, ch: 0.08, L1: 2.6, L2: 0.7, L3: 0.26, gL2: 0.42, gL3: -0.32,
    abaf: 460, abafR: 0.07, abafT: 380, corpo: [108, 0.3, 0.75], sat: 0.92, folego: 6200, ganho: 1.05,
    adm: 0.75, admF: 560, admL: 0.34, uivo: 0.5, assobio: 1.15,
    tucho: 0.12,
  },
  ea211: {
    cil: 3, ordem: [0, 1, 2], banco: [0, 1, 0], desvio: [0.004, 0, 0.0025], atraso: [0.00012, 0], bancoG: [0.92, 1.1], atrasoC: 0.00012,
    tau: 0.86, agudo: 0.15, aspero: 0.1, deseq: 0.07, varC: 0.045, lenta: 0.007,
    Lh: [0.26, 0.2], gLh: 0.24, ch: 0.12, L1: 2.3, gL2: 0.42, gL3: -0.32,
    abaf: 430, abafC: 860, abafR: 0.075, abafT: 340, corpo: [92, 0.42, 0.7], sat: 0.95, folego: 5800, ganho: 1.08,
    adm: 0.7, admF: 520, admL: 0.3, uivo: 0.3, assobio: 1.25,
    tucho: 0.15, batida: 0.55, batidaF: 90, correia: [22, 0.5],
  },
  k20: {
    ordem: [0, 2, 3, 1], banco: [0, 1, 1, 0], atrasoC: 0.00017,
    tau: 0.74, agudo: 0.24, aspero: 0.11, deseq: 0.03, varC: 0.05, lenta: 0.009,
    Lh: [0.72, 0.76], gLh: 0.4, ch: 0.28, L1: 2.3, L2: 0.55, L3: 0.22, gL1: -0.48, gL2: 0.48, gL3: -0.36,
    abaf: 560, abafC: 960, abafR: 0.12, abafT: 600, corpo: [128, 0.22, 0.85], sat: 1.02, folego: 8200, ganho: 0.85,
    adm: 1.1, admF: 680, admL: 0.3, uivo: 1.2,
    tucho: 0.06,
    vtecAdm: 2.2, vtecUivo: 6, vtecAg: 0.3, vtecAbaf: 0.7, vtecAsp: 0.12, vtecSat: 0.35,
    vtecUivoF: 0.25, vtecG: 0.1, vtecAdmS: 0.3, vtecHist: 60, vtecPos: 0.14,
  },
  cinco: {
    cil: 5, ordem: [0, 1, 3, 4, 2], banco: [0, 0, 1, 1, 1], atraso: [0, 0.00022], bancoG: [1.08, 0.94], atrasoC: 0.0004,
    tau: 0.9, agudo: 0.22, aspero: 0.14, deseq: 0.08, varC: 0.06,
    Lh: [0.62, 0.7], gLh: 0.38, ch: 0.26, L1: 2.4, L2: 0.6, gL2: 0.46, gL3: -0.34,
    abafC: 980, abafR: 0.1, abafT: 520, corpo: [112, 0.26, 0.8], sat: 1.02, folego: 6500,
    adm: 1.2, admF: 640, admL: 0.32, uivo: 0.9,
    tucho: 0.06, correia: [26, 0.6],
  },
};

export const PERFIS: Readonly<Record<string, PerfilDaVoz>> = Object.fromEntries(
  Object.entries(PROPRIO).map(([nome, proprio]) => [nome, { ...PADRAO, ...proprio }]),
);

export const ehPerfil = (nome: string): boolean => Object.hasOwn(PERFIS, nome);
