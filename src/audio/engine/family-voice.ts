// biome-ignore-all format: a few rows of facts each.
import { linha } from "../../core";
import type { PerfilDaVoz } from "../voice/profiles";

/** Families that share a profile with another one, and what tells them apart. */
const JEITO: Readonly<Record<string, Partial<PerfilDaVoz>>> = {
  // Light and busy: short pipes, a rasp, and little below it.
  fire: { agudo: 0.32, aspero: 0.3, deseq: 0.023, Lh: [0.3, 0.32], ch: 0.3, L1: 1.75, gL1: -0.36, gL2: 0.41, abaf: 850, corpo: [110, 0.63, 0.52], presenca: 4.1, grave: 10, adm: 0.73, admF: 320, uivo: 0.46, tucho: 0.05, atrasoC: 0.00025 },
  // Its grandfather: rattles, and no two cylinders alike.
  fs8: { agudo: 0.39, aspero: 0.28, deseq: 0.13, varC: 0.12, lenta: 0.018, falha: 0.003, Lh: [0.5, 0.36], ch: 0.37, L1: 2, gL1: -0.5, adm: 0.65, admF: 660, tucho: 0.56, batida: 0.4, atrasoC: 0.0009 },
  // Made for the town: soft and even.
  vhc: { agudo: 0.28, aspero: 0.15, deseq: 0.03, varC: 0.05, lenta: 0.007, ch: 0.05, L1: 2.9, gL1: -0.33, gL2: 0.34, L3: 0.31, gL3: -0.2, abaf: 590, corpo: [190, 0.7, 0.78], presenca: 3.2, grave: 7.3, adm: 0.6, admF: 470, tucho: 0.3, atrasoC: 0.0002 },
  // Two cams on a small block that rings.
  c16: { agudo: 0.2, aspero: 0.38, deseq: 0.021, Lh: [0.52, 0.55], ch: 0.33, L1: 1.95, gL1: -0.38, gL2: 0.37, abafC: 620, corpo: [250, 0.54, 0.36], presenca: 3.3, grave: 10, adm: 0.73, admF: 330, uivo: 0.48, tucho: 0.36, atrasoC: 0.0004 },
  // A full, dark exhaust with a sharp edge.
  tc16: { agudo: 0.37, aspero: 0.068, deseq: 0.14, Lh: [0.62, 0.74], gLh: 0.5, ch: 0.5, L1: 2.3, gL1: -0.34, gL2: 0.35, abaf: 850, abafC: 950, corpo: [110, 0.67, 0.63], presenca: 2, grave: 5, adm: 0.45, admF: 620, uivo: 2.6, tucho: 0.25, atrasoC: 0.0007 },
  // A filter in the exhaust takes the edge that the petrol engine has.
  ea189: { deseq: 0.05, Lh: [0.4, 0.5], ch: 0.29, L1: 1.7, L2: 0.68, gL1: -0.47, gL2: 0.35, corpo: [160, 0.35, 0.39], presenca: 1.2, grave: 3.1, admF: 750, atrasoC: 0.0004 },
  // A long pipe behind a small lorry's engine.
  d407: { ch: 0.15, L1: 3.4, L2: 0.8, gL1: -0.58, corpo: [55, 0.23, 0.83], presenca: 6.8, grave: 3.8, admF: 960 },
  // One manifold split in two, the other a single log.
  d4bt: { deseq: 0.067, Lh: [0.34, 0.38], ch: 0.066, L1: 2.9, L2: 1.1, gL1: -0.4, gL2: 0.39, abaf: 470, abafC: 1500, corpo: [220, 0.42, 0.6], grave: 6.5, adm: 1.1, admF: 740, atrasoC: 0.0003 },
  q20b: { deseq: 0.12, Lh: [0.6, 0.9], ch: 0.061, L1: 3.5, L2: 0.69, gL1: -0.39, gL2: 0.32, abaf: 750, corpo: [110, 0.26, 0.5], presenca: 2.2, grave: 8.1, adm: 0.99, admF: 330, atrasoC: 0.0009 },
};

/** What a family changes in the profile it sounds by; null when it is the profile's own engine. */
export function jeitoDaFamilia(fam: string, daFicha?: Readonly<Record<string, number>>): Partial<PerfilDaVoz> | null {
  const jeito = linha(JEITO, fam);
  return jeito || daFicha ? { ...jeito, ...daFicha } : null;
}
