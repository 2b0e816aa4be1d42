import type { MensagemDeRua } from "../../contract";
import { canalOk } from "../replay/channel-live";
import type { EstadoRua } from "./state";

type SemRemetente<M> = M extends unknown ? Omit<M, "de"> : never;

/** The one way out to the street. Nobody waits for an answer. */
export function enviar(st: EstadoRua, m: SemRemetente<MensagemDeRua>): void {
  if (canalOk(st.canal)) void st.canal!.envia({ ...m, de: st.eu } as MensagemDeRua).catch(() => {});
}
