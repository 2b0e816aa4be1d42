import { DEPOIS_DA_RECUSA, type MensagemDeCaixa, type MensagemDeRua, type Resposta } from "../../src/contract/index.ts";
import type { Banco } from "../banco/banco.ts";
import type { Memoria } from "./memory.ts";
import { emNomeDe, type Quem } from "./rights.ts";

const ENTRE_CONVITES = 10_000;

/** Nobody fills another's screen with invitations: one to each driver in a while, later after a refusal. */
const par = (de: string, para: string) => `convite:${de}:${para}`;
const podeConvidar = (memoria: Memoria, de: string, para: string) => memoria.toma(par(de, para), ENTRE_CONVITES);
const recusou = (memoria: Memoria, quem: string, a: string) => memoria.trava(par(a, quem), DEPOIS_DA_RECUSA);

/** The same for the calls on the street; false for one that comes too soon. */
export async function confereChamada(memoria: Memoria, m: MensagemDeRua): Promise<boolean> {
  if (m.k === "resp" && m.motivo === "recusou") await recusou(memoria, m.de, m.para);
  return m.k !== "chama" || podeConvidar(memoria, m.de, m.para);
}

/** A challenge comes from the owner of a room that lives, and not too often to the same driver. */
export async function confereCaixa(
  banco: Banco,
  memoria: Memoria,
  quem: Quem,
  para: string,
  m: MensagemDeCaixa,
): Promise<Resposta> {
  if (m.k === "recusa" && m.motivo === "recusou") await recusou(memoria, quem.conta, para);
  if (m.k !== "desafio") return { ok: true };
  if (!m.codigo) return { erro: "forma" };
  const sala = (await banco.chama(emNomeDe(quem), "desafio_info", { p_codigo: m.codigo })) as {
    criador: string;
  } | null;
  if (sala?.criador !== quem.conta) return { erro: "direito" };
  return (await podeConvidar(memoria, quem.conta, para)) ? { ok: true } : { erro: "limite" };
}
