import { kgArref } from "../engine/cooling-parts";
import {
  AWD,
  CAIXAS,
  CARS,
  caixaCambio,
  cilDe,
  ehAwd,
  ehProMod,
  ehRacing,
  ehTubular,
  famDe,
  icTipo,
  type Modelo,
  medDe,
  motorDeFam,
  pneuDoEixo,
  pneuSeparado,
  part,
} from "../../catalogue";
import { type Build, linha, type Tune } from "../../core";
import { compostoDe } from "./tyre-grip";
import { PNEU } from "./tyre-tables";

/** Running mass with the driver, kg. */
export interface MassaEixos {
  f: number;
  r: number;
  total: number;
  /** Front share. */
  pf: number;
  /** Ballast that the minimum-weight rule added. */
  lastroRegra: number;
}

const MOTORISTA = 80;

type Pesos = Record<string, [kg: number, frente: number]>;

/** kg of a part and the share of them on the front axle. */
const PESO_PECA: Record<string, Pesos> = {
  peso: { p60: [-60, 0.5], p150: [-150, 0.4] },
  alivioCab: { sim: [-25, 0.45] },
  freio: { leve: [-9, 1], linelock: [-7, 1] },
  para: { simples: [9, 0], duplo: [14, 0] },
  asa: { portamalas: [3, 0], ducktail: [2, 0], teto: [3, 0], chapa: [4, 0] },
  spoiler: { labio: [1, 1], splitter: [3, 1] },
  saia: { saia: [4, 0.5] },
  tomada: { scoop: [2, 1], cowl: [1, 1] },
  barra: { sim: [8, 0], ajustavel: [10, 0] },
  estepe: { sim: [PNEU.estepeKg, 0] },
  vidro: { acrilico: [-9, 0.45] },
};
/** Tall wings, only on rear-drive models. */
const PESO_ASA_RWD: Pesos = { pedestal: [6, 0], asa: [8, 0], prostreet: [11, 0], promod: [7, 0] };
/** Left out where a tubular chassis or the ProMod bodywork replaces them. */
const PESO_GAIOLA: Pesos = { santo: [16, 0.3], a: [28, 0.45], b: [40, 0.45] };
const PESO_FIBRA: Pesos = { capo: [-12, 1], frente: [-38, 1] };

/** Minimum weight by cylinders, kg. */
const minimoPorCil = (cil: number): number => (cil >= 8 ? 1100 : cil >= 6 ? 900 : cil === 5 ? 800 : 760);

/** Mass of the car with its driver on each axle. */
export function massaEixos(id: string, b: Build, t?: Tune | null): MassaEixos {
  const c = CARS[id];
  const rwd = c.kind === "rwd";
  const motriz = rwd ? 0 : 1;
  const ladoMotor = c.pos === "traseira" ? 0 : 1;
  let f = c.massa * c.frente;
  let r = c.massa * (1 - c.frente);
  const poe = (kg: number, frente: number): void => {
    f += kg * frente;
    r += kg * (1 - frente);
  };
  const poePeca = (pesos: Pesos, peca: string | undefined): void => {
    const peso = linha(pesos, peca);
    if (peso) poe(...peso);
  };

  poe(MOTORISTA, 0.45);
  poe(icTipo(b).kg, 1);
  poe(kgArref(id, b), 1);
  for (const [cat, pesos] of Object.entries(PESO_PECA)) poePeca(pesos, b[cat as keyof Build] as string | undefined);
  if (rwd) poePeca(PESO_ASA_RWD, b.asa);
  if (!ehTubular(b)) poePeca(PESO_GAIOLA, b.gaiola);
  if (!ehProMod(b)) poePeca(PESO_FIBRA, b.fibra);
  if (b.engate && b.engate !== "nao") poe(14, 0);
  if (b.roda !== "aco") poe(-6, motriz);
  if ((b.rodaL ?? b.roda) !== "aco") poe(-6, 1 - motriz);

  const chassi = pesoChassi(c, b);
  poe(chassi.f, 1);
  poe(chassi.r, 0);

  poe(part("cabecote", b.cabecote)?.kg ?? 0, ladoMotor);
  poe(massaDoMotor(id, c, b), ladoMotor);

  const largura = (eixo: "T" | "L"): number =>
    ((medDe(id, b, eixo).larg - compostoDe(pneuDoEixo(b, eixo)).ref) / 10) * 1.2;
  poe(largura("T"), motriz);
  if (b.pneuL === "magrela") poe(-6, 1 - motriz);
  else if (pneuSeparado(b)) poe(largura("L"), 1 - motriz);

  if (t?.lastro) poe(t.lastro, t.lastroPos === "frente" ? 1 : 0);
  if (ehAwd(b)) poe(AWD.kg, rwd ? 0.7 : 0.3);
  const caixa = caixaCambio(b);
  if (caixa !== "serie") poe(CAIXAS[caixa].kg, c.pos === "traseira" ? 0.1 : rwd ? 0.55 : 1);

  const minimo = pesoMinimo(id, b);
  const total = f + r;
  // The ballast of the rules goes on in the car's own proportion.
  const escala = total < minimo ? minimo / total : 1;
  return {
    f: f * escala,
    r: r * escala,
    total: total * escala,
    pf: f / total,
    lastroRegra: Math.max(0, Math.round(minimo - total)),
  };
}

/** kg of the fitted engine against the factory one. */
function massaDoMotor(id: string, c: Modelo, b: Build): number {
  const fabrica = motorDeFam(c.motor);
  if (b.falta?.includes("motor")) return -fabrica.massa;
  const fam = famDe(id, b);
  const motor = motorDeFam(fam);
  return motor.massa - fabrica.massa + (fam === c.motor ? 0 : 14) - (ehRacing(b) && motor.cil === 4 ? 15 : 0);
}

/** kg that wheel-well and chassis works add or save on each axle. */
export function pesoChassi(c: Modelo, b: Build): { f: number; r: number } {
  let f = 0;
  let r = 0;
  const poe = (kg: number, frente: number): void => {
    f += kg * frente;
    r += kg * (1 - frente);
  };
  if (b.caixaAr === "recorte") poe(4, 0.5);
  if (b.caixaAr === "tubs") poe(6, c.kind === "rwd" ? 0 : 1);
  if (c.chassiProprio) return { f, r };
  if (b.chassi === "costura") poe(5, 0.5);
  if (b.chassi === "reforcado") poe(14, 0.5);
  if (ehTubular(b)) poe(-0.2 * c.massa, 0.5);
  if (ehProMod(b)) poe(-0.07 * c.massa, 0.6);
  return { f, r };
}

/** Minimum weight of the rules in kg; 0 for an unknown car. */
export function pesoMinimo(id: string, b: Build): number {
  const c = CARS[id];
  if (!c) return 0;
  return c.pesoMin ?? Math.max(0.75 * c.massa + 80, minimoPorCil(cilDe(id, b)) + (ehAwd(b) ? 60 : 0));
}
