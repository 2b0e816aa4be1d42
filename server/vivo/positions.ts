import { VIVO } from "../../src/contract/index.ts";
import type { Memoria } from "./memory.ts";
import type { Vivo } from "./session.ts";

/** Positions go out together, and past the record of what a lost connection has missed: old ones are worth nothing. */
export function juntaPosicoes(io: Vivo, memoria: Memoria) {
  const lotes = new Map<string, object[]>();
  let relogio: ReturnType<typeof setTimeout> | undefined;

  const entrega = (canal: string, lote: object[]) => io.local.to(canal).volatile.emit("pos", canal, lote);

  function solta() {
    relogio = undefined;
    for (const [canal, lote] of lotes) {
      entrega(canal, lote);
      memoria.publica(`pos:${canal}`, JSON.stringify(lote));
    }
    lotes.clear();
  }

  const temPosicoes = (sala: string) => /^(sala|rua):[^#]+$/.test(sala);
  const salas = io.of("/").adapter;
  salas.on("create-room", (sala: string) => {
    if (temPosicoes(sala)) memoria.assina(`pos:${sala}`, (texto) => entrega(sala, JSON.parse(texto)));
  });
  salas.on("delete-room", (sala: string) => {
    if (temPosicoes(sala)) memoria.cancela(`pos:${sala}`);
  });

  return (canal: string, posicao: object) => {
    const lote = lotes.get(canal);
    if (lote) lote.push(posicao);
    else lotes.set(canal, [posicao]);
    if (!relogio) relogio = setTimeout(solta, VIVO.lote);
  };
}
