import type { AdicionaCartao, PoeGrupo } from "./card-sources";
import { type GrupoDoQuadro, LUGAR_QUADRO, type Panfleto, panfleto } from "./flyer";

/** What the board shows; null: everything. */
export type FiltroDoQuadro = "historia" | GrupoDoQuadro | null;

/** The cards of one drawing of the board, sorted into its groups. */
export interface CartoesDoQuadro {
  grupos: Record<"historia" | GrupoDoQuadro, HTMLElement[]>;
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
  /** The next step's own flyer hangs here: it comes first, and nobody else calls. */
  let temOPasso = false;

  const poe: CartoesDoQuadro["poe"] = (grupo, p) => {
    const daHistoria = !!p.cls?.split(" ").includes("historia");
    if (filtro && !(filtro === "historia" ? daHistoria : filtro === grupo)) return;
    temOPasso ||= !!p.doPasso;
    const pri = p.pri && (!temOPasso || p.doPasso);
    grupos[daHistoria ? "historia" : (grupo ?? "pista")].push(panfleto({ ...p, pri }, grupo));
  };
  return {
    grupos,
    poe,
    add: (cls, tipo, titulo, texto, det, rivalEl, bloq, btnTxt, fn, pri) =>
      poe(atual, { cls, tipo, titulo, texto, det, rivalEl, bloq, btnTxt, fn, pri }),
    setCat: (grupo) => {
      atual = ehGrupo(grupo) ? grupo : null;
    },
  };
}
