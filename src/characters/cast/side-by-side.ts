import { poseBraco } from "../body/arm-pose";
import { normaliza } from "../look/look";
import { OPCOES } from "../look/options";
import { visualDoPiloto } from "../pictures/pictures";
import { idPersonagem, visualDoElenco } from "./cast";

const ehOPiloto = (id: string): boolean => id === "voce" || id === "jogador";

/** How somebody holds both arms; two that hold them alike look like one person twice. */
export function bracosDe(id: string): string {
  const D = normaliza(ehOPiloto(id) ? visualDoPiloto() : visualDoElenco(idPersonagem(id)));
  return `${poseBraco(D, -1)} ${poseBraco(D, 1)}`;
}

/** The player stands as the player wants, and a mood has its own arms. */
const fica = (id: string): boolean => ehOPiloto(id) || id.includes(":");

/** People in a row, each with other arms than the neighbours: who would repeat them takes another pose. */
export function ladoALado(ids: readonly string[]): string[] {
  const fila: string[] = [];
  for (const [i, id] of ids.entries()) {
    const depois = ids[i + 1];
    const vizinhos = [...fila.slice(-1), ...(depois && fica(depois) ? [depois] : [])].map(bracosDe);
    const poses = fica(id) ? [] : OPCOES.pose.map(([pose]) => `${id}:${pose}`);
    fila.push([id, ...poses].find((p) => !vizinhos.includes(bracosDe(p))) ?? id);
  }
  return fila;
}
