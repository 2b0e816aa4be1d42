/** Titles by the fame from which they hold; {his|her} forms follow the player. */
export const FAMA: readonly (readonly [number, string])[] = [
  [0, "{Desconhecido|Desconhecida}"],
  [15, "{Conhecido|Conhecida} no bairro"],
  [40, "Nome respeitado"],
  [80, "Referência na cidade"],
  [140, "Lenda de Pedra Alta"],
];

const alcancado = (fama: number): readonly [number, string] => FAMA.findLast(([de]) => de <= fama) ?? FAMA[0];

export const famaTitulo = (fama: number): string => alcancado(fama)[1];

/** Fame at which the next title begins; null at the top. */
export const famaProx = (fama: number): number | null => FAMA.find(([de]) => de > fama)?.[0] ?? null;

/** Progress from the present title to the next, in %. */
export function famaPct(fama: number): number {
  const de = alcancado(fama)[0];
  const ate = famaProx(fama);
  return ate === null ? 100 : ((fama - de) / (ate - de)) * 100;
}
