import { VIVO } from "../../src/contract/index.ts";
import type { Memoria } from "./memory.ts";
import type { Vivo } from "./session.ts";

/**
 * A channel's positions go out together, and past the record of what a lost connection has missed: old ones are worth
 * nothing. Each channel has its own rhythm, or all would wait for each other at the same moment.
 */
export function juntaPosicoes(io: Vivo, memoria: Memoria) {
  const lotes = new Map<string, object[]>();

  function solta(canal: string) {
    io.local.to(canal).volatile.emit("pos", canal, lotes.get(canal)!);
    lotes.delete(canal);
  }

  function junta(canal: string, posicao: object) {
    const lote = lotes.get(canal);
    if (lote) {
      lote.push(posicao);
      return;
    }
    lotes.set(canal, [posicao]);
    setTimeout(solta, VIVO.lote, canal);
  }

  const temPosicoes = (sala: string) => /^(sala|rua):[^#]+$/.test(sala);
  const salas = io.of("/").adapter;
  salas.on("create-room", (sala: string) => {
    if (temPosicoes(sala)) memoria.assina(`pos:${sala}`, (posicao) => junta(sala, posicao as object));
  });
  salas.on("delete-room", (sala: string) => {
    if (temPosicoes(sala)) memoria.cancela(`pos:${sala}`);
  });

  return (canal: string, posicao: object) => {
    junta(canal, posicao);
    memoria.publica(`pos:${canal}`, posicao);
  };
}
