import { nivelAgua } from "../../powertrain";
import { arrefDe, type PecasArref } from "../../sim";
import { CORES_PECA } from "../../art";
import { CARS, COFRE_CARRO } from "../../catalogue";
import { arredonda, type Build, clamp } from "../../core";
import type { Junta3 } from "../engines/engine-build";
import { ARTE_FAM } from "../engines/family/family-art";
import { ehVArte, famArte, ladoEscapeMotor, sobre3 } from "../engines/family/family-rules";
import { cil3, curva3, type MarcasSolido, type Ponto3, segue3, type Tubo3, vN, vS } from "../renderer";
import { ehTransversal, vaoCofre } from "./bay-size";
import { ehDonoDoBuild } from "./saved-build";

/** How the cooling and the oil system of a build look. */
export interface Arref3 extends PecasArref {
  /** No radiator: the engine's water outlets are capped. */
  semRad: boolean;
  /** Material of the radiator hoses. */
  matMang: string;
  /** Coolant level 0..1 in tenths, and its colour. */
  nivel: number;
  corLiq: string;
}

export const COR_LIQUIDO3: ReadonlyMap<string, string> = new Map([
  ["agua", "#a9c3cf"],
  ["aditivo", "#4fb04a"],
  ["pista", "#3f8fe0"],
  ["gelada", "#d4ecf4"],
]);

/** Coolant level in tenths: part of what a bay's picture is stored under. */
export function nivelAgua3(id: string, b: Build): number {
  const nivel = b._nivelAgua ?? (ehDonoDoBuild(id, b) ? nivelAgua(id) : undefined) ?? 1;
  return arredonda(clamp(nivel, 0, 1), 1);
}

export function arref3(id: string, b: Build): Arref3 {
  const pecas = arrefDe(id, b);
  const { mangueiras, corMangueira } = pecas;
  const cor = Object.hasOwn(CORES_PECA, corMangueira) ? CORES_PECA[corMangueira] : CORES_PECA.preto;
  return {
    ...pecas,
    semRad: pecas.radiador === "nenhum",
    matMang: mangueiras === "silicone" ? "sil:" + cor : "borracha",
    nivel: nivelAgua3(id, b),
    corLiq: COR_LIQUIDO3.get(pecas.liquido) ?? COR_LIQUIDO3.get("aditivo")!,
  };
}

/** Ends of the radiator's two hose necks, and the side of the upper one. */
export function radiadorGeo(id: string, b: Build): { sW: -1 | 1; bocalC: Ponto3; bocalB: Ponto3 } {
  const fam = famArte(id, b);
  const { Zf } = vaoCofre(id, b);
  const transv = ehTransversal(id);
  const sW = ladoDoBocal(fam, b, transv);
  return { sW, bocalC: [15.2 * sW, 0.8, Zf - 10.4], bocalB: [24 * (transv ? -1 : sW), -27, Zf - 14.4] };
}

function ladoDoBocal(fam: string, b: Build, transv: boolean): -1 | 1 {
  const F = ARTE_FAM[fam];
  if (transv) return F.borbTras ? -1 : 1;
  if (ehVArte(fam) || F.boxer) return 1;
  const quente = ladoEscapeMotor(fam, b);
  return F.mangCima ? quente : quente > 0 ? -1 : 1;
}

/** Corner of a bay: f front or t firewall end, e towards −x or d towards +x. */
export type Canto3 = "fe" | "fd" | "te" | "td";

/** A battery takes its corner: not with forced induction, and not when it was removed. */
export const temBateria3 = (b: Build): boolean => !sobre3(b) && !b.falta?.includes("bateria");

export interface Lugares3 {
  bat: { onde: Canto3; c: Ponto3; h: Ponto3; s: -1 | 1 };
  /** Coolant reservoir. */
  res: { onde: Canto3; x: number; z: number };
  /** Washer bottle and fuse box. */
  lav: Ponto3;
  fus: Ponto3;
  /** Top of a catch can in the battery's place. */
  catchG: Ponto3;
}

/** Where the loose parts of a bay stand. */
export function lugaresVao3(id: string, b: Build): Lugares3 {
  const { g, X, Zt, Zf } = vaoCofre(id, b);
  const cofre = COFRE_CARRO[id];
  const turbo = !!sobre3(b);
  // The exhaust side of a turbo engine that sits lengthwise is too hot for the reservoir.
  const quente = turbo && !ehTransversal(id) ? ladoEscapeMotor(famArte(id, b), b) : 0;
  const deTras = cofre?.reserv === "te" && quente !== -1;
  const res: Lugares3["res"] = deTras
    ? { onde: "te", x: -(X - 24), z: Zt + 8.5 }
    : { onde: "td", x: quente === 1 ? -(X - 18) : X - 18, z: g ? 4 : 2 };

  const canto = cofre?.bateria;
  const naFrente = canto === "fe" || canto === "fd";
  const s = canto === "fd" ? 1 : -1;
  const bat: Lugares3["bat"] = naFrente
    ? { onde: canto, s, c: [s * (X - 17.8), -12, Zf - 25], h: [8, 9, 12] }
    : { onde: "te", s, c: [-(X - 26), -12, Zt + 12], h: [12, 9, 8] };

  const ocupado = bat.onde === "fe" && temBateria3(b);
  const lavLivre: Ponto3 = deTras ? [X - 16, -10, Zf - 18] : [-(X - 15.4), -10, Zt + 11];
  return {
    bat,
    res,
    lav: ocupado ? lavLivre : [-(X - 16), -10, Zf - 18],
    fus: [-(X - 15.5), 0.8, Zt + 40],
    catchG: deTras ? [-(X - 40), -6, Zt + 7.5] : [-(X - 26), -6, Zt + 12],
  };
}

export interface Oleo3 {
  /** Oil cooler. */
  radOleo: { c: Ponto3; h: Ponto3 };
  /** Dry-sump tank, upright. */
  seco: { c: Ponto3; r: number; h: number };
  /** Catch can, hanging from its top. */
  catch: { topo: Ponto3; r: number; h: number; noLugarDaBateria: boolean };
}

/** Where the oil parts of a bay stand. */
export function oleoGeo(id: string, b: Build): Oleo3 {
  const { g, X, Zt, Zf } = vaoCofre(id, b);
  const { res, catchG } = lugaresVao3(id, b);
  const s = ladoEscapeMotor(famArte(id, b), b);
  const junto = res.x > 0 === s > 0;
  return {
    radOleo: { c: [24, -7.4, Zf + 1.3], h: [6.4, 3, 0.9] },
    seco: { c: [s * (X - 16), -12, (g ? 16 : 14) + (junto ? 6 : 0)], r: 5, h: 12 },
    catch: temBateria3(b)
      ? { topo: [-(X - 47), 3.2, Zt + 5.4], r: 3.6, h: 11, noLugarDaBateria: false }
      : { topo: catchG, r: 5.2, h: 20, noLugarDaBateria: true },
  };
}

/** A hose between the engine and the bay, with a clamp at each end. */
export function mangueira3(
  add: Junta3,
  pontos: readonly Ponto3[],
  r: number,
  mat: string,
  o: MarcasSolido = {},
  passos = 4,
): void {
  const marcas: MarcasSolido = { cat: "cofre", mangueira: true, ...o };
  const corpo = curva3(pontos, r, mat, marcas, passos);
  add(corpo);
  // Thick rubber hoses have their fittings already.
  if (mat === "borracha" && r >= 1.5) return;
  const tubos = corpo.filter((p): p is Tubo3 => p.t === "cap");
  const { pat: _pat, ...semPadrao } = marcas;
  const ponta = (de: Ponto3, para: Ponto3) => {
    const d = vN(vS(para, de));
    add(cil3(segue3(de, d, 0.4), segue3(de, d, 1.3), r + 0.28, "cromo", { ...semPadrao, grupo: "abracH" }));
  };
  ponta(tubos[0].a, tubos[0].b);
  ponta(tubos[tubos.length - 1].b, tubos[tubos.length - 1].a);
}

/** The car is its own tube frame. */
export const chassiTubular3 = (id: string): boolean => !!CARS[id]?.chassiProprio;
