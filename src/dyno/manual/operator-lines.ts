/** What the owner of the dyno shop says while a car is driven on his roller, by what he sees. */
export const FALAS_DINO = {
  detona: [
    "Tá batendo pino, {fofo|fofa}! Tira o pé ou atrasa esse ponto, uai.",
    "Isso aí não é pipoca não, {fofo|fofa}, é pino! Alivia e tira avanço.",
  ],
  pobre: [
    "Motor com sede derrete calado, {fofo|fofa}. Enriquece isso, uai.",
    "A sonda foi lá pro seco! Tira o pé, {fofo|fofa}, que falta combustível.",
  ],
  quente: [
    "Café eu faço é na cozinha, {fofo|fofa}. Alivia, que essa água tá fervendo.",
    "Olha a água, {fofo|fofa}! Tira o pé e deixa o ventilador trabalhar.",
  ],
  oleo: [
    "A pressão do óleo caiu! Tira esse giro, {fofo|fofa}, que bronzina não avisa duas vezes.",
    "Óleo baixo em giro alto, uai? Alivia, senão você me volta com o motor numa caixa.",
  ],
  reduziu: ["Calma na reduzida, {fofo|fofa}! Deixa o giro cair primeiro, uai."],
  risco: [
    "Eu já ouvi esse barulho, {fofo|fofa}. Depois dele veio um silêncio que saiu caro. Alivia.",
    "Esse motor tá pedindo arrego, {fofo|fofa}. Para e acerta isso antes da próxima.",
  ],
  cliente: ["Ô {fofo|fofa}, carro de cliente não é pra estourar não! Desliguei. Acerta isso antes."],
  previsao: ["Ô {fofo|fofa}, pelo acerto aí {oque} no pé no fundo. Pisa com calma e olha a sonda, senão estoura."],
  quebrou: [
    "Chorar é lá fora, {fofo|fofa}. Aqui dentro a gente recolhe as peças.",
    "Eita, {fofo|fofa}... o rolo ficou, o motor foi embora.",
  ],
} satisfies Readonly<Record<string, readonly string[]>>;

/**
 * Follows the keys of the table, which `satisfies` keeps literal, so a new group of lines is
 * accepted by dinoFala at once. A group must not be empty: dinoFala picks by (breakdowns + whole
 * seconds) modulo its length, so 3 breakdowns at 12,400 ms give (3 + 12) % 2 = 1, the second of
 * two lines. Only a line with {oque} shows the extra text, except for "quebrou", where it is
 * appended; previsaoDino uses just the first "previsao" line.
 */
export type FalaDino = keyof typeof FALAS_DINO;
