import { META_SERVIDOR, type ServidorDaPagina } from "../contract";
import { RQ_CONFIG } from "../core";

/** This build knows a server. */
export const ligado = (): boolean => !!RQ_CONFIG.backend?.url && !!RQ_CONFIG.backend.chave;

/** A page that the server itself hands out says so. */
export function leServidorDaPagina(): void {
  const meta = globalThis.document?.querySelector<HTMLMetaElement>(`meta[name="${META_SERVIDOR}"]`);
  if (!meta || RQ_CONFIG.backend) return;
  try {
    RQ_CONFIG.backend = { url: location.origin, ...(JSON.parse(meta.content) as ServidorDaPagina) };
  } catch (e) {
    console.warn("[nuvem] servidor da página", e);
  }
}
