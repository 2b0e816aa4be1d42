import type { MensagemDeSala } from "../../contract";
import type { CorpoDeSala, EstadoSala } from "./state";

/** Tells everybody in the room. */
export const envia = async (st: EstadoSala, corpo: CorpoDeSala): Promise<"ok" | "erro"> =>
  (await st.canal?.envia({ ...corpo, de: st.eu } as MensagemDeSala).catch(() => "erro" as const)) ?? "erro";
