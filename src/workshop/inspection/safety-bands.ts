import { type Build, fmt2 } from "../../core";
import { type CatSeg, nivelSeg, nomeSeg, temNivelSeg } from "./safety-levels";
import { enumera } from "../../i18n";

/** A speed band of the inspection: it counts from a time under, or a speed over, its limits. */
export interface FaixaSeg {
  n: number;
  nome: string;
  /** Seconds over 201 m and 402 m. */
  t201: number;
  t402: number;
  /** km/h at the finish. */
  v201: number;
  v402: number;
  itens: readonly (readonly [cat: CatSeg, minimo: string])[];
}

// biome-ignore format: a table
export const FAIXAS_SEG: readonly FaixaSeg[] = [
  { n: 1, nome: "Rua rápida", t201: 8.5, t402: 13, v201: 150, v402: 185, itens: [["kitSeg", "basico"]] },
  { n: 2, nome: "Preparado", t201: 7.35, t402: 11.5, v201: 175, v402: 217, itens: [["gaiola", "santo"], ["kitSeg", "inter"]] },
  { n: 3, nome: "Pista", t201: 6.4, t402: 10, v201: 200, v402: 241, itens: [["gaiola", "a"], ["para", "simples"], ["kitSeg", "completo"]] },
  { n: 4, nome: "Força livre", t201: 5.5, t402: 8.5, v201: 240, v402: 300, itens: [["gaiola", "b"], ["para", "duplo"]] },
];

/** What a class rule asks at any time is listed under this one. */
export const FAIXA_REGRA_SEG = { n: 5, nome: "Regulamento", regra: true } as const;

type FaixaQuePede = FaixaSeg | typeof FAIXA_REGRA_SEG;

export interface Exigencia {
  min: string;
  /** The first band that asks for this level. */
  faixa: FaixaQuePede;
}

export type Exigidos = Partial<Record<CatSeg, Exigencia>>;

export interface ItemSeg extends Exigencia {
  cat: CatSeg;
  /** The line that the player reads. */
  texto: string;
}

export type Distancia = 201 | 402;

export const distanciaSeg = (dist?: number | null): Distancia => (dist && dist > 300 ? 402 : 201);

export const limitesDe = (f: FaixaSeg, dist?: number | null): { t: number; v: number } =>
  distanciaSeg(dist) === 402 ? { t: f.t402, v: f.v402 } : { t: f.t201, v: f.v201 };

/** The bands that a run reaches, by its time in s or its speed in km/h, whichever is first. */
export const faixasSeg = (et: number, kmh: number, dist?: number | null): FaixaSeg[] =>
  FAIXAS_SEG.filter((faixa) => {
    const { t, v } = limitesDe(faixa, dist);
    return (et > 0 && et < t) || (kmh > 0 && kmh > v);
  });

export function exigidosSeg(et: number, kmh: number, dist?: number | null): Exigidos {
  const exigidos: Exigidos = {};
  for (const faixa of faixasSeg(et, kmh, dist)) {
    for (const [cat, min] of faixa.itens) {
      const antes = exigidos[cat];
      if (!antes || nivelSeg(cat, min) > nivelSeg(cat, antes.min)) exigidos[cat] = { min, faixa };
    }
  }
  return exigidos;
}

function texto(cat: CatSeg, { min, faixa }: Exigencia, dist?: number | null): string {
  const nome = nomeSeg(cat, min);
  if ("regra" in faixa) return `${nome} (pedido pelo regulamento)`;
  const { t, v } = limitesDe(faixa, dist);
  return `${nome} (abaixo de ${fmt2(t)} s ou acima de ${v} km/h nos ${distanciaSeg(dist)} m)`;
}

/** What a build lacks for a run, band by band. `minimo` is a safety kit that a class rule asks at any time. */
export function faltaSeg(b: Build, et: number, kmh: number, dist?: number | null, minimo?: string): ItemSeg[] {
  const exigidos = exigidosSeg(et, kmh, dist);
  const { kitSeg: kit } = exigidos;
  if (minimo && (!kit || nivelSeg("kitSeg", minimo) > nivelSeg("kitSeg", kit.min)))
    exigidos.kitSeg = { min: minimo, faixa: FAIXA_REGRA_SEG };
  return (Object.entries(exigidos) as [CatSeg, Exigencia][])
    .filter(([cat, { min }]) => !temNivelSeg(b, cat, min))
    .sort(([, a], [, c]) => a.faixa.n - c.faixa.n)
    .map(([cat, exigencia]) => ({ cat, ...exigencia, texto: texto(cat, exigencia, dist) }));
}

/** The same for a run that was made; one without a time isn't inspected. */
export const faltaSegPassada = (
  b: Build | null | undefined,
  et: number | null | undefined,
  kmh: number,
  dist?: number | null,
): ItemSeg[] => (b && et ? faltaSeg(b, et, kmh, dist) : []);

export const listaFaltaSeg = (falta: readonly Pick<ItemSeg, "cat" | "min">[]): string =>
  enumera(falta.map(({ cat, min }) => nomeSeg(cat, min)));
