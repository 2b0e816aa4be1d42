/*
 * Clears what the last run left in the state, opens the track and then tells the others; `rodada`
 * must already hold the new run's number, since the message carries it.
 */
import { sincroniza } from "./clock-sync";
import { voltaParaSala } from "./leave";
import { envioNovo } from "./positions";
import { manda } from "./send";
import type { EstadoRacha } from "./state";

/** Everything that belongs to one run. */
function zeraPassada(st: EstadoRacha): void {
  // `pedido` and the series score are left alone: a rival still at the last result gets that
  // request again.
  Object.assign(st, {
    fase: "pista",
    alinhado: { eu: false, ele: false },
    ultAlinhado: 0,
    Tlocal: null,
    Tverde: null,
    largada: null,
    querLargar: false,
    fimEu: null,
    fimEle: null,
    palavra: null,
    perguntou: null,
    julgaSerie: false,
    revanche: { eu: false, ele: false },
    resultado: null,
    dica: null,
    parcial: {},
    rest: new Set<string>(),
    envio: envioNovo(),
  } satisfies Partial<EstadoRacha>);
  if (st.op) st.op.largou = null;
  st.vivo.zera();
}

/** To the track for the run; false when the own car may not go there. */
export function entrarNaPista(st: EstadoRacha): boolean {
  zeraPassada(st);
  if (st.mundo.pista.abre(st)) {
    manda(st, { k: "pista", r: st.rodada });
    sincroniza(st, true);
    return true;
  }
  if (st.grupo) voltaParaSala(st);
  else {
    // The reset has already set the phase to "pista", so a refused car needs it put back.
    st.fase = "sala";
    st.mundo.abreSala();
  }
  return false;
}
