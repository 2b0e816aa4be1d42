/*
 * Builds the airfield backdrop from three paintings, yielded in the order hills, yard, grass. The
 * generator delegates to each builder with yield*, so whatever a builder yields on the way reaches
 * the caller, and its return value is the painting that cam_ wraps. Inside a painting, objects are
 * drawn with one brush and measured upward from a base row, so a taller object has a smaller y.
 * Lamps go to a separate list that may be null, and painting does not depend on it.
 */
import { pxText, type Pincel, pincelCen, sombra, claCor, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { morrosCen } from "../horizon/hills";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { seca } from "./trees";

const P = 1024;

/** An arched hangar seen from its open end. */
function hangar(
  { g, c, ret }: Pincel,
  x: number,
  base: number,
  w: number,
  alto: number,
  numero: string,
  noite: boolean,
): void {
  const zinco = c("#8a8894");
  const meia = w / 2;
  for (let k = 0; k < w; k++) {
    // The half pixel centres each column, so both ends match: for w = 112, u runs from -0.991 to
    // 0.991.
    const u = (k - meia + 0.5) / meia;
    // The 0.82 keeps the root well above zero at the ends, which leaves upright side walls under
    // the arch. With alto = 52 the middle column is 52 px high and the outermost one still 23 px.
    const teto = base - Math.round(alto * Math.sqrt(1 - u * u * 0.82));
    const nervura = k % 8 === 0;
    ret(
      nervura ? escCor(zinco, 0.22) : u < -0.4 ? claCor(zinco, 0.16) : u > 0.45 ? escCor(zinco, 0.2) : zinco,
      x + k,
      teto,
      1,
      base - teto,
    );
    ret(claCor(zinco, 0.3), x + k, teto, 1, 1);
    // Rust runs down from the ridge.
    if (k % 13 === 5) ret(rgbaCor(c("#a05030"), 0.5), x + k, teto + 1, 1, Math.round(alto * 0.4));
  }
  // Doorway, in shares of the hangar's size. For w = 112 it is 67 px wide, and the two door leaves
  // of 14 px leave 39 px open between them.
  const [px, pw, ph] = [x + Math.round(w * 0.2), Math.round(w * 0.6), Math.round(alto * 0.52)];
  ret(noite ? "#5a3a78" : c("#2a2630"), px, base - ph, pw, ph);
  for (let k = 0; k < 2; k++) {
    const fx = k ? px + pw - 14 : px;
    ret(c("#6a6874"), fx, base - ph, 14, ph);
    for (let j = 2; j < 14; j += 4) ret(c("#52505c"), fx + j, base - ph, 1, ph);
  }
  pxText(
    g,
    numero,
    x + Math.round(meia),
    base - Math.round(alto * 0.86),
    noite ? "#d8b0ff" : c("#e8dcf0"),
    2,
    "center",
  );
}

/** The old control tower; its beacon still turns. */
function torre({ c, ret }: Pincel, x: number, base: number, noite: boolean, luzes: LuzCena[] | null): void {
  const reboco = c("#b0a8b4");
  ret(reboco, x, base - 62, 18, 62);
  ret(escCor(reboco, 0.28), x + 12, base - 62, 6, 62);
  for (let y = base - 54; y < base - 6; y += 12) ret(c("#4a4658"), x + 4, y, 5, 5);
  for (let j = 0; j < 4; j++) ret(c("#6a6478"), x - 2 - j, base - 66 + j, 22 + 2 * j, 1);
  ret(noite ? "#c8a0ff" : c("#6a88a0"), x - 5, base - 78, 28, 12);
  for (let k = -5; k < 24; k += 7) ret(c("#3a3648"), x + k, base - 78, 1, 12);
  ret(c("#5a5468"), x - 7, base - 81, 32, 3);
  ret(c("#5a5468"), x + 8, base - 92, 2, 11);
  // The mast can reach above the layer: with base = 84 its tip is at row -8. The clamp keeps the
  // beacon on row 0 instead of a negative one.
  luzes?.push({ x: x + 9, y: Math.max(0, base - 93), tipo: "pisca", cor: "#b060ff", r: 16, fase: 0 });
  if (noite) luzes?.push({ x: x + 9, y: base - 72, tipo: "glow", cor: "#a070ff", r: 24 });
}

/** A propeller plane that has not flown for years; its tail on the left. */
function aviao({ c, ret }: Pincel, x: number, base: number): void {
  const lata = c("#c8c4d0");
  const escura = escCor(lata, 0.3);
  // Body, one column at a time from tail to nose. It deepens from 4 px to 12, then tapers to 5 at
  // the last column, while the top edge climbs 8 px, so the plane rests on its tail with the nose
  // up.
  for (let k = 0; k < 70; k++) {
    const alto = k < 30 ? 4 + Math.round(k / 4) : k < 58 ? 12 : 12 - Math.round((k - 58) / 1.6);
    const topo = base - 16 - Math.round(k / 9);
    ret(lata, x + k, topo, 1, alto);
    ret(escura, x + k, topo + alto - 3, 1, 3);
  }
  // Tail fin: each row moves right and gets narrower, from 9 px to 6. The last four rows are bare
  // metal and blend into the body.
  for (let j = 0; j < 14; j++)
    ret(j > 9 ? lata : c("#7a3aa8"), x + Math.round(j / 3), base - 32 + j, 9 - Math.round(j / 4), 1);
  for (let k = 0; k < 5; k++) ret(c("#3a4658"), x + 26 + 6 * k, base - 20, 3, 3);
  ret(c("#3a4658"), x + 57, base - 23, 6, 3);
  ret(escura, x + 24, base - 13, 30, 3);
  ret(c("#8a8494"), x + 44, base - 16, 14, 6);
  ret(c("#2a2630"), x + 58, base - 24, 1, 20);
  for (const dx of [48, 8]) ret(c("#1a1820"), x + dx, base - 6, 4, 6);
  ret(sombra(0.3), x + 4, base, 64, 2);
}

function patio(Pal: PaletaCena): PinturaEmPartes {
  const h = 118;
  // The 34 px under base are the apron. The specks below use the same 34 as their range, so change
  // both together.
  const base = h - 34;
  return camadaCen(P, h, [
    {
      seed: 201,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        const noite = Pal.ehNoite;
        p.ret(p.c("#6a6468"), 0, base - 2, P, h);
        for (let i = 0; i < 300; i++)
          p.ret(
            p.c(["#8a8478", "#5a565c"][i % 2]),
            Math.floor(P * r()),
            base + Math.floor(34 * r()),
            3 + Math.floor(9 * r()),
            1,
          );
        aviao(p, 60, base + 8);
        hangar(p, 150, base, 112, 52, "7", noite);
        torre(p, 306, base, noite, luzes);
        // Planes, hangars and tower take nothing from r, so they can be moved without changing the
        // specks. Each x in the glow list below is the middle of a hangar, such as 352 + 196 / 2 =
        // 450, and has to move with it.
        hangar(p, 352, base, 196, 78, "201", noite);
        aviao(p, 560, base + 8);
        hangar(p, 660, base, 118, 50, "3", noite);
        hangar(p, 800, base, 160, 66, "201", noite);
        if (noite)
          for (const x of [206, 450, 719, 880]) luzes?.push({ x, y: base - 12, tipo: "glow", cor: "#8a50d8", r: 34 });
      },
    },
    { nevoa: [Pal.nevoa, 0.12, 0.3] },
  ]);
}

/** Dead trees, tall grass and a windsock; mist lies between them. */
function capim(Pal: PaletaCena): PinturaEmPartes {
  const h = 74;
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, r) {
        const p = pincelCen(g, Pal);
        const { c, ret } = p;
        ret(c("#6a6444"), 0, h - 14, P, 14);
        for (let i = 0; i < 900; i++) {
          const alto = 4 + Math.floor(9 * r());
          ret(c(["#8a8250", "#a09860", "#6a6a3c"][i % 3]), Math.floor(P * r()), h - 8 - alto, 1, alto);
        }
        for (let x = 30; x < P; x += 70 + Math.floor(110 * r())) seca(p, r, x, h - 10, 30 + Math.floor(26 * r()));
        for (const x of [370, 880]) {
          ret(c("#d8d4dc"), x, h - 58, 2, 50);
          // Windsock in bands of four columns. The top edge sinks by 4 px as the height shrinks
          // from 7 to 3, so the lower edge stays level.
          for (let k = 0; k < 20; k++)
            ret(
              c(Math.floor(k / 4) % 2 ? "#f0ece4" : "#e2661f"),
              x + 2 + k,
              h - 58 + Math.round(k / 5),
              1,
              7 - Math.round(k / 5),
            );
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.1, 0.24] },
    {
      seed: 42,
      // A step of its own, listed after the haze and with its own seed, so the number of draws
      // made for the grass has no bearing on where the mist lies.
      pinta(g, r) {
        const { ret } = pincelCen(g, Pal);
        // Rain is tested before night, so a rainy night gets the pale mist and not the purple one.
        const bruma = rgbaCor(Pal.chuva ? claCor(Pal.nevoa, 0.1) : Pal.ehNoite ? "#7a50b8" : "#d8c8e8", 0.14);
        for (let i = 0; i < 44; i++)
          ret(bruma, Math.floor(P * r()), 30 + Math.floor(38 * r()), 70 + Math.floor(160 * r()), 3);
      },
    },
  ]);
}

/** The airfield where the legend of the 201 metres was born. */
export function* aerodromo(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* morrosCen(Pal, 27, {
    h: 90,
    cor1: "#8a80a8",
    cor2: "#5a5a78",
    topo: "#7a74a0",
    base1: 50,
    amp1: 20,
    base2: 34,
    amp2: 12,
  });
  yield cam_(0.02, 68, longe);
  yield cam_(0.05, 50, yield* patio(Pal));
  yield cam_(0.1, 86, yield* capim(Pal));
}
