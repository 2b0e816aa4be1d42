import { S } from "../../core";
import { escadaEmPartes, escadaPronta } from "../../events";
import { salvar } from "../../save";
import { toast } from "../../shell";
import { tempoDoCarroEmPartes, tempoSabido } from "../circuit/win-chance";
import {
  type Agenda,
  agendaLiberada,
  agendaSave,
  anotaSemana,
  type Escolha,
  fimSemana,
  semanaDe,
} from "./agenda-record";
import { sortearOfertas } from "./offers";

const FALTA = 2;

/** The elimination of an offer still has heats to run. */
export const chaveAberta = ({ id }: Pick<Escolha, "id">): boolean => S.elim?.ofertaId === id && !S.elim.resultado;

export const perdeFama = (local: "rua" | "pista", n: number): void => {
  const campo = local === "rua" ? "famaRua" : "famaPista";
  S[campo] = Math.max(0, S[campo] - n);
};

/** Closes the stored week: whoever entered a race and didn't run it has a bad name for it. */
export function fecharSemana(A: Agenda): void {
  const { semana, escolha: e, recusou } = A;
  if (e && !e.feita) {
    if (chaveAberta(e)) {
      A.pendente = e;
      return;
    }
    perdeFama(e.local, FALTA);
    anotaSemana(A, { semana, nome: e.nome, local: e.local, res: "faltou" });
    toast(`Você faltou: ${e.nome}. −${FALTA} fama na ${e.local}.`, "pe");
  } else if (!e && recusou) anotaSemana(A, { semana, nome: "As três provas", res: "recusou" });
}

/** The agenda of this week: the first look at a new one closes the old and draws the offers. */
export function gerarAgenda(): Agenda {
  const A = agendaSave()!;
  const k = semanaDe(S.dia);
  if (!agendaLiberada() || A.semana === k) return A;
  if (A.semana >= 0) fecharSemana(A);
  Object.assign(A, { semana: k, escolha: null, recusou: false, ofertas: sortearOfertas(k) } satisfies Partial<Agenda>);
  salvar();
  return A;
}

export interface AgendaDoGuia extends Pick<Agenda, "convite" | "escolha"> {
  /** The player can choose a competition today. */
  aberta: boolean;
  /** What the cheapest of them costs, reais; 0 as long as nobody knows. */
  inscricao: number;
  /** Last day of the week. */
  fim: number;
}

/** What the guide asks of it: a week whose offers are still to be drawn has some to choose from. */
export function agendaDoGuia(): AgendaDoGuia {
  const fim = fimSemana(semanaDe(S.dia));
  if (!agendaPronta()) return { convite: agendaSave()!.convite, escolha: null, aberta: true, inscricao: 0, fim };
  const { convite, escolha, recusou, ofertas } = gerarAgenda();
  const aberta = !escolha && !recusou && ofertas.length > 0;
  return { convite, escolha, aberta, inscricao: aberta ? Math.min(...ofertas.map((o) => o.inscricao)) : 0, fim };
}

const LADOS = ["rua", "pista"] as const;

/** Looking at the agenda takes no time: its offers stand, or what their draw asks for is known. */
export const agendaPronta = (): boolean =>
  !agendaLiberada() ||
  S.agenda?.semana === semanaDe(S.dia) ||
  LADOS.every((local) => escadaPronta(local) && tempoSabido(local) !== undefined);

/** Works out what the draw of a week asks for, in parts. */
export function* preparaSorteio(): Generator<void> {
  for (const local of LADOS) {
    yield* tempoDoCarroEmPartes(local);
    yield* escadaEmPartes(local);
  }
}

/** The player entered a race that can be run today. */
export function agendaHoje(): boolean {
  const e = agendaLiberada() ? S.agenda?.escolha : null;
  return !!e && !e.feita && S.agenda!.semana === semanaDe(S.dia) && S.dia >= e.dia;
}
