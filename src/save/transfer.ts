import type { Save } from "../core";
import { entregaArquivo, Plataforma, sela, store } from "../platform";
import { toast } from "../shell";
import { adotaSave } from "./persist";
import { preparaSave } from "./prepare";
import { SLOT } from "./profiles";
import { S } from "../core/loaded-game";

/** Characters that some file system refuses. */
const FORA_DE_NOMES = /[/\\:*?"<>|\p{Cc}]/gu;

export const nomeDoArquivo = (s: Save): string =>
  `ronquel_br_${s.piloto?.apelido || "save"}_dia${s.dia}.json`.replace(FORA_DE_NOMES, "");

/** The loaded game as a file. A copy is sealed: `S` may have changed since it was last written. */
export function textoDoArquivo(s: Save): string {
  const copia = { ...s };
  sela(copia);
  return JSON.stringify(copia, null, 2);
}

const ENDERECO_VALE_MS = 60_000;

/** Hands a file to the browser as a download. */
export function baixaArquivo(nome: string, conteudo: Blob): void {
  const endereco = URL.createObjectURL(conteudo);
  const link = document.createElement("a");
  link.href = endereco;
  link.download = nome;
  document.body.append(link);
  link.click();
  link.remove();
  setTimeout(() => URL.revokeObjectURL(endereco), ENDERECO_VALE_MS);
}

/** Hands the loaded game over as a file. True when it left the game. */
export async function exportarSaveLocal(): Promise<boolean> {
  if (!S) {
    toast("Nenhum jogo salvo para exportar", "pe");
    return false;
  }
  const nome = nomeDoArquivo(S);
  const texto = textoDoArquivo(S);
  if (!Plataforma.nativo) baixaArquivo(nome, new Blob([texto], { type: "application/json" }));
  else if (!(await entregaArquivo(nome, texto))) {
    toast("O backup não foi guardado.", "pe");
    return false;
  }
  toast("Arquivo de save exportado com sucesso!", "ok");
  return true;
}

/** A game from outside, ready to play, or null. */
export function saveDoTexto(texto: string): Save | null {
  try {
    return preparaSave(JSON.parse(texto));
  } catch {
    return null;
  }
}

/** The device takes no other game: what stands in the profile stays. */
export const avisaSemLugar = (): void =>
  toast("Não foi possível gravar esse jogo: o armazenamento está cheio ou bloqueado. O seu continua aqui.", "pe");

/** Puts a game from outside into the active profile and tells the player how it went. */
export function instalaSaveDeFora(s: Save, certo: string): boolean {
  const coube = adotaSave(s);
  if (coube) toast(certo, "ok");
  else avisaSemLugar();
  return coube;
}

/** Restores a game from the text of its file. */
export function importarSaveLocal(texto: string): boolean {
  const s = saveDoTexto(texto);
  if (s) return instalaSaveDeFora(s, "Save importado com sucesso!");
  toast("Arquivo ou código de save inválido!", "pe");
  return false;
}

/** The active profile's stored game as a text to carry to another device; null for an empty profile. */
export function codigoDoSave(): string | null {
  const guardado = store.get<unknown>(SLOT, null);
  if (!guardado) return null;
  const bytes = new TextEncoder().encode(JSON.stringify(guardado));
  return btoa(Array.from(bytes, (b) => String.fromCharCode(b)).join(""));
}

/** The game in a code, ready for `instalaSaveDeFora`; null when the code is cut, foreign or of another format. */
export function saveDoCodigo(codigo: string): Save | null {
  try {
    const bytes = Uint8Array.from(atob(codigo.trim()), (c) => c.charCodeAt(0));
    return saveDoTexto(new TextDecoder("utf-8", { fatal: true }).decode(bytes));
  } catch {
    return null;
  }
}
