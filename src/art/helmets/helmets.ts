import { type Build, ganchos, S, V2 } from "../../core";
import { type Contexto, hexRgb, type Tela, tabelaDeArte } from "../../platform";
import { img } from "../../shell";
import type { TrajePiloto } from "../driver/driver-record";
import { pontosCapacete } from "./helmet-art";
import { CAP_HISTORIA, CAP_LIVRES, CAPACETE_DE, CAPACETES, COR_CAPACETE, MARCA_CAP_HISTORIA } from "./helmet-catalogue";
import { telaGuardada } from "../drawing/outlined-pixels";

declare module "../../core/records" {
  interface Save {
    /** Helmets that were bought. */
    capacetes?: string[];
  }
  interface Build {
    /** Helmet of this car's driver, on the cars of others; the player wears the save's. */
    capacete?: string;
  }
}

declare module "../../save/records" {
  interface Piloto {
    /** The helmet chosen by the player; absent: the one in the colour of his look. */
    capacete?: string;
  }
}

export const arquivoCapacete = (id: string): string => `${V2}capacetes/${id}.png`;

/** The helmet's icon. */
export const imgCapacete = (id: string): HTMLImageElement => img(arquivoCapacete(id));

/** The helmet of an id that came from outside, or nothing. */
export const capaceteValido = (v: unknown): string | null => (typeof v === "string" && CAPACETE_DE.has(v) ? v : null);

export function capaceteLiberado(id: string): boolean {
  const c = S && CAPACETE_DE.get(id);
  if (!c) return false;
  if (id === CAP_HISTORIA) return !!S.flags?.[MARCA_CAP_HISTORIA];
  return c.preco === 0 || !!S.capacetes?.includes(id);
}

/** The helmet that the player chose, while it is his. */
export function capaceteEscolhido(): string | null {
  const id = S?.piloto?.capacete;
  return id && capaceteLiberado(id) ? id : null;
}

const rgbDaCor = (cor: string): [number, number, number] => {
  const hex = /^#?([0-9a-f]{6})$/i.exec(cor);
  return hexRgb(hex ? "#" + hex[1] : "#c8201a");
};

/** The free helmet nearest to a colour. */
export function capacetePorCor(cor: string): string {
  const [r, g, b] = rgbDaCor(cor);
  let melhor = CAP_LIVRES[0];
  let perto = Infinity;
  for (const [id, ref] of COR_CAPACETE) {
    const [r2, g2, b2] = hexRgb(ref);
    const d = 0.3 * (r - r2) ** 2 + 0.59 * (g - g2) ** 2 + 0.11 * (b - b2) ** 2;
    if (d < perto) {
      perto = d;
      melhor = id;
    }
  }
  return melhor;
}

/** The helmet that the player wears in every car. */
export function capaceteDoPiloto(): string | null {
  if (!S?.piloto) return null;
  const escolhido = capaceteEscolhido();
  if (escolhido) return escolhido;
  const v = ganchos.visualDoPiloto?.();
  const cor = v?.corChapeu || v?.corRoupa2 || v?.corRoupa;
  return cor ? capacetePorCor(cor) : "vermelho";
}

/** A helmet for a text, always the same; never the one of the story. */
export function capaceteDaSemente(semente: string): string {
  let h = 7;
  for (const letra of semente || "x") h = (Math.imul(h, 33) + letra.charCodeAt(0)) >>> 0;
  const lista = CAPACETES.filter((c) => c.id !== CAP_HISTORIA);
  return lista[h % lista.length].id;
}

/** The helmet on a driver's head: that of the car's build, else his own. */
export const capaceteNaCabeca = (pil: Pick<TrajePiloto, "capacete">, b: Build): string | null =>
  b.capacete || pil.capacete || null;

/** What a driver's helmet adds to the key of his pictures. */
export function chaveCapacete(pil: Pick<TrajePiloto, "capacete">, b: Build): string {
  const id = capaceteNaCabeca(pil, b);
  return id && CAPACETE_DE.has(id) ? "|cap:" + id : "";
}

/** Helmets as they are worn, by id and scale. */
const ARTES_CAP = tabelaDeArte<Tela>("capacetes");
const MAX_ARTES = 80;

/** The helmet at `e` art pixels a unit, with one pixel of margin. */
export const arteCapacete = (id: string, e: number): Tela =>
  telaGuardada(ARTES_CAP, MAX_ARTES, `${id}@${e.toFixed(2)}`, () => pontosCapacete(id, e));

/** Puts a helmet on the head at (hx, hy); false for an unknown id. */
export function desenhaCapacete(g: Contexto, id: string | null | undefined, hx: number, hy: number, e = 1): boolean {
  if (!id || !CAPACETE_DE.has(id)) return false;
  g.imageSmoothingEnabled = false;
  g.drawImage(arteCapacete(id, e), Math.round(hx - 16 * e) - 1, Math.round(hy - 18 * e) - 1);
  return true;
}
