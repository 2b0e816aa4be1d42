import {
  chanceContra,
  circFase,
  FAVORITO,
  type FaseCircuito,
  faseLiberada,
  FASES,
  perfilRival,
  poeCircSel,
  premioCircuito,
  tempoDeleEmPartes,
  tempoDoCarroEmPartes,
} from "../../career";
import { S, brl } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { ehBancada, ofertasEmPartes, quadroAberto, REVANCHES } from "../../events";
import { foraDaDistancia } from "../../race";
import { buildOf, chaveSim, difAtual, tuneOf } from "../../save";
import { abrir, local } from "../../shell";
import { impedeCorrer } from "../../workshop";
import {
  ativas,
  entrarRevanche,
  nivelRevanche,
  nomeRival,
  premioRevanche,
  revanchesDoDia,
  TEMPOS_REV,
} from "../../story";
import type { Entrada } from "./ways";

/** Today's board holds a customer's car, as far as anybody has looked. Before the first act one turns up in need. */
function temNoQuadro(): boolean {
  const deHoje = S.quadro?.dia === S.dia ? S.quadro.itens : null;
  if (!deHoje || (!quadroAberto() && !deHoje.length)) return true;
  return deHoje.some((it) => it.tipo === "enc" && !it.feito);
}

/** A customer waits for somebody to take his car. */
export const temTrabalho = (): boolean =>
  !S.cliente &&
  (temNoQuadro() || ativas().some(({ id, obj }) => obj.some((o, i) => o.tipo === "encomenda" && !S.mis[id].obj[i])));

/** A race for money, and the way to it. */
interface CorridaPaga {
  /** What is left of the prize once the fee is paid, reais. */
  ganho: number;
  /** Said after what is missing. */
  diz(faltam: string, oQue: string): string;
  abre(): void;
}

/** The races of a phase that aren't won yet, and where the player is the favourite. */
function* corridasDaFase(F: FaseCircuito, i: number): Generator<void, CorridaPaga[]> {
  if (F.tipo || !faseLiberada(i) || F.insc > S.money || foraDaDistancia(S.cur, F.dist, F.local)) return [];
  const corridas: CorridaPaga[] = [];
  const meu = yield* tempoDoCarroEmPartes(F.local, null, F.dist);
  for (const [vaga, estrelas] of circFase(F.id).est.entries()) {
    if (estrelas) continue;
    const { nome } = perfilRival(F, vaga);
    const dele = yield* tempoDeleEmPartes(perfilRival(F, vaga), F.local, F.dist);
    if (chanceContra(dele, meu) < FAVORITO) continue;
    const [premio, inscricao] = [premioCircuito(F, vaga), F.insc];
    corridas.push({
      ganho: premio - inscricao,
      diz: (faltam, oQue) =>
        inscricao
          ? `Faltam ${faltam} para ${oQue}: vença ${nome} em ${F.nome}, no Circuito, e leve ${brl(premio)} (a inscrição custa ${brl(inscricao)}).`
          : `Faltam ${faltam} para ${oQue}: vença ${nome} em ${F.nome}, no Circuito, e leve ${brl(premio)}.`,
      abre: () => {
        poeCircSel(F.id);
        abrir("circuito");
      },
    });
  }
  return corridas;
}

/** Old rivals who want to race the player again today, where he is the favourite. */
function* revanchesQuePagam(): Generator<void, CorridaPaga[]> {
  const corridas: CorridaPaga[] = [];
  for (const k of revanchesDoDia()) {
    const { local: onde } = REVANCHES[k];
    if (foraDaDistancia(S.cur, undefined, onde)) continue;
    const nivel = nivelRevanche(k);
    const dele = TEMPOS_REV[onde][nivel] * difAtual().et;
    if (chanceContra(dele, yield* tempoDoCarroEmPartes(onde)) < FAVORITO) continue;
    const premio = premioRevanche(nivel);
    corridas.push({
      ganho: premio,
      diz: (faltam, oQue) =>
        `Faltam ${faltam} para ${oQue}: ${nomeRival(k)} quer revanche hoje. Vença e leve ${brl(premio)}.`,
      abre: () => entrarRevanche(k),
    });
  }
  return corridas;
}

/** A race that the player should win and that brings more than any car on today's bench; both cost a day. */
function* corridaQuePaga(): Generator<void, CorridaPaga | null> {
  const bancada = (yield* ofertasEmPartes()).filter(ehBancada).map(({ premio }) => premio);
  const corridas = yield* revanchesQuePagam();
  for (const [i, F] of FASES.entries()) corridas.push(...(yield* corridasDaFase(F, i)));
  const [melhor] = corridas.toSorted((x, y) => y.ganho - x.ganho);
  return melhor && melhor.ganho > Math.max(0, ...bancada) ? melhor : null;
}

/** The same, while nobody waits; null before the first race for money. */
function corridaDeHoje(): CorridaPaga | null {
  if (S.cliente || !quadroAberto() || impedeCorrer(S.cur) || S.quebrado[S.cur]) return null;
  const id = S.cur;
  const chave = `paga|${S.dia}|${chaveSim(id, buildOf(id), tuneOf(id))}|${JSON.stringify(S.circ)}|${S.money}`;
  return jaOuDepois(chave, corridaQuePaga, mostraResposta) ?? null;
}

/** How to earn what is missing. Takes the place of whatever the step led to. */
export function passoDinheiro(valor: number, oQue: string): Entrada {
  const faltam = brl(valor - S.money);
  const corrida = corridaDeHoje();
  if (corrida) return { txt: corrida.diz(faltam, oQue), local, obj: null, fn: corrida.abre };
  return temTrabalho()
    ? {
        txt: `Faltam ${faltam} para ${oQue}: pegue um serviço de bancada com o Vorara.`,
        local: "oficina",
        obj: "tedim",
        fn: undefined,
      }
    : {
        txt: `Faltam ${faltam} para ${oQue}: ganhe nos desafios do Calendário ou no Circuito.`,
        local: "garagem",
        obj: "cal",
        fn: undefined,
      };
}
