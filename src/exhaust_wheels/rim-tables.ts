/** Rims with art of their own, those that take a colour, and the factory hubcap of each model with its size. */
export const RODAS_ARTE: {
  arte: string[];
  pintaveis: string[];
  serie: Record<string, [nome: string, tamanho: number]>;
} = { arte: [], pintaveis: [], serie: {} };

/** Rims that are drawn from a catalogue picture. */
export const RODAS_IMG: string[] = [];
