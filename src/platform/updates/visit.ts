/** What the page remembers until the app or the tab closes; it survives a reload. */
export function daVisita(chave: string): string | null {
  try {
    return sessionStorage.getItem(chave);
  } catch {
    return null;
  }
}

/** Null forgets the key. False when the device keeps nothing. */
export function naVisita(chave: string, texto: string | null): boolean {
  try {
    if (texto === null) sessionStorage.removeItem(chave);
    else sessionStorage.setItem(chave, texto);
    return sessionStorage.getItem(chave) === texto;
  } catch {
    return false;
  }
}

const CHAVE_VOLTA = "rq_ota_volta";

/** Versions that were left in this visit because they didn't open. */
function voltaram(): string[] {
  try {
    const lista: unknown = JSON.parse(daVisita(CHAVE_VOLTA) ?? "[]");
    return Array.isArray(lista) ? lista.filter((v) => typeof v === "string") : [];
  } catch {
    return [];
  }
}

export const voltouNaVisita = (versao: string): boolean => voltaram().includes(versao);

/** With `voltou` false the version may be tried again. */
export function marcaVolta(versao: string, voltou: boolean): void {
  const outras = voltaram().filter((v) => v !== versao);
  naVisita(CHAVE_VOLTA, JSON.stringify(voltou ? [...outras, versao] : outras));
}
