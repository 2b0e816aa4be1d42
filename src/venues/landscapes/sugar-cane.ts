/*
 * Paints cane country in three depths: hills, striped fields with a mill and a burning plot, and a
 * stand of tall cane in front. The exported generator yields them far to near. The middle depth
 * does most of the work: smoke, ground, stripes, mill and flames share one random sequence and are
 * painted over each other in that order. Changing the number of puffs therefore also changes the
 * mill's smoke and the flames that follow.
 */
import { pxDisco, type Pincel, pincelCen, modoDaRua, claCor, escCor, misCor, type PaletaCena } from "../../shell";
import { morrosCen } from "../horizon/hills";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { ondulado, terreno } from "./ground";

const P = 1024;

/** Thick smoke that rises from (x, y), leans to the right and billows: dark below, lit from the left. */
function coluna(
  { g, c }: Pincel,
  Pal: PaletaCena,
  r: () => number,
  x: number,
  y: number,
  n: number,
  cor: string,
): void {
  const tufos = Array.from({ length: n }, (_, k) => {
    const t = k / n;
    // Puffs rise evenly but drift and swell faster towards the top. For n = 16 the last one has t
    // = 0.9375: it lies about 48 px right of the foot and 42 px above it, before the jitter, with
    // a radius of 9 when r() gives 0.5.
    return {
      t,
      x: Math.round(x + 2.6 * k * (0.3 + t) + (r() - 0.5) * (3 + 9 * t)),
      y: Math.round(y - 2.8 * k + (r() - 0.5) * 4),
      raio: Math.round(2 + 8 * t * (0.6 + 0.7 * r())),
    };
  });
  // The higher the puff, the more it fades into the haze: a share of 0.1 at the foot, nearing 0.5
  // at the top.
  const tinta = (hex: string, t: number): string => misCor(c(hex), Pal.nevoa, 0.1 + 0.4 * t);
  // Three full rounds over the puffs, not three discs per puff: the bodies cover the shadows of
  // their neighbours, so the smoke reads as one cloud with its dark edge below.
  for (const f of tufos) pxDisco(g, f.x + 1, f.y + 2, f.raio, tinta(escCor(cor, 0.2), f.t));
  for (const f of tufos) pxDisco(g, f.x, f.y, Math.max(1, f.raio - 1), tinta(cor, f.t));
  for (const f of tufos)
    pxDisco(g, f.x - Math.ceil(f.raio / 3), f.y - Math.ceil(f.raio / 3), f.raio >> 1, tinta(claCor(cor, 0.3), f.t));
}

/** Tall buildings of steel, and three chimneys. */
function usina(p: Pincel, Pal: PaletaCena, r: () => number, x: number, base: number, luzes: LuzCena[] | null): void {
  const { c, ret } = p;
  const galpao = (dx: number, w: number, h: number, cor: string): void => {
    const chapa = c(cor);
    ret(chapa, x + dx, base - h, w, h);
    ret(escCor(chapa, 0.25), x + dx + w - 5, base - h, 5, h);
    for (let k = 3; k < w - 5; k += 4) ret(escCor(chapa, 0.1), x + dx + k, base - h, 1, h);
    for (let j = 0; j < 5; j++)
      ret(claCor(chapa, 0.15 - 0.03 * j), x + dx + 2 * (4 - j), base - h - 5 + j, w - 4 * (4 - j), 1);
    for (let k = 4; k < w - 8; k += 9) ret(Pal.ehNoite ? "#ffc864" : c("#6a8094"), x + dx + k, base - h + 6, 5, 2);
  };
  // The chimneys are painted before the halls, which hide their feet, and after their own smoke,
  // whose lowest puffs they cover. Using dx as fase gives the three beacons different phases; they
  // are added by day too.
  for (const [dx, alt] of [
    [34, 78],
    [50, 88],
    [66, 72],
  ]) {
    coluna(p, Pal, r, x + dx + 3, base - alt, 16, Pal.chuva ? "#8a8e98" : "#e8e4e0");
    const tijolo = c("#b06a4a");
    ret(tijolo, x + dx, base - alt, 7, alt);
    ret(escCor(tijolo, 0.3), x + dx + 5, base - alt, 2, alt);
    ret(claCor(tijolo, 0.2), x + dx, base - alt, 1, alt);
    ret(c("#f0e8dc"), x + dx, base - alt + 3, 7, 4);
    luzes?.push({ x: x + dx + 3, y: base - alt - 1, tipo: "pisca", cor: "#ff3020", r: 5, fase: dx });
  }
  galpao(0, 62, 34, "#9aa0a4");
  galpao(56, 46, 46, "#b8b0a0");
  galpao(100, 80, 26, "#8a969c");
  for (const dx of [188, 214]) {
    const tanque = c("#d8d8d4");
    ret(tanque, x + dx, base - 22, 22, 22);
    ret(escCor(tanque, 0.28), x + dx + 15, base - 22, 7, 22);
    ret(claCor(tanque, 0.3), x + dx + 3, base - 22, 2, 22);
    ret(escCor(tanque, 0.15), x + dx, base - 24, 22, 2);
  }
  // Conveyor up to the boiler house.
  for (let i = 0; i < 46; i++) ret(c("#5a5a64"), x - 46 + i, base - 6 - Math.round(0.55 * i), 1, 3);
  if (Pal.ehNoite)
    for (const dx of [30, 78, 140]) luzes?.push({ x: x + dx, y: base - 20, tipo: "glow", cor: "#ffb060", r: 18 });
}

/** Fields in stripes, the mill, and one of the fields on fire. */
function lavoura(Pal: PaletaCena): PinturaEmPartes {
  const h = 182;
  const alt = ondulado(P, 52, [1, 8, 2], [3, 4, 1]);
  return camadaCen(P, h, [
    {
      seed: 31,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        const fogo = 760;
        // The smoke goes in before the ground, so that the field hides the foot of both columns.
        coluna(p, Pal, r, fogo + 30, h - Math.round(alt(fogo)) - 2, 26, "#7a6258");
        coluna(p, Pal, r, fogo + 74, h - Math.round(alt(fogo)) - 2, 21, "#8a7064");
        terreno(p, P, h, alt, p.c("#8a9a48"), p.c("#b0b860"));
        for (let x = 0; x < P; x += 2) {
          const y = h - Math.round(alt(x));
          // The plots lie side by side, each cut at another time.
          const talhao = Math.floor(x / 64) % 4;
          // Stripes fill every second column, and the ground colour shows between them. Plots are
          // 64 px wide and the four colours repeat after 256: x = 130 gives plot 2, x = 300 plot 0
          // again.
          p.ret(p.c(["#7a9440", "#a8a050", "#a0583a", "#6a8a3c"][talhao]), x, y + 2, 1, 30);
        }
        for (let k = 0; k < 5; k++)
          for (let x = 0; x < P; x++)
            p.ret(p.c("#9a4a2c"), x, h - Math.round(alt(x)) + 5 + 7 * k + (x % 128 > 64 ? 1 : 0), 1, 1);
        // One ground height serves the whole mill and keeps it level. It is taken at 420, the
        // middle of the halls, which span 330 to 510.
        usina(pincelCen(g, Pal, modoDaRua(Pal)), Pal, r, 330, h - Math.round(alt(420)) + 6, luzes);
        for (let i = 0; i < 110; i++) {
          const y = h - Math.round(alt(fogo + i));
          // Tongues of 2 to 9 px. One of 7 gets red from 7 px above the ground and orange from 3
          // px, so the hotter colour stays low.
          const lingua = 2 + Math.floor(8 * r());
          p.ret("#d8401a", fogo + i, y - lingua, 1, lingua + 2);
          p.ret("#ffa030", fogo + i, y - (lingua >> 1), 1, (lingua >> 1) + 1);
          if (i % 3 === 0) p.ret("#ffe890", fogo + i, y - 1, 1, 2);
        }
        if (Pal.ehNoite)
          for (const dx of [10, 40, 70, 100])
            luzes?.push({ x: fogo + dx, y: h - Math.round(alt(fogo + dx)) - 4, tipo: "glow", cor: "#ff6a20", r: 34 });
      },
    },
    { nevoa: [Pal.nevoa, 0.1, 0.22] },
  ]);
}

/** Standing cane behind the paddock. */
function cana(Pal: PaletaCena): PinturaEmPartes {
  const h = 64;
  return camadaCen(P, h, [
    {
      seed: 33,
      pinta(g, r) {
        const { c, ret } = pincelCen(g, Pal);
        ret(c("#a0522e"), 0, h - 12, P, 12);
        for (let i = 0; i < 1500; i++) {
          const x = Math.floor(P * r());
          const alt = 18 + Math.floor(18 * r());
          const base = h - 8 + Math.floor(5 * r());
          ret(c(["#4a7a30", "#62923a", "#7aa848", "#3c6a2a"][i % 4]), x, base - alt, 1, alt);
          if (i % 3 === 0) ret(c("#9ac060"), x + 1, base - alt + 2, 2, 1);
          // The plume starts 5 px above the stalk and is 6 px long, so it overlaps the tip by one.
          if (i % 7 === 0) ret(c("#e0d0b0"), x, base - alt - 5, 1, 6);
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.1, 0.16] },
  ]);
}

/** Ribeirão Brasa: cane as far as the eye reaches, the mill and the fires of the harvest. */
export function* canavial(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* morrosCen(Pal, 27, {
    h: 60,
    cor1: "#a88a78",
    cor2: "#988a50",
    topo: "#b8a868",
    base1: 26,
    amp1: 8,
    base2: 18,
    amp2: 6,
  });
  yield cam_(0.02, 84, longe);
  yield cam_(0.05, 0, yield* lavoura(Pal));
  yield cam_(0.1, 92, yield* cana(Pal));
}
