import { RQ_CONFIG } from "../../core";

/** Address of the street relay: the configured one, else the game's own server. "" for a setting that is none. */
export function repetidor(): string {
  const dito = (RQ_CONFIG.rua?.repetidor ?? "").trim();
  const url = dito || (RQ_CONFIG.backend?.url ?? "").replace(/^http/i, "ws");
  return /^wss?:\/\/\S+$/i.test(url) ? url.replace(/\/+$/, "") : "";
}
