/** Values that differ between builds and distributions. The game only reads them; every section may be missing. */
export interface Configuracao {
  /** Always digits: compared field by field. */
  versao?: string;
  /** Shown after the version; empty in a build for everyone. */
  rotulo?: string;
  /** Closed beta: saves live under keys of their own. */
  beta?: boolean;
  /** With `beta`: anyone may enter, with or without an account. */
  betaAberta?: boolean;
  /** Only `false` selects the fictional car names. */
  nomesReais?: boolean;
  comunidade?: { discord?: string };
  /** Invitation to a beta on the title screen. */
  beta19?: { jogar: string; baixar: string } | null;
  apoio?: {
    jogar?: string;
    site?: string;
    lojaWeb?: string;
    /** The app's page in Google's store. */
    googlePlay?: string;
    marcasPista?: MarcaDePista[];
    /** Shown in the credits: names, or records of `nome` and `plano`. */
    apoiadores?: readonly unknown[];
    /** Address of the service that knows more of them. */
    api?: string;
  };
  /** `chave` is the publishable client key; `site` the one address to which logins at other services return. */
  backend?: { url: string; chave: string; email?: boolean; recuperar?: boolean; site?: string } | null;
  rua?: { repetidor?: string };
  anuncioApp?: {
    android?: { appId: string; recompensa: string };
    ios?: { appId: string; recompensa: string };
    teste?: boolean;
  };
  /** The game's id at the web ad network. */
  anuncioWeb?: string | null;
  /** `scriptWeb`: address of that network's script; `simuladoSemRede`: a countdown stands in for missing ads. */
  anuncios?: { simuladoSemRede?: boolean; h5Teste?: boolean; scriptWeb?: string };
  /** `distribuicao`: a store id or "auto"; `onde` "lojaweb" marks the package of the web game store. */
  loja?: { distribuicao?: string; onde?: string; nomeLojaWeb?: string };
  ota?: {
    ligado?: boolean;
    noGooglePlay?: boolean;
    url?: string;
    chavePublica?: string;
    nativoMinimo?: string;
    nativoMinimoApk?: string;
    prazoTitulo?: number;
  };
}

/** A board beside the track, besides the invented brands that every venue has. */
export interface MarcaDePista {
  txt: string;
  fundo: string;
  cor: string;
  icone?: string;
}

/** What a build sets differently, written in by `tools/build-settings.ts`. */
declare const __RQ_AJUSTES__: Configuracao;

const ehSecao = (v: unknown): v is object => typeof v === "object" && v !== null && !Array.isArray(v);

/** The settings replace single values: a section keeps what they don't name. */
export function comAjustes(c: Configuracao, ajustes: Configuracao): Configuracao {
  const junta = ([nome, v]: [string, unknown]): [string, unknown] => {
    const antes = c[nome as keyof Configuracao];
    return [nome, ehSecao(antes) && ehSecao(v) ? { ...antes, ...v } : v];
  };
  return { ...c, ...Object.fromEntries(Object.entries(ajustes).map(junta)) };
}

const PADRAO: Configuracao = {
  versao: "2.0.0",
  rotulo: "Beta",
  beta: false,
  betaAberta: false,
  nomesReais: false,
  comunidade: { discord: "" },
  beta19: null,
  apoio: { jogar: "", site: "", lojaWeb: "", marcasPista: [] },
  backend: null,
  rua: { repetidor: "" },
  anuncioApp: { teste: false },
  anuncioWeb: null,
  anuncios: { simuladoSemRede: false, h5Teste: false },
  loja: { distribuicao: "apk", nomeLojaWeb: "portal de jogos" },
  ota: {
    ligado: true,
    noGooglePlay: true,
    url: "",
    chavePublica: "",
    nativoMinimo: "1.8.0",
    nativoMinimoApk: "1.8.4",
    // Start-up may lawfully take 28 s before the scripts' own loading time.
    prazoTitulo: 60_000,
  },
};

export const RQ_CONFIG = comAjustes(PADRAO, typeof __RQ_AJUSTES__ === "undefined" ? {} : __RQ_AJUSTES__);

export const rotuloDaVersao = (c: Configuracao): string => "v" + (c.versao ?? "?") + (c.rotulo ? " " + c.rotulo : "");

/** The version as the player sees it. */
export const VERSAO = rotuloDaVersao(RQ_CONFIG);
