/** Half an emoji, or a zero byte: no server can store a text that holds one. */
const IMPOSSIVEL = /\0|[\ud800-\udfff]/gu;

/** The first characters of a text; an emoji counts as one and is never cut in two. */
export const primeiros = (texto: string, n: number): string => [...texto.replace(IMPOSSIVEL, "")].slice(0, n).join("");

/** A nickname as everybody sees it. */
export const limpaApelido = (v: unknown): string =>
  primeiros(
    String(v ?? "")
      .replace(/\s+/g, " ")
      .trim(),
    20,
  ).trim() || "Piloto";

/** A racing number, 0 to 999. */
export const limpaNumero = (v: unknown): number =>
  Math.min(999, Math.max(0, Number.parseInt(String(v ?? ""), 10) || 0));

export const limpaEmail = (v: unknown): string =>
  String(v ?? "")
    .trim()
    .toLowerCase();

export const emailOk = (email: string): boolean => /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(email);

export const limpaCodigo = (v: unknown): string => String(v ?? "").replace(/\D/g, "");

export const codigoOk = (codigo: string): boolean => /^\d{6,10}$/.test(codigo);

export const SENHA_CURTA = "A senha precisa de 6 caracteres ou mais.";
export const SENHA_LONGA = "A senha pode ter no máximo 72 caracteres.";

/** What is wrong with a new password; "" when nothing is. */
export const senhaRuim = (senha: string): string =>
  senha.length < 6 ? SENHA_CURTA : senha.length > 72 ? SENHA_LONGA : "";
