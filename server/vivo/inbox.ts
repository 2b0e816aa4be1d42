import type { MensagemDeCaixa, Resposta } from "../../src/contract/index.ts";
import type { Banco } from "../banco/banco.ts";
import type { Memoria } from "./memory.ts";
import { emNomeDe, type Quem } from "./rights.ts";

const ENTRE_DESAFIOS = 10_000;
const DEPOIS_DA_RECUSA = 60_000;

/** A challenge comes from the owner of a room that lives, and not too often to the same driver. */
export async function confereCaixa(
  banco: Banco,
  memoria: Memoria,
  quem: Quem,
  para: string,
  m: MensagemDeCaixa,
): Promise<Resposta> {
  const par = (de: string, a: string) => `desafio:${de}:${a}`;
  if (m.k === "recusa" && m.motivo === "recusou") await memoria.trava(par(para, quem.conta), DEPOIS_DA_RECUSA);
  if (m.k !== "desafio") return { ok: true };
  if (!m.codigo) return { erro: "forma" };
  const sala = (await banco.chama(emNomeDe(quem), "desafio_info", { p_codigo: m.codigo })) as {
    criador: string;
  } | null;
  if (sala?.criador !== quem.conta) return { erro: "direito" };
  return (await memoria.toma(par(quem.conta, para), ENTRE_DESAFIOS)) ? { ok: true } : { erro: "limite" };
}
