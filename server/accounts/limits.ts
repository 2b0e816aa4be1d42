import { RateLimiterMemory, RateLimiterRedis } from "rate-limiter-flexible";
import type { RedisClientType } from "redis";

/** How often something may happen: [times, within seconds]. */
const LIMITES = {
  chamadas: [20, 1],
  /** Of all players of one network address together. */
  chamadasDaRede: [200, 1],
  senhaErrada: [10, 900],
  senhaErradaDaRede: [100, 3600],
  /** Each costs a core some time, also with the right password; who signs in meanwhile waits. By network address. */
  entradas: [120, 600],
  senhasNovas: [30, 3600],
  contaNova: [30, 3600],
  /** Returns from a provider's page: this server then asks there. */
  voltas: [30, 600],
  /** Answers that tell whether somebody plays here. */
  emailConhecido: [10, 3600],
  carta: [1, 60],
  cartasDoDia: [20, 86_400],
  /** Letters that one network address asks for, to whomever. */
  cartasDaRede: [60, 3600],
  codigoErrado: [60, 600],
  saves: [30, 600],
  corridas: [60, 600],
  /** What stays in the database: races against others, rooms. */
  rachas: [60, 600],
  julgadas: [300, 600],
  salas: [60, 600],
  /** Runs that the server drives again while their driver waits. */
  refeitas: [20, 600],
  fantasmaDeFora: [30, 60],
  salaErrada: [20, 600],
  salaErradaDaRede: [60, 600],
} as const;

export type Limite = keyof typeof LIMITES;

export interface Limites {
  /** Counts one; false when it was one too many. */
  gasta(qual: Limite, chave: string): Promise<boolean>;
  /**
   * Lets somebody guess a secret; null when there were too many wrong guesses. Each counts before it is looked at, for many may
   * come at the same moment, and is given back unless `fn` calls `errou`.
   */
  palpite<T>(chaves: readonly (readonly [Limite, string])[], fn: (errou: () => void) => Promise<T>): Promise<T | null>;
}

/** Counted by this server, or by all together when they share a Redis. */
export function abreLimites(redis: RedisClientType | null): Limites {
  const contadores = Object.fromEntries(
    Object.entries(LIMITES).map(([nome, [points, duration]]) => {
      const regra = { keyPrefix: `rq:${nome}`, points, duration };
      const daqui = new RateLimiterMemory(regra);
      return [
        nome,
        redis
          ? new RateLimiterRedis({ ...regra, storeClient: redis, useRedisPackage: true, insuranceLimiter: daqui })
          : daqui,
      ];
    }),
  ) as Record<Limite, RateLimiterMemory | RateLimiterRedis>;
  const gasta = (qual: Limite, chave: string) =>
    contadores[qual].consume(chave).then(
      () => true,
      () => false,
    );
  return {
    gasta,
    async palpite(chaves, fn) {
      const cabe = await Promise.all(chaves.map(([qual, chave]) => gasta(qual, chave)));
      let conta = false;
      try {
        return cabe.includes(false) ? null : await fn(() => (conta = true));
      } finally {
        if (!conta) await Promise.all(chaves.map(([qual, chave]) => contadores[qual].reward(chave)));
      }
    },
  };
}
