/*
 * Takes the player into a knockout night of ELIM_HIST. entrarElimHist reopens the night if it is
 * under way, and otherwise offers the entry in a dialogue whose button runs inscreve. That hands
 * montaElim three things: a generator that builds the field, a function that charges the fee and
 * one that opens the screen.
 */
import { linha, S, brl } from "../../core";
import { depoisDasCenas, bloqueiaEntrada } from "../../race";
import { pagar } from "../../save";
import { abrir, modal, toast } from "../../shell";
import { fila } from "../../characters";
import { missaoComObj, tocaAberturaPendente } from "../missions/deferred-scene";
import { primeiroNome } from "../rivals/rival-names";
import {
  ELIM_HIST,
  etCorridaEmPartes,
  montaElim,
  outraElim,
  type DefElim,
  elimEmCurso,
  type PilotoElim,
} from "../../events";
import { RIVAIS } from "../../rules";

/** The field of a night of the story, in parts. */
export function* defElimHistEmPartes(id: string): Generator<void, DefElim> {
  const { titulo, local, regras, dist, premio, famaPista = 0, famaRua = 0, ...e } = ELIM_HIST[id];
  const pil: PilotoElim[] = [];
  for (const [k, etAlvo] of e.pilotos) {
    const { nome, char, car, build, paint, pers } = RIVAIS[k];
    const b = { ...build, paint };
    // Passes on each pause of the inner generator, so the caller can spread the work even within a
    // single driver's time.
    const etCorrida = yield* etCorridaEmPartes(car, b, etAlvo, local, dist);
    pil.push({ nome: primeiroNome(nome), char, k, car, b, pers, etAlvo, etCorrida });
  }
  return {
    ...{ id, titulo, local, regras, dist, premio, famaPista, famaRua, origem: "historia" as const, pil },
    ...{ cenario: e.cenario, noite: e.noite, vitoria: e.vitoria, derrota: e.derrota, falas: e.falas },
    ...{ noprep: !!e.noprep, clima: e.clima ?? null, rolando: !!e.rolando },
  };
}

function inscreve(id: string): void {
  const { regras, dist, local, inscricao, antes } = ELIM_HIST[id];
  // The button runs this later than the test in entrarElimHist, so the rules are tested again. The
  // money is tested only here; a balance equal to the fee is enough.
  if (bloqueiaEntrada(regras, dist, local)) return;
  if (S.money < inscricao) {
    toast("Dinheiro insuficiente", "pe");
    return;
  }
  montaElim(
    defElimHistEmPartes(id),
    () => pagar(inscricao),
    () => {
      if (antes) fila.push(antes);
      depoisDasCenas(() => abrir("elim"));
    },
  );
}

/** Enters a night of eight drivers that the story leads to. */
export function entrarElimHist(id: string): void {
  const e = linha(ELIM_HIST, id);
  if (!e) return;
  if (elimEmCurso()?.id === id) {
    abrir("elim");
    return;
  }
  if (outraElim()) return;
  // The callback starts the entry over, so the checks above run anew when it is called.
  if (tocaAberturaPendente(missaoComObj("elim", "elim", id), () => entrarElimHist(id))) return;
  const { titulo, regras, dist, local, inscricao } = e;
  if (bloqueiaEntrada(regras, dist, local)) return;
  const preco = brl(inscricao);
  modal(
    titulo,
    `Inscrição de ${preco}. Oito pilotos, três baterias de ${dist === 402 ? 402 : 201} m na mesma noite. Perdeu uma, está fora.`,
    [{ t: "Agora não" }, { t: "Inscrever", valor: preco, pri: true, fn: () => inscreve(id) }],
  );
}
