export type AcaoTecla = "emb" | "acel" | "freio" | "marcha" | "reduz";

/** The race's actions, by name. Their order decides conflicts. */
export const ACOES_TECLA: readonly (readonly [AcaoTecla, string])[] = [
  ["emb", "Embreagem"],
  ["acel", "Acelerador"],
  ["freio", "Freio"],
  ["marcha", "Subir marcha"],
  ["reduz", "Reduzir marcha"],
];

export const TECLAS_PADRAO: Record<AcaoTecla, string> = { emb: " ", acel: "w", freio: "s", marcha: "d", reduz: "a" };

/** The arrows always work for their own action, besides its binding. */
export const SETA_ACAO: Readonly<Record<string, AcaoTecla>> = {
  ArrowUp: "acel",
  ArrowDown: "freio",
  ArrowRight: "marcha",
  ArrowLeft: "reduz",
};

const PEDAL_PARCIAL = "é do pedal parcial (TPS)";

const RESERVADAS: ReadonlyMap<string, string> = new Map([
  ["i", "troca o painel (simples ou completo)"],
  ["p", "abre o paraquedas"],
  ["Enter", "alinha depois do burnout"],
  ["Escape", "é o voltar"],
  ...[..."0123456789+=-_"].map((k): [string, string] => [k, PEDAL_PARCIAL]),
]);

const NOMES: ReadonlyMap<string, string> = new Map([
  [" ", "Espaço"],
  ["arrowup", "↑"],
  ["arrowdown", "↓"],
  ["arrowleft", "←"],
  ["arrowright", "→"],
  ["shift", "Shift"],
  ["control", "Ctrl"],
  ["alt", "Alt"],
  ["enter", "Enter"],
]);

export const nomeTecla = (tecla: string): string => NOMES.get(tecla.toLowerCase()) ?? tecla.toUpperCase();

/** What the game itself does with a key that can't be bound. */
export const teclaDoJogo = (tecla: string): string | null => RESERVADAS.get(tecla) ?? null;

export const acaoDaSeta = (tecla: string): AcaoTecla | null =>
  Object.hasOwn(SETA_ACAO, tecla) ? SETA_ACAO[tecla] : null;

/** An arrow that always works for another action than this one. */
export const setaDeOutra = (tecla: string, acao: AcaoTecla): boolean => (acaoDaSeta(tecla) ?? acao) !== acao;

export const nomeAcao = (acao: AcaoTecla): string => ACOES_TECLA.find(([a]) => a === acao)![1];

/** Bindings as stored, repaired where two actions would answer to one key. */
export function conferidas(teclas: Record<AcaoTecla, string>): Record<AcaoTecla, string> {
  const boas = {} as Record<AcaoTecla, string>;
  const repetida = (tecla: string): boolean => Object.values(boas).includes(tecla);
  for (const [acao] of ACOES_TECLA) {
    const tecla = teclas[acao];
    const serve =
      typeof tecla === "string" && tecla && !repetida(tecla) && !teclaDoJogo(tecla) && !setaDeOutra(tecla, acao);
    boas[acao] = serve ? tecla : TECLAS_PADRAO[acao];
  }
  return new Set(Object.values(boas)).size === ACOES_TECLA.length ? boas : { ...TECLAS_PADRAO };
}
