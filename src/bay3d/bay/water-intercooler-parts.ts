/*
 * Builds the solids of the water-cooled core and of its ice tank. Each builder also returns the
 * outer ends of two necks, and the hoses are later run between those points, so moving a neck
 * moves its hose too. The fins and the sight glass are patterns on the surfaces, not solids of
 * their own.
 */
import {
  anodDe,
  caixa3,
  cil3,
  faixa3,
  type MarcasSolido,
  type Padrao3,
  padDentes,
  type Ponto3,
  segue3,
  type Solido,
  type TrocaMat,
  vA,
} from "../renderer";
import type { NucleoAgua3 } from "./water-intercooler";

interface ComBocais {
  pecas: Solido[];
  /** Ends of its two water necks. */
  bocais: Ponto3[];
}

/** Twelve bands, every third darker. */
const aletas: Padrao3 = (h) => (!h.cap && Math.floor(h.y * 12) % 3 === 2 ? -1 : 0);

export function nucleoAgua3({ c, u, n, hb, rb }: NucleoAgua3): ComBocais {
  const o: MarcasSolido = { cat: "ic", grupo: "icAgua" };
  const em = (t: number): Ponto3 => segue3(c, u, t);
  const pecas: Solido[] = [
    cil3(em(-hb), em(hb), rb, "aluminio", { ...o, pat: aletas }),
    ...[-1, 1].map((e) => cil3(em(e * (hb - 0.5)), em(e * hb), rb + 0.3, "aluminio", o)),
  ];
  // The necks start 0.2 inside the barrel, so no gap shows, and end 1.7 beyond its surface. With
  // hb = 4.4 they stand 2.42 to either side of the centre.
  const bocais = [-1, 1].map((e) => {
    const a = segue3(em(0.55 * e * hb), n, rb - 0.2);
    const ponta = segue3(a, n, 1.9);
    pecas.push(cil3(a, ponta, 0.85, "aluminio", { ...o, grupo: "icAguaBoca" }));
    return ponta;
  });
  return { pecas, bocais };
}

/** Half sizes of the ice tank. */
export const TANQUE: Ponto3 = [4.2, 6.2, 3.8];

const AGUA: readonly TrocaMat[] = [
  { mat: "sil:#9fd6f2", ton: 0 },
  { mat: "sil:#9fd6f2", ton: 1 },
];
const AR: TrocaMat = { mat: "sil:#e9f6ff", ton: 0 };

/** A sight glass on each side: iced water, and air above it. */
const visor: Padrao3 = (h) => {
  if (h.face === 1) return 0;
  const y = h.l[1];
  // The width runs along z on the x faces and along x on the others.
  const w = h.l[h.face === 0 ? 2 : 0];
  if (Math.abs(w) >= 2.6 || y <= -3.6 || y >= 3.4) return 0;
  if (Math.abs(w) > 2.2 || y > 3 || y < -3.2) return -2;
  return y < 1.6 ? AGUA[(faixa3(w, 1.3) + faixa3(y, 1.3)) % 2] : AR;
};

/** The ice tank standing at `t`, its pump towards the engine. */
export function tanqueGelo3(t: Ponto3): ComBocais {
  const o: MarcasSolido = { cat: "ic", grupo: "icGelo" };
  // A tank at positive x gets -1, which turns its pump and necks towards the middle of the bay.
  const i = t[0] > 0 ? -1 : 1;
  const em = (x: number, y: number, z = 0): Ponto3 => vA(t, [x, y, z]);
  const topo = TANQUE[1];
  // The ends lie 1.6 above the lid's top at topo + 0.8, so necks 1.6 long stand right on it.
  const bocais = [-3.6, -1].map((z) => em(1.6 * i, topo + 2.4, z));
  return {
    pecas: [
      caixa3(t, TANQUE, "aluminio", { ...o, pat: visor }),
      caixa3(em(0, topo + 0.4), [4.45, 0.4, 4.05], "preto", o),
      cil3(em(0, topo + 0.8, 1.2), em(0, topo + 1.8, 1.2), 1.7, anodDe("azul"), { ...o, pat: padDentes(10, 1) }),
      cil3(em(4.3 * i, -4.6), em(6.8 * i, -4.6), 1.3, "preto", o),
      ...bocais.map((b) => cil3(vA(b, [0, -1.6, 0]), b, 0.85, "aluminio", o)),
    ],
    bocais,
  };
}
