import { reacaoDele, tempoDoCarroEmPartes } from "../../career";
import { fmt2, S } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { deixaNaPista, mediaReacao, preparoDe } from "../../race";
import { RIVAIS, rivalDe, tempoNaturalEmPartes } from "../../rules";
import { buildOf, chaveDoDia, difAtual, lembraEmPartes, tuneOf } from "../../save";
import { climaDoDia } from "../../sim";
import { irDormir } from "./part-step";
import type { Lugar } from "./quicker-car";
import type { ProvaDoPasso } from "./quicker-rival";
import type { Entrada } from "./ways";

/** From the green light to the line over 201 m, driven as the player drives, s. */
interface NaChuva {
  meu: number;
  dele: number;
  /** So much sooner he is there on a dry day. */
  noSeco: number;
}

/** A lead that is worth waiting for, s. */
const FOLGA = 0.05;

/** Rain slows one car more than the other: null unless that alone takes the race from the player. */
function* naChuva({ local, rivais }: ProvaDoPasso): Generator<void, NaChuva | null> {
  const [chave, et] = rivais.at(-1)!;
  const clima = climaDoDia(S.dia);
  const ar = { dens: clima.dens, preparo: preparoDe({ local }, clima) };
  const r = rivalDe(chave);
  const natural = yield* tempoNaturalEmPartes(r, { local });
  const seco = (et ?? natural) * difAtual().et;
  const dele = (seco * (yield* tempoNaturalEmPartes(r, { local, ...ar }))) / natural + reacaoDele();
  const piloto = mediaReacao() + deixaNaPista();
  const meu = piloto + (yield* tempoDoCarroEmPartes(local, { ...ar, clima }));
  if (meu <= dele) return null;
  const noSeco = seco + reacaoDele() - piloto - (yield* tempoDoCarroEmPartes(local));
  return noSeco >= FOLGA ? { meu, dele, noSeco } : null;
}

/** Nobody waits longer for the sun, days. */
const ESPERA = 3;

/** The day on which today's rain is over; null on a dry day, and when it won't be soon. */
function diaSeco(): number | null {
  if (!climaDoDia(S.dia).chuva) return null;
  for (let dia = S.dia + 1; dia <= S.dia + ESPERA; dia++) if (!climaDoDia(dia).chuva) return dia;
  return null;
}

interface MetaNaChuva {
  hoje: number;
  seco: number;
}

/** Null unless the rain alone keeps the car from its time. */
function* metaNaChuva(meta: number, { local, dist }: Lugar): Generator<void, MetaNaChuva | null> {
  const clima = climaDoDia(S.dia);
  const ar = { dens: clima.dens, clima, preparo: preparoDe({ local }, clima) };
  const seco = yield* tempoDoCarroEmPartes(local, null, dist);
  const hoje = yield* tempoDoCarroEmPartes(local, ar, dist);
  return seco <= meta && hoje > meta ? { hoje, seco } : null;
}

/** A time that the car runs on every dry day, and not today. */
export function metaNoSeco(meta: number, lugar: Lugar): Entrada | null {
  const dia = diaSeco();
  if (!dia) return null;
  const pergunta = `seco|${chaveDoDia(S.cur, buildOf(S.cur), tuneOf(S.cur))}|${meta}|${JSON.stringify(lugar)}`;
  const c = jaOuDepois(pergunta, () => lembraEmPartes(pergunta, () => metaNaChuva(meta, lugar)), mostraResposta);
  if (!c) return null;
  return {
    txt: `Na chuva de hoje o carro faz ≈ ${fmt2(c.hoje)} s, e no seco ≈ ${fmt2(c.seco)} s: durma, que a chuva para no dia ${dia}.`,
    ...irDormir(),
  };
}

/** On a dry day the player is the favourite, and today he isn't. */
export function passoDaChuva(prova: ProvaDoPasso): Entrada | null {
  const seco = prova.soPiloto || prova.climaDela ? null : diaSeco();
  if (!seco) return null;
  const [chave] = prova.rivais.at(-1)!;
  const piloto = fmt2(mediaReacao() + deixaNaPista());
  const pergunta = `chuva|${chaveDoDia(S.cur, buildOf(S.cur), tuneOf(S.cur))}|${chave}|${S.dificuldade}|${piloto}`;
  const c = jaOuDepois(pergunta, () => lembraEmPartes(pergunta, () => naChuva(prova)), mostraResposta);
  if (!c) return null;
  const { nome } = RIVAIS[chave];
  return {
    txt: `Na chuva de hoje você leva ≈ ${fmt2(c.meu)} s do verde à linha, e ${nome} ≈ ${fmt2(c.dele)} s. No seco você chega ≈ ${fmt2(c.noSeco)} s na frente: durma, que a chuva para no dia ${seco}.`,
    ...irDormir(),
  };
}
