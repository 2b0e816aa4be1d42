import { linha } from "../../core";
/** Entry fee of a stage by class, reais. */
export const INSCRICAO_CBA: Readonly<Record<string, number>> = {
  ...{ dtr: 400, dtc: 800, dtb: 1200, dta: 2000, fld: 2500, tst: 600, ttb: 1600, tta: 2600, flt: 3000 },
  ...{ fc: 5000, drg: 6000 },
};

/** First prize of a stage by class, reais. */
export const PREMIO_CBA: Readonly<Record<string, number>> = {
  ...{ dtr: 3000, dtc: 6000, dtb: 9000, dta: 15000, fld: 18000, tst: 4500, ttb: 12000, tta: 20000, flt: 25000 },
  ...{ fc: 42000, drg: 50000 },
};

/** Classes that race on the pro tree. */
export const ARVORE_PRO: readonly string[] = ["dta", "tta", "fld", "flt", "fc", "drg"];

/** Classes that don't race over 201 m. */
export const DIST_CBA: Readonly<Record<string, 402>> = { fc: 402, drg: 402 };

export const distCBA = (cat: string): 201 | 402 => linha(DIST_CBA, cat) ?? 201;

export const ETAPAS_TEMPORADA = 6;

/** Points of a stage, the winner's first. */
export const PONTOS_CBA: readonly number[] = [20, 15, 12, 10, 8, 6, 4, 3];

/** Drivers draw their names by index: the order decides who they are. */
export const NOMES_CBA: readonly string[] = [
  ...["Zeca Turbina", "Marlon Slick", "Tati Metanol", 'Rogério "Coroa"', "Pablo do Dino", "Dona Lia Racing"],
  ...["Nenê Billet", "Guto Wastegate", "Jéssica 60 Pés", "Beto Ladder", "Cacá Corte", "Ivo da Retífica"],
  ...["Sandro Paraquedas", "Luana Árvore", "Mineiro do AP", "Japa Lambda"],
];

export const RODAS_CBA: readonly string[] = [
  ...["estrela5", "colmeia", "malha", "petala8", "disco", "drag5p", "furos5p", "furos8", "trama"],
];
