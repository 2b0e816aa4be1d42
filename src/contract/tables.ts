import * as v from "valibot";
import {
  apelido,
  build,
  categoria,
  codigoDeSala,
  contagem,
  data,
  dificuldade,
  distancia,
  entradas,
  et,
  fantasma,
  id,
  inteiro,
  linha,
  lugar,
  modelo,
  nivel,
  numero,
  numeroDoCarro,
  pintura,
  rt,
  serie,
  texto,
  visual,
} from "./values";

/** Rows of the tables that a game reads and writes; all others are reached through procedures alone. */

const nulo = <S extends v.GenericSchema>(s: S) => v.nullish(s, null);

/** `id` is the account. */
export const dadosDoPerfil = v.object({
  apelido: v.pipe(v.string(), v.minLength(1), v.maxLength(40)),
  numero: numeroDoCarro,
  visual: v.nullish(visual),
  carro: v.nullish(modelo),
  nivel: v.nullish(nivel),
});
export const perfil = v.object({ id, ...dadosDoPerfil.entries });

export const slot = v.picklist(["save", "save_2", "save_3", "beta_save", "beta_save_2", "beta_save_3"]);

/** `dados` stays text from end to end: its seal covers the order of the fields. */
const dadosDoSave = {
  slot,
  dados: v.string(),
  apelido: nulo(texto(40)),
  dia: nulo(inteiro(0, 1_000_000)),
  versao: texto(20),
  dispositivo: texto(40),
};
/**
 * `base`: `atualizado_em` of the stored row that this device last agreed with, null when it knows of none. Another row
 * than that refuses the batch: PT412, hint "save_mudou".
 */
export const saveEnviado = v.object({ ...dadosDoSave, base: nulo(data) });
export const save = v.object({ ...dadosDoSave, user_id: id, atualizado_em: data });

const vel = numero(0, 599);
const sessenta = nulo(numero(0.5, 10));

const doRanking = {
  apelido,
  numero: numeroDoCarro,
  carro: modelo,
  pintura: nulo(pintura),
  local: lugar,
  et,
  rt,
  vel,
  sessenta,
  cv: nulo(inteiro(0, 5_000)),
  peso: inteiro(200, 5_000),
  tracao: v.picklist(["integral", "dianteira", "traseira"]),
  turbo: v.boolean(),
  build,
  fantasma,
  versao: texto(20),
  distancia,
  dificuldade,
  categoria: nulo(categoria),
};
/** Older games send no `entradas`: their runs are ranked, but win no prize. */
export const passadaEnviada = v.object({ ...doRanking, entradas: v.optional(entradas) });
export const passada = v.object({ ...doRanking, id: linha, user_id: id, criado_em: data });

/** A racer's own account of one run. */
export const rachaEnviado = v.object({
  sala_id: id,
  oponente: nulo(id),
  oponente_apelido: nulo(texto(20)),
  carro: modelo,
  local: lugar,
  et: nulo(et),
  rt: nulo(rt),
  vel: nulo(vel),
  queimou: v.optional(v.boolean(), false),
  venceu: nulo(v.boolean()),
  rodada: inteiro(1, 30_000),
  serie: v.optional(serie, 1),
  wo: v.optional(v.boolean(), false),
  placar_eu: nulo(inteiro(0, 2)),
  placar_ele: nulo(inteiro(0, 2)),
  oponente_carro: nulo(modelo),
  oponente_et: nulo(et),
  oponente_rt: nulo(rt),
  oponente_queimou: nulo(v.boolean()),
  pilotos: nulo(inteiro(2, 8)),
  posicao: nulo(inteiro(1, 8)),
});
export const racha = v.object({ ...rachaEnviado.entries, id: linha, user_id: id, criado_em: data });

/** A one-on-one room. */
export const sala = v.object({
  id,
  codigo: codigoDeSala,
  criador: id,
  criador_apelido: v.string(),
  criador_carro: v.nullable(v.string()),
  criador_et: v.nullable(v.number()),
  publica: v.boolean(),
  local: lugar,
  serie,
  estado: v.string(),
  criado_em: data,
});

/** What an account has been given. */
export const direito = v.object({
  id: linha,
  escopo: v.string(),
  diamantes: contagem,
  aplicado_save: v.nullable(v.string()),
  aplicado_beta: v.nullable(v.string()),
  estornado: v.boolean(),
});

export type Perfil = v.InferOutput<typeof perfil>;
export type SlotNaNuvem = v.InferOutput<typeof slot>;
export type SaveEnviado = v.InferInput<typeof saveEnviado>;
export type SaveNaNuvem = v.InferOutput<typeof save>;
export type PassadaEnviada = v.InferInput<typeof passadaEnviada>;
export type Passada = v.InferOutput<typeof passada>;
export type RachaEnviado = v.InferInput<typeof rachaEnviado>;
export type Racha = v.InferOutput<typeof racha>;
export type Sala = v.InferOutput<typeof sala>;
export type Direito = v.InferOutput<typeof direito>;
