import { type Build, modeloDe } from "../../core";
import type { Contexto, Tela } from "../../platform";
import type { ArteDoCarro } from "../../catalogue";
import { contornoDoPainel, limitesDoPainel } from "./cabin-interior";
import { type TonsGaiola, tonsGaiola } from "./cage-colours";
import { largurasDeTubo, Tubos } from "./cage-tubes";
import { type Assento, painelDxPx, type Vidros } from "../car/glass";
import type { Ponto } from "../measure/silhouette";
import { santoAntonio } from "./roll-bar";

const PICAPES_ARTE = [
  "fernao_picape",
  "cometa_picape",
  "lida",
  "brisa_picape",
  "carijo",
  "tropeira",
  "jaguatirica",
  "jaguatirica_v6",
  "boiadeira",
];

/** The car's art has an open bed behind the cab. */
export const ehPicapeArte = (id: string): boolean => PICAPES_ARTE.includes(modeloDe(id));

/** Glass narrower than this shows no cage, px. */
const VIDRO_MIN = 20;

/** What the cage needs to find its way past driver and bodywork. */
export interface OpcoesDaGaiola {
  b: Build;
  /** Pixels of the driver: tubes stay off them. */
  bloqueio: Uint8Array | null;
  /** Column of the rear axle. */
  xTorre: number;
  id: string;
  meta: ArteDoCarro;
}

/** What a cage is fitted to, art pixels. */
export interface Armacao {
  t: Tubos;
  /** Tones of its near and far side. */
  perto: TonsGaiola;
  longe: TonsGaiola;
  e: number;
  /** Column of the main hoop; first and last row of the glass. */
  hx: number;
  topo: number;
  base: number;
  /** The driver's shoulders. */
  yOmb: number;
  picape: boolean;
  o: OpcoesDaGaiola;
}

function painelDe(v: Vidros, { vol: [vx, vy], e }: Assento): Ponto[] {
  const pd = painelDxPx(v, vx, e, vy);
  const E = (n: number): number => Math.round(n * e);
  return contornoDoPainel({ E, vx, vy, pd, ...limitesDoPainel(v, vx, pd, e) });
}

/** The line that the front pillar's tube follows, beside the windscreen. */
function colunaDaFrente({ t, hx, topo, base }: Armacao): (y: number) => number {
  const { vid: v, larg } = t.lugar;
  const larguraDoVidro = v.x1 - v.x0;
  const jf = t.janelas?.frente;
  if (jf) {
    const fim = (y: number): number | null => {
      for (let x = jf.x1; x > hx; x--) if (t.naJanela(jf, x, y)) return x;
      return null;
    };
    const ya = Math.round(jf.y0 + 0.18 * (jf.y1 - jf.y0));
    const yb = Math.round(jf.y0 + 0.6 * (jf.y1 - jf.y0));
    const [xa, xb] = [fim(ya), fim(yb)];
    if (xa !== null && xb !== null && yb > ya) {
      const s = (xb - xa) / (yb - ya);
      let x0 = xa;
      for (let y = ya; y <= yb; y++) {
        const x = fim(y);
        if (x !== null) x0 = Math.min(x0, x - s * (y - ya));
      }
      return (y) => Math.round(x0 + s * (y - ya) - larg.wS - 2);
    }
  }
  const [x0, x1] = [0.86, 0.98].map((k) => Math.round(v.x0 + k * larguraDoVidro));
  return (y) => Math.round(x0 + ((x1 - x0) * (y - topo)) / Math.max(1, base - topo));
}

/** The stays of a reinforced cage leave a cab with a low deck behind it, and stand on that deck. */
interface Conves {
  saida: Ponto;
  pe: Ponto;
}

function convesAberto({ t, hx, e, picape }: Armacao, tJ: number): Conves | null {
  if (!t.lugar.assento) return null;
  const r = Math.round(tJ + 5 * e);
  let xc = hx;
  while (xc > 0 && !t.ar(xc, r)) xc--;
  if (xc <= 0 || (hx - xc > 70 * e && !picape)) return null;
  const topoA = (k: number): number => t.topoDaLata(Math.max(2, xc - Math.round(k * e)));
  const baixo = (topo: number, folga: number): boolean => topo < t.corpo.h && topo >= r + folga * e;
  const t26 = topoA(26);
  if (!baixo(t26, 12) || ![10, 18, 26, 34, 42, 50].every((k) => baixo(topoA(k), 10))) return null;
  return { saida: [xc + 2, r], pe: [Math.round(xc - (t26 - r) * 1.25), t26 + 3] };
}

const desloca = ([x, y]: Ponto, dx: number, dy = 0): Ponto => [x + dx, y + dy];

/** Where the rear stays end: by the rear suspension, or at the edge of the glass. */
function peDaEscora({ t, hx, e, base, o }: Armacao): Ponto {
  const { x0, x1 } = t.lugar.vid;
  if (o.xTorre) return [Math.round(Math.min(hx - 22 * e, o.xTorre + 4 * e)), Math.round(base + 10 * e)];
  return [Math.round(Math.min(hx - 20 * e, Math.max(x0 + 2, x0 + 0.08 * (x1 - x0)))), base];
}

/** A cage with main hoop, front pillars and door bars; `reforcada` adds the rear stays and a cross in the doors. */
function gaiola(a: Armacao, reforcada: boolean): void {
  const { t, perto, longe, e, hx, base, topo, yOmb } = a;
  const { wP, wS, wF } = t.lugar.larg;
  const jb = t.janelas?.dele;
  const tJ = jb ? Math.max(topo, jb.y0 + 3) : topo;
  const bJ = jb ? jb.y1 : base;
  const dL = Math.max(3, Math.round(5 * e));
  const xF = colunaDaFrente(a);
  const pe = peDaEscora(a);
  const conves = reforcada ? convesAberto(a, tJ) : null;
  const xD = Math.round(Math.max(t.lugar.vid.x0 + 2, hx - 34 * e));

  t.tubo([hx - dL, tJ + 1], [hx - dL, base], wS, longe);
  if (conves) t.tuboFora(desloca(conves.saida, -dL, -1), desloca(conves.pe, -dL), wF, longe);
  else if (reforcada) t.tubo([hx - dL, tJ + 2], desloca(pe, -dL), wF, longe, "T");
  t.tubo([xF(tJ) - dL, tJ], [xF(bJ) - dL, bJ], wF, longe, "J");
  t.tubo([hx - dL, tJ + 1], [hx, tJ], wS, perto);
  t.tubo([hx - dL, yOmb + 1], [hx, yOmb], wF, longe);

  if (conves) t.tuboFora(conves.saida, conves.pe, wS, perto);
  else if (reforcada) t.tubo([hx, tJ + 2], pe, wS, perto, "T");
  t.tubo([hx, tJ + 3], [xD, base], wS, perto, "T");
  t.tubo([hx, tJ + 1], [xF(tJ + 1), tJ + 1], wS, perto, "J");
  t.tubo([xF(tJ), tJ], [xF(bJ), bJ], wS, perto, "J");
  t.tubo([hx, yOmb], [xF(bJ - 1) - 1, bJ - 1], wS, perto, "J");
  if (reforcada) {
    t.tubo([hx, bJ - 1], [xF(yOmb), yOmb], wS, perto, "J");
    const y = Math.round(yOmb + 0.4 * (bJ - yOmb));
    t.ponta(xF(y), y, wS + 1, perto, "J");
  }
  t.tubo([hx, tJ], [hx, base], wP, perto);

  const placa = Math.max(3, Math.round(4 * e));
  const yPlaca = tJ + wS + 3;
  t.cantoneira(hx - wP - 1, tJ + wP + 2, -1, 1, placa, perto, "T");
  t.cantoneira(hx + wP + 1, yPlaca, 1, 1, placa, perto, "J");
  t.cantoneira(xF(yPlaca) - wS - 1, yPlaca, -1, 1, Math.max(2, Math.round(3 * e)), perto, "J");
}

/**
 * Paints the tubes of a roll bar or cage into a body, after the driver. `piloto` is the anchors' head point, `assento`
 * the seat where the windows show one.
 */
export function gaiolaNaJanela(
  c: Tela,
  g: Contexto,
  tipo: string,
  vid: Vidros,
  piloto: Ponto | undefined,
  assento: Assento | undefined,
  comPiloto: boolean,
  o: OpcoesDaGaiola,
): void {
  const largVidro = vid.x1 - vid.x0;
  if (largVidro < VIDRO_MIN) return;
  const e = assento?.e ?? 1;
  const semAssento = Math.round(vid.x0 + 0.42 * largVidro);
  const hx = assento ? Math.round(assento.hx - 16 * e - 5) : piloto ? Math.min(semAssento, piloto[0] - 16) : semAssento;
  const img = g.getImageData(0, 0, c.width, c.height);
  const topo = vid.y0 + 3;
  const base = vid.y1;
  const t = new Tubos(
    { w: c.width, h: c.height, data: img.data },
    {
      vid,
      assento,
      piloto: o.bloqueio,
      comPiloto,
      painel: assento && vid.rampa ? painelDe(vid, assento) : null,
      hx,
      larg: largurasDeTubo(e),
    },
  );
  const a: Armacao = {
    t,
    perto: tonsGaiola(o.b, false),
    longe: tonsGaiola(o.b, true),
    e,
    hx,
    topo,
    base,
    yOmb: assento ? Math.round(assento.hy + 15 * e) : Math.round((topo + base) / 2),
    picape: ehPicapeArte(o.id),
    o,
  };
  if (tipo === "santo") santoAntonio(a);
  else gaiola(a, tipo === "b");
  g.putImageData(img, 0, 0);
  if (t.noAr.includes(1)) c._tubos = t.noAr;
}
