/*
 * Paints an industrial skyline from left to right, each painter telling the loop how far to move
 * on. While doing so the first part records chimney mouths and shed walls in two lists shared
 * through the closure; the smoke and the lit windows read them, so that part has to run first with
 * a light list. Windows and the night glow are listed after the haze, which therefore does not
 * veil them.
 */
import type { Contexto } from "../../platform";
import { pxDisco, pincelCen, rngCen, sorteia, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";
import { janelasAcesasCen, type OpcoesJanelas, type Predio } from "./skylines";

const P = 1024;
const H = 168;

const JANELAS: OpcoesJanelas = { jw: 2, sx: 5, sy: 5, mar: 3, acesas: 0.35 };
const GALPOES = ["#7a7a84", "#8a8070", "#6a7480", "#9a8a7a"];
/** Rows of a saw-tooth roof from its tip down. */
const DENTE = [2, 4, 6, 7, 9, 10];

/** Each painter returns how far the next building stands. */
function chamine(
  g: Contexto,
  Pal: PaletaCena,
  r: () => number,
  x: number,
  luzes: LuzCena[] | null,
  bocas: [number, number][],
): number {
  const { c, ret } = pincelCen(g, Pal);
  const w = 5 + Math.floor(3 * r());
  const alt = 90 + Math.floor(60 * r());
  const topo = H - alt;
  const corpo = c("#8a7a70");
  ret(corpo, x, topo, w, alt);
  ret(c("#c8302a"), x, topo + 4, w, 3);
  ret(c("#e8e8e8"), x, topo + 7, w, 5);
  ret(c("#c8302a"), x, topo + 12, w, 3);
  ret(rgbaCor("#000000", 0.3), x + w - 2, topo, 2, alt);
  // Drawn even without a light list, so that the buildings after this chimney come out the same in
  // both cases.
  const fase = 6.28 * r();
  // The mouths are recorded under the same condition as the lamps: a painting without a light list
  // adds no second plume.
  if (luzes) {
    luzes.push({ x: x + Math.floor(w / 2), y: topo - 1, tipo: "pisca", cor: "#ff3020", r: 4, fase });
    bocas.push([x + w / 2, topo]);
  }
  return w + 6 + Math.floor(20 * r());
}

function caixaDagua(g: Contexto, Pal: PaletaCena, x: number): number {
  const { c, ret } = pincelCen(g, Pal);
  for (const px of [x + 3, x + 14]) ret(c("#5a5a62"), px, 114, 1, H - 114);
  for (let y = 120; y < H; y += 10) ret(c("#5a5a62"), x + 3, y, 12, 1);
  const tanque = c("#c8c8d0");
  ret(tanque, x, 98, 18, 16);
  pxDisco(g, x + 9, 98, 9, tanque);
  ret(escCor(tanque, 0.25), x + 13, 92, 5, 22);
  // The tank is 18 px wide, which leaves a gap of 8 px.
  return 26;
}

function galpao(g: Contexto, Pal: PaletaCena, r: () => number, x: number, lista: Predio[] | null): number {
  const { c, ret } = pincelCen(g, Pal);
  const w = 50 + Math.floor(90 * r());
  const alt = 24 + Math.floor(34 * r());
  const topo = H - alt;
  const cor = c(sorteia(r, GALPOES));
  ret(cor, x, topo, w, alt);
  ret(escCor(cor, 0.25), x + w - 3, topo, 3, alt);
  // Only whole teeth fit: a shed 57 px wide gets five, and its last 7 px stay flat.
  for (let d = x; d + 10 <= x + w; d += 10)
    for (const [j, larg] of DENTE.entries()) ret(escCor(cor, 0.1), d, topo - 6 + j, larg, 1);
  // Taken even when no list is given, to keep the random sequence in step; it travels with the
  // wall as the fifth value of the entry.
  const semente = Math.floor(r() * 1e9);
  lista?.push([x, topo + 2, w, alt - 2, semente]);
  return w + Math.floor(12 * r());
}

/** Smoke that leans with the wind and thins out. */
function fumaca(g: Contexto, Pal: PaletaCena, [fx, fy]: readonly [number, number]): void {
  const cor = Pal.c(Pal.chuva ? "#6a6e78" : "#a8a4a8");
  // Seeded from the mouth's column, so a plume keeps its shape however often it is painted.
  const r = rngCen(Math.round(13 * fx));
  // From the first puff to the ninth the radius grows from 3 to 8 px, while the opacity falls from
  // 0.5 to 0.18.
  for (let k = 0; k < 9; k++) {
    const x = Math.round(fx + 5 * k + 3 * r());
    const y = Math.round(fy - 4 - 2.2 * k - 2 * r());
    pxDisco(g, x, y, 3 + Math.floor(0.7 * k), rgbaCor(cor, 0.5 - 0.04 * k));
  }
}

/** The far side of the industrial district: chimneys, water towers and sheds. */
export function industriaCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  const galpoes: Predio[] = [];
  const bocas: [number, number][] = [];
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        // Each painter returns at least 11, so the loop ends. The last building starts before
        // column 1024 but may reach beyond it.
        for (let x = 0; x < P; ) {
          const tipo = r();
          if (tipo < 0.22) x += chamine(g, Pal, r, x, luzes, bocas);
          else if (tipo < 0.34) x += caixaDagua(g, Pal, x);
          else x += galpao(g, Pal, r, x, luzes && galpoes);
        }
      },
    },
    {
      seed: seed + 1,
      pinta(g) {
        for (const boca of bocas) fumaca(g, Pal, boca);
      },
    },
    { nevoa: [Pal.nevoa, 0.42, 0.55] },
    { seed: seed + 3, pinta: (g) => janelasAcesasCen(g, Pal, galpoes, JANELAS, H, 0.25) },
    {
      seed: seed + 4,
      pinta(g) {
        if (!Pal.ehNoite) return;
        const { ret } = pincelCen(g, Pal);
        for (let k = 0; k < 4; k++) ret(rgbaCor("#ff9a40", 0.05 * Pal.luz), 0, 152 + 3 * k, P, 3 + k);
      },
    },
  ]);
}
