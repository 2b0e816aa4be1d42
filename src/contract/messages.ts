import * as v from "valibot";
import {
  apelido,
  build,
  codigoDeSala,
  id,
  inteiro,
  modelo,
  nivel,
  numeroDoCarro,
  pintura,
  serie,
  texto,
  visual,
} from "./values";

/**
 * What travels over the channels. `de` is the sender's account: the server drops a message whose `de` is another's.
 * Who receives a message still clamps its numbers; here only their shape counts.
 */

const n = v.number();
const nulavel = v.nullable(n);
const sim = v.boolean();
/** Number of a run within its room. */
const r = inteiro(1, 30_000);
const frase = inteiro(0, 99);
const idDeDesafio = texto(40);

/** A car at one moment. */
export const amostra = {
  x: n,
  v: n,
  rpm: n,
  g: n,
  ww: v.optional(n),
  fu: v.optional(n),
  f: v.optional(n),
  cg: v.optional(n),
  bo: v.optional(n),
  tc: v.optional(n),
  fd: v.optional(n),
  zf: v.optional(n),
  zr: v.optional(n),
  wh: v.optional(n),
  pa: v.optional(n),
};

/** Who a racer is and what they drive. */
export const oi = v.object({
  apelido,
  numero: numeroDoCarro,
  carro: modelo,
  pintura: v.nullish(pintura),
  build: v.nullish(build),
  et: v.nullish(n),
  ver: v.optional(texto(12)),
  pr: v.optional(n),
  min: v.optional(n),
  cv: v.nullish(n),
  visual: v.nullish(visual),
});

const de = { de: id };
/** `d` names the race in a group room; `c` 1 marks a copy for those who aren't at the track. */
const corrida = { ...de, d: v.optional(texto(16)), c: v.optional(v.literal(1)) };
const desafio = { ...de, id: idDeDesafio, para: id };

const resultado = {
  rt: nulavel,
  et: nulavel,
  vel: nulavel,
  queimou: sim,
  quebrou: sim,
  t60: nulavel,
  semT: v.nullish(v.picklist(["emp", "susp", "pneu"])),
};
/** What a racer's device measured of one run. */
export const fimDaPassada = v.object(resultado);
const fim = { r, ...resultado };

const daCorrida = [
  v.object({ k: v.literal("oi"), ...corrida, ...oi.entries }),
  v.object({ k: v.literal("ping"), ...corrida, id: n, t0: n }),
  v.object({ k: v.literal("pong"), ...corrida, id: n, t0: n, tc: n }),
  v.object({ k: v.literal("sinc"), ...corrida, rtt: n }),
  v.object({ k: v.literal("pista"), ...corrida, r }),
  v.object({ k: v.literal("alinhado"), ...corrida, r }),
  v.object({ k: v.literal("rfora"), ...corrida, r }),
  v.object({
    k: v.literal("largada"),
    ...corrida,
    r,
    /** Start on the guest's clock, ms; in a heat one for each account. */
    Tc: v.union([n, v.record(id, n)]),
    quem: v.optional(v.pipe(v.array(id), v.maxLength(8))),
  }),
  v.object({
    k: v.literal("pos"),
    ...corrida,
    r,
    t: nulavel,
    ms: n,
    ...amostra,
    ev: v.optional(v.picklist(["larga", "chegou", "marcha", "nitro", "frita", "muda"])),
    rt: v.nullish(n),
    q: v.optional(v.literal(1)),
  }),
  v.object({ k: v.literal("aba"), ...corrida, r, oculta: sim }),
  v.object({
    k: v.literal("parcial"),
    ...corrida,
    r,
    rt: v.nullish(n),
    queimou: v.optional(sim),
    t60: v.nullish(n),
  }),
  v.object({ k: v.literal("fim"), ...corrida, ...fim }),
  v.object({
    k: v.literal("revanche"),
    ...corrida,
    r,
    pe: v.optional(n),
    pl: v.optional(n),
    nova: v.optional(sim),
    prox: v.optional(n),
  }),
  v.object({ k: v.literal("frase"), ...corrida, i: frase }),
  /** Carries the result of who leaves after their own finish, so that nobody wins by a lost "fim". */
  v.object({ k: v.literal("sair"), ...corrida, fim: v.nullish(v.object(fim)) }),
] as const;

const naFila = v.object({
  user_id: id,
  estado: v.picklist(["pista", "fila"]),
  rodada: v.nullable(n),
  espera: v.nullable(n),
  pista_ha: v.nullable(n),
});

const daSala = [
  v.object({ k: v.literal("desafio"), ...desafio, serie, oi: v.nullish(oi) }),
  v.object({
    k: v.literal("resposta"),
    ...desafio,
    aceita: sim,
    motivo: v.optional(v.picklist(["ocupado", "recusou"])),
    oi: v.nullish(oi),
  }),
  v.object({ k: v.literal("cancela"), ...desafio }),
  v.object({ k: v.literal("duelo"), ...de, id: idDeDesafio, r, a: id, b: id, serie }),
  v.object({ k: v.literal("rodada"), ...de, d: texto(16), r, part: v.pipe(v.array(id), v.maxLength(16)) }),
  v.object({ k: v.literal("dono"), ...de, novo: id }),
  v.object({ k: v.literal("expulsa"), ...de, quem: id }),
  /** The server puts its own `f` and `lv` in. */
  v.object({
    k: v.literal("fila"),
    ...de,
    f: v.optional(v.pipe(v.array(naFila), v.maxLength(20))),
    lv: v.nullish(n),
  }),
  v.object({ k: v.literal("carro"), ...de }),
  v.object({ k: v.literal("tchau"), ...de }),
  /** From the server, before it takes an account out that has entered a room on another device. */
  v.object({ k: v.literal("noutra"), ...de }),
] as const;

const daRua = [
  v.object({ k: v.literal("pos"), ...de, ms: n, ...amostra }),
  v.object({ k: v.literal("frase"), ...de, i: frase }),
  v.object({ k: v.literal("chama"), ...desafio, carro: modelo, et: nulavel }),
  v.object({
    k: v.literal("resp"),
    ...desafio,
    ok: sim,
    motivo: v.optional(v.picklist(["fechado", "ocupado", "recusou", "saiu"])),
  }),
  v.object({ k: v.literal("sala"), ...desafio, codigo: codigoDeSala }),
  v.object({ k: v.literal("cancela"), ...desafio }),
] as const;

/** The personal inbox, event "c". */
const daCaixa = v.object({
  k: v.picklist(["desafio", "recusa", "cancela"]),
  ...de,
  sala: v.optional(id),
  codigo: v.optional(codigoDeSala),
  motivo: v.optional(texto(20)),
});

export const mensagemDeChat = v.object({
  id: n,
  de: v.nullable(id),
  canal: v.string(),
  texto: v.string(),
  apelido: v.string(),
  numero: n,
  em: v.string(),
});

/** What clients may send, by kind of channel. On chat channels speaks the server alone. */
export const ENVIO = {
  piloto: daCaixa,
  equipe: v.object({ k: v.literal("frase"), ...de, i: frase }),
  sala: v.variant("k", [...daCorrida, ...daSala]),
  pista: v.variant("k", daCorrida),
  rua: v.variant("k", daRua),
} as const;

/** By their `k`, or under "" where it tells nothing: a channel with thirty kinds isn't searched for each position. */
const porTipo = Object.fromEntries(
  Object.entries(ENVIO).map(([elo, forma]) => [
    elo,
    new Map<unknown, v.GenericSchema>(
      "options" in forma ? forma.options.map((o) => [o.entries.k.literal, o]) : [["", forma]],
    ),
  ]),
);

/** A client's message with what its kind has; null when it is none. */
export function leMensagem<E extends keyof typeof ENVIO>(elo: E, dados: unknown): Mensagens[E] | null {
  const k = (dados as { k?: unknown } | null)?.k;
  const formas = porTipo[elo];
  const forma = formas.get(k) ?? formas.get("");
  if (!forma) return null;
  const lida = v.safeParse(forma, dados);
  return lida.success ? (lida.output as Mensagens[E]) : null;
}

const em = n;
const presencaDaSala = v.object({
  v: v.optional(n),
  pr: v.optional(n),
  apelido,
  numero: v.optional(numeroDoCarro),
  carro: v.nullish(modelo),
  pintura: v.nullish(pintura),
  build: v.nullish(build),
  et: v.nullish(n),
  cv: v.nullish(n),
  nivel: v.nullish(nivel),
  sit: v.optional(texto(12)),
  em,
});

/** What a driver of the street tells of themselves. */
export const marcaDaRua = v.object({
  v: n,
  apelido,
  numero: numeroDoCarro,
  carro: modelo,
  pintura: v.nullish(pintura),
  em,
  racha: sim,
  build: v.nullish(build),
});

/** The record that each member publishes, by kind of channel; the server writes `apelido` and `numero` itself. */
export const PRESENCA = {
  equipe: v.object({ apelido, numero: numeroDoCarro, em }),
  sala: presencaDaSala,
  rua: marcaDaRua,
} as const;

type Saida<S extends v.GenericSchema> = v.InferOutput<S>;

export type Amostra = Saida<v.ObjectSchema<typeof amostra, undefined>>;
export type Oi = Saida<typeof oi>;
export type MensagemDeCorrida = Saida<typeof ENVIO.pista>;
export type MensagemDeSala = Saida<typeof ENVIO.sala>;
export type MensagemDeRua = Saida<typeof ENVIO.rua>;
export type MensagemDeCaixa = Saida<typeof ENVIO.piloto>;
export type MensagemDeEquipe = Saida<typeof ENVIO.equipe>;
export type MensagemDeChat = Saida<typeof mensagemDeChat>;
export type PresencaDeSala = Saida<typeof PRESENCA.sala>;
export type PresencaDeEquipe = Saida<typeof PRESENCA.equipe>;
export type MarcaDaRua = Saida<typeof PRESENCA.rua>;

/** What is heard on a channel, by its kind. */
export interface Mensagens {
  piloto: MensagemDeCaixa;
  /** "msg" brings a message, "apaga" only the `id` of one that is gone. */
  chat: MensagemDeChat | { id: number };
  equipe: MensagemDeEquipe;
  sala: MensagemDeSala;
  pista: MensagemDeCorrida;
  rua: MensagemDeRua;
}
export type Elo = keyof Mensagens;
