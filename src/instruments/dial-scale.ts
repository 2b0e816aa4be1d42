import type { ContextoQuadro, DialPronto, Mostrador, TextoDial, Zona } from "./cluster-record";

const MILHAS = 0.621371;
/** rpm that a tachometer shows beyond the limiter. */
const ALEM_DO_CORTE = 150;

interface Escala extends Pick<DialPronto, "min" | "max" | "passo" | "sub" | "med" | "zonas"> {
  marcas?: Mostrador["marcas"];
  textos?: readonly TextoDial[];
}

function emMilhas(e: Escala): Escala {
  const passo = e.passo >= 20 ? 20 : 10;
  const arredonda = (v: number): number => Math.round((v * MILHAS) / passo) * passo;
  return {
    min: arredonda(e.min),
    max: Math.max(3 * passo, arredonda(e.max)),
    passo,
    sub: passo / 4,
    med: passo / 2,
    zonas: e.zonas.map(([de, ate, cor, tipo]): Zona => [de * MILHAS, ate * MILHAS, cor, tipo]),
    marcas: undefined,
    textos: e.textos?.map(([t, ...resto]): TextoDial => [t === "KM/H" ? "MPH" : t, ...resto]),
  };
}

/** The speedometer of a dragster, km/h. */
const DE_PISTA = { min: 0, max: 450, passo: 50, sub: 25, marcas: undefined };

/** The car's shift point and limiter on a tachometer. */
function comGiros(e: Escala, m: Mostrador, { lim, shift }: ContextoQuadro): Escala {
  const fim = lim + ALEM_DO_CORTE;
  const max = fim > e.max ? Math.ceil(fim / e.passo) * e.passo : e.max;
  const zonas = [...e.zonas];
  if (m.amar && shift < lim - 50) zonas.push([Math.max(e.min, shift), lim, m.corAmar ?? "#f2c21a", m.amar]);
  if (m.verm) zonas.push([lim, max, m.corVerm ?? "#e3191c", m.verm]);
  return { ...e, max, zonas };
}

/** The dial with every default, on a scale made for the player's unit and for the car. */
export function resolveDial(m: Mostrador, ctx: ContextoQuadro): DialPronto {
  const { min = 0, max, passo, sub = passo / 2, med = 0, zonas = [], marcas, textos } = m;
  let e: Escala = { min, max, passo, sub, med, zonas, marcas, textos };
  if (m.v === "vel" && ctx.soPista) e = { ...e, ...DE_PISTA };
  if (m.v === "vel" && ctx.mph) e = emMilhas(e);
  if (m.v === "rpm") e = comGiros(e, m, ctx);
  return {
    face: "#0b0b0d",
    num: "#f2f2f2",
    tk: "#f2f2f2",
    tk2: "#a0a4ae",
    ptr: "#ff4a1a",
    a0: 135,
    a1: 405,
    div: 1,
    ...m,
    ...e,
  };
}

/** Angle of a value, rad. */
export const anguloDial = (m: Pick<DialPronto, "min" | "max" | "a0" | "a1">, v: number): number =>
  ((m.a0 + ((v - m.min) / (m.max - m.min)) * (m.a1 - m.a0)) * Math.PI) / 180;
