import type { PassadaEnviada, RachaEnviado } from "../../src/contract/index.ts";
import type { BancoDeTeste } from "../banco/testing.ts";

/** From now on the database takes it for this moment; null: the real one again. */
export const poeRelogio = (b: BancoDeTeste, em: string | null) =>
  b.sql(`create or replace function dados.agora() returns timestamptz language sql stable as
    $$ select ${em ? `timestamptz '${em}'` : "now()"} $$`);

export const depoisDe = (em: string, segundos: number) => new Date(Date.parse(em) + segundos * 1000).toISOString();

/** As if the server had driven all runs again. */
export const confiaNasPassadas = (b: BancoDeTeste) => b.sql("update dados.provas set confere = true");

const N = 20;

/** A run as a game publishes it. */
export const passada = (muda: Partial<PassadaEnviada> = {}): PassadaEnviada => ({
  apelido: "Qualquer",
  numero: 1,
  carro: "fernao",
  pintura: "branco",
  local: "pista",
  et: 9.5,
  rt: 0.2,
  vel: 140,
  sessenta: 2.1,
  cv: 110,
  peso: 1000,
  tracao: "dianteira",
  turbo: false,
  build: { motor: "ap" },
  fantasma: { dt: 0.25, x: Array(N).fill(1), v: Array(N).fill(1) },
  versao: "2.0.0",
  distancia: 201,
  dificuldade: "normal",
  categoria: "ST-D",
  ...muda,
});

export const racha = (sala_id: string, muda: Partial<RachaEnviado> = {}): RachaEnviado => ({
  sala_id,
  carro: "fernao",
  local: "pista",
  rodada: 1,
  et: 9.5,
  rt: 0.2,
  vel: 140,
  venceu: null,
  ...muda,
});
