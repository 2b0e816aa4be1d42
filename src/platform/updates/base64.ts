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

/** The browser encodes beside the game: large files would take many frames. */
export const base64De = (bytes: Uint8Array<ArrayBuffer>): Promise<string> =>
  new Promise((resolve, reject) => {
    const leitor = new FileReader();
    leitor.onload = () => resolve(String(leitor.result).replace(/^.*,/, ""));
    leitor.onerror = () => reject(leitor.error);
    leitor.readAsDataURL(new Blob([bytes]));
  });
