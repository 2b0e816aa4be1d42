import type { ArgsDe, Lugar, RespostaDe } from "../../contract";
import { ESTADO } from "../account/cloud-state";
import { chama, semFuncao } from "../account/connection";
import { aba, redesenha } from "../window/window";
import { Insistencia } from "../window/retry";
import { type Equipe, limpa } from "./chip";
import { EQ } from "./own-team";

type Linha = RespostaDe<"ranking_equipes">[number];
type Classe = NonNullable<ArgsDe<"ranking_equipes">["p_categoria"]>;

export interface NoRanking extends Omit<Linha, keyof Equipe>, Equipe {}

export const RKE = {
  local: "pista" as Lugar,
  /** "" shows every class. */
  cat: "" as Classe | "",
  dados: null as NoRanking[] | null,
  erro: "",
  carregando: false,
  /** What was asked last. */
  chave: "",
  em: Number.NEGATIVE_INFINITY,
  insiste: new Insistencia(),
};

const VELHO_MS = 120_000;
const LIMITE = 30;

const chaveDeAgora = (): string => [RKE.local, RKE.cat, ESTADO.usuario?.id].join("|");

/** The next drawing asks again. */
export function esqueceRanking(): void {
  RKE.dados = null;
  RKE.chave = "";
  RKE.insiste.zera();
}

export function precisaCarregar(): boolean {
  if (RKE.carregando) return false;
  if (RKE.chave !== chaveDeAgora()) return true;
  if (!RKE.insiste.pode()) return false;
  return RKE.insiste.falhou || !RKE.dados || performance.now() - RKE.em > VELHO_MS;
}

export async function carregaRanking(): Promise<void> {
  const chave = chaveDeAgora();
  Object.assign(RKE, { chave, carregando: true, erro: "" });
  const r = await chama("ranking_equipes", {
    p_local: RKE.local,
    p_categoria: RKE.cat || null,
    p_limite: LIMITE,
  });
  RKE.carregando = false;
  if (RKE.chave === chave) {
    RKE.em = performance.now();
    RKE.insiste.anota(!!r.data);
    if (semFuncao(r)) EQ.semServidor = true;
    // Rows that are there stay when a later request fails.
    if (r.data) {
      RKE.dados = r.data.flatMap((l) => {
        const eq = limpa(l);
        return eq ? [{ ...l, ...eq }] : [];
      });
    } else if (!RKE.dados) RKE.erro = r.erro ?? "";
  }
  if (aba === "equipe") redesenha();
}
