/**
 * What the servers of one game know together: who is present where, and who did something a moment ago. A lone server
 * keeps it to itself.
 */
export interface Memoria {
  /** Enters the account in a list, held by one connection. */
  poe(lista: string, conta: string, conexao: string, registro: object | null): Promise<void>;
  /** Takes it out, unless another connection holds it by now; null: whoever holds it. */
  tira(lista: string, conta: string, conexao: string | null): Promise<boolean>;
  le(lista: string): Promise<Record<string, object | null>>;
  /** Enters the account in the first of the lists `nome` 1, 2, 3… with room left, and answers its number. */
  encaixa(nome: string, vagas: number, conta: string, conexao: string): Promise<number>;
  /** True for the first who asks within `ms`. */
  toma(chave: string, ms: number): Promise<boolean>;
  /** Nobody gets `chave` for `ms`. */
  trava(chave: string, ms: number): Promise<void>;
  /** To the other servers that listen. May be lost. */
  publica(assunto: string, dados: unknown): void;
  assina(assunto: string, ouve: (dados: unknown) => void): void;
  cancela(assunto: string): void;
  /** Entries that a server left behind when it died have been taken out. */
  aoSumir(fn: (lista: string, conta: string) => void): void;
  /** The lists were lost: everybody here has to be entered again. */
  aoEsquecer(fn: () => void): void;
  fecha(): Promise<void>;
}

interface Entrada {
  conexao: string;
  registro: object | null;
}

export const MAX_LISTAS = 999;

export function memoriaLocal(): Memoria {
  const listas = new Map<string, Map<string, Entrada>>();
  const marcas = new Map<string, number>();

  const poe = (lista: string, conta: string, entrada: Entrada) => {
    const l = listas.get(lista) ?? new Map<string, Entrada>();
    listas.set(lista, l.set(conta, entrada));
  };
  const trava = (chave: string, ms: number) => {
    const agora = Date.now();
    if (marcas.size > 10_000) for (const [k, ate] of marcas) if (ate <= agora) marcas.delete(k);
    marcas.set(chave, agora + ms);
  };

  return {
    poe: async (lista, conta, conexao, registro) => poe(lista, conta, { conexao, registro }),
    async tira(lista, conta, conexao) {
      const l = listas.get(lista);
      const e = l?.get(conta);
      if (!l || !e || (conexao && e.conexao !== conexao)) return false;
      l.delete(conta);
      if (!l.size) listas.delete(lista);
      return true;
    },
    le: async (lista) => Object.fromEntries([...(listas.get(lista) ?? [])].map(([conta, e]) => [conta, e.registro])),
    async encaixa(nome, vagas, conta, conexao) {
      let n = 1;
      while (n < MAX_LISTAS && (listas.get(nome + n)?.size ?? 0) >= vagas) n++;
      poe(nome + n, conta, { conexao, registro: null });
      return n;
    },
    async toma(chave, ms) {
      if ((marcas.get(chave) ?? 0) > Date.now()) return false;
      trava(chave, ms);
      return true;
    },
    trava: async (chave, ms) => trava(chave, ms),
    publica: () => {},
    assina: () => {},
    cancela: () => {},
    aoSumir: () => {},
    aoEsquecer: () => {},
    fecha: async () => {},
  };
}
