/** The bytes of a Base64 text in the standard alphabet, with its padding; null for anything else. */
export function bytesDe(base64: string): Uint8Array<ArrayBuffer> | null {
  if (base64.length % 4 || /[^A-Za-z0-9+/=]/.test(base64)) return null;
  let texto: string;
  try {
    texto = atob(base64);
  } catch {
    return null;
  }
  const bytes = new Uint8Array(texto.length);
  for (let i = 0; i < texto.length; i++) bytes[i] = texto.charCodeAt(i);
  return bytes;
}

/** A multiple of three, so that the pieces join without padding; short enough for one call's arguments. */
const PEDACO = 3 * 8192;

export function base64De(bytes: Uint8Array): string {
  let texto = "";
  for (let i = 0; i < bytes.length; i += PEDACO) texto += btoa(String.fromCharCode(...bytes.subarray(i, i + PEDACO)));
  return texto;
}
