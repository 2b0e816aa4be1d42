/*
 * Works out which gearbox a car has and how it is mounted, then draws it behind the engine. Type
 * and layout are found separately and reach `cambio3` as options. It draws the bell housing that
 * all layouts share, then hands over to the transverse or the longitudinal branch, passing on the
 * axis height and the z where the housing ends. Everything is measured from the engine's rear at
 * -L, with z falling towards the back. Only the longitudinal branch heeds the firewall.
 */
import { CAIXAS, type Caixa, caixaCambio, CARS, montagemMotor } from "../../../catalogue";
import type { Build } from "../../../core";
import type { Arranjo3 } from "../../bay/placement";
import {
  caixa3,
  cil3,
  esf3,
  faixa3,
  type MarcasSolido,
  type Padrao3,
  type Ponto3,
  segue3,
  tamanho3,
  tubo3,
  vN,
  vS,
} from "../../renderer";
import type { Junta3 } from "../engine-build";

export type TipoCaixa3 = Caixa["tipo"];
export type LayoutCaixa3 = "transv" | "fwdL" | "rwd";

/**
 * A gearbox that the catalogue does not know counts as manual.
 */
export const tipoCaixa3 = (b: Build): TipoCaixa3 => CAIXAS[caixaCambio(b)]?.tipo ?? "manual";

export function layoutCaixa3(id: string, arr?: Arranjo3 | null): LayoutCaixa3 {
  // A given arrangement decides alone, even when it says no; the catalogue's mounting is asked
  // only without one.
  if (arr ? arr.transv : montagemMotor(id) === "transversal") return "transv";
  // An unknown car ends up as "fwdL".
  return CARS[id]?.kind === "rwd" ? "rwd" : "fwdL";
}

export interface OpcoesCambio {
  /** Half length and half width of the engine. */
  L: number;
  /**
   * Read only by the transverse layout, to place the differential; 13 when absent.
   */
  bw?: number;
  tipo: TipoCaixa3;
  layout: LayoutCaixa3;
  /** Height of its axis. */
  y?: number;
  /** The firewall: nothing is drawn behind it. */
  zLim?: number;
}

/**
 * Without a pattern the `pat` key is left out altogether, not set to undefined.
 */
const m = (grupo: string, pat?: Padrao3): MarcasSolido => ({ cat: "bloco", grupo, ...(pat && { pat }) });

const nervuras: Padrao3 = (h) => (h.face !== 2 && faixa3(h.l[2], 1.7) ? -1 : 0);
/**
 * Cuts the length into fifths and marks the second and fourth, which gives the folds of a boot.
 */
const fole: Padrao3 = (h) => (!h.cap && Math.floor(h.y * 5) % 2 === 1 ? -1 : 0);
const listrasDoCarter: Padrao3 = (h) => (h.face === 1 && faixa3(h.l[0], 1.5) ? -1 : 0);
const emendaNoMeio: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[0]) < 0.5 ? -1 : 0);

/** A drive shaft with its two rubber boots. */
function semieixo(add: Junta3, p0: Ponto3, p1: Ponto3): void {
  const d = vN(vS(p1, p0));
  // The boots are measured from both ends, so a shaft needs a length of at least 9 to keep them
  // apart.
  const n = tamanho3(vS(p1, p0));
  add(
    tubo3(p0, p1, 1.25, "ferro", m("semieixo")),
    cil3(segue3(p0, d, 0.4), segue3(p0, d, 4.4), 3.1, "borracha", m("junta", fole)),
    cil3(segue3(p0, d, n - 4.6), segue3(p0, d, n - 0.6), 3.3, "borracha", m("junta", fole)),
  );
}

/** The gearbox behind an engine, with its drive shafts. */
export function cambio3(add: Junta3, o: OpcoesCambio): void {
  const { L, tipo, layout, y = -22 } = o;
  const rC = tipo === "conv" ? 13 : 11.2;
  // Rear end of the bell housing, where the case begins: L = 30 gives -36.8.
  const z0 = -L - 6.8;
  add(
    cil3([0, y, -L + 0.2], [0, y, -L - 3.4], rC, materialDe(o), m("campana")),
    cil3([0, y, -L - 3.4], [0, y, z0], rC - 2.8, materialDe(o), m("campana")),
  );
  // Six bolts, 60 degrees apart, on a circle 0.9 inside the rim.
  for (let k = 0; k < 6; k++) {
    const a = 0.4 + (k * Math.PI) / 3;
    const r = rC - 0.9;
    add(esf3([r * Math.cos(a), y + r * Math.sin(a), -L - 0.1], 0.6, "cromo", m("campana")));
  }
  if (layout === "transv") transversal(add, o, y, z0);
  else longitudinal(add, o, y, z0);
}

const materialDe = ({ tipo }: OpcoesCambio): string => (tipo === "dog" ? "aluminio" : "aluminioF");

/** The differential sits beside the engine. */
function transversal(add: Junta3, o: OpcoesCambio, y: number, z0: number): void {
  const { L, bw = 13, tipo } = o;
  const mat = materialDe(o);
  add(
    caixa3([0.5, y - 0.5, z0 - 5.2], [7.4, 7.6, 5.2], mat, m("corpoCambio", tipo === "dog" ? nervuras : undefined)),
    cil3([0.5, y + 3, z0 - 10.4], [0.5, y + 3, z0 - 12.6], 4.6, mat, m("corpoCambio")),
  );
  // With `bw` 13 the centre lies at x = -18.5. The box below then spans x from -19.5 to -1, which
  // ties the differential to the case.
  const [xD, yD, zD] = [-(bw + 5.5), y - 9.5, -L - 4.5];
  add(
    cil3([xD, yD, zD + 3.6], [xD, yD, zD - 3.6], 6.2, mat, m("diferencial")),
    caixa3([xD / 2 - 1, yD + 2, zD], [-xD / 2, 4.4, 3.2], mat, m("diferencial")),
  );
  // The crankshaft lies across the car here, so the drive shafts run along z: a short one to the
  // back, a long one past the engine to L + 14.
  semieixo(add, [xD, yD, zD - 3.6], [xD, yD - 1.2, zD - 17]);
  semieixo(add, [xD, yD, zD + 3.6], [xD, yD - 1.2, L + 14]);
  add(
    cil3([2, y + 7.2, z0 - 4], [2, y + 9.6, z0 - 4], 1.6, "preto", m("seletor")),
    tubo3([2, y + 9.4, z0 - 4], [-6, y + 10.5, z0 - 1], 0.45, "cromo", m("seletor")),
  );
  if (tipo === "conv") {
    add(caixa3([0.5, y - 9.2, z0 - 5.2], [6.6, 1.2, 4.6], "preto", m("carterCambio", listrasDoCarter)));
  }
}

/** Case, tail and lever behind the engine, as far as the firewall lets them. */
function longitudinal(add: Junta3, o: OpcoesCambio, y: number, z0: number): void {
  // Without a firewall the limit is minus infinity, so every comparison passes and nothing is cut.
  const { tipo, layout, zLim = Number.NEGATIVE_INFINITY } = o;
  const mat = materialDe(o);
  const dog = tipo === "dog";
  const traseira = layout === "rwd";
  /** Where a run ends that starts at `de`; null when it lies behind the firewall. */
  const corta = (de: number, comp: number): number | null => (de >= zLim ? Math.max(de - comp, zLim) : null);

  if (!traseira && z0 >= zLim) {
    const z = z0 - 4.8;
    add(cil3([-7.4, y - 3.5, z], [7.4, y - 3.5, z], 6.4, mat, m("diferencial")));
    for (const s of [1, -1]) semieixo(add, [7.4 * s, y - 3.5, z], [31 * s, y - 5.7, z0 - 3.3]);
  }

  // With front drive the case starts 9 further back, to leave room for the differential.
  const zIni = traseira ? z0 : z0 - 9;
  // A rear-drive case from -36.8 would end at -51.8; a firewall at -45 stops it there and leaves
  // 8.2.
  const fim = corta(zIni, traseira ? 15 : 11);
  // A remainder of 1.5 or less is not worth a case and is dropped.
  if (fim != null && zIni - fim > 1.5) {
    const [meio, metade] = [(zIni + fim) / 2, (zIni - fim) / 2];
    add(caixa3([0, y - 1, meio], [dog ? 6.6 : 6.2, 6.6, metade], mat, m("corpoCambio", dog ? nervuras : emendaNoMeio)));
    if (tipo === "conv") {
      // The pan is a little shorter than the case, but its half length never falls below 1.
      const h: Ponto3 = [5.8, 1.2, Math.max(1, metade - 0.8)];
      add(caixa3([0, y - 8.8, meio], h, "preto", m("carterCambio", listrasDoCarter)));
    }
  }

  // The uncut end of a rear-drive case, so the tail joins it without a gap.
  const zR = zIni - 15;
  if (traseira) rabicho(add, y, zR, corta(zR, 10.5), mat);
  const zA = traseira ? zR - 3.5 : zIni - 8;
  // The lever is never shortened: it needs one unit of room before the firewall or is left out.
  if (zA >= zLim + 1) alavanca(add, y, zA, dog);
}

function rabicho(add: Junta3, y: number, zR: number, fim: number | null, mat: string): void {
  if (fim == null || zR - fim <= 1) return;
  add(cil3([0, y - 1.6, zR], [0, y - 2, fim], 4.1, mat, m("rabicho")));
  // The output stub appears only on a tail of full length. The exact comparison works because
  // `corta` computes the same zR - 10.5 when nothing is cut.
  if (fim === zR - 10.5) add(cil3([0, y - 2, fim], [0, y - 2.1, fim - 1.6], 2.6, "ferro", m("rabicho")));
}

function alavanca(add: Junta3, y: number, z: number, dog: boolean): void {
  const o = m("alavanca");
  // The rod starts 0.2 below the top of its base, so the joint stays hidden.
  const pe: Ponto3 = [0, y + 6.6, z];
  add(cil3([0, y + 2, z], [0, y + 6.8, z], 2.2, "preto", o));
  if (dog) {
    add(tubo3(pe, [0, y + 19, z + 0.4], 0.7, "cromo", o), esf3([0, y + 19.6, z + 0.4], 1.5, "anod:#c8201a", o));
  } else {
    add(tubo3(pe, [0.6, y + 15.5, z - 1.6], 0.5, "cromo", o), esf3([0.6, y + 16.2, z - 1.6], 1.3, "preto", o));
  }
}
