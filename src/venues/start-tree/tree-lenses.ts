import { clamp } from "../../core";
import { type Contexto, hexRgb, type Tela } from "../../platform";
import { BAYER4, escCor, retCen, sprCen } from "../../shell";
import { RAIO_ARV, type TipoArv } from "./tree-lamps";

/** Every lamp from dark to white-hot: the first three paint its cold glass, the next three the burning one. */
export const COR_ARV: Readonly<
  Record<TipoArv, Readonly<Record<"esc" | "base" | "cla" | "med" | "ace" | "quente" | "luz", string>>>
> = {
  st: {
    esc: "#6a5410",
    base: "#9c7f18",
    cla: "#c8a830",
    med: "#f0c020",
    ace: "#ffe66a",
    quente: "#fffbe0",
    luz: "#ffdc60",
  },
  am: {
    esc: "#6e3f08",
    base: "#a8640c",
    cla: "#d08a1c",
    med: "#f08a0c",
    ace: "#ffb428",
    quente: "#fff3c8",
    luz: "#ffab1f",
  },
  vd: {
    esc: "#0a3a24",
    base: "#126338",
    cla: "#2a8a54",
    med: "#14b860",
    ace: "#48f590",
    quente: "#eafff2",
    luz: "#43f08a",
  },
  vm: {
    esc: "#520e0c",
    base: "#8e1814",
    cla: "#b83428",
    med: "#d8201a",
    ace: "#ff4a3a",
    quente: "#ffe4dc",
    luz: "#ff3b30",
  },
  az: {
    esc: "#0c2a6a",
    base: "#1848a8",
    cla: "#3a70d8",
    med: "#2a78f0",
    ace: "#6ab0ff",
    quente: "#eaf4ff",
    luz: "#4a98ff",
  },
};

export function discoArv(g: Contexto, cx: number, cy: number, r: number, cor: string): void {
  g.fillStyle = cor;
  for (let y = -r; y <= r; y++) {
    const w = Math.floor(Math.sqrt(Math.max(0, r * r - y * y + 0.7 * r)));
    g.fillRect(cx - w, cy + y, 2 * w + 1, 1);
  }
}

export function elipseArv(g: Contexto, cx: number, cy: number, rx: number, ry: number, cor: string): void {
  g.fillStyle = cor;
  for (let y = -ry; y <= ry; y++) {
    const w = Math.floor(rx * Math.sqrt(Math.max(0, 1 - (y / (ry + 0.45)) ** 2)) + 0.3);
    g.fillRect(cx - w, cy + y, 2 * w + 1, 1);
  }
}

/** From this radius on a lens is large enough for glints. */
const COM_REFLEXO = RAIO_ARV.azul;

/** Cold glass. `luz` tells what a colour becomes in the light of the place. */
export function vidroArv(
  g: Contexto,
  cx: number,
  cy: number,
  r: number,
  tipo: TipoArv,
  luz: (cor: string) => string,
): void {
  const { esc, base, cla } = COR_ARV[tipo];
  const ret = (cor: string, x: number, y: number, w: number, h: number) => retCen(g, luz(cor), x, y, w, h);
  discoArv(g, cx, cy, r + 1, luz("#0a0a0e"));
  discoArv(g, cx, cy, r, luz(esc));
  discoArv(g, cx - 1, cy - 1, r - 1, luz(base));
  if (r < COM_REFLEXO) {
    ret(cla, cx - 2, cy - 3, 2, 2);
    ret("#fff6e0", cx - 2, cy - 3, 1, 1);
    return;
  }
  discoArv(g, cx - Math.round(0.28 * r), cy - Math.round(0.3 * r), Math.round(0.5 * r), luz(cla));
  const [x, y] = [cx - Math.round(0.5 * r), cy - Math.round(0.55 * r)];
  ret("#fff6e0", x, y, 3, 2);
  ret("#fff6e0", x - 1, y + 1, 2, 2);
}

/** Burning lens, its centre at (r + 2, r + 2); for a moment after it came on it bursts. */
export function lenteAcesaArv(tipo: TipoArv, r: number, estoura: boolean): Tela {
  const { med, ace, quente } = COR_ARV[tipo];
  const grande = r >= COM_REFLEXO;
  return sprCen(`arvL2|${tipo}${r}${estoura ? "f" : ""}`, 2 * r + 5, 2 * r + 5, (g) => {
    const c = r + 2;
    discoArv(g, c, c, r + 1, escCor(med, 0.55));
    if (estoura) {
      discoArv(g, c, c, r, ace);
      discoArv(g, c, c, Math.max(1, r - 2), quente);
      if (grande) discoArv(g, c, c, r - 5, "#ffffff");
      return;
    }
    discoArv(g, c, c, r, med);
    discoArv(g, c, c, Math.max(1, Math.round(0.78 * r)), ace);
    const miolo = grande ? c - 1 : c;
    discoArv(g, miolo, miolo, Math.max(1, Math.round(0.42 * r)), quente);
    if (!grande) return;
    retCen(g, "#ffffff", c - Math.round(0.5 * r), c - Math.round(0.55 * r), 3, 2);
    retCen(g, "#ffffff", c - 2, c - 2, 3, 3);
  });
}

/** Alpha of one step of a glow. */
const DEGRAU = 0.03;

/** Soft oval glow with its centre at (rx, ry), for additive blending: light that falls on the ground. */
export function brilhoElipArv(cor: string, rx: number, ry: number, forca: number): Tela {
  const [w, h] = [2 * rx + 1, 2 * ry + 1];
  return sprCen(`arvB|${cor}${rx}x${ry}|${forca}`, w, h, (g) => {
    const pontos = g.createImageData(w, h);
    const rgb = hexRgb(cor);
    for (let y = 0; y < h; y++) {
      for (let x = 0; x < w; x++) {
        const d = Math.hypot((x - rx) / (rx + 0.5), (y - ry) / (ry + 0.5));
        if (d >= 1) continue;
        const a = forca * (1 - d) ** 2.2;
        const q = Math.floor(a / DEGRAU + BAYER4[(y & 3) * 4 + (x & 3)] / 16) * DEGRAU;
        if (q > 0) pontos.data.set([...rgb, clamp(Math.round(255 * q), 0, 255)], 4 * (y * w + x));
      }
    }
    g.putImageData(pontos, 0, 0);
  });
}
