import { type Acionamento, acionamentoDe, montagemMotor, rotorTurbina } from "../../../catalogue";
import type { Build } from "../../../core";
import { type Arref3, arref3 } from "../../bay/cooling";
import type { Arranjo3 } from "../../bay/placement";
import type { Ponto3 } from "../../renderer";
import { comecaMotor, type Obra3 } from "../engine-build";
import type { ArteFamilia } from "../family/family-art";
import { fluxoCruzadoArte, ladoEscapeMotor, multivalvulaArte } from "../family/family-rules";
import type { Ponto2 } from "../hardware";

/** An inline engine that is being built. Later steps read what earlier ones placed. */
export interface ObraLinha extends Obra3 {
  L: number;
  bw: number;
  /** Half width and half height of the head, and its top. */
  hw: number;
  hh: number;
  topo: number;
  /** Plane in which the timing pulleys start. */
  zf: number;
  ncil: number;
  seis: boolean;
  /** Centre of a cylinder, 0 at the rear. */
  zc(i: number): number;
  grande: boolean;
  multi: boolean;
  dohc: boolean;
  cruzFluxo: boolean;
  xe: boolean;
  /** Exhaust turbo; `rotor` its compressor wheel in mm, 0 without one. */
  turbo: Obra3["T"] | null;
  rotor: number;
  /** Belt-driven: lobe blower and centrifugal supercharger. */
  blw: Obra3["T"] | null;
  cen: Obra3["T"] | null;
  dz: boolean;
  inj: boolean;
  itb: boolean;
  /** Factory pair of turbos in a row; `serie2` any such pair. */
  serieFab: boolean;
  serie2: boolean;
  /** Intake runners cross the valve cover. */
  crossOver: boolean;
  ladoE: -1 | 1;
  ladoA: -1 | 1;
  /** One carburettor under a large round air cleaner. */
  pan: boolean;
  transv: boolean;
  /** Cover colour of a painted engine, which its block takes too. */
  corPint: string | null;
  OL: Arref3;
  blocoMat: string;
  cabMat: string;
  /** Half width of the valve cover. */
  tw: number;
  /** Side of the spark plugs; 1 where they stand in the middle. */
  sv: -1 | 1;
  /** Camshaft pulleys in the timing plane, their radius, and what drives them. */
  cmd: readonly Ponto2[];
  rCam: number;
  acion: Acionamento;
  /** The timing belt runs in the open, on pulleys of this material. */
  aberta: boolean;
  polMat: string;

  // ── what the steps leave for later ones ──
  /** Front face of the timing drive or of its cover. */
  zCapa: number;
  /** Middle of a distributor's cap, where the lead of a coil on the wing ends. */
  centroDist?: Ponto3;
  /** Compressor outlets: of the first and of the second turbo, or of the centrifugal one; direction of the first. */
  saida?: Ponto3;
  saida2?: Ponto3;
  dirSaida?: Ponto3;
  /** Where the charge pipe ends: the throttle's mouth, the way it faces along z, its radius. */
  corpoB?: Ponto3;
  dB?: -1 | 1;
  rBoca?: number;
  /** Mouth of a diesel's intake manifold, and rear end of the first fuel rail. */
  bocaDz?: Ponto3;
  flautaTras?: Ponto3;
  /** Turbo high at the front end; turbo beside a six. */
  frenteAlta?: boolean;
  lado6?: boolean;
}

export function comecaLinha(id: string, b: Build, fam: string, arr: Arranjo3 | null): ObraLinha {
  const o = comecaMotor(id, b, fam, arr);
  const { F, M, T, cores } = o;
  const L = F.L ?? 23;
  const multi = multivalvulaArte(fam, b);
  const dohc = multi || !!F.dohc;
  const [hw, hh] = (dohc ? F.cab16 : F.cab8) ?? F.cab8 ?? F.cab16 ?? [12, 5.5];
  const turbo = T && !T.mec ? T : null;
  const blw = T?.mec && T.tipo === "blower" ? T : null;
  const dz = b.alim === "dz";
  const itb = b.alim === "itb" || b.alim === "itb6";
  const inj = b.alim === "inj" || dz;
  const cruzFluxo = fluxoCruzadoArte(fam, b);
  const ladoE = ladoEscapeMotor(fam, b);
  const serieFab = dz && b.turbo === "dz_bi20";
  const corPint = F.pintado && cores.tampa.startsWith("#") ? cores.tampa : null;
  const deFabrica = !b.cabecote || b.cabecote === "serie";
  const topo = 2 * hh;
  const zf = L + 1.5 + (F.frenteZ ?? 0);
  const acion = F.corrente ? "corrente" : acionamentoDe(fam);
  const correiaFechada = !b.polias || b.polias === "serie";
  return {
    ...o,
    L,
    bw: F.bw ?? 13,
    hw,
    hh,
    topo,
    zf,
    ncil: M.cil,
    seis: M.cil === 6,
    zc: (i) => -L + 4 + ((2 * L - 8) * (i + 0.5)) / M.cil,
    grande: !!F.grande,
    multi,
    dohc,
    cruzFluxo,
    xe: F.tampa === "xe",
    turbo,
    rotor: turbo ? rotorTurbina(b.turbo) || 50 : 0,
    blw,
    cen: T?.mec && T.tipo === "centr" ? T : null,
    dz,
    inj,
    itb,
    serieFab,
    serie2: !!turbo && (turbo.comp || serieFab),
    crossOver: !cruzFluxo && inj && b.coletor === "cruzado" && !blw,
    ladoE,
    ladoA: cruzFluxo ? (ladoE > 0 ? -1 : 1) : ladoE,
    pan: !!F.panelao && b.alim !== "weber" && !inj && !itb && !blw,
    transv: arr ? !!arr.transv : montagemMotor(id) === "transversal",
    corPint,
    OL: arref3(id, b),
    blocoMat: corPint ?? (b.bloco?.endsWith("r") ? "aluminio" : "ferro"),
    cabMat: F.cabMat ?? corPint ?? (deFabrica ? "aluminioF" : "aluminio"),
    tw: (dohc ? F.tw16 : F.tw8) ?? 8.5,
    sv: dohc || cruzFluxo === ladoE > 0 ? 1 : -1,
    cmd: arvores(F, dohc, topo),
    rCam: F.ohv ? 6.5 : dohc ? 6 : (F.rCam ?? 7.5),
    acion,
    aberta: !correiaFechada && acion === "correia",
    polMat: b.polias === "regulavel" ? cores.polia : correiaFechada ? "aluminioF" : "aluminio",
    zCapa: zf + 2.6,
  };
}

/** Camshafts in the timing plane: one in the block, or one or two in the head. */
function arvores(F: ArteFamilia, dohc: boolean, topo: number): Ponto2[] {
  if (F.ohv) return [[0, -9]];
  if (!dohc) return [[0, topo - 2]];
  return [
    [-6.5, topo - 1],
    [6.5, topo - 1],
  ];
}
