/*
 * Paints a driver's head by asking for the colour of one point at a time. `corCabeca` tries the
 * layers from the outside in: hat, glasses, hair, ear, neck, then eyes, beard and skin; the first
 * with a colour wins, so the order of the tests is the order of overlap. `cabecaPiloto` runs it
 * over a pixel grid at the wanted scale and keeps the result by appearance and scale. The shapes
 * share one coordinate space with the hair, so moving one means checking its neighbours.
 */
import { type Tela, tabelaDeArte } from "../../platform";
import { cabeloEm, toucaP } from "./driver-hair";
import type { AparenciaPiloto, Rgb } from "./driver-record";
import { pixelsContornados, telaGuardada } from "../drawing/outlined-pixels";
import { dentroPolP, elipseP, mixP } from "../drawing/primitives";

// The head in profile, looking to the right, drawn by formula in a space of 32 × 34 units.

const LARG = 32;
const ALT = 34;

const BRANCO: Rgb = [255, 255, 255];
const PRETO: Rgb = [0, 0, 0];

/**
 * Outline of the face, with the nose tip at x = 25.3. The hair is told whether a point lies in it,
 * and beard and skin may reach beyond the skull here.
 */
const ROSTO_PIL: readonly (readonly [number, number])[] = [
  [18.3, 7.3],
  [22.6, 9.8],
  [23.1, 13.3],
  [25.3, 16.9],
  [23.7, 18.1],
  [23.9, 19.7],
  [23.1, 20.6],
  [23.3, 22.1],
  [21.9, 24.3],
  [18.8, 25.3],
  [14.8, 24.3],
  [12.3, 21.3],
  [14.3, 12.3],
];

const PESCOCO_PIL: readonly (readonly [number, number])[] = [
  [10.8, 19.3],
  [17.8, 23.3],
  [18.8, 34],
  [9.3, 34],
  [8.8, 24.3],
];

const cranio = (x: number, y: number): boolean => elipseP(x, y, 14.5, 13.5, 8.3, 8.8);

/** A hat's colour, light in its sheen and dark in its shade. */
interface TonsChapeu {
  h: Rgb;
  hs: Rgb;
  hl: Rgb;
}

function corDoChapeu(tipo: string, x: number, y: number, { h, hs, hl }: TonsChapeu): Rgb | null {
  switch (tipo) {
    case "bone":
    case "bone_tras": {
      const praFrente = tipo === "bone";
      const aba = praFrente
        ? x >= 20.4 && x <= 28.2 && y >= 9.5 && y <= 11.4 - 0.05 * (x - 20.4)
        : x >= 3 && x <= 8.6 && y >= 10 && y <= 12;
      // The peak goes before the dome, whose limits would otherwise reject it.
      if (aba) return hs;
      if (!toucaP(x, y, 1.3) || y >= 11.3 || (praFrente ? x >= 22.4 : x <= 6.2)) return null;
      if (elipseP(x, y, 15, 6.4, 3.6, 1.3)) return hl;
      return x < 10 ? hs : h;
    }
    case "gorro":
      if (!toucaP(x, y, 1.5) || y >= 13 || x >= 22.3) return null;
      if (y > 10.9) return hs;
      return elipseP(x, y, 15, 6.2, 3.6, 1.3) ? hl : h;
    case "boina":
      if (!elipseP(x, y, 13.6, 7.6, 9.8, 3.7)) return null;
      if (y > 9.4) return hs;
      return elipseP(x, y, 13, 6, 4, 1.1) ? hl : h;
    case "bandana": {
      // The band is clipped to the skull; the knot behind is not, so it stands out at the nape.
      const faixa = toucaP(x, y, 1) && y > 8.4 && y < 11.6 && cranio(x, y);
      const no = x >= 4.4 && x <= 7.2 && y >= 10 && y <= 13.6;
      return faixa || no ? (y > 10.6 ? hs : h) : null;
    }
    default:
      return null;
  }
}

function corDosOculos(tipo: string, x: number, y: number, cor: Rgb): Rgb | null {
  if (tipo === "nenhum") return null;
  // The arm, from the ear to the front of the frame, is the same for all kinds of glasses.
  if (x >= 14.6 && x < 19 && y >= 13.7 && y <= 14.5) return cor;
  if (x < 19 || x > 23.3 || y < 13.1 || y > 15.8) return null;
  if (tipo === "escuros") return y < 14 ? mixP(cor, BRANCO, 0.3) : cor;
  // A clear lens gives null, which lets the eye beneath come through.
  const lente = x >= 19.9 && x <= 22.5 && y >= 13.9 && y <= 15;
  return lente ? null : cor;
}

/** Inside a hat there is no hair; a bandana leaves it free. */
const sobOChapeu = (chapeu: string, x: number, y: number): boolean =>
  chapeu !== "nenhum" && chapeu !== "bandana" && cranio(x, y) && y < (chapeu === "gorro" ? 13 : 11.3);

/**
 * With these styles the ear isn't drawn.
 */
const COBREM_ORELHA = ["comprido", "volumoso", "blackpower"];

const bigode = (x: number, y: number): boolean => x >= 22 && x <= 24.5 && y >= 18.8 && y <= 19.9;

/**
 * Jaw, sideburn and moustache. The jaw has no lower limit of its own: `corCabeca` has already
 * dropped the points outside face and skull.
 */
const naBarba = (x: number, y: number): boolean =>
  (y > 17.4 + 0.18 * (x - 14.5) && x >= 13.6) || (x >= 13.7 && x <= 15.8 && y >= 15 && y <= 18.6) || bigode(x, y);

function tomBarba(x: number, y: number, b: readonly Rgb[]): Rgb {
  if (y > 22.6 || x < 16) return b[4];
  // A lighter fleck on every fourth slanting band.
  return Math.floor(1.3 * x + 0.7 * y) % 4 === 0 ? b[2] : b[3];
}

function corDosOlhos(x: number, y: number, sobrancelha: Rgb): Rgb | null {
  if (x >= 21 && x <= 22.2 && y >= 13.8 && y <= 15.2) return [236, 232, 224];
  if (x >= 19.7 && x < 21 && y >= 13.5 && y <= 15.5) return [22, 16, 16];
  return x >= 19 && x <= 22.7 && y >= 11.4 && y <= 12.9 ? sobrancelha : null;
}

function corDaBarba({ barba, rb }: AparenciaPiloto, x: number, y: number): Rgb | null {
  if (barba === "cheia" && naBarba(x, y)) return tomBarba(x, y, rb);
  // The goatee begins at y = 21.2 and the moustache ends at 19.9, which leaves the mouth between
  // them free.
  if (barba === "cavanhaque" && ((x >= 20.2 && y >= 21.2) || bigode(x, y))) return tomBarba(x, y, rb);
  // Stubble gives null here, as it tints the skin in `corDaPele` instead of covering it.
  return barba === "bigode" && bigode(x, y) ? rb[3] : null;
}

function tomPele(x: number, y: number, s: readonly Rgb[]): Rgb {
  const testa = x > 18.6 && y > 8.2 && y < 12;
  const nariz = x > 23 && y > 14.4 && y < 17.2;
  if (testa || nariz || elipseP(x, y, 20.6, 17.3, 1.9, 1.2)) return s[1];
  return (x < 11.2 && y > 15) || y > 23.4 ? s[3] : s[2];
}

function corDaPele(vis: AparenciaPiloto, x: number, y: number, raspado: number): Rgb {
  const { pele, barba, rb, rc } = vis;
  const cor = tomPele(x, y, pele);
  const comBarba = barba === "por_fazer" && naBarba(x, y) ? mixP(cor, rb[3], 0.34) : cor;
  // A shaved shade is the share of hair tone in the skin: 0.62 gives 62 % of `rc[3]`. It goes over
  // the stubble.
  if (raspado) return mixP(comBarba, rc[3], raspado);
  const boca = x >= 21.9 && x <= 23.7 && y >= 20.3 && y <= 21;
  return boca && barba !== "cheia" ? pele[5] : comBarba;
}

/** The head's colour at a point of its drawing; null outside. */
export function corCabeca(vis: AparenciaPiloto, x: number, y: number): Rgb | null {
  const { pele, corChapeu: h } = vis;
  const chapeu = corDoChapeu(vis.chapeu, x, y, { h, hs: mixP(h, PRETO, 0.32), hl: mixP(h, BRANCO, 0.25) });
  const porFora = chapeu ?? corDosOculos(vis.oculos, x, y, vis.corOculos);
  if (porFora) return porFora;

  const naCara = dentroPolP(ROSTO_PIL, x, y);
  const fio = cabeloEm(vis, x, y, naCara);
  // The hair tie comes ahead of the test for hair under a hat, so that test can't remove it; the
  // hat itself, tried earlier, still covers it.
  if (fio?.porCima) return fio.cor!;
  // The heights in `sobOChapeu` repeat the lower edges of cap and woolly hat in `corDoChapeu`;
  // change them together, or hair shows below the brim or a bald strip appears. Hair outside the
  // skull still sticks out.
  const cabelo = sobOChapeu(vis.chapeu, x, y) ? null : fio;
  // Tested before the hair colour, so a short cut passes behind the ear.
  if (elipseP(x, y, 13.9, 15.6, 1.7, 2.5) && !COBREM_ORELHA.includes(vis.cabelo)) {
    return elipseP(x, y, 13.9, 15.6, 0.9, 1.6) ? pele[3] : pele[4];
  }
  if (cabelo?.cor) return cabelo.cor;
  // Off the head only the neck is left, darker above y = 27, beneath the chin.
  if (!naCara && !cranio(x, y)) return dentroPolP(PESCOCO_PIL, x, y) ? pele[y < 27 ? 4 : 3] : null;
  // Hair that is only a shade got past the colour test above and ends up here, in the skin.
  return corDosOlhos(x, y, vis.rc[4]) ?? corDaBarba(vis, x, y) ?? corDaPele(vis, x, y, cabelo?.sombra ?? 0);
}

/** Heads by appearance and scale. */
const CABECAS_PIL = tabelaDeArte<Tela>("cabeças dos pilotos");
const MAX_CABECAS = 60;

/** A driver's bare head at `k` art pixels a unit, with one pixel of margin. */
export function cabecaPiloto(vis: AparenciaPiloto, k: number): Tela {
  // Two more pixels make the margin on both sides: at `k` = 2 the picture is 66 wide and 70 high.
  // The border stays empty, and points are taken at pixel centres, so pixel 1 reads 0.5 / `k`.
  const w = Math.ceil(LARG * k) + 2;
  const h = Math.ceil(ALT * k) + 2;
  // Scales equal to two decimals share a head. Whatever `corCabeca` reads from `vis` must be part
  // of `vis.chave`, or a changed look would get an old picture.
  return telaGuardada(CABECAS_PIL, MAX_CABECAS, `${vis.chave}@${k.toFixed(2)}`, () =>
    pixelsContornados(w, h, (x, y) =>
      x && y && x < w - 1 && y < h - 1 ? corCabeca(vis, (x - 0.5) / k, (y - 0.5) / k) : null,
    ),
  );
}
