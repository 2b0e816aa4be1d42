import { chanceContra, razaoDaDistancia, tempoDoCarroEmPartes, tempoParaEmpatar } from "../../career";
import { S, fmt1, fmt2 } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { tempoRolandoEmPartes } from "../../events";
import { ajudaAcerto, difAtual, buildOf, tuneOf, chaveSim, lembraEmPartes } from "../../save";
import { deixaNaPista, mediaReacao } from "../../race";
import { RIVAIS, rivalDe, tempoNaturalEmPartes } from "../../rules";
import { frase, tr } from "../../i18n";
import { copia, SEM_TEMPO } from "../../sim";
import { doPlacar } from "../../story";
import { derrotaPara } from "../post-race/defeats";
import { depoisDaDerrota } from "./after-defeat";
import { tempoAgora } from "./begun-plan";
import { type Condicoes, AS_PECAS, daPeca, emPecas, type Fala, passoDoReforco, planoContra } from "./car-step";
import { ateOndeDa } from "./danger-step";
import { contas } from "./goal-time";
import { type Contas, type Lugar, outroMaisRapido, pecaNova, tempoCom } from "./quicker-car";
import { pedidoCom } from "./part-step";
import type { Entrada } from "./ways";
import { faltaNaVistoria } from "./whole-plan";

/** A race of the story as far as the cars decide it. */
export interface ProvaDoPasso extends Lugar {
  /** In the order in which they come. */
  rivais: readonly RivalDaProva[];
  /** The cup that it belongs to: who races there may be a stranger yet. */
  copa?: string;
  /** What was lost there is the driver's matter. */
  soPiloto?: boolean;
  /** It has a weather of its own, whatever the day brings. */
  climaDela?: boolean;
}

/** A key of `RIVAIS`, with its story time. */
type RivalDaProva = readonly [chave: string, et?: number];

/** As quick as the rival is not enough: a worn tyre and the player's start cost at least this share of the time. */
const FOLGA = 0.99;

/** So much quicker than for even chances the player is the favourite, s. */
const FAVORITO = 0.1;

/** From this chance on nobody spends money before the race. */
const SEGURO = 0.7;

/** Further behind than this nobody is sent to a race at all. */
const SEM_CHANCE = 1.1;

/** Whom the player is to race, and what that car runs, s. */
export interface Adversario {
  nome: string;
  /** The cup or the phase where he waits. */
  copa?: string;
  mede: () => Generator<void, number>;
}

function doRival(
  chave: string,
  et: number | undefined,
  { local, copa, dist, rolando }: Omit<ProvaDoPasso, "rivais">,
): Adversario {
  const mede = function* (): Generator<void, number> {
    const r = rivalDe(chave);
    // The story's times are those over 201 m, also in longer races.
    const natural = yield* tempoNaturalEmPartes(r, { local });
    const curta = (et ?? natural) * difAtual().et;
    // So are those of rolling races: the run on the move is scaled like the one from the line.
    if (rolando) return (curta / natural) * (yield* tempoRolandoEmPartes(r, { local }));
    return curta * (yield* razaoDaDistancia(r, local, dist));
  };
  return { nome: RIVAIS[chave].nome, copa, mede };
}

const falaDoRival =
  ({ nome, copa }: Adversario, { local, dist }: Lugar) =>
  ({ dele, agora }: Contas): Fala => {
    const tempo = dist === 402 ? frase("≈ {0} s nos 402 m", fmt2(dele!)) : `≈ ${fmt2(dele!)} s`;
    const quem = `${nome} (${copa ? `${tr(copa)}, ` : ""}${tempo})`;
    const atras = agora - dele!;
    return {
      plano: (r, resta) => {
        const pecas = emPecas(r, resta);
        if (!pecas) return "";
        if (atras <= 0) return `Para ganhar de ${nome} com folga: ${pecas}`;
        const s = fmt2(atras);
        const sabe = atras < SEM_TEMPO / 2;
        // Why there is more to pay for.
        if (r.outra && resta > 0 && sabe) {
          return r.chega === false
            ? `Ainda faltam ${s} s para vencer ${nome}. Para chegar mais perto: ${pecas}`
            : `Ainda faltam ${s} s para vencer ${nome}: ${pecas}`;
        }
        if (r.chega === false) return `Para chegar mais perto de ${quem}: ${pecas}`;
        // The workshop forecasts the track: the street's difference is told as such.
        if (sabe && local === "rua") return `Faltam ${s} s para vencer ${nome} na rua: ${pecas}`;
        return `Para vencer ${quem}: ${pecas}`;
      },
      paraQue: ({ plano }) => (plano ? `${plano}, que vence ${quem}` : AS_PECAS),
      ainda: `${quem} anda mais que o seu carro`,
      comAcerto: `O seu carro passa ${quem}`,
      semSaida: "",
    };
  };

/** By the sums of both cars: what takes the player's past the rival's, driven as the player drives. */
function pelasContas(lugar: Lugar, rival: Adversario, como: Omit<Condicoes, "lugar">): Entrada | null | undefined {
  const { local, regras, dist, rolando } = lugar;
  const onde: Lugar = { local, regras, ...(dist === 402 && { dist }), ...(rolando && { rolando }) };
  const partes = function* (): Generator<void, Contas> {
    const dele = yield* rival.mede();
    const deixa = deixaNaPista();
    const alvo = Math.min(dele * FOLGA, tempoParaEmpatar(dele) - FAVORITO - deixa);
    const meu = yield* rolando
      ? tempoCom(copia(buildOf(S.cur)), copia(tuneOf(S.cur)), onde)
      : tempoDoCarroEmPartes(local, null, dist);
    // Another car of the garage costs nothing.
    const troca = meu > alvo * SEM_CHANCE ? yield* outroMaisRapido(onde, meu) : null;
    if (troca) return { alvo, agora: meu, dele, reforcos: null, troca };
    const agora = como.seSobra ? meu : Number.POSITIVE_INFINITY;
    if (agora > alvo * SEM_CHANCE) return { ...(yield* contas(onde, alvo)), dele, semChance: true };
    if (como.soSemChance) return { alvo, agora, dele, reforcos: null };
    if (como.seSobra && chanceContra(dele, agora + deixa) >= SEGURO) {
      const nova = yield* pecaNova(S.cur, { b: copia(buildOf(S.cur)), t: copia(tuneOf(S.cur)) }, onde);
      return { alvo, agora, dele, reforcos: nova && [nova] };
    }
    const c = yield* contas(onde, alvo);
    // Nobody builds another car to beat whom he already passes.
    return { ...c, dele, carro: como.seSobra && c.agora <= dele ? undefined : c.carro };
  };
  const para = planoContra(rival.nome, lugar);
  return passoDoReforco(
    `${para}|${fmt1(mediaReacao())}|${fmt1(deixaNaPista())}|${!!como.seSobra}|${!!como.soSemChance}`,
    partes,
    falaDoRival(rival, onde),
    {
      lugar: onde,
      para,
      ...como,
    },
  );
}

/** Before the first race against somebody who leaves the player no chance: what helps, as far as the money goes. */
export const antesDoRival = (
  lugar: Lugar,
  rival: Adversario,
  semEsperar = false,
  soSemChance = false,
): Entrada | null | undefined => pelasContas(lugar, rival, { seSobra: true, semEsperar, soSemChance, derrotas: 0 });

/** What gets past somebody who has won before, whatever it costs. */
export const depoisDoRival = (lugar: Lugar, rival: Adversario, derrotas: number): Entrada | null | undefined =>
  pelasContas(lugar, rival, { derrotas });

/** Nobody sets out for a race, `txt`, before it is known what the car lacks for it. */
export const comContas = (passo: Entrada | null | undefined, txt: string | undefined): Entrada | null =>
  passo === undefined && txt
    ? { txt: frase(txt.endsWith(".") ? "{0} {1}" : "{0}. {1}", txt, "Seu Zé ainda faz as contas do seu carro.") }
    : (passo ?? null);

/** Of a larger field only whoever is no match for its best driver hears before somebody of it has won. */
const PODE_MEDIR = 3;

/** The hardest of them comes last. */
function antesDaProva({ rivais, soPiloto, ...lugar }: ProvaDoPasso): Entrada | null | undefined {
  if (soPiloto && !lugar.rolando) return null;
  const muitos = rivais.length > PODE_MEDIR;
  for (const [chave, et] of muitos ? rivais.slice(-1) : rivais.toReversed()) {
    const passo = antesDoRival(lugar, doRival(chave, et, lugar), false, muitos);
    if (passo !== null) return passo;
  }
  return null;
}

/** Who beat the player last time, or would: what to buy, or what to do differently; `txt`: the race itself. */
export function passoDoRival(prova: ProvaDoPasso, txt?: string): Entrada | null {
  const rival = prova.rivais.findLast(([chave]) => {
    const { char } = RIVAIS[chave];
    return !!char && doPlacar(char)?.ult?.r === "d";
  });
  if (!rival) return comContas(antesDaProva(prova), txt);
  const [chave, et] = rival;
  const { nome, char } = RIVAIS[chave];
  const derrota = derrotaPara(char!);
  const { local, regras, dist, soPiloto, rolando } = prova;
  const peloCarro = (): Entrada | null | undefined =>
    pelasContas(prova, doRival(chave, et, prova), { derrotas: derrota?.n });
  const antes = rolando ? peloCarro() : null;
  if (antes !== null) return comContas(antes, txt);
  if (derrota) {
    const lugar = { local, regras, dist };
    const passo = comContas(depoisDaDerrota({ derrota, nome, lugar, txt, soPiloto, peloCarro }), txt);
    return passo && { ...passo, perdeu: true };
  }
  return soPiloto ? null : comContas(peloCarro(), txt);
}

/** A time that a mission asks for. */
export function passoDoTempo(meta: number, lugar: Lugar): Entrada | null {
  const tempo = `${fmt2(meta)} s`;
  const passo = passoDoReforco(
    JSON.stringify([meta, lugar]),
    function* (): Generator<void, Contas> {
      const agora = yield* tempoDoCarroEmPartes(lugar.local, null, lugar.dist);
      const troca = agora > meta ? yield* outroMaisRapido(lugar, agora) : null;
      return troca ? { alvo: meta, agora, reforcos: null, troca } : yield* contas(lugar, meta);
    },
    (c) => {
      const agora = tempoAgora(lugar) ?? c.agora;
      const ainda =
        ajudaAcerto() === "tudo" && agora < SEM_TEMPO
          ? `O carro faz ≈ ${fmt2(agora)} s e a meta é ${tempo}: falta potência ou tração`
          : `Pelas contas do Seu Zé, o carro ainda não chega na meta de ${tempo}: falta potência ou tração`;
      return {
        porque: `${ainda}.`,
        plano: (r, resta) => {
          const pecas = emPecas(r, resta);
          return pecas && (r.chega === false ? `Para chegar mais perto: ${pecas}` : `Para chegar lá: ${pecas}`);
        },
        paraQue: ({ plano }) => (plano ? `${plano}, que faz ${tempo}` : AS_PECAS),
        ainda,
        comAcerto: `O seu carro faz ${tempo}`,
        semSaida: `${ainda}. Com as peças que já liberaram ele não chega lá: acerte outro, ou corra para subir de nível.`,
      };
    },
    { lugar },
  );
  return passo ?? null;
}

/** A win that the inspection would take back: the car is too quick for its safety parts. */
export function passoDaVistoria(prova: ProvaDoPasso): Entrada | null {
  const id = S.cur;
  const [b, t] = [buildOf(id), tuneOf(id)];
  const chave = `v|${chaveSim(id, b, t)}|${prova.local}|${prova.dist}`;
  const faltam =
    jaOuDepois(chave, () => lembraEmPartes(chave, () => faltaNaVistoria({ b, t }, prova)), mostraResposta) ?? [];
  const item = faltam.find((p) => !pedidoCom(p.cat, [p.id])) ?? faltam.at(0);
  if (!item) return null;
  // One order for all of it: each would cost another day.
  const juntas = ateOndeDa([item, ...faltam.filter((p) => p !== item)]);
  const { txt, ...passo } = daPeca(item, { pecas: juntas.map((p) => `${p.cat}:${p.id}`) });
  return txt
    ? { ...passo, txt: `A vistoria desclassifica: o carro anda demais para a segurança que tem. ${txt}` }
    : null;
}
