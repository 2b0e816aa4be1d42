/** The first word of a name; an empty text without one. */
export const primeiroNome = (nome?: string | null): string => (nome ?? "").split(/[\s,]+/)[0];

/** No name by themselves, in any language: forms of address, articles, the first half of "Farol Baixo". */
const SO_METADE =
  /^(Senhor|Seu|Dona|Doutor|Tio|Professor|Comandante|O|Farol|Mr\.|Doctor|Uncle|Commander|The|Low|Señor|Don|Doña|Tío|Profesor|El|Luz)$/;

/** The first name as one would say it: a form of address keeps the name behind it. */
export function nomeCurto(nome: string): string {
  const primeiro = primeiroNome(nome);
  const [, segundo] = nome.split(/[\s,]+/);
  return segundo && SO_METADE.test(primeiro) ? `${primeiro} ${segundo}` : primeiro;
}
