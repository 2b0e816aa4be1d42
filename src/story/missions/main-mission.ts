import { S } from "../../core";
import { CAMPEONATOS, ELIM_HIST, EVENTOS, MISSOES } from "../../events";
import { CATS_CBA, type Missao, REGRAS } from "../../rules";
import { ativas, estadoDe } from "./missions";
import { mesmaClasse } from "./objectives";

// The order in which missions lead the story on.

const LINHA_PRINCIPAL = [
  ...["p1", "p2", "p3", "p4", "a1_juninho", "a1_turbo", "a1_avenida", "a1_rafa", "a2_copa"],
  ...["a3_injecao", "a3_noite", "a3_bia", "a4_copaturbo", "a4_class", "a4_final", "a5_cba", "a5_lenda"],
  ...["a6_convite", "a6_classico", "a6_rei", "a7_convite", "a7_pontos", "a7_elim", "a7_final"],
];
/** Filled by the blocks of acts, in their order. */
export const LINHA_EXTRA: string[] = [];
const LINHA_MADRUGADA = ["rm1_pacoca", "rm2_tati", "rm3_pipoca", "rm4_marta", "rm5_farol", "rm6_rei"];

const MISSOES_OFICINA = ["a1_bancada", "a2_avelino", "a3_avelino", "a2_desmanche", "a2_swap"];

const ATO_DO_INTERIOR = 8;

export const missaoOpcional = (m: Missao): boolean => !!m.opcional || m.obj.every(({ tipo }) => tipo === "online");

const naLinha = (linha: readonly string[], entre: readonly Missao[]): Missao | undefined =>
  linha.map((id) => entre.find((m) => m.id === id)).find((m) => m);

/** Of the highest act, the first one of it. */
const doAtoMaisAlto = (lista: readonly Missao[]): Missao | undefined =>
  lista.reduce<Missao | undefined>((alta, m) => (alta && (m.ato ?? 0) <= (alta.ato ?? 0) ? alta : m), undefined);

/** The mission that leads the story on; null for none. */
export function missaoPrincipal(): Missao | null {
  const abertas = ativas().filter((m) => !missaoOpcional(m));
  return (
    naLinha(LINHA_PRINCIPAL, abertas) ??
    naLinha(LINHA_EXTRA, abertas) ??
    doAtoMaisAlto(abertas.filter(({ ato = 0 }) => ato >= ATO_DO_INTERIOR)) ??
    naLinha(LINHA_MADRUGADA, abertas) ??
    doAtoMaisAlto(abertas.filter(({ id }) => !MISSOES_OFICINA.includes(id))) ??
    abertas[0] ??
    null
  );
}

/** By which rules that mission races next: of several any will do. */
export function regrasPedidas(): readonly string[] {
  const m = missaoPrincipal();
  const o = m?.obj.find((_, i) => !S.mis[m.id]?.obj[i]);
  switch (o?.tipo) {
    case "evento":
      return [EVENTOS[o.ev].regras];
    case "camp":
      return [CAMPEONATOS[o.camp].regras];
    case "elim":
      return [ELIM_HIST[o.elim].regras];
    case "cba":
    case "categoria":
      return CATS_CBA.filter((cat) => !o.cats || mesmaClasse(o.cats, REGRAS[cat].nome));
    default:
      return [];
  }
}

/** The acts that are still to come, when the story has led up to them. */
export const missaoEmBreve = (): Missao | null =>
  MISSOES.find((m) => m.emBreve && estadoDe(m.id)?.estado === "espera") ?? null;
