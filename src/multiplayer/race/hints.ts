/*
 * Picks the one sentence that tells the player what his live race is waiting for, or null when
 * there is nothing to add. dica goes from the most urgent cause to the least: the own lost
 * connection, then the text for the mode, where a duel first looks at whether the opponent has
 * left the app. Nothing is changed here; each text is worked out afresh from the race's state and
 * the car's phase.
 */
import type { Race } from "../../core";
import { oQueSegura } from "../../race";
import { esperaAte } from "../live/finish";
import { alinhou, vivos } from "../live/heat-start";
import type { EstadoRacha } from "../live/state";
import { ehAtual } from "../live/world";

const BURNOUT =
  'Faça o burnout (segure o acelerador uma vez; ao soltar, o carro alinha sozinho) ou toque em "Alinhar no stage":';

const segundos = (ms: number): number => Math.floor(ms / 1000);

const noBurnout = (R: Race): boolean => R.fase === "burnout" && !R.alinhando;
/**
 * Once the car is released or Tlocal is set, the waiting texts give way to null.
 */
const esperandoArvore = (st: EstadoRacha, R: Race): boolean =>
  R.fase === "tree" && R.released === null && st.Tlocal === null;

/** s left of the wait for the others' results. */
const faltam = (st: EstadoRacha): number =>
  Math.max(0, Math.ceil((esperaAte(st, st.op ? [st.op] : []) - st.mundo.agora()) / 1000));

function semLinha(st: EstadoRacha, R: Race): string | null {
  const fora = st.caiuEm === null ? 0 : st.mundo.agora() - st.caiuEm;
  // Gaps of up to a second go unmentioned. Seconds are rounded down, so 1,001 ms reads 1 s and
  // 2,900 ms reads 2 s.
  if (fora <= 1000) return null;
  const s = segundos(fora);
  if (st.fimEu) return `Sem conexão (${s} s): tentando mandar o seu resultado…`;
  return R.fase === "run"
    ? `Conexão instável (${s} s): termine a passada, o jogo tenta reconectar.`
    : `Sem conexão (${s} s): tentando reconectar…`;
}

function daRodada(st: EstadoRacha, R: Race): string | null {
  if (st.fimEu) return st.resultado ? null : "Esperando o resultado dos outros pilotos…";
  if (noBurnout(R)) return `Rodada da sala com ${st.part.size} pilotos. ${BURNOUT} a árvore desce para todos juntos.`;
  if (!esperandoArvore(st, R)) return null;
  // Both numbers come from this same list, so the count of the aligned can't exceed the total
  // shown.
  const todos = vivos(st);
  const prontos = todos.filter((p) => alinhou(st, p)).length;
  return `Alinhado. Segure ${oQueSegura(R.s)}: ${prontos} de ${todos.length} alinhados.`;
}

function contraUm(st: EstadoRacha, R: Race, nome: string): string | null {
  // The seconds left are rounded up and held at zero: 1,200 ms reads 2 s, and a deadline already
  // past reads 0 s.
  if (st.fimEu && !st.resultado) return `Esperando o resultado de ${nome}… (${faltam(st)} s)`;
  // A departure isn't announced during the run. The tests below don't fit that phase either, so
  // the player then gets null.
  if (st.saiu && R.fase !== "run") return `${nome} saiu ${st.grupo ? "do desafio" : "da sala"}.`;
  if (noBurnout(R)) return `Racha online contra ${nome}. ${BURNOUT} a árvore desce quando os dois estiverem alinhados.`;
  if (!esperandoArvore(st, R)) return null;
  return st.alinhado.ele
    ? `Os dois alinhados: a árvore já vai descer. Segure ${oQueSegura(R.s)}.`
    : `Alinhado. Segure ${oQueSegura(R.s)} e espere ${nome} alinhar.`;
}

const contraORelogio = (R: Race): string | null =>
  noBurnout(R)
    ? `Puxada da fila contra o relógio: só você na fila. ${BURNOUT} a árvore desce quando você alinhar.`
    : null;

/** What the race waits for; null where its own tip says enough. */
export function dica(st: EstadoRacha, R: Race): string | null {
  if (!ehAtual(st)) return null;
  // Goes before the texts of every mode, because what is known of the others may be out of date
  // while the line is down.
  const linha = semLinha(st, R);
  if (linha) return linha;
  if (st.modo === "solo") return contraORelogio(R);
  if (st.modo === "rodada") return daRodada(st, R);
  const nome = st.op?.apelido ?? "o adversário";
  // Stands before contraUm and so replaces its burnout and waiting texts: however ready the player
  // is, the tree won't come down yet. In the run there is no tree left to wait for.
  if (st.op?.oculto && R.fase !== "run")
    return `${nome} saiu do jogo por um instante (app em segundo plano). A árvore espera ${nome} voltar.`;
  return contraUm(st, R, nome);
}
