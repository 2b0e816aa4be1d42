/*
 * Keeps lists of who is where in Redis hashes, one field for each account, and passes messages
 * between servers by publish and subscribe. A value is its holder, written as server id and
 * connection, then a newline and the record as JSON, so a removal can check who holds the field.
 * Each server also notes in a set what it has entered, and renews a key that ends by itself. On
 * every beat it looks for servers whose key has gone and clears away what they still held.
 */
import { randomUUID } from "node:crypto";
import type { RedisClientType } from "redis";
import { MAX_LISTAS, type Memoria } from "./memory.ts";

const CHAVE = "rq:";
/** A server that hasn't been heard of for this long is dead, ms. */
const MORTE = 10_000;
/**
 * Several beats fit into MORTE: a key set at 0 s lasts until 10 s, with beats due at 3, 6 and 9 s,
 * so two may fail without the server counting as dead.
 */
const PULSO = 3_000;
/** Lists that nobody touches any more end by themselves, s. */
const LISTA_VIVE = 3_600;

/** Takes a field out when it is held by the given connection, or by anybody. */
const TIRA = `
local v = redis.call("HGET", KEYS[1], ARGV[1])
if not v then return 0 end
if ARGV[2] ~= "" and string.sub(v, 1, #ARGV[2] + 1) ~= ARGV[2] .. "\\n" then return 0 end
return redis.call("HDEL", KEYS[1], ARGV[1])`;

/**
 * Enters an account in the first numbered list with room, as one script, so that two servers can't
 * both take the last place. With 5 places and lengths 5, 5 and 3 the answer is 3. The list
 * numbered MAX_LISTAS takes whoever gets that far, even when full.
 */
const ENCAIXA = `
local n = 1
while n < ${MAX_LISTAS} and redis.call("HLEN", KEYS[1] .. n) >= tonumber(ARGV[1]) do n = n + 1 end
redis.call("HSET", KEYS[1] .. n, ARGV[2], ARGV[3])
redis.call("EXPIRE", KEYS[1] .. n, ${LISTA_VIVE})
return n`;

/** The same memory for several servers, in Redis or Valkey. */
export async function memoriaNoRedis(redis: RedisClientType): Promise<Memoria> {
  const eu = randomUUID().slice(0, 8);
  const ouvinte = redis.duplicate();
  ouvinte.on("error", () => {});
  await ouvinte.connect();
  let sumiu: (lista: string, conta: string) => void = () => {};
  let esqueceu = () => {};

  const lista = (nome: string) => `${CHAVE}lista:${nome}`;
  const donoDe = (conexao: string) => `${eu}/${conexao}`;
  const minhas = (servidor: string) => `${CHAVE}de:${servidor}`;
  const vivo = (servidor: string) => `${CHAVE}vivo:${servidor}`;
  const tira = async (nome: string, conta: string, dono: string) =>
    (await redis.eval(TIRA, { keys: [lista(nome)], arguments: [conta, dono] })) === 1;

  async function apresenta() {
    await redis.sAdd(`${CHAVE}servidores`, eu);
    await redis.set(vivo(eu), "1", { expiration: { type: "PX", value: MORTE } });
  }

  /** What a dead server's connections held and nobody has taken over since. */
  async function enterra(servidor: string) {
    for (const item of await redis.sMembers(minhas(servidor))) {
      const [nome, conta] = item.split("\n");
      const valor = await redis.hGet(lista(nome), conta);
      const dono = valor?.split("\n", 1)[0];
      // An account that came back through another server has a new holder and stays. The script
      // compares the holder again, for a return between the read and the removal.
      if (dono?.startsWith(`${servidor}/`) && (await tira(nome, conta, dono))) sumiu(nome, conta);
    }
    await redis.del(minhas(servidor));
  }

  async function pulsa() {
    // XX renews the key only while it exists. If it has run out, this server registers again and
    // tells the listener that entries may be gone.
    const lembra = await redis.set(vivo(eu), "1", { expiration: { type: "PX", value: MORTE }, condition: "XX" });
    if (!lembra) {
      await apresenta();
      esqueceu();
    }
    for (const servidor of await redis.sMembers(`${CHAVE}servidores`)) {
      if (await redis.exists(vivo(servidor))) continue;
      // Only one of the survivors finds it still there.
      if (await redis.sRem(`${CHAVE}servidores`, servidor)) await enterra(servidor);
    }
  }

  await apresenta();
  const relogio = setInterval(() => void pulsa().catch(() => {}), PULSO);
  relogio.unref();

  return {
    async poe(nome, conta, conexao, registro) {
      await redis
        .multi()
        .hSet(lista(nome), conta, `${donoDe(conexao)}\n${JSON.stringify(registro)}`)
        .expire(lista(nome), LISTA_VIVE)
        .sAdd(minhas(eu), `${nome}\n${conta}`)
        .exec();
    },
    async tira(nome, conta, conexao) {
      const foi = await tira(nome, conta, conexao ? donoDe(conexao) : "");
      if (foi) await redis.sRem(minhas(eu), `${nome}\n${conta}`);
      return foi;
    },
    async le(nome) {
      const linhas = Object.entries(await redis.hGetAll(lista(nome)));
      // The slice still starts with the newline, which JSON.parse skips as white space.
      return Object.fromEntries(linhas.map(([conta, valor]) => [conta, JSON.parse(valor.slice(valor.indexOf("\n")))]));
    },
    async encaixa(nome, vagas, conta, conexao) {
      // The place is held with a null record until `poe` writes a real one.
      const valor = `${donoDe(conexao)}\nnull`;
      const n = await redis.eval(ENCAIXA, { keys: [lista(nome)], arguments: [String(vagas), conta, valor] });
      await redis.sAdd(minhas(eu), `${nome}${n}\n${conta}`);
      return Number(n);
    },
    // NX sets the key only if it is absent, so the first caller gets true and later ones false
    // until `ms` have passed.
    toma: async (chave, ms) =>
      (await redis.set(CHAVE + chave, "1", { expiration: { type: "PX", value: ms }, condition: "NX" })) !== null,
    async trava(chave, ms) {
      await redis.set(CHAVE + chave, "1", { expiration: { type: "PX", value: ms } });
    },
    publica(assunto, dados) {
      // While Redis is away these would only pile up.
      if (!redis.isReady) return;
      redis.publish(CHAVE + assunto, eu + JSON.stringify(dados)).catch(() => {});
    },
    assina(assunto, ouve) {
      ouvinte
        .subscribe(CHAVE + assunto, (texto) => {
          // Redis hands a message to the sender's own subscription too, so the id in front lets a
          // server skip what it published itself. Ids have one length, so the same cut fits them
          // all.
          if (!texto.startsWith(eu)) ouve(JSON.parse(texto.slice(eu.length)));
        })
        .catch(() => {});
    },
    cancela(assunto) {
      ouvinte.unsubscribe(CHAVE + assunto).catch(() => {});
    },
    aoSumir(fn) {
      sumiu = fn;
    },
    aoEsquecer(fn) {
      esqueceu = fn;
    },
    async fecha() {
      clearInterval(relogio);
      await ouvinte.close();
    },
  };
}
