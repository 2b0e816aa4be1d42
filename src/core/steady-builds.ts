import type { Build } from "./records";

/** Stands for a stretch of time in which no build changes; null: any may. */
let firmes: object | null = null;

/** While `faz` runs every build is what it was in earlier calls with the same `trecho`. */
export function comBuildsFirmes(trecho: object | null, faz: () => void): void {
  const antes = firmes;
  firmes = trecho;
  try {
    faz();
  } finally {
    firmes = antes;
  }
}

interface Feito<D, V> {
  trecho: object;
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
    if (feito && feito.trecho === firmes && feito.id === id && feito.b === b && feito.dono === dono) return feito.v;
    const v = faz(id, b, dono);
    feitos.set(dono ?? b, { trecho: firmes, id, b, dono, v });
    return v;
  };
}
