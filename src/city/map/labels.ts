import type { Tela } from "../../platform";
import { pxLarg, pxText, sprCen } from "../../shell";
import { pxR, tomCor } from "../art";
import { ALTURA_ROTULO, type ChaveNoMapa, type LugarNoMapa } from "../hub/places";
import { ICONES_MAPA } from "./icons";

/** How a place's label looks: plain, pointed at, the guide's target, or where the player is. */
export type EstadoRotulo = "n" | "h" | "g" | "a";

const CONTORNO = "#0b0a10";

interface Cores {
  placa: string;
  texto: string;
  /** Behind the icon; absent: the place's colour. */
  ficha?: string;
  icone: string;
}

const CORES: Readonly<Record<EstadoRotulo, Cores>> = {
  n: { placa: "#1b1a24", texto: "#f2f0e8", icone: "#14131c" },
  h: { placa: "#f2f0e8", texto: "#14131c", icone: "#14131c" },
  g: { placa: "#ffd27a", texto: "#14131c", icone: "#14131c" },
  a: { placa: "#e2661f", texto: "#14131c", ficha: "#14131c", icone: "#ff9a3c" },
};

/** The sign that hangs under a place. */
export function rotuloMapa(k: ChaveNoMapa, { nome, cor }: LugarNoMapa, est: EstadoRotulo): Tela {
  const w = pxLarg(nome) + 20;
  return sprCen(`rot|${k}|${est}`, w + 2, ALTURA_ROTULO, (g) => {
    const { placa, texto, ficha = cor, icone } = CORES[est];
    pxR(g, 2, 4, w, 12, "#00000070");
    pxR(g, 0, 2, w + 2, 13, CONTORNO);
    pxR(g, 1, 3, w, 11, placa);
    // The dark plate needs more to show an edge.
    pxR(g, 1, 3, w, 1, tomCor(placa, est === "n" ? 1.6 : 1.15));
    pxR(g, 1, 3, 11, 11, ficha);
    pxR(g, 1, 3, 11, 1, tomCor(ficha, 1.35));
    pxR(g, 12, 3, 1, 11, CONTORNO);
    for (const [j, linha] of ICONES_MAPA[k].entries()) {
      for (const [i, bit] of [...linha].entries()) if (bit === "1") pxR(g, 3 + i, 5 + j, 1, 1, icone);
    }
    pxText(g, nome, 16, 6, texto);
    const cx = 1 + Math.floor(w / 2);
    pxR(g, cx - 2, 0, 5, 2, CONTORNO);
    pxR(g, cx - 1, 1, 3, 2, placa);
    pxR(g, cx, 0, 1, 1, CONTORNO);
  });
}
