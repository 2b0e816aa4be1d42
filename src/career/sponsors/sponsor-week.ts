import { ganchos, S } from "../../core";
import { diaDePagamento, passarDia, salvar } from "../../save";
import { toast } from "../../shell";
import { renderCarreira } from "../driver/career-window";
import { patroAtual } from "./sponsors";

declare module "../../core/records" {
  interface Save {
    /** Races won when the sponsor's week began, and the sponsor that they are counted for. */
    patroVit?: number;
    patroVitDe?: string;
  }
}

/** Races that a sponsor wants won between two pay days. */
export const PATRO_VITORIAS = 2;

/** A sponsor pays who races: without enough wins the week passes unpaid. */
function semVitorias(passa: () => void): void {
  const { patro } = S;
  S.patro = null;
  try {
    passa();
  } finally {
    S.patro = patro;
  }
  const nome = patroAtual()?.nome;
  if (nome)
    toast(
      `${nome} não pagou a semana: patrocínio paga quem corre (vença ${PATRO_VITORIAS} corridas valendo por semana).`,
      "al",
    );
}

export function instalaPatrocinio(): void {
  Object.assign(ganchos, { patroAtual, renderCarreira } satisfies Partial<typeof ganchos>);
  passarDia.estende("career", (antes) => () => {
    const { patro, stats } = S;
    if (!patro) {
      antes();
      return;
    }
    if (S.patroVitDe !== patro) Object.assign(S, { patroVitDe: patro, patroVit: stats.vitorias });
    const vitorias = stats.vitorias - (S.patroVit ?? 0);
    const paga = diaDePagamento(S.dia + 1);
    if (paga) S.patroVit = stats.vitorias;
    if (paga && vitorias < PATRO_VITORIAS) semVitorias(antes);
    else antes();
    if (paga) salvar();
  });
}
