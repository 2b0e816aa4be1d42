import type { Build } from "./records";

/** Stands for a stretch of time in which no build changes; null: any may. */
let firmes: object | null = null;

/** A bare object for each stretch: what is kept under a build would else keep the whole race, with the place that it painted. */
const MARCAS = new WeakMap<object, object>();

function marcaDe(trecho: object): object {
  const marca = MARCAS.get(trecho) ?? {};
  MARCAS.set(trecho, marca);
  return marca;
}

/** While `faz` runs every build is what it was in earlier calls with the same `trecho`. */
export function comBuildsFirmes(trecho: object | null, faz: () => void): void {
  const antes = firmes;
  firmes = trecho && marcaDe(trecho);
  try {
    faz();
  } finally {
    firmes = antes;
  }
}

interface Feito<D, V> {
  marca: object;
  id: string;
  b: Build;
  dono: D | undefined;
  v: V;
}

/** What follows from a car's build, and its driver if he matters: while builds stand firm it is worked out once. */
export function porBuild<V, D extends object | null = null>(
  faz: (id: string, b: Build, dono?: D) => V,
): (id: string, b: Build, dono?: D) => V {
  const feitos = new WeakMap<object, Feito<D, V>>();
  return (id, b, dono) => {
    if (!firmes) return faz(id, b, dono);
    const feito = feitos.get(dono ?? b);
    if (feito && feito.marca === firmes && feito.id === id && feito.b === b && feito.dono === dono) return feito.v;
    const v = faz(id, b, dono);
    feitos.set(dono ?? b, { marca: firmes, id, b, dono, v });
    return v;
  };
}
