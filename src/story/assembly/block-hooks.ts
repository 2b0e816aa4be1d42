import { ganchos } from "../../core";
import { GANCHOS_HIST } from "./add-block";
import type { GanchosDoBloco } from "./content-hooks";
import { LINHA_EXTRA } from "../missions/main-mission";

function juntaFases(fases: NonNullable<GanchosDoBloco["fases"]>): void {
  for (const [id, campos] of Object.entries(fases)) {
    const fase = ganchos.FASES?.find((f) => f.id === id);
    // What the phase has already wins.
    if (fase) Object.assign(fase, { ...campos, ...fase });
  }
}

function juntaProvas(provas: NonNullable<GanchosDoBloco["provas"]>): void {
  const agenda = ganchos.COMPETICOES;
  agenda?.push(...provas.filter(({ id }) => !agenda.some((c) => c.id === id)));
}

/** Hands to other rooms what the blocks of acts have for them. */
export function aplicaGanchosHist(): void {
  for (const { linha = [], fases = {}, provas = [] } of GANCHOS_HIST) {
    LINHA_EXTRA.push(...linha.filter((id) => !LINHA_EXTRA.includes(id)));
    juntaFases(fases);
    juntaProvas(provas);
  }
}
