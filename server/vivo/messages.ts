import {
  type Elo,
  type EnvioAvulso,
  eventoDe,
  leCanal,
  type MensagemDeCaixa,
  type MensagemDeRua,
  type MensagemDeSala,
  type Mensagens,
  type Resposta,
} from "../../src/contract/index.ts";
import { leMensagem } from "../../src/contract/checks.ts";
import type { Banco } from "../banco/banco.ts";
import { confereCaixa, confereChamada } from "./inbox.ts";
import type { Memoria } from "./memory.ts";
import { type Direito, direitoEm, emNomeDe, type Quem } from "./rights.ts";
import type { Vivo } from "./session.ts";

export type Nome = Pick<Direito, "apelido" | "numero">;
type Fila = { sala: { fila_livre_ha: number | null }; fila: MensagemDeFila["f"] };
type MensagemDeFila = Extract<MensagemDeSala, { k: "fila" }>;

/** Room of one member of a street, for what is meant for them alone. */
export const soPara = (canal: string, conta: string) => `${canal}#${conta}`;

/** The name that others read is the profile's, whatever the message says. */
function assina(m: Mensagens[Elo], { apelido, numero }: Nome): void {
  if ("apelido" in m) Object.assign(m, { apelido, numero });
  if ("oi" in m && m.oi) Object.assign(m.oi, { apelido, numero });
}

export interface Enviada {
  elo: Elo;
  /** What the channel's name ends in: an account, a room, a team. */
  dono: string;
  m: Mensagens[Elo];
}

/** The message of a client, or why it isn't one. Nobody speaks for another, and on the chats only the server speaks. */
export function leEnvio(
  conta: string,
  { canal, evento, dados }: EnvioAvulso,
): Enviada | Exclude<Resposta, { ok: true }> {
  const onde = leCanal(canal);
  if (!onde) return { erro: "forma" };
  const { elo, dono } = onde;
  if (elo === "chat") return { erro: "direito" };
  const m = leMensagem(elo, dados);
  if (!m || evento !== eventoDe(elo)) return { erro: "forma" };
  return "de" in m && m.de === conta ? { elo, dono, m } : { erro: "direito" };
}

export function carteiro(io: Vivo, banco: Banco, memoria: Memoria, posicoes: (canal: string, m: object) => void) {
  /** The queue as it stands, not as the sender tells it; without it the others ask for themselves. */
  async function comFila(quem: Quem, sala: string, m: MensagemDeFila) {
    delete m.f;
    delete m.lv;
    const pulso = banco.chama(emNomeDe(quem), "sala_pulso", { p_sala: sala }).catch(() => null);
    const foto = (await pulso) as unknown as Partial<Fila> | null;
    if (foto?.sala && foto.fila) Object.assign(m, { f: foto.fila, lv: foto.sala.fila_livre_ha });
  }

  /** To all in the channel but `menos`, a connection. */
  async function entrega(quem: Quem & Nome, canal: string, { elo, dono, m }: Enviada, menos = ""): Promise<Resposta> {
    if ("k" in m && m.k === "pos") {
      posicoes(canal, m);
      return { ok: true };
    }
    if (elo === "piloto") {
      const r = await confereCaixa(banco, memoria, quem, dono, m as MensagemDeCaixa);
      if ("erro" in r) return r;
    }
    if (elo === "rua" && !(await confereChamada(memoria, m as MensagemDeRua))) return { erro: "limite" };
    if ("k" in m && m.k === "fila") await comFila(quem, dono, m);
    // Who stood at the line has raced: a win over them can be claimed even if they tell nothing more.
    if ("k" in m && m.k === "alinhado")
      banco.chama(emNomeDe(quem), "racha_alinhou", { p_sala: dono, p_rodada: m.r }).catch(() => {});
    assina(m, quem);
    const a = elo === "rua" && "para" in m ? soPara(canal, m.para) : canal;
    io.to(a).except(menos).emit("msg", canal, eventoDe(elo), m);
    return { ok: true };
  }

  /** From who hasn't joined the channel. */
  async function avulso(quem: Quem, envio: EnvioAvulso): Promise<Resposta> {
    const lido = leEnvio(quem.conta, envio);
    if ("erro" in lido) return lido;
    const direito = await direitoEm(banco, quem, envio.canal);
    return direito?.fala ? entrega({ ...quem, ...direito }, envio.canal, lido) : { erro: "direito" };
  }

  return { entrega, avulso };
}

export type Carteiro = ReturnType<typeof carteiro>;
