import type { Categoria, Lugar, RespostaDe } from "../../contract";
import { S } from "../../core";
import { categoriaCarro } from "../../save";
import { ESTADO } from "../account/cloud-state";
import { chama } from "../account/connection";
import { aba, redesenha } from "../window/window";
import { carregarPremio } from "./prizes";

export type LinhaDoRanking = RespostaDe<"ranking_categoria">[number];
/** "sem": runs from before there were classes. */
export type ClasseDoRanking = Categoria | "sem";

/** The ranking tab: what the player chose, and what the server said to it. Kept while the page is open. */
export const RK = {
  modo: "tempos" as "tempos" | "rachas",
  local: "pista" as Lugar,
  /** This week, or all time. */
  dias: 7 as 7 | null,
  /** A model; "": every car. */
  carro: "",
  /** Null until the tab is first drawn. */
  cat: null as ClasseDoRanking | null,
  /** Without "todas" the easy level stays out. */
  dif: "" as "" | "todas",
  dados: null as LinhaDoRanking[] | null,
  pos: null as RespostaDe<"ranking_categoria_posicao">,
  erro: "",
  carregando: false,
  /** What the last load asked for. */
  chave: "",
  /** When the rows came, ms. */
  em: 0,
};

const VELHO_MS = 120_000;
const LINHAS = 50;

/** Only these classes run the quarter mile, and nothing else. */
export const distRanking = (cat: ClasseDoRanking): 201 | 402 => (cat === "FC" || cat === "DRG" ? 402 : 201);

export const classeDoCarro = (): Categoria | null => (S ? ((categoriaCarro(S.cur)?.cod ?? null) as Categoria) : null);

export const classeVista = (): ClasseDoRanking => (RK.cat ??= classeDoCarro() ?? "ST-D");

const chaveDeAgora = (): string =>
  [RK.local, RK.dias, RK.carro, classeVista(), RK.dif, ESTADO.usuario?.id ?? ""].join("|");

/** The list has to be asked for, again or for the first time. */
export function precisaCarregar(): boolean {
  if (RK.chave !== chaveDeAgora()) return true;
  return !RK.carregando && (RK.dados ? performance.now() - RK.em > VELHO_MS : !RK.erro);
}

/** Nothing of the old list stays: the next drawing asks for a new one. */
export function esqueceRanking(): void {
  Object.assign(RK, { dados: null, pos: null, erro: "", chave: "" });
}

export function escolhe(muda: Partial<typeof RK>): void {
  Object.assign(RK, muda);
  esqueceRanking();
  redesenha(true);
}

export async function carregarRanking(): Promise<void> {
  const chave = chaveDeAgora();
  Object.assign(RK, { chave, carregando: true, erro: "" });
  const { local: p_local, dias: p_dias, carro, dif } = RK;
  const p_categoria = classeVista();
  const pedido = {
    ...{ p_local, p_categoria, p_dias, p_distancia: distRanking(p_categoria) },
    ...(dif && { p_dificuldade: dif }),
  };
  if (p_local === "pista" && p_dias) void carregarPremio();
  const [lista, pos] = await Promise.all([
    chama("ranking_categoria", { ...pedido, p_carro: carro || null, p_limite: LINHAS }),
    ESTADO.usuario && chama("ranking_categoria_posicao", pedido),
  ]);
  // Something else was chosen meanwhile, and is on its way.
  if (RK.chave !== chave) return;
  RK.carregando = false;
  RK.em = performance.now();
  if (lista.data) RK.dados = lista.data;
  // Rows that are there stay when a later request fails.
  else if (!RK.dados) RK.erro = lista.erro ?? "";
  if (pos?.data !== undefined) RK.pos = pos.data;
  if (aba === "ranking") redesenha();
}
