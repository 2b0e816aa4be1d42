import { linha } from "../core";
import type { Build } from "../core/records";
import { BLOCOS } from "./blocks";
import { CARS } from "./car-models";
import { type Familia, MOTORES } from "./engine-families";

export type Acionamento = "correia" | "corrente" | "engrenagem";

/** What drives the camshaft of each family. */
export const ACIONAMENTO_COMANDO: Record<Acionamento, string[]> = {
  correia: ["ap", "ohc", "fam1", "fam2", "c20xe", "c16", "vhc", "fire", "fs8", "mod5", "ea211", "tc16", "ea189"],
  corrente: ["k20", "ea888", "v8", "ea897"],
  engrenagem: ["s250", "s151", "boxer", "s4t", "d4bt", "q20b", "d607", "d407"],
};

export const CORREIA_DENTADA = {
  ligada: true,
  /** Condition lost per second above the rating plus `tol`, times (1 + excess / `passo`)². */
  taxa: 1.5,
  passo: 500,
  /** Condition lost at the end of every run. */
  base: 0.25,
  tol: 150,
  niveis: [
    { id: "serie", giro: 6800, preco: 0 },
    { id: "reforcada", giro: 8200, preco: 380 },
    { id: "competicao", giro: 10000, preco: 950 },
  ],
};

/** Engine family of a car: the build's, else that of its block, else the model's. */
export function famDe(id: string, b?: Partial<Build> | null): string {
  if (b?.motor && Object.hasOwn(MOTORES, b.motor)) return b.motor;
  if (b?.bloco && Object.hasOwn(BLOCOS, b.bloco)) return BLOCOS[b.bloco].fam;
  return CARS[id]?.motor ?? "ap";
}

export const motorDeFam = (fam: string): Familia => linha(MOTORES, fam) ?? MOTORES.ap;

export const motorDo = (id: string, b?: Partial<Build> | null): Familia => motorDeFam(famDe(id, b));

export const cilDe = (id: string, b?: Partial<Build> | null): number => motorDo(id, b).cil;

export function acionamentoDe(fam: string): Acionamento {
  const achado = Object.entries(ACIONAMENTO_COMANDO).find(([, familias]) => familias.includes(fam));
  return (achado?.[0] as Acionamento) ?? "correia";
}

/** Writes the names of the cars in place of the markers {car:id} (short) and {nome:id} (full). */
export function txtCarros<T>(t: T): T {
  if (typeof t !== "string") return t;
  return t.replace(/\{(car|nome):([A-Za-z0-9_]+)\}/g, (marca, qual, id) => {
    const modelo = CARS[id];
    if (!modelo) return marca;
    return qual === "car" ? modelo.curto : modelo.nome;
  }) as T;
}
