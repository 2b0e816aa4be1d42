import { clamp, linha } from "../../core";
import { CABELOS } from "../look/palettes";
import type { Rampa } from "../raster/tone-buffer";
import { deHsl, gira, mistura, paraHsl, type Rgb, rgbDe } from "./colour";

/** Outlines sink into the night. */
export const NOITE: Rgb = [12, 10, 18];

/** A whole ramp from its six tones, light to dark. */
export function completa(tons: readonly (string | Rgb)[]): Rampa {
  const r = tons.slice(0, 7).map(rgbDe);
  const contra = r[6] ?? mistura(r[5], NOITE, 0.42);
  return [...r.slice(0, 6), contra, mistura(contra, r[4], 0.3)];
}

const QUENTE = 52;
const FRIO = 250;
const CINZA_QUENTE = 45;
const CINZA_FRIO = 232;

/** A ramp around one colour: its lights turn warm, its shades cool. */
export function rampa(cor: string | Rgb, { contraste = 1 } = {}): Rampa {
  const base = rgbDe(cor);
  const [h, s, l] = paraHsl(base);
  const cinza = s < 0.1;
  const k = contraste;
  const tom = (claro: number, quente: boolean, graus: number, sat: number): Rgb => {
    const luz = clamp(claro, 0, 1);
    if (cinza) return deHsl(quente ? CINZA_QUENTE : CINZA_FRIO, (quente ? 0.04 : 0.1) * Math.min(1, 0.4 + l), luz);
    return deHsl(gira(h, quente ? QUENTE : FRIO, graus * Math.min(1, 0.35 + s)), clamp(s * sat, 0, 1), luz);
  };
  const fundo = l - Math.max(0.08, Math.min(0.3, 0.46 * l)) * k;
  return completa([
    tom(l + Math.min(0.2, 0.8 * (1 - l)) * k, true, 10, 0.8),
    tom(l + Math.min(0.1, 0.45 * (1 - l)) * k, true, 5, 0.92),
    base,
    tom(l - Math.max(0.045, Math.min(0.15, 0.25 * l)) * k, false, 9, 1.06),
    tom(fundo, false, 16, 1.08),
    tom(Math.max(0.035, Math.min(fundo - 0.05, 0.07 + 0.17 * l)), false, 22, 0.85),
  ]);
}

const CONTRASTE_DO_CABELO = { contraste: 1.15 };

/** Of a listed hair colour or of any other. */
export function rampaCabelo(cor: string): Rampa {
  const listado = linha(CABELOS, cor);
  return listado?.r ? completa(listado.r) : rampa(listado?.cor ?? cor, CONTRASTE_DO_CABELO);
}
