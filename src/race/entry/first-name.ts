/** The first word of a name; an empty text without one. */
export const primeiroNome = (nome?: string | null): string => (nome ?? "").split(/[\s,]+/)[0];

const TRATAMENTOS = ["Senhor", "Seu", "Dona", "Doutor", "Tio", "Professor", "Comandante"];

/** The first name as one would say it: a form of address keeps the name behind it. */
export function nomeCurto(nome: string): string {
  const primeiro = primeiroNome(nome);
  const [, segundo] = nome.split(/[\s,]+/);
  return segundo && TRATAMENTOS.includes(primeiro) ? `${primeiro} ${segundo}` : primeiro;
}
