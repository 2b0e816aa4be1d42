import { seOnline, type Build, linha, S, type Tune } from "../../core";
import { el } from "../../platform";
import { toast } from "../../shell";
import { copia } from "../../sim";
import { aplicaPeca } from "../../workshop";
import {
  type ClasseDoCarro,
  categoriaDe,
  CATEGORIAS,
  DEGRAUS_CAT,
  degrauCat,
  FAIXAS_CAT,
  type LadoCat,
  nomeCategoria,
} from "../../rules";
import { enumera, frase } from "../../i18n";

interface OpcoesDoChip {
  /** The title names the class alone, without the reason for it. */
  semTitulo?: boolean;
}

/** The code of a class in its colours; null for none. */
export function chipCategoria(
  cat: { cod: string; motivo?: string } | string | null | undefined,
  o: OpcoesDoChip = {},
): HTMLElement | null {
  if (!cat) return null;
  const { cod, motivo } = typeof cat === "string" ? { cod: cat, motivo: "" } : cat;
  const classe = linha(CATEGORIAS, cod);
  const nome = classe?.nome ?? cod;
  return el(
    "span",
    {
      class: "chip cat-chip",
      title: motivo && !o.semTitulo ? `${nome} · ${motivo}` : nome,
      style: { ...(classe && { "--cor": classe.cor }), color: classe?.txt ?? "#fff" },
    },
    cod,
  );
}

/** Class last shown for each car of a game. */
const CAT_VISTA = new Map<string, string>();

function avisaMudanca(antes: string, { cod, nome, motivos }: ClasseDoCarro): void {
  const subiu = degrauCat(cod) > degrauCat(antes) || antes.startsWith("ST");
  const motivo = motivos[0]?.[1];
  toast(
    `${subiu ? "Subiu" : "Mudou"} de categoria: ${antes} → ${cod} (${enumera([nome, motivo])}). ${seOnline("O ranking online e o adesivo do vidro seguem", "O adesivo do vidro segue")} a categoria nova.`,
    subiu ? "al" : "ok",
  );
}

/** The class in the workshop's car sheet; tells of a change since it was shown last. */
export function fichaCategoria(id: string, b: Build, t: Tune): HTMLElement | null {
  const cat = categoriaDe(id, b, t);
  // The window fills between the frames, and the game may be closed meanwhile.
  if (!cat || !S) return null;
  const carro = `${S.criado} ${id}`;
  const antes = CAT_VISTA.get(carro);
  CAT_VISTA.set(carro, cat.cod);
  if (antes && antes !== cat.cod) avisaMudanca(antes, cat);
  return el(
    "div",
    { class: "ficha-cat pilha" },
    el("small", null, "Categoria"),
    el("b", null, chipCategoria(cat), " ", el("small", { class: "mut" }, nomeCategoria(cat.cod))),
  );
}

/** Categories whose parts can move a car into another class. */
export const CATS_MUDAM_CAT = [
  ...["bloco", "cabecote", "internos", "comando", "alim", "coletor", "coletorEsc", "bomba", "bicos", "comb", "turbo"],
  ...["wg", "ic", "ign", "ecu", "pneu", "fibra", "barra", "tracao", "peso", "cambio", "caixa", "chassi", "nitro"],
];

interface Plano {
  erro: string | null;
  passos: readonly { cat: string; id: string }[];
}

function categoriaDepois(id: string, b: Build, t: Tune, passos: Plano["passos"]): ClasseDoCarro | null {
  const [depois, acerto] = [{ ...b }, copia(t)];
  for (const passo of passos) aplicaPeca(id, depois, acerto, passo.cat, passo.id, { simula: true });
  return categoriaDe(id, depois, acerto);
}

/** The class that a part, with all that comes along, would move the car into; null when it stays. */
export function chipCatDepois(
  id: string,
  b: Build,
  t: Tune,
  cat: string,
  peca: string,
  plano?: Plano | null,
): HTMLElement | null {
  if (!CATS_MUDAM_CAT.includes(cat) || b.falta?.includes("motor")) return null;
  try {
    const agora = categoriaDe(id, b, t);
    const depois = categoriaDepois(id, b, t, plano && !plano.erro ? plano.passos : [{ cat, id: peca }]);
    const chip = depois && depois.cod !== agora?.cod ? chipCategoria(depois) : null;
    if (!depois || !chip) return null;
    chip.textContent = `→ ${depois.cod}`;
    const diz = `Com essa troca o carro passa para ${depois.cod} (${nomeCategoria(depois.cod)})`;
    // A finger has no tooltip.
    Object.assign(chip, { title: diz, onclick: () => toast(diz) });
    return chip;
  } catch {
    return null;
  }
}

/** The band of one step of a ladder, in wheel cv per tonne. */
export function faixaDoDegrau(lado: LadoCat, n: number): string {
  const limites = FAIXAS_CAT.cvt[lado];
  if (n === 0) return `até ${limites[0] - 1}`;
  return n < limites.length ? frase("{0} a {1}", limites[n - 1], limites[n] - 1) : `${limites[n - 1]} ou mais`;
}

/** The bands of both turbo ladders, step beside step. */
export function tabelaFaixasCat(): HTMLElement {
  const degrau = (lado: LadoCat, n: number): HTMLElement[] => {
    const cod = DEGRAUS_CAT[lado][n];
    return cod
      ? [el("td", null, chipCategoria(cod)), el("td", { class: "num" }, faixaDoDegrau(lado, n))]
      : [el("td"), el("td")];
  };
  return el(
    "table",
    { class: "tabela tabela-d cat-faixas" },
    el(
      "tr",
      null,
      el("th", null, "Turbo"),
      el("th", { class: "num" }, "cv/t na roda"),
      el("th"),
      el("th", { class: "num" }, "cv/t na roda"),
    ),
    DEGRAUS_CAT.D.map((_, n) => el("tr", null, degrau("D", n), degrau("T", n))),
  );
}
