/**
 * After the device took the game's drawing contexts away and gave them back, everything painted before is gone.
 * Every cache of painted things registers here, and the reset empties them all; they fill again on first use.
 */
const limpezas = new Map<string, (soEsquece: boolean) => void>();

/** The guard that counts the lost contexts. */
interface Guarda {
  readonly perdas: number;
}
let guarda: Guarda | null = null;

export const contaPerdasDe = (g: Guarda): void => {
  guarda = g;
};

/** Generation of the art: grows with every lost context. What outlives a reset compares it. */
export const gerArte = (): number => guarda?.perdas ?? 0;

/** Registers what the reset does for one cache. Registering a name again replaces its step. */
export const aoRefazerArtes = (nome: string, limpa: (soEsquece: boolean) => void): void => {
  limpezas.set(nome, limpa);
};

/** A table of painted things that the reset empties. */
export function tabelaDeArte<V, C = string>(nome: string): Map<C, V> {
  const tabela = new Map<C, V>();
  aoRefazerArtes(nome, () => tabela.clear());
  return tabela;
}

/**
 * Throws all painted art away. With `soEsquece` the canvases keep their pixels, for whoever is painting with them now. One
 * step that fails doesn't keep the others from running.
 */
export function refazArtes(soEsquece = false): void {
  for (const [nome, limpa] of limpezas) {
    try {
      limpa(soEsquece);
    } catch (e) {
      console.warn("arte não refeita: " + nome, e);
    }
  }
}
