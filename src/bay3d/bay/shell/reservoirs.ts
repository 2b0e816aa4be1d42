/*
 * Places the separate parts that stand on the body around the engine, in the order of pecasSoltas.
 * Bottles and fuse box take their places from L, while the brake booster and the regulator are
 * measured from the bay's side and firewall. The overflow hose is the one part that ties others
 * together, since it runs from the bottle in L.res to the neck given by xTampaRad.
 */
import { alimInj } from "../../../catalogue";
import {
  baseCil,
  caixa3,
  cil3,
  curva3,
  faixa3,
  type Padrao3,
  padDentes,
  type Ponto3,
  segue3,
  type TrocaMat,
  vD,
} from "../../renderer";
import { icNoMotor3, ladoIcDentro } from "../boost-pipes";
import { mangueira3 } from "../cooling";
import { xTampaRad } from "./radiator";
import type { Casca3 } from "./shell-build";

const cat = "cofre";

/** What stands around the engine on the body: brake booster, coolant and washer bottles, fuses, fuel regulator. */
export function pecasSoltas(o: Casca3): void {
  servoFreio(o);
  reservatorioAgua(o);
  // Without a radiator there is no filler neck for the hose to end at.
  if (!o.A.semRad) ladrao(o);
  lavador(o);
  fusiveis(o);
  if (alimInj(o.b.alim)) regulador(o);
}

function servoFreio({ add, V: { X, Zt } }: Casca3): void {
  const x = X - 30;
  const emenda: Padrao3 = (h) => (!h.cap && Math.abs(h.y - 0.45) < 0.05 ? 1 : 0);
  add(
    cil3([x, -6, Zt], [x, -6, Zt + 9], 11, "preto", { cat, pat: emenda }),
    cil3([x, -6, Zt + 9], [x, -6, Zt + 18], 2.6, "aluminio", { cat }),
    caixa3([x, 0, Zt + 13], [3.6, 3, 4], "reserv", { cat }),
    cil3([x, 3, Zt + 13], [x, 4.5, Zt + 13], 2, "amarelo", { cat }),
  );
}

/** The coolant behind the wall of its bottle, up to its level; two marks show where it should stand. */
function padNivel(nivel: number, cor: string): Padrao3 {
  // Heights are local to the bottle. A level of 1 gives 3.2, the upper mark, and 0.5 gives -1.6,
  // the lower one, so the marks and this scale must change together.
  const yL = -6.4 + 9.6 * nivel;
  const liquido: TrocaMat = { mat: "sil:" + cor };
  const superficie: TrocaMat = { mat: "sil:" + cor, ton: 1 };
  return (h) => {
    if (h.face === 1) return 0;
    const [, y] = h.l;
    // u is the horizontal position on the wall that was hit: z on the faces across x, x on those
    // across z.
    const u = h.face === 0 ? h.l[2] : h.l[0];
    // The marks are tested before the liquid, so they stay visible on a full bottle.
    if (Math.abs(u) < 2.6 && (Math.abs(y - 3.2) < 0.3 || Math.abs(y + 1.6) < 0.3)) return -3;
    if (y < -6.4 || y > yL) return 0;
    return y > yL - 0.4 ? superficie : liquido;
  };
}

function reservatorioAgua({ add, A, L, V }: Casca3): void {
  const { x, z } = L.res;
  const zT = z - (V.g ? 2 : 0);
  const marcas = { cat, grupo: "reservAgua" };
  add(
    caixa3([x, -4, z], [5.5, 7, 7], "reserv", { ...marcas, pat: padNivel(A.nivel, A.corLiq) }),
    cil3([x, 3, zT], [x, 5, zT], 2.4, "azul", { ...marcas, pat: padDentes(8, 1), emite: "vapor" }),
  );
}

/** The overflow hose from the radiator's filler neck to the bottle. */
function ladrao(o: Casca3): void {
  const { add, L, V, Xi, zE } = o;
  const { X, Zt, Zf } = V;
  const { onde, x: xq, z: zq } = L.res;
  const sr = xq > 0 ? 1 : -1;
  // The hose runs 1.3 inside the inner fender's face at X - 9.6, which leaves 0.7 free beside its
  // radius of 0.6.
  const xP = sr * (X - 10.9);
  const xT = xTampaRad(o);
  const xE = xT + 4.2 * sr;
  // Keeps the hose inside the strut tower, whose inner edge is at Xi - 23.8, and no further out
  // than the bottle's outlet. With Xi 60 and the bottle at 45 it takes min(34.6, 41.4) = 34.6.
  const xD = sr * Math.min(Xi - 25.4, Math.abs(xq) - 3.6);
  // The hose turns outwards only once it is past the tower, which ends at zE + 7.8.
  const zS = Math.max(zE + 9.5, Zt + 48);
  const saida: Ponto3[] =
    onde === "te"
      ? [
          [xq - 3.6 * sr, 4.4, zq + 4],
          [xD, 4.2, zq + 8.5],
          [xD, 3.5, zS],
          [xD + 0.72 * (xP - xD), 3.5, zS + 4.5],
          [xP, 3.6, zS + 9],
        ]
      : [
          [xq + 3.6 * sr, 3.7, zq + 4],
          [xP, 3.6, zq + 9.5],
        ];
  // From here both routes share one path: forward along the fender, then across to the neck.
  const xF = sr * (X - 16);
  mangueira3(
    add,
    [
      ...saida,
      [xP, 3.6, Zf - 16],
      [xP - 1.2 * sr, 3.5, Zf - 9],
      [xF, 3.5, Zf - 6.4],
      [(xF + xE) / 2, 3.5, Zf - 6.4],
      [xE, 3.5, Zf - 6.8],
      [xT + 2.9 * sr, 1.5, Zf - 10.2],
    ],
    0.6,
    "borracha",
    { grupo: "mangRes" },
    3,
  );
}

function lavador({ add, id, b, L, V }: Casca3): void {
  const [x, y, z] = L.lav;
  // The bottle gives way to the engine's intercooler when it is within 30 of the front and on the
  // same side. The comparisons bind before ===, so two booleans are compared.
  if (icNoMotor3(id, b) && z > V.Zf - 30 && x > 0 === ladoIcDentro(id, b) > 0) return;
  const marcas = { cat, grupo: "reservLav" };
  add(caixa3([x, y, z], [5, 6, 5], "reserv", marcas), cil3([x, -4, z], [x, -2.4, z], 1.8, "preto", marcas));
}

function fusiveis({ add, L }: Casca3): void {
  const [x, y, z] = L.fus;
  const nervuras: Padrao3 = (h) => (h.face === 1 && faixa3(h.l[2], 1.6) ? -1 : 0);
  add(
    caixa3([x, y, z], [3, 2.2, 5.5], "preto", { cat }),
    caixa3([x, y + 2.4, z], [3.2, 0.4, 5.7], "plastico", { cat, pat: nervuras }),
  );
}

/** The needle of the fuel-pressure gauge. */
const ponteiro: Padrao3 = (h, p) => {
  if (!h.cap || p.t !== "cyl") return 0;
  // The hit's offset from the axis is split into two directions on the dial. The needle is the
  // wedge within 0.25 of 0.6 radians, ending at 1.8 on a dial of radius 2.2.
  const { u, v } = baseCil(p);
  const [x, y] = [vD(h.rad, u), vD(h.rad, v)];
  return Math.abs(Math.atan2(y, x) - 0.6) < 0.25 && Math.hypot(x, y) < 1.8 ? -4 : 0;
};

function regulador({ add, V: { X, Zt } }: Casca3): void {
  const g: Ponto3 = [X - 46, 2, Zt + 1.6];
  // Offsets from the block's centre, so moving g moves the regulator as a whole; only the hose's
  // far end keeps a fixed height of -10.
  const em = (x: number, y: number, z: number): Ponto3 => [g[0] + x, g[1] + y, g[2] + z];
  const cor = "anod:#d4282a";
  add(
    caixa3(g, [2.4, 2.2, 1.6], cor, { cat }),
    cil3(em(0, 2.2, 0), segue3(g, [0, 1, 0], 4.4), 1.4, cor, { cat }),
    cil3(em(3.4, 1, 0.2), em(3.4, 1, 1.6), 2.6, "cromo", { cat }),
    cil3(em(3.4, 1, 1.6), em(3.4, 1, 1.9), 2.2, "branco", { cat, pat: ponteiro }),
    curva3([em(-2.4, 0, 1), em(-8, -3, 5), [g[0] - 12, -10, g[2] + 8]], 0.75, "trancado", { cat }, 2),
  );
}
