/** Replaces what was typed into a field by its clean form and keeps the cursor where it was. */
export function poeLimpo(campo: HTMLInputElement, limpa: (s: string) => string): void {
  const antes = campo.value.slice(0, campo.selectionStart ?? campo.value.length);
  campo.value = limpa(campo.value);
  const cursor = Math.min(limpa(antes).length, campo.value.length);
  campo.setSelectionRange(cursor, cursor);
}
