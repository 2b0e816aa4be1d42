/** The first word of a name; an empty text without one. */
export const primeiroNome = (nome?: string | null): string => (nome ?? "").split(/[\s,]+/)[0];
