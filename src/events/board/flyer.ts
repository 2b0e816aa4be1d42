import { NOME_LOCAL } from "../../shell";
import { el, type Filho } from "../../platform";
import type { ObjetivoMissao } from "../../rules";

/** Where the offers of the board are. */
export type GrupoDoQuadro = "pista" | "rua" | "servico";

/** The place of each group, whose name it carries. */
export const LUGAR_QUADRO = { pista: "autodromo", rua: "rua", servico: "oficina" } as const;

/** One offer, as its flyer says it. */
export interface Panfleto {
  /** "historia" marks a story card. */
  cls?: string;
  tipo: string;
  titulo: string;
  texto?: string;
  /** Short facts; empty ones are left out. */
  det?: readonly (string | null | undefined | false)[];
  rivalEl?: Filho;
  /** Why it can't be taken today. */
  bloq?: readonly string[];
  btnTxt?: string;
  fn?: () => void;
  pri?: boolean;
  /** What a mission asks for, where this leads to it. */
  objetivo?: ObjetivoMissao;
  /** For what no other field holds. */
  mais?: Filho;
}

/** Facts that say what it pays. */
const PAGA = /^(Prêmio|Pagamento) /;

/** A sheet of paper on the cork board. */
export function panfleto(p: Panfleto, grupo?: GrupoDoQuadro | null, id?: string): HTMLElement {
  const { bloq = [], det = [] } = p;
  const fatos = det.filter((f): f is string => !!f);
  return el(
    "article",
    { class: ["panfleto claro", grupo, p.cls, !p.rivalEl && "sem-rival"].filter(Boolean).join(" "), id },
    el(
      "header",
      null,
      el("span", null, p.tipo),
      grupo && el("span", { class: "pf-lugar" }, NOME_LOCAL[LUGAR_QUADRO[grupo]]),
    ),
    el("h3", null, p.titulo),
    el(
      "div",
      { class: "pf-texto" },
      p.texto && el("p", null, p.texto),
      p.mais,
      bloq.length > 0 && el("p", { class: "pf-bloq" }, bloq.join(" ")),
    ),
    p.rivalEl,
    fatos.length > 0 &&
      el(
        "div",
        { class: "pf-fatos" },
        fatos.map((f) => el("span", { class: PAGA.test(f) && "pf-premio" }, f)),
      ),
    p.btnTxt &&
      el(
        "button",
        {
          class: p.pri ? "btn pri" : "btn",
          type: "button",
          disabled: bloq.length > 0,
          onclick: p.fn,
        },
        p.btnTxt,
      ),
  );
}
