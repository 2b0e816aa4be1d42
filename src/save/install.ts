import { ganchos, S } from "../core";
import { avisaReparo } from "./repaired-tune";
import { RQ_CONFIG } from "../core/config";
import { aplicarLetra, carregarOpc, instalaStore } from "../platform";
import { salvar } from "./persist";
import { lerSlotAtivo } from "./profiles";

/** The store's prefix comes first: options and profile are read under it. */
export function instalaSave(): void {
  instalaStore(RQ_CONFIG.beta === true);
  carregarOpc();
  aplicarLetra();
  lerSlotAtivo();
  ganchos.acertoReparado = avisaReparo;
  ganchos.marcaDoSave = (marca) => !!S?.flags[marca];
  ganchos.guardaJogo = () => !S || salvar();
}
