/*
 * Carries out a batch of notices in order, one at a time: a message is passed on to its channel,
 * an ended account has its connections cut, and whatever else takes one account, or everybody, out
 * of a channel and those that end with it.
 */
import { leCanal } from "../../src/contract/index.ts";
import type { Aviso } from "../banco/banco.ts";
import { soPara } from "./messages.ts";
import type { Presencas } from "./presence.ts";
import { salaDaConta, type Vivo } from "./session.ts";

/** Channels that end with another: a room's track, a team's chat. */
function comOsDela(canal: string): string[] {
  const { elo, dono } = leCanal(canal) ?? {};
  if (elo === "sala") return [canal, `sala:${dono}:pista`];
  return elo === "equipe" ? [canal, `chat:equipe:${dono}`] : [canal];
}

/** Does on the channels, of all servers, what the procedures have decided. */
export function cumpre(io: Vivo, presencas: Presencas, aoEncerrar: (conta: string) => void) {
  async function tira(canal: string, conta: string | null) {
    const quem = conta ? salaDaConta(conta) : canal;
    // The news must go out first: without an account it is addressed to the channel's own room,
    // which the next line empties.
    io.to(quem).emit("fora", canal);
    io.in(quem).socketsLeave(conta ? [canal, soPara(canal, conta)] : canal);
    // Without an account the names come from the presence list, so a channel with three entries
    // gets three removals.
    const saem = conta ? [conta] : Object.keys(await presencas.le(canal));
    for (const id of saem) await presencas.tira(canal, id, null);
  }

  return async (avisos: Aviso[]) => {
    for (const a of avisos) {
      if (a.tipo === "envia") io.to(a.canal).emit("msg", a.canal, a.evento, a.dados);
      else if (a.tipo === "encerra") {
        io.in(salaDaConta(a.conta)).disconnectSockets(true);
        aoEncerrar(a.conta);
      } else for (const canal of comOsDela(a.canal)) await tira(canal, a.conta);
    }
  };
}
