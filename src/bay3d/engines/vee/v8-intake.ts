/*
 * Builds a V engine's intake: the manifold, then what feeds it, then the fuel lines. Individual
 * throttles win over everything else; otherwise a blower, a plenum or carburettors sit on the
 * manifold, with injector rails added when the build is injected. Solids leave through `add`, but
 * `carburadores` and `plenum` may also set `o.corpoB`, where the charge pipes end, so whatever
 * reads it has to run later.
 */
import { ehITB } from "../../../catalogue";
import {
  caixa3,
  cil3,
  curva3,
  faixa3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  padEnrugada,
  type Ponto3,
  tubo3,
  padCorneta3,
  type TrocaMat,
} from "../../renderer";
import { chassiTubular3 } from "../../bay/cooling";
import { bico3, bicosDuplos3, blowerDet3, flauta3 } from "../hardware";
import { retornoCombustivel } from "../inline/bay-lines/firewall-lines";
import { BANCADAS_V, caixaNaBancada, desvioV, naBancada, type ObraV, Y_VEE } from "./vee-build";

const ALIM: MarcasSolido = { cat: "alim" };
const COL: MarcasSolido = { cat: "coletor", grupo: "col" };
/** Thickness of the rails and injectors against an inline engine's. */
const K_BICO = 0.957;

const FURO: TrocaMat = { mat: "preto", ton: -2 };

/** The manifold's top: runners cast into it, and the four bores under the carburettor. */
const topoDoColetor: Padrao3 = (h) => {
  if (h.face !== 1) return 0;
  // Absolute offsets fold the four bores into one test: a circle of radius 1.6 at (2.1, 2.1)
  // stands for all four at (±2.1, ±2.1).
  const [x, z] = [Math.abs(h.l[0]), Math.abs(h.l[2] - 2.5)];
  if (x < 5 && z < 5) return Math.hypot(x - 2.1, z - 2.1) < 1.6 ? FURO : 1;
  if (x <= 3) return 0;
  // The remainder keeps the sign of its left side, so 100 is added to keep it positive. At -3 it
  // gives 97 % 5.6 = 1.8; without the 100 it would be -3 and fall into the groove below 0.7.
  const duto = (h.l[2] + 100) % 5.6;
  return duto < 0.7 ? -2 : duto < 1.4 ? 1 : faixa3(h.l[2] + 100, 5.6) ? -1 : 0;
};

/** The manifold in the middle of the V, and what feeds it. */
export function admissaoV8(o: ObraV): void {
  const { add, b, blw, turbo, cen } = o;
  const itb = ehITB(b.alim);
  const inj = b.alim === "inj" || b.alim === "dz";
  coletor(o, itb, inj);
  if (itb) borboletas(o);
  else {
    if (inj) flautas(o);
    if (blw) {
      // A size of 0 or none counts as 1. Height grows in step with the size but width much more
      // slowly: at 2 the half height doubles to 14.4, while the half width goes from 10 to about
      // 12.3.
      const kB = blw.tamB || 1;
      blowerDet3(add, {
        T: blw,
        base: [0, 11, -1],
        hw: 10 * kB ** 0.3,
        hh: 7.2 * kB,
        hl: o.L - 6.5,
        vira: [0, Y_VEE],
        zp: o.zf + 7.2,
        zMotor: o.zf + 1,
        inj,
        carb: !inj,
        nm: b.comb === "nitrometano",
      });
    } else if (inj) plenum(o);
    else carburadores(o, b.alim === "quad2", !!turbo || !!cen);
  }
  if (itb || inj) {
    const { arr } = o;
    // The return line starts exactly at the rear end of the +x rail, as `fileira` works it out
    // from the numbers in `flautas` or `borboletas`. Those numbers are repeated here and in the
    // feed line below, so a moved rail needs all of them changed.
    if (b.alim !== "dz" && arr && !arr.tras && !arr.transv && !chassiTubular3(o.id))
      retornoCombustivel(o, itb ? [9.4, 10.5, 0.9 * o.zc(1, 0) - 4] : [9.6, 4.4, o.zc(1, 0) - 4]);
    const z = o.zc(1, o.nb - 1);
    const linha: Ponto3[] = [
      [9.6, itb ? 10.5 : 4.4, z + 6],
      [9.4, 6, o.L + 0.5],
      [7, -2, o.L + 1.8],
      [5, -12, o.L + 1.6],
    ];
    add(curva3(linha, 0.8, "preto", { cat: "bicos" }, 3));
  }
}

function coletor({ add, b, L, nb, zc, zf }: ObraV, itb: boolean, inj: boolean): void {
  const mat = b.coletor === "plenum" || inj || itb ? "aluminio" : "aluminioF";
  for (const s of BANCADAS_V) {
    const m = itb ? ALIM : { cat: "coletor" };
    add(caixaNaBancada(s, [25, -8.9, desvioV(s)], [3, 0.4, L - 2.6], "aluminio", m));
  }
  add(caixa3([0, 3.4, -1], [10.6, 5.6, L - 3.5], mat, { ...COL, pat: topoDoColetor }));
  for (const s of BANCADAS_V) {
    for (let i = 0; i < nb; i++) {
      const z = zc(s, i);
      // The inner end is drawn towards the engine's middle by the same 0.9 that `borboletas` uses,
      // which keeps each runner in line with its throttle.
      add(tubo3(naBancada(s, 25, -9.1, z), [4.5 * s, 6.5, 0.9 * z], 2.1, mat, COL));
    }
  }
  const agua: Ponto3[] = [
    [0, 4, L - 1],
    [0, 8, L + 3],
    [0, Y_VEE + 21, zf + 2],
  ];
  add(
    caixa3([0, -0.5, -L - 0.5], [6, 3, 2.5], mat, { cat: "coletor" }),
    curva3(agua, 1.8, "borracha", { cat: "cofre" }, 2),
  );
}

/** A rail along each bank and its injectors; points are x and y on the +x side. */
function fileira(
  { add, nb, zc, cores }: ObraV,
  [xr, yr]: readonly number[],
  [xt, yt]: readonly number[],
  [xp, yp]: readonly number[],
  k: readonly [rail: number, topo: number, ponta: number],
): void {
  for (const s of BANCADAS_V) {
    const z = (i: number): number => zc(s, i);
    // The rail overhangs its outer injectors by 4: with nb = 4 on the +x bank and a factor of 1,
    // cylinders from z = -18 to 15.6 give a rail from -22 to 19.6.
    flauta3(add, [xr * s, yr, k[0] * z(0) - 4], [xr * s, yr, k[0] * z(nb - 1) + 4], cores.flauta, K_BICO);
    for (let i = 0; i < nb; i++) {
      bico3(add, [xt * s, yt, k[1] * z(i)], [xp * s, yp, k[2] * z(i)], cores.flauta, K_BICO);
    }
  }
}

function flautas(o: ObraV): void {
  // The last factor leans the injector tips towards the middle: a cylinder at z = 15.6 has its tip
  // at 0.97 * 15.6 = 15.13.
  fileira(o, [9.6, 4.4], [9.6, 5.5], [7.6, 1.8], [1, 1, 0.97]);
  if (bicosDuplos3(o.b.bicos)) fileira(o, [6.8, 9.8], [6.8, 10.9], [5.2, 7], [1, 1, 0.92]);
}

/** Eight throttles under their trumpets. */
function borboletas(o: ObraV): void {
  const { add, b, L, nb, zc } = o;
  for (const s of BANCADAS_V) {
    for (let i = 0; i < nb; i++) {
      const z = 0.9 * zc(s, i);
      const em = (y: number, x = 5.6): Ponto3 => [x * s, y, z];
      add(
        cil3(em(8), em(12), 2.5, "aluminio", ALIM),
        cil3(em(12), em(15), 2.8, "preto", ALIM),
        cil3(em(15), em(21, 6.2), 3.3, "cromo", { ...ALIM, pat: padCorneta3 }),
      );
    }
  }
  fileira(o, [9.4, 10.5], [9.4, 11.6], [7.4, 8.5], [0.9, 0.9, 0.9]);
  if (bicosDuplos3(b.bicos)) fileira(o, [9.4, 15.5], [9.4, 16.6], [7.6, 17], [0.9, 0.9, 0.9]);
  add(tubo3([0, 15.8, -L + 3], [0, 15.8, L - 3], 0.45, "cromo", ALIM));
}

const bordaDeCima: Padrao3 = (h) => (!h.cap && h.y > 0.7 ? 1 : 0);

/** Four-barrel carburettors under a filter, or under the hat that a charger blows into. */
function carburadores(o: ObraV, dois: boolean, soprado: boolean): void {
  const { add } = o;
  const zs = dois ? [-6.5, 6.5] : [1.5];
  const zm = dois ? 0 : 1.5;
  for (const z of zs) {
    add(caixa3([0, 11, z], [4.6, 2, 4.6], "aluminio", ALIM), caixa3([0, 13.4, z], [4.9, 0.4, 4.9], "latao", ALIM));
  }
  const pe = (de: number, ate: number, r: number, mat: string, pat?: Padrao3) =>
    add(cil3([0, de, zm], [0, ate, zm], r, mat, pat ? { ...ALIM, pat } : ALIM));
  if (soprado) {
    const r = dois ? 9 : 7.6;
    pe(13.8, 20, r, "cromo");
    // The pipe's end depends on the hat's radius: z is 9.1 over one carburettor and 10.5 over two.
    // The filter branches leave `corpoB` unset.
    o.corpoB = [0, 17, r + 1.5];
  } else if (dois) {
    add(
      tubo3([0, 15.8, -6.5], [0, 15.8, 6.5], 7.4, "preto", ALIM),
      tubo3([0, 18.4, -6.5], [0, 18.4, 6.5], 6.6, "cromo", ALIM),
    );
  } else {
    pe(13.8, 18, 14.5, "preto", bordaDeCima);
    pe(18, 18.6, 12, "cromo");
    pe(18.6, 19.6, 1.6, "cromo");
  }
}

function plenum(o: ObraV): void {
  const { add, L, tampa, cores, T } = o;
  const noEixo = (de: number, ate: number, r: number, mat: string, pat?: Padrao3) =>
    add(cil3([0, 12.2, de], [0, 12.2, ate], r, mat, pat ? { ...ALIM, pat } : ALIM));
  const mat = tampa === "enrugada" ? cores.tampa : "preto";
  add(caixa3([0, 12.2, -2], [7, 3.2, L - 7], mat, { cat: "coletor", pat: padEnrugada }));
  noEixo(L - 9, L - 4, 4.4, "aluminio");
  noEixo(L - 4, L - 3, 4.8, "preto");
  o.corpoB = [0, 12.2, L - 3];
  // Tests `T`, not `turbo`, so a centrifugal supercharger stops here too: the charge pipe meets
  // the throttle at L - 3, just where the hose and filter would otherwise begin.
  if (T) return;
  noEixo(L - 3, L + 2, 3.8, "borracha", padDentes(10, 1));
  noEixo(L + 2, L + 9, 4.6, "azul", padDentes(14, 1));
}
