import { RQ_CONFIG } from "../config";
import { aplicarLetra, carregarOpc } from "./options";
import { lerSlotAtivo } from "./profiles";
import { instalaStore } from "./store";

/** The store's prefix comes first: options and profile are read under it. */
export function instalaSave(): void {
  instalaStore(RQ_CONFIG.beta === true);
  carregarOpc();
  aplicarLetra();
  lerSlotAtivo();
}
