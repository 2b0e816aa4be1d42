import { ELENCO } from "../../characters";
import { ganchos, MAN } from "../../core";
import { REGRAS } from "../../rules";
import { CEN_FASE, CEN_FASE_NOITE, CENARIOS, cenarioDePista } from "../../venues";
import { LINHA_EXTRA } from "../missions/main-mission";
import { GANCHOS_HIST } from "./add-block";
import type { CenarioDoBloco, FaseDoBloco, GanchosDoBloco } from "./content-hooks";

// What the other rooms have already wins.

function juntaNaTabela<T>(tabela: Record<string, T>, novos: Readonly<Record<string, T>> = {}): void {
  for (const [id, novo] of Object.entries(novos)) if (novo && !Object.hasOwn(tabela, id)) tabela[id] = novo;
}

function juntaNaLista<T extends { id: string }>(lista: T[] | undefined, novos: readonly T[] = []): void {
  for (const novo of novos) if (lista?.every(({ id }) => id !== novo.id)) lista.push(novo);
}

/** A phase that is there gets what it lacks; one with a name of its own joins them. */
function juntaFases(fases: NonNullable<GanchosDoBloco["fases"]>): void {
  const { FASES } = ganchos;
  for (const [id, campos] of Object.entries(fases)) {
    const fase = FASES?.find((f) => f.id === id);
    if (fase) Object.assign(fase, { ...campos, ...fase });
    else if (campos.nome) (FASES as FaseDoBloco[] | undefined)?.push({ ...campos, id, nome: campos.nome });
  }
}

const FAIXA = "#e2661f";

/** A venue that doesn't build itself is a track with its words on the big screen. */
function cenarioDoBloco(id: string, c: CenarioDoBloco): (typeof CENARIOS)[string] {
  if ("monta" in c) return c;
  const { nome, texto } = c;
  return cenarioDePista(nome ?? texto ?? id, { texto: (texto ?? nome ?? id).toUpperCase(), corFaixa: FAIXA });
}

function juntaGanchos(g: GanchosDoBloco): void {
  juntaNaTabela(ELENCO, g.elenco);
  juntaFases(g.fases ?? {});
  juntaNaTabela(CEN_FASE, g.cenFase);
  juntaNaTabela(CEN_FASE_NOITE, g.cenFaseNoite);
  juntaNaLista(ganchos.COMPETICOES, g.provas);
  const cenarios = Object.entries(g.cenarios ?? {}).map(([id, c]) => [id, cenarioDoBloco(id, c)]);
  juntaNaTabela(CENARIOS, Object.fromEntries(cenarios));
  juntaNaTabela(REGRAS, g.regras);
}

/** People whom the manifest lacks: it arrives later than the blocks, and the exclusive paints with it. */
function juntaPersonagens(): void {
  const { aplicarExclusivos } = ganchos;
  ganchos.aplicarExclusivos = () => {
    try {
      for (const { chars } of GANCHOS_HIST) juntaNaLista(MAN?.chars, chars);
    } catch (e) {
      console.warn("[história] personagens dos blocos", e);
    }
    aplicarExclusivos?.();
  };
}

/** Hands to other rooms what the blocks of acts have for them. A block that fails leaves the others theirs. */
export function aplicaGanchosHist(): void {
  for (const g of GANCHOS_HIST) {
    try {
      juntaGanchos(g);
    } catch (e) {
      console.error("[história] ganchos de um bloco", e);
    }
  }
  for (const { linha = [] } of GANCHOS_HIST) LINHA_EXTRA.push(...linha.filter((id) => !LINHA_EXTRA.includes(id)));
  juntaPersonagens();
}
