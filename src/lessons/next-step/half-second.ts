import { S } from "../../core";
import { buildOf, tuneOf } from "../../save";
import { copia } from "../../sim";
import type { Montagem } from "./fitted-car";
import { cadaVezMais } from "./more-parts";
import {
  type Contas,
  type Lugar,
  type Melhora,
  MELHOROU,
  motorMaisForte,
  pecaPronta,
  tempoAcertado,
  tempoCom,
} from "./quicker-car";
import { suspensaoAcertada } from "./suspension-tune";
import { comTudo } from "./whole-plan";

/** What is aimed at after a lost race, s. */
const MEIO_SEGUNDO = 0.5;

/** Who lost by little pays for little more than that, s. */
const SOBRA = 0.15;

/** After a race lost by `falta` in a car that could have run `podia`: what the next half second costs, or less of it. */
export function* proximoMeioSegundo(lugar: Lugar, podia: number, falta: number | null): Generator<void, Contas> {
  return yield* comTudo(lugar, yield* oQueMelhora(lugar, podia, falta));
}

function* oQueMelhora(lugar: Lugar, podia: number, falta: number | null): Generator<void, Contas> {
  const id = S.cur;
  const m: Montagem = { b: copia(buildOf(id)), t: copia(tuneOf(id)) };
  const alvo = podia - Math.min(MEIO_SEGUNDO, Math.max(0, falta ?? MEIO_SEGUNDO) + SOBRA);
  const agora = yield* tempoCom(m.b, m.t, lugar);
  // So much quicker than in the lost race, it would have won it.
  if (agora <= podia - Math.max(MELHOROU, Math.min(MEIO_SEGUNDO, falta ?? 0))) return { alvo, agora, reforcos: null };
  const suspensao = yield* suspensaoAcertada(id, m, lugar, agora);
  if (suspensao) return { alvo, agora, reforcos: [suspensao] };
  const acertado = yield* tempoAcertado(m, lugar);
  if (acertado < agora - MELHOROU) return { alvo, agora, reforcos: [], acerto: true };
  const pronta = yield* pecaPronta(id, m, lugar, agora);
  if (pronta) return { alvo, agora, reforcos: [pronta] };
  const juntas = yield* cadaVezMais(id, m, agora, lugar, alvo);
  // What costs nothing comes first, and by itself: nobody pays for seconds that a part doesn't bring.
  const [primeira] = juntas;
  if (primeira && !primeira.pecas.length && (primeira.tira ?? 0) >= MELHOROU)
    return { alvo, agora, reforcos: [primeira] };
  const ajuda = ({ tira = 0 }: Melhora): boolean => tira >= MELHOROU;
  const pecas = juntas.filter(ajuda);
  const reforcos = pecas.length ? pecas : (yield* motorMaisForte(id, m, lugar, alvo, agora)).filter(ajuda);
  return { alvo, agora, reforcos: reforcos.length ? reforcos : null };
}
