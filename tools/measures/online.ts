import type { Medida } from "../bench";
import { mede } from "../load/load";

/** Until a position is on the other drivers' screens, ms, for 99 of 100; nothing else may get lost. */
async function atraso(pilotos: number, servidores: number): Promise<number> {
  const { p99, perdidas } = await mede(pilotos, servidores);
  if (perdidas) throw new Error(`${perdidas} mensagens se perderam`);
  return p99;
}

export const medidas: Medida[] = [
  { nome: "1.000 pilotos em salas de 8", unidade: "ms", limite: 150, mede: () => atraso(1_000, 1) },
  { nome: "2.000 pilotos em dois servidores", unidade: "ms", limite: 150, mede: () => atraso(2_000, 2) },
];
