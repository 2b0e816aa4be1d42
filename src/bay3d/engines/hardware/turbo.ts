import {
  baseCil,
  type Cil3,
  cil3,
  curva3,
  frac,
  type MarcasSolido,
  padBocal,
  padDentes,
  type Padrao3,
  padTela,
  type Ponto3,
  segue3,
  tamanho3,
  type TrocaMat,
  tubo3,
  vA,
  vD,
  vM,
  vN,
  vX,
} from "../../renderer";
import type { Junta3 } from "../engine-build";

/** "tela" a mesh screen, false nothing, otherwise a pod filter. */
export type BocaTurbo = "tela" | "filtro" | false;

export interface LugarTurbo {
  /** Side of the engine. */
  s: -1 | 1;
  /** On the shaft, between its housings; unit axis from the turbine towards the compressor. */
  tc: Ponto3;
  tax: Ponto3;
  /** Compressor radius. */
  Rc: number;
  gr?: string;
  /** Heat blanket. */
  manta?: boolean;
  filtro?: BocaTurbo;
  corFiltro?: string;
  /** Where the compressor should blow. */
  dirSaida?: Ponto3;
  /** Where the engine gives it oil, and takes it back; without them both lines end beside it. */
  oleo?: readonly [sobe: Ponto3, desce: Ponto3];
}

/** A turbo that stands, and where its pipes start. */
export interface Turbina3 {
  /** Turbine inlet, compressor outlet, turbine outlet, compressor mouth. */
  ent: Ponto3;
  saida: Ponto3;
  dp: Ponto3;
  boca: Ponto3;
  Rc: number;
  tax: Ponto3;
  tc: Ponto3;
  tu: Ponto3;
  tv: Ponto3;
  dirSaida: Ponto3;
}

/** The compressor may be turned about the shaft: the frame in which it blows along the wanted direction. */
function viraCompressor(tax: Ponto3, tu: Ponto3, tv: Ponto3, dir?: Ponto3): [tuC: Ponto3, tvC: Ponto3] {
  if (!dir) return [tu, tv];
  const plano = segue3(dir, tax, -vD(dir, tax));
  if (tamanho3(plano) <= 0.2) return [tu, tv];
  const dS = vN(plano);
  const w = vX(tax, tv);
  const k = vD(tu, w) >= 0 ? 1 : -1;
  return [vM(vA(vM(w, vD(dS, tv)), vM(tv, -vD(dS, w))), k), dS];
}

const CINTA: TrocaMat = { mat: "cromo", ton: 1 };

/** Quilted cloth: two steel bands, and nine seams around it. */
const padManta: Padrao3 = (h, p, n) => {
  if (h.cap || p.t !== "cyl") return -1;
  if (Math.abs(h.y - 0.3) < 0.035 || Math.abs(h.y - 0.72) < 0.035) return CINTA;
  const { u, v } = baseCil(p);
  return frac((Math.atan2(vD(n, v), vD(n, u)) / (2 * Math.PI)) * 9) < 0.1 ? -1 : 0;
};

export function turbinaDet3(add: Junta3, o: LugarTurbo): Turbina3 {
  const { s, tc, tax, Rc, gr = "tur0" } = o;
  const Rt = 0.78 * Rc;
  const tu0 = vN(vX(Math.abs(tax[1]) > 0.9 ? [0, 0, 1] : [0, 1, 0], tax));
  const tv = vX(tax, tu0);
  const tu = vM(tu0, -s);
  const [tuC, tvC] = viraCompressor(tax, tu, tv, o.dirSaida);
  const marcas: MarcasSolido = { cat: "turbo", grupo: gr };
  const em = (t: number): Ponto3 => segue3(tc, tax, t);
  const noEixo = (de: number, ate: number, r: number, mat: string, m: MarcasSolido = marcas): Cil3 =>
    cil3(em(de), em(ate), r, mat, m);
  /** The growing snail of a housing. */
  const caracol = (
    n: number,
    t: number,
    [u, v]: readonly Ponto3[],
    R: number,
    a0: number,
    da: number,
    k: number[],
    mat: string,
  ) => {
    const ponto = (q: number): Ponto3 => {
      const [ang, raio] = [a0 + (da * q) / n, R * (0.9 + k[0] * q)];
      return vA(em(t), vA(vM(u, Math.cos(ang) * raio), vM(v, Math.sin(ang) * raio)));
    };
    for (let q = 0; q < n; q++) add(tubo3(ponto(q), ponto(q + 1), R * (k[1] + k[2] * q), mat, marcas));
  };

  // Turbine.
  const ent = segue3(em(-0.7 * Rt), tu, 0.55 * Rt);
  const dp = em(-1.3 * Rt - 3);
  add(noEixo(-1.3 * Rt, -1, Rt, "ferrugem"));
  caracol(8, -0.62 * Rt, [tu, tv], Rt, 0.9, 5, [0.014, 0.14, 0.022], "ferrugem");
  add(cil3(segue3(ent, tu, -0.6), segue3(ent, tu, 1.2), 0.42 * Rt, "fundido", marcas));
  if (o.manta) {
    const m = { cat: "turbo", grupo: gr + "manta" };
    add(
      noEixo(-1.27 * Rt, -1.1, 1.3 * Rt, "sil:#c2ab7c", { ...m, pat: padManta }),
      noEixo(-1.27 * Rt - 0.5, -1.27 * Rt, 1.05 * Rt, "sil:#c2ab7c", m),
    );
  }
  add(
    cil3(em(-1.3 * Rt), dp, 0.6 * Rt, "ferrugem", marcas),
    noEixo(-1.3 * Rt - 2.6, -1.3 * Rt - 1.6, 0.68 * Rt, "cromo"),
  );

  // Centre section with its oil lines.
  const k = 0.55 * Rt;
  const oleo = (v: number, u = 0): Ponto3 => vA(segue3(em(0.2), tv, v), vM(tu, u));
  const sobe = [oleo(k), oleo(k + 2.5), oleo(k + 5, 3), o.oleo?.[0] ?? oleo(k + 6, 7)];
  const desce = [oleo(-k), oleo(-k - 3), o.oleo?.[1] ?? oleo(-k - 6, 2.5)];
  add(
    noEixo(-1, 1.5, k, "aluminioF"),
    curva3(sobe, 0.42, "trancado", marcas, 2),
    curva3(desce, 0.85, "borracha", marcas, 2),
  );

  // Compressor.
  const meio = 1.5 + 0.45 * Rc;
  const saidaEm = (k: number): Ponto3 => vA(em(meio), vA(vM(tvC, k), vM(tuC, 0.3 * Rc)));
  const saida = saidaEm(0.95 * Rc);
  add(noEixo(1.5, 1.5 + 0.9 * Rc, Rc, "aluminio"));
  caracol(10, meio, [tuC, tvC], Rc, 0.6, 5.2, [0.012, 0.16, 0.018], "aluminio");
  const zb = 1.5 + 0.9 * Rc;
  const boca = em(zb + 0.5 * Rc);
  add(
    cil3(saidaEm(0.55 * Rc), saida, 0.3 * Rc, "aluminio", marcas),
    cil3(saidaEm(0.95 * Rc - 0.8), saida, 0.36 * Rc, "cromo", marcas),
    noEixo(zb, zb + 0.5 * Rc, 0.62 * Rc, "cromo", { ...marcas, pat: padBocal }),
  );
  if (o.filtro === "tela") {
    add(noEixo(zb + 0.5 * Rc, zb + 0.62 * Rc, 0.64 * Rc, "aluminio", { ...marcas, pat: padTela }));
  } else if (o.filtro !== false) {
    const filtro = { cat: "turbo" };
    add(
      noEixo(zb + 0.5 * Rc, zb + 0.62 * Rc, 0.68 * Rc, "borracha", filtro),
      noEixo(zb + 0.62 * Rc, zb + 1.15 * Rc, 0.62 * Rc, o.corFiltro || "azul", { ...filtro, pat: padDentes(16, 1) }),
      noEixo(zb + 1.15 * Rc, zb + 1.25 * Rc, 0.48 * Rc, "cromo", filtro),
    );
  }
  return { ent, saida, dp, boca, Rc, tax, tc, tu, tv, dirSaida: tvC };
}
