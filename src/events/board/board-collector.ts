import { ganchos } from "../../core";
import type { AdicionaCartao, PoeGrupo } from "./card-sources";
import { type GrupoDoQuadro, LUGAR_QUADRO, type Panfleto } from "./flyer";

/** What the board shows; null: everything. */
export type FiltroDoQuadro = "historia" | GrupoDoQuadro | null;

/** A flyer, and where what it offers takes place. */
export type NoQuadro = Panfleto & { grupo: GrupoDoQuadro | null };

/** The cards of one drawing of the board, sorted into its groups. */
export interface CartoesDoQuadro {
  grupos: Record<"historia" | GrupoDoQuadro, NoQuadro[]>;
  /** Stands ahead of everything at the track. */
  escada?: HTMLElement | null;
  poe(grupo: GrupoDoQuadro | null, p: Panfleto): void;
  /** What other rooms add theirs with: the group first, then the card. */
  add: AdicionaCartao;
  setCat: PoeGrupo;
}

const ehGrupo = (v: unknown): v is GrupoDoQuadro => typeof v === "string" && Object.hasOwn(LUGAR_QUADRO, v);

export const filtroDe = (v: unknown): FiltroDoQuadro => (v === "historia" || ehGrupo(v) ? v : null);

export function cartoesDoQuadro(filtro: FiltroDoQuadro): CartoesDoQuadro {
  const grupos: CartoesDoQuadro["grupos"] = { historia: [], pista: [], rua: [], servico: [] };
  let atual: GrupoDoQuadro | null = null;

  const poe: CartoesDoQuadro["poe"] = (grupo, p) => {
    const daHistoria = !!p.cls?.split(" ").includes("historia");
    if (filtro && !(filtro === "historia" ? daHistoria : filtro === grupo)) return;
    grupos[daHistoria ? "historia" : (grupo ?? "pista")].push({ ...p, grupo });
  };
  return {
    grupos,
    poe,
    add: (cls, tipo, titulo, texto, det, rivalEl, bloq, btnTxt, fn, pri, objetivo) =>
      poe(atual, { cls, tipo, titulo, texto, det, rivalEl, bloq, btnTxt, fn, pri, objetivo }),
    setCat: (grupo) => {
      atual = ehGrupo(grupo) ? grupo : null;
    },
  };
}

/**
 * A group in its order: where the next step's own flyer hangs, it comes first, and nobody else calls. `fora`: that step is
 * done elsewhere.
 */
export function naOrdem({ grupos }: CartoesDoQuadro, grupo: keyof CartoesDoQuadro["grupos"], fora = false): NoQuadro[] {
  const pedidos = ganchos.proximoPasso?.().pedidos ?? ganchos.missaoPrincipal?.()?.obj ?? [];
  const doPasso = ({ objetivo }: Panfleto): boolean => !!objetivo && pedidos.includes(objetivo);
  const outroChama = fora || Object.values(grupos).flat().some(doPasso);
  return grupos[grupo]
    .toSorted((a, b) => Number(doPasso(b)) - Number(doPasso(a)))
    .map((p) => ({ ...p, pri: p.pri && (!outroChama || doPasso(p)) }));
}
