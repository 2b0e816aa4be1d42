// biome-ignore-all format: a few rows of facts each.
import { linha } from "../../core";
import type { PerfilDaVoz } from "../voice/profiles";

/** Families that share a profile with another one, and what tells them apart. */
const JEITO: Readonly<Record<string, Partial<PerfilDaVoz>>> = {
  // Light and busy: short pipes, a bright intake.
  fire: { agudo: 0.32, aspero: 0.14, deseq: 0.05, Lh: [0.3, 0.32], ch: 0.3, L1: 1.75, gL1: -0.36, gL2: 0.52, adm: 1.3, admF: 720, tucho: 0.05, atrasoC: 0.00025 },
  // Its grandfather: rattles, and no two cylinders alike.
  fs8: { agudo: 0.24, aspero: 0.28, deseq: 0.13, varC: 0.12, lenta: 0.018, falha: 0.003, Lh: [0.5, 0.36], ch: 0.34, L1: 2, gL1: -0.6, admF: 600, tucho: 0.55, batida: 0.4, atrasoC: 0.0009 },
  // Made for the town: soft and even.
  vhc: { agudo: 0.12, aspero: 0.11, deseq: 0.03, varC: 0.05, lenta: 0.007, ch: 0.05, L1: 2.9, gL1: -0.42, gL3: -0.2, admF: 470, tucho: 0.3, atrasoC: 0.0002 },
  // Two cams on a small block.
  c16: { agudo: 0.2, aspero: 0.1, deseq: 0.06, Lh: [0.52, 0.55], ch: 0.16, L1: 1.85, gL1: -0.38, admF: 880, uivo: 2, atrasoC: 0.0004 },
  // Long pipes and a rasp.
  tc16: { agudo: 0.36, aspero: 0.22, deseq: 0.09, Lh: [0.62, 0.74], gLh: 0.5, ch: 0.46, L1: 2.8, gL1: -0.6, admF: 620, uivo: 2.6, tucho: 0.25, atrasoC: 0.0007 },
  // A filter in the exhaust takes the edge that the petrol engine has.
  ea189: { deseq: 0.05, Lh: [0.4, 0.5], ch: 0.24, L1: 3.3, gL1: -0.62, atrasoC: 0.0004 },
  // One manifold split in two, the other a single log.
  d4bt: { deseq: 0.09, Lh: [0.34, 0.38], ch: 0.4, L1: 2.2, gL1: -0.4, atrasoC: 0.0003 },
  q20b: { deseq: 0.2, Lh: [0.6, 0.9], ch: 0.12, L1: 3.5, gL1: -0.62, atrasoC: 0.0009 },
};

/** What a family changes in the profile it sounds by; null when it is the profile's own engine. */
export function jeitoDaFamilia(fam: string, daFicha?: Readonly<Record<string, number>>): Partial<PerfilDaVoz> | null {
  const jeito = linha(JEITO, fam);
  return jeito || daFicha ? { ...jeito, ...daFicha } : null;
}
