import { cil3, furo3, type MarcasSolido, padPoliaB, padSulco, type Padrao3, tamanho3, tubo3 } from "../../renderer";
import type { Junta3 } from "../engine-build";
import { type Correia3, correia3, type Polia3, type Ponto2, tangenteCor3 } from "./belts";

/** Where an idler of radius `r` stands that presses the belt's back inwards by `defl`, at the share `t` of a run. */
export function poliaCostas3(a: Polia3, b: Polia3, t: number, r: number, defl: number, e = 0.75, s = 1): Ponto2 {
  const reta = tangenteCor3(a.c, a.r + e / 2, s, b.c, b.r + e / 2, s);
  const k = s * (defl - r - e / 2);
  const em = (i: 0 | 1): number => reta.a[i] + (reta.b[i] - reta.a[i]) * t + k * reta.n[i];
  return [em(0), em(1)];
}

/** An idler or tensioner, with its arm when it has an anchor. */
export function esticador3(
  add: Junta3,
  [x, y]: Ponto2,
  r: number,
  z0: number,
  z1: number,
  ancora: Ponto2 | null,
  o: MarcasSolido = { cat: "polias" },
  gira = "est",
): void {
  add(
    cil3([x, y, z0], [x, y, z1], r, "aluminio", { ...o, pat: padSulco, gira, dirGira: -1 }),
    cil3([x, y, z1], [x, y, z1 + 0.5], 0.34 * r, "cromo", o),
  );
  if (ancora) add(tubo3([x, y, z0 - 0.5], [ancora[0], ancora[1], z0 - 0.5], 0.55, "aluminioF", o));
}

/** Radius of a toothed pulley. */
export const raioPolia3 = (dentes: number): number => (0.8 * dentes) / (2 * Math.PI);

/** Only the rim of a disc. */
const padAba = (rDentro: number): Padrao3 => furo3((h) => (h.cap && tamanho3(h.rad) < rDentro ? "furo" : 0));

export function poliaDentada3(
  add: Junta3,
  [x, y]: Ponto2,
  r: number,
  zp: number,
  larg: number,
  { mat = "aluminio", ...opcoes }: MarcasSolido & { mat?: string } = {},
): void {
  const o: MarcasSolido = { cat: "turbo", gira: "blw", ...opcoes };
  const disco = (z0: number, z1: number, raio: number, cor: string, pat?: Padrao3) =>
    add(cil3([x, y, z0], [x, y, z1], raio, cor, pat ? { ...o, pat } : o));
  const z1 = zp + larg;
  disco(zp, z1, r, mat, padPoliaB(Math.round(7.8 * r)));
  disco(zp - 0.35, zp, r + 1.05, "cromo", padAba(r - 0.9));
  disco(z1, z1 + 0.35, r + 1.05, "cromo", padAba(r - 0.9));
  disco(z1 + 0.35, z1 + 1.3, 0.2 * r, "cromo");
}

export interface OpcoesDentada {
  /** Driven pulley and crank pulley; the caller draws both. */
  c1: Ponto2;
  r1: number;
  c2: Ponto2;
  r2: number;
  zp: number;
  larg: number;
  nome?: string;
  nome1?: string;
  nome2?: string;
  cat?: string;
  /** False: no tensioner. */
  esticador?: boolean;
  /** Radius of the tensioner, its place along the run, how far it presses, and where its arm is held. */
  rT?: number;
  tT?: number;
  defl?: number;
  ancora?: Ponto2 | null;
}

/** A toothed belt between two pulleys, with its tensioner. */
export function correiaDentada3(add: Junta3, o: OpcoesDentada): Correia3 {
  const { zp, larg, nome = "compressor", cat = "turbo", rT = 2.2, ancora = null } = o;
  const z: Polia3["z"] = [zp, zp + larg];
  const movida: Polia3 = { c: o.c1, r: o.r1, nome: o.nome1 ?? "movida", z };
  const motriz: Polia3 = { c: o.c2, r: o.r2, nome: o.nome2 ?? "virabrequim", z };
  const polias = [movida, motriz];
  if (o.esticador !== false) {
    const c = poliaCostas3(motriz, movida, o.tT ?? 0.5, rT, o.defl ?? 2.4);
    esticador3(add, c, rT, zp - 0.15, zp + larg + 0.15, ancora, { cat });
    polias.push({ c, r: rT, fora: true, nome: "esticador", z });
  }
  return correia3(add, polias, { zp, larg, tipo: "dentada", nome, prim: { cat } });
}
