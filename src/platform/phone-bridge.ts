/** Rewarded ads of the phone app; each promise may fail or never settle. */
export interface ServicoDeAnuncios {
  inicia(teste: boolean): Promise<unknown>;
  ouve(evento: "recompensa" | "fechou" | "naoMostrou" | "naoCarregou", fn: () => void): Promise<{ remove(): unknown }>;
  /** Loads an ad of that unit. */
  prepara(unidade: string, teste: boolean): Promise<unknown>;
  mostra(): Promise<unknown>;
}

export interface PedidoDeRede {
  url: string;
  cabecalhos?: Record<string, string>;
  /** "json": an object or its text; "bytes": an ArrayBuffer or its Base64. */
  resposta: "json" | "bytes";
  prazoConexao: number;
  prazoLeitura: number;
}

/** The app's own data folder. Paths are relative to it; writing makes the folders of a path. */
export interface PastaDeDados {
  lista(pasta: string): Promise<{ nome: string; pasta: boolean }[]>;
  existe(caminho: string): Promise<boolean>;
  /** With everything in it. */
  apagaPasta(pasta: string): Promise<void>;
  apaga(arquivo: string): Promise<void>;
  grava(arquivo: string, base64: string): Promise<void>;
  renomeia(de: string, para: string): Promise<void>;
  /** Its full address, "file://…". */
  endereco(caminho: string): Promise<string>;
  /** Downloads into a file; the answer may name the file's path on the device. */
  baixa?(url: string, arquivo: string, anda: (bytes: number, total: number) => void): Promise<{ caminho?: string }>;
  /** The address under which the page may read a path on the device. */
  paraPagina(caminho: string): string;
}

/** Which folder the web view shows. Serving another one opens the page anew from there. */
export interface ServidorDePaginas {
  /** Path on the device of the folder being served. */
  pasta(): Promise<string>;
  serve(pasta: string): Promise<void>;
  /** The files that came with the app. */
  serveEmbutida(): Promise<void>;
  /** The served folder opens from now on. Forgotten when the app itself is updated, or its new files never show. */
  mantem(): Promise<void>;
}

/**
 * The phone app puts one object on the page, `rqCelular`. Each facility may be missing, each call may fail or never
 * answer: callers guard both.
 */
export interface PonteCelular {
  /** False when the same page runs in a plain browser. */
  nativo(): boolean;
  sistema(): "android" | "ios" | "web";
  /** Storage that survives a cleared web view. */
  preferencias?: {
    chaves(): Promise<string[]>;
    le(chave: string): Promise<string | null>;
    grava(chave: string, texto: string): Promise<void>;
    apaga(chave: string): Promise<void>;
  };
  arquivos?: {
    /** Writes a text file and lets the player keep or share it; fails when he gives up. */
    entrega(nome: string, texto: string): Promise<void>;
    /** Writes a file, given as Base64, into the documents folder and makes the folders of its path. */
    guarda?(caminho: string, base64: string): Promise<void>;
  };
  app?: {
    /** Version of the installed app, "A.B.C". */
    versao?(): Promise<string>;
    /** "voltar" is the back button; "ativo" comes with the new flag. */
    ouve(evento: "voltar" | "pausa" | "retorno", fn: () => void): void;
    ouve(evento: "ativo", fn: (ativo: boolean) => void): void;
  };
  /** Requests that no rule of the web view holds back. */
  rede?: {
    busca(pedido: PedidoDeRede): Promise<{ status: number; dados: unknown }>;
  };
  dados?: PastaDeDados;
  paginas?: ServidorDePaginas;
  orientacao?: { travaDeitada(): Promise<void> };
  barrasDoSistema?: { esconde(): Promise<void> };
  barraDeStatus?: { esconde(): Promise<void> };
  abertura?: { esconde(): Promise<void> };
  vibracao?: { impacto(forca: "leve" | "medio" | "forte"): Promise<void> };
  telaAcesa?: { liga(): Promise<void>; desliga(): Promise<void> };
  navegador?: { abre(endereco: string): Promise<void> };
  anuncios?: ServicoDeAnuncios;
}
