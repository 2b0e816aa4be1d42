import { type Banco, SERVIDOR, SERVIDOR_SEM_PRESSA } from "../banco/banco.ts";
import type { Fiscal } from "./again.ts";
import type { CorridaComEntradas } from "./inputs.ts";

type Prova = CorridaComEntradas & { passada: number };

/** A made-up run leaves its podium, and the next one comes up: so many times in a row. */
const VEZES = 20;

/** Drives the runs on the week's podiums again, before they win anything. */
export async function conferePodios(banco: Banco, fiscal: Fiscal): Promise<void> {
  for (let vez = 0; vez < VEZES; vez++) {
    const provas = (await banco.chama(SERVIDOR_SEM_PRESSA, "provas_a_conferir")) as unknown as Prova[];
    if (!provas.length) return;
    for (const { passada, ...corrida } of provas) {
      const r = await fiscal.refaz({ ...corrida, vistoria: true }, { fila: "podio", conta: "" });
      const args = { p_passada: passada, p_fita: r?.fita ?? null, p_fantasma: r?.fantasma ?? null };
      await banco.chama(SERVIDOR, "prova_conferida", args);
    }
  }
}
