/*
 * Builds a row of warehouses from left to right, each with a roof, rust streaks, a name board if
 * it fits, one or two doors and perhaps graffiti. Two tinted haze passes follow, and at night a
 * last pass fills the open doors with light. The doors reach that last pass through a list shared
 * by the whole strip, so the buildings must be painted first.
 */
import {
  pxLarg,
  type Pincel,
  pincelCen,
  realce,
  sorteia,
  escCor,
  rgbaCor,
  grafiteCen,
  pixoCen,
  type PaletaCena,
} from "../../shell";
import { camadaCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";
import { placaCen } from "../track/signs";

const P = 1024;
const H = 116;
/**
 * Warehouses start before this column. The 120 left up to the end of the strip is the width of the
 * narrowest one.
 */
const FIM = 904;
/** Height of the doors, and of the upper edge of the signs: between barbed wire and doors. */
const PORTA = 42;
const PLACA = 60;

const NOMES = [
  "METALURGICA PEDRA ALTA",
  "TRANSPORTES RODOVIA",
  "GALPAO 7",
  "RECICLAGEM",
  "DEPOSITO",
  "FUNDICAO SAO JORGE",
];
const PAREDES = ["#8a9098", "#a09888", "#7a8a88", "#9a8a8a", "#b0a898"];
const PLACAS = ["#1f60c8", "#c8201a", "#2f6a48", "#14131c"];
/** Rows of a saw-tooth roof from its tip down; the glass is on the upright side. */
const DENTE = [2, 4, 6, 7, 9, 11, 12];

/** Signs have lamps of their own. */
interface Parede extends Pincel {
  placa(hex: string): string;
}

/** An open door: the light inside shows at night. */
type Vao = readonly [x: number, y: number, w: number, h: number];

function telhado({ c, ret }: Pincel, x: number, topo: number, w: number, noite: boolean): void {
  // Whole teeth only: a roof 130 wide gets ten and leaves the last 10 columns flat.
  for (let d = x; d + 12 <= x + w; d += 12) {
    for (const [j, larg] of DENTE.entries()) ret(c("#6a6e78"), d + 12 - larg, topo - 7 + j, larg, 1);
    ret(noite ? rgbaCor("#ffd890", 0.35) : c("#a8c0d0"), d + 11, topo - 5, 1, 5);
  }
}

function porta(
  { c, ret }: Pincel,
  r: () => number,
  x: number,
  noite: boolean,
  luzes: LuzCena[] | null,
  vaos: Vao[],
): void {
  const y = H - PORTA;
  ret(c("#5a5e66"), x, y, 28, H - y);
  for (let yy = y; yy < H; yy += 2) ret(c("#4a4e56"), x, yy, 28, 1);
  // The draw comes before the check on the light list, so a call without one uses up the same
  // random numbers and paints the same building.
  if (r() < 0.5 && luzes) {
    // The shutter stays down over the top third: the door starts at row 74, the opening at 88, and
    // it goes down to the last row.
    const de = y + Math.floor(0.35 * (H - y));
    vaos.push([x + 2, de, 24, H - de]);
  }
  ret(c("#2a2a30"), x - 2, y - 3, 32, 2);
  ret(noite ? "#ffc070" : c("#d8d8d0"), x + 12, y - 5, 4, 1);
  if (noite) luzes?.push({ x: x + 14, y: y - 4, tipo: "glow", cor: "#ffa040", r: 18 });
}

/** Warehouses with their names, doors and a lot of spray paint. */
export function galpoesCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  const noite = Pal.ehNoite;
  const vaos: Vao[] = [];

  // Returns the distance to the next warehouse: its own width and a gap of 6 to 35.
  const galpao = (p: Parede, r: () => number, x: number, nome: string, luzes: LuzCena[] | null): number => {
    const { g, c, ret } = p;
    const w = 120 + Math.floor(90 * r());
    const alt = 70 + Math.floor(18 * r());
    const topo = H - alt;
    const cor = c(sorteia(r, PAREDES));
    ret(cor, x, topo, w, alt);
    for (let xx = x; xx < x + w; xx += 2) ret(escCor(cor, 0.12), xx, topo, 1, alt);
    ret(escCor(cor, 0.3), x + w - 4, topo, 4, alt);
    telhado(p, x, topo, w, noite);
    for (let i = 0; i < 6; i++) {
      const fx = x + Math.floor(w * r());
      ret(rgbaCor(c("#8a4a2a"), 0.35), fx, topo + 2, 1, 6 + Math.floor(16 * r()));
    }
    // Double size needs 12 for the board's margins, the same as 4 * e + 4 below with e at 2. A
    // name too wide even at single size gets no board, and then no board colour is drawn from the
    // seed.
    const e = pxLarg(nome, 2) + 12 < w - 10 ? 2 : 1;
    const wl = pxLarg(nome, e) + 4 * e + 4;
    if (wl < w - 10) {
      const fundo = p.placa(sorteia(r, PLACAS));
      const branco = p.placa("#f2f0e8");
      placaCen(g, x + Math.round((w - wl) / 2), H - PLACA, wl, 5 * e + 4, fundo, c("#0c0c10"), nome, branco, e);
    }
    const portas = w > 170 ? 2 : 1;
    // Door centres split the front evenly, and 14 is half a door. A front 180 wide has two, at 46
    // and 106; one 150 wide has a single door at 61.
    for (let k = 0; k < portas; k++) porta(p, r, x + Math.round(((k + 1) * w) / (portas + 1) - 14), noite, luzes, vaos);
    if (r() < 0.55) grafiteCen(g, x + 6, H - 34, 50, 18, r, Pal);
    if (r() < 0.7) pixoCen(g, x + w - 50, H - 38, 6, c("#16141a"), 11);
    return w + 6 + Math.floor(30 * r());
  };

  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        const p: Parede = { ...pincelCen(g, Pal), placa: (hex) => Pal.c(hex, noite ? 1 : 0) };
        let nome = Math.floor(NOMES.length * r());
        // The first name is random and the others follow in list order, wrapping at the end, so
        // neighbours don't share one.
        for (let x = 4; x < FIM; nome++) x += galpao(p, r, x, NOMES[nome % NOMES.length], luzes);
      },
    },
    { nevoa: [Pal.nevoa, 0.12, 0.2] },
    { nevoa: ["#d8803c", 0.04 * Pal.luz, 0.3 * Pal.luz] },
    {
      seed: seed + 3,
      pinta(g) {
        if (!noite) return;
        const { ret } = pincelCen(g, Pal);
        // Painted over the haze, which would otherwise dull the light. The dark shapes stand on
        // the floor of the opening, and the bright row marks its upper edge.
        for (const [x, y, w, h] of vaos) {
          ret("#ffd48a", x, y, w, h);
          ret(rgbaCor("#4a3a2a", 0.8), x + 3, y + h - 9, 12, 9);
          ret(rgbaCor("#4a3a2a", 0.8), x + 4, y + h - 12, 6, 3);
          ret(realce(0.4), x, y, w, 1);
        }
      },
    },
  ]);
}
