import { type Build, S, type Tune, brl, fmt2 } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { ajudaAcerto, difAtual, buildOf, tuneOf, type Unidade, chaveSim, lembraEmPartes } from "../../save";
import { RIVAIS, rivalDe, tempoNaturalEmPartes } from "../../rules";
import { copia, predictETEmPartes } from "../../sim";
import { doPlacar } from "../../story";
import { faltaSegPassada } from "../../workshop";
import { derrotaPara } from "../post-race/defeats";
import { depoisDaDerrota } from "./after-defeat";
import { daPeca, passoDoReforco } from "./car-step";
import { type Contas, contas, type Lugar } from "./quicker-car";
import type { Entrada } from "./ways";

/** A race of the story as far as the cars decide it. */
export interface ProvaDoPasso extends Lugar {
  /** In the order in which they come. */
  rivais: readonly RivalDaProva[];
  /** No part wins it. */
  soPiloto?: boolean;
}

/** A key of `RIVAIS`, with its story time. */
type RivalDaProva = readonly [chave: string, et?: number];

/** As quick as the rival is not enough: a worn tyre and the player's start cost this share of the time. */
const FOLGA = 0.99;

const emPecas = (plano: string | undefined, resta: number): string =>
  `${plano}${resta ? `, ${brl(resta)} em peças` : ""}.`;

/** By the sums of both cars: what takes the player's past the rival's. */
function pelasContas({ local, regras }: ProvaDoPasso, [chave, et]: RivalDaProva): Entrada | null | undefined {
  const partes = function* (): Generator<void, Contas> {
    const natural = et ?? (yield* tempoNaturalEmPartes(rivalDe(chave), { local }));
    // The story's times are those over 201 m, also in longer races.
    return yield* contas({ local, regras }, natural * difAtual().et * FOLGA);
  };
  return passoDoReforco(JSON.stringify([local, regras, chave, et]), partes, ({ alvo }) => {
    const quem = `${RIVAIS[chave].nome} (≈ ${fmt2(alvo / FOLGA)} s)`;
    return {
      plano: ({ plano }, resta) => `Para vencer ${quem}: ${emPecas(plano, resta)}`,
      paraQue: ({ plano }) => `${plano}, que vence ${quem}`,
      ainda: `${quem} anda mais que o seu carro`,
      comAcerto: `O seu carro passa ${quem}`,
      semSaida: `O carro de ${quem} anda mais que o seu: falta potência ou tração.`,
    };
  });
}

/** Who beat the player last time, and would again: what to buy, or what to do differently; `txt`: the race itself. */
export function passoDoRival(prova: ProvaDoPasso, txt?: string): Entrada | null {
  const rival = prova.rivais.findLast(([chave]) => {
    const { char } = RIVAIS[chave];
    return !!char && doPlacar(char)?.ult?.r === "d";
  });
  if (!rival) return null;
  const { nome, char } = RIVAIS[rival[0]];
  const derrota = derrotaPara(char!);
  const peloCarro = (): Entrada | null | undefined => pelasContas(prova, rival);
  const { local, regras, dist, soPiloto } = prova;
  if (derrota)
    return depoisDaDerrota({ derrota, nome, lugar: { local, regras, dist }, txt, soPiloto, peloCarro }) ?? null;
  return soPiloto ? null : (peloCarro() ?? null);
}

/** A time that a mission asks for. */
export function passoDoTempo(meta: number, lugar: Lugar): Entrada | null {
  const tempo = `${fmt2(meta)} s`;
  const passo = passoDoReforco(
    JSON.stringify([meta, lugar]),
    () => contas(lugar, meta),
    ({ agora }) => {
      const ainda =
        ajudaAcerto() === "tudo" && Number.isFinite(agora)
          ? `O carro faz ≈ ${fmt2(agora)} s e a meta é ${tempo}`
          : `Pelas contas do Seu Zé, o carro ainda não chega na meta de ${tempo}`;
      return {
        plano: ({ plano }, resta) => `Para fazer ${tempo}: ${emPecas(plano, resta)}`,
        paraQue: ({ plano }) => `${plano}, que faz ${tempo}`,
        ainda,
        comAcerto: `O seu carro faz ${tempo}`,
        semSaida: `${ainda}. Com as peças que já liberaram ele não chega lá: acerte outro, ou corra para subir de nível.`,
      };
    },
  );
  return passo ?? null;
}

/** How quick the car is over the race's distance: s, and km/h at its end; null when it doesn't survive the run. */
function* ritmo(
  id: Unidade,
  b: Build,
  t: Tune,
  { local, dist }: ProvaDoPasso,
): Generator<void, { et: number; kmh: number } | null> {
  const p = yield* predictETEmPartes(id, copia(b), t, local, dist, "assistido");
  if (p.broke) return null;
  return dist === 402 ? { et: p.etFim, kmh: p.vFim * 3.6 } : { et: p.et, kmh: p.vmax * 3.6 };
}

/** A win that the inspection would take back: the car is too quick for its safety parts. */
export function passoDaVistoria(prova: ProvaDoPasso): Entrada | null {
  const id = S.cur;
  const [b, t] = [buildOf(id), tuneOf(id)];
  const chave = `v|${chaveSim(id, b, t)}|${prova.local}|${prova.dist}`;
  const r = jaOuDepois(chave, () => lembraEmPartes(chave, () => ritmo(id, b, t, prova)), mostraResposta);
  const [item] = r ? faltaSegPassada(b, r.et, r.kmh, prova.dist) : [];
  if (!item) return null;
  const { txt, ...passo } = daPeca({ cat: item.cat, id: item.min });
  return txt
    ? { ...passo, txt: `A vistoria desclassifica: o carro anda demais para a segurança que tem. ${txt}` }
    : null;
}
