import { BLOCOS, motorDeFam } from "../../../catalogue";
import { type Build, pick } from "../../../core";
import { novoMotor, type Quebra, valorMotor } from "../../../save";
import { tetoMotor } from "../car-value";
import type { MotorUsado } from "./offers";

/** How often each engine family comes in. The order is part of the draw. */
export const PESO_FAM_USADO: Readonly<Record<string, number>> = {
  ap: 30,
  fam2: 18,
  ohc: 12,
  boxer: 12,
  s250: 10,
  c20xe: 8,
  s151: 10,
  v8: 3,
  fam1: 10,
  ea888: 3,
  k20: 4,
  q20b: 4,
  s4t: 3,
  d607: 2,
  d4bt: 2,
  d407: 2,
  ea189: 1,
  fire: 10,
  vhc: 9,
  tc16: 5,
  mod5: 4,
};

const MOTIVO_BATENDO = "Motor batendo: precisa de retífica.";

/** What the yard draws from. Unlike `rng`, it keeps a seed of 0. */
export function rngDesm(semente: number): () => number {
  let estado = semente >>> 0;
  return () => {
    estado = (1664525 * estado + 1013904223) % 2 ** 32;
    return estado / 2 ** 32;
  };
}

export function sorteiaFam(sorte: () => number): string {
  const pesos = Object.entries(PESO_FAM_USADO);
  let v = sorte() * pesos.reduce((soma, [, peso]) => soma + peso, 0);
  for (const [fam, peso] of pesos) {
    v -= peso;
    if (v <= 0) return fam;
  }
  return "ap";
}

/** What a broken engine costs to rebuild. */
export function custoRetifica(fam: string, b?: Build): number {
  const { cil } = motorDeFam(fam);
  const base = cil === 8 ? 1900 : cil === 6 ? 1400 : 800;
  return Math.round((base + (b && b.turbo !== "none" ? 1000 : 0)) / 50) * 50;
}

export const batendo = (fam: string, b?: Build): Quebra => ({ motivo: MOTIVO_BATENDO, custo: custoRetifica(fam, b) });

/** The best internals that anybody leaves in a used engine. */
function internosForjados(fam: string): string {
  const { diesel, cil } = motorDeFam(fam);
  return diesel ? "dforj" : `forj${[5, 6, 8].includes(cil) ? cil : 4}`;
}

/** The wear of used parts around one state: the same base and span for each, drawn one by one. */
export function desgasta(
  sorte: () => number,
  cats: readonly string[],
  estado: number,
  [base, vao]: readonly [number, number],
): Record<string, number> {
  return Object.fromEntries(cats.map((cat) => [cat, Math.round(base + estado * vao + sorte() * 12)]));
}

function motorUsado(sorte: () => number): MotorUsado {
  const fam = sorteiaFam(sorte);
  const familia = motorDeFam(fam);
  const blocos = familia.blocos.filter((id) => !BLOCOS[id].racing);
  const bloco = pick(sorte, blocos) ?? familia.blocoPadrao;
  const m = novoMotor(fam, { bloco, origem: "usado" });
  m.cond = desgasta(sorte, ["bloco", "internos", "comando", "cabecote"], sorte(), [38, 42]);
  if (sorte() < 0.28 && !familia.diesel) m.comando = "c270";
  if (sorte() < 0.18 && familia.cabecotes.includes("preparado")) m.cabecote = "preparado";
  if (sorte() < 0.12) m.internos = internosForjados(fam);
  if (sorte() < 0.12) m.quebrado = batendo(fam);
  const preco = Math.round(Math.max(1.3 * valorMotor(m), 1.05 * tetoMotor(m)) / 50) * 50;
  return { ...m, preco: Math.max(500, preco) };
}

/** The engines of the yard that came on a day: the same day always brings the same ones. */
export function gerarMotoresUsados(dia: number): MotorUsado[] {
  const sorte = rngDesm(dia * 92821 + 5);
  const quantos = 3 + (sorte() < 0.5 ? 1 : 0);
  return Array.from({ length: quantos }, () => motorUsado(sorte));
}
