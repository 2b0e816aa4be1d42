/** What the desktop shell tells of the computer. */
export interface InfoDoComputador {
  /** Graphics card in use now, and from the next start. */
  gpu?: boolean;
  gpuProxima?: boolean;
  /** Switched off at launch by "--sem-gpu" or RONQUEL_SEM_GPU=1. */
  gpuForcada?: boolean;
  /** Switched off by the shell after a graphics failure; `avisarGpu` asks for one notice. */
  gpuAuto?: boolean;
  avisarGpu?: boolean;
  /** Rich presence; absent when the shell has none. */
  discord?: boolean;
  discordConectado?: boolean;
  /** The data folder. */
  pasta?: string;
}

export interface PresencaNoChat {
  detalhe: string;
  estado: string;
  /** Milliseconds since 1970. */
  desde: number;
  versao: string;
  convite: string;
}

/**
 * The desktop shell puts one object on the page, `rqDesktop`; its presence makes this a desktop game. Each member may
 * be missing and each call may fail.
 */
export interface PonteDesktop {
  plataforma?: string;
  info?(): InfoDoComputador | Promise<InfoDoComputador>;
  definirGpu?(liga: boolean): boolean | Promise<boolean>;
  definirDiscord?(liga: boolean): boolean | Promise<boolean>;
  reiniciar?(): void;
  abrirPasta?(): void;
  abrirLink?(endereco: string): void;
  telaCheia?(liga: boolean): void;
  aoMudarTelaCheia?(fn: (cheia: boolean) => void): void;
  estaCheia?(): Promise<boolean>;
  discord?(presenca: PresencaNoChat): void;
  /** Updates of the game's files, run by the shell. */
  ota?: {
    ligado?: boolean;
    procurar?(aPedido: boolean): unknown;
    /** The running version opened well. */
    confirmar?(versao: string): void;
    estado?(): unknown;
    aoMudar?(fn: (situacao: unknown) => void): void;
    /** The opening failed before the title: the shell may go back a version. */
    falhou?(motivo: string): void;
  };
}
