/** Rewarded ads of the phone app; each promise may fail or never settle. */
export interface ServicoDeAnuncios {
  inicia(teste: boolean): Promise<unknown>;
  ouve(evento: "recompensa" | "fechou" | "naoMostrou" | "naoCarregou", fn: () => void): Promise<{ remove(): unknown }>;
  /** Loads an ad of that unit. */
  prepara(unidade: string, teste: boolean): Promise<unknown>;
  mostra(): Promise<unknown>;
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
    /** "voltar" is the back button; "ativo" comes with the new flag. */
    ouve(evento: "voltar" | "pausa" | "retorno", fn: () => void): void;
    ouve(evento: "ativo", fn: (ativo: boolean) => void): void;
  };
  orientacao?: { travaDeitada(): Promise<void> };
  barrasDoSistema?: { esconde(): Promise<void> };
  barraDeStatus?: { esconde(): Promise<void> };
  abertura?: { esconde(): Promise<void> };
  vibracao?: { impacto(forca: "leve" | "medio" | "forte"): Promise<void> };
  telaAcesa?: { liga(): Promise<void>; desliga(): Promise<void> };
  navegador?: { abre(endereco: string): Promise<void> };
  anuncios?: ServicoDeAnuncios;
}
