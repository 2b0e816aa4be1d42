export interface OpcoesDoComputador {
  sistema: string;
  info(): Promise<unknown>;
  definirGpu(liga: boolean): Promise<boolean>;
  definirDiscord(liga: boolean): Promise<boolean>;
  reiniciar(): void;
  abrirPasta(): void;
}

export type Sistema = "android" | "ios" | "desktop" | "web";

/** The one door to the host: phone app, desktop shell or browser. Nothing here ever throws. */
export interface PlataformaDoJogo {
  /** Resolves with the promise's value, or with nothing when it fails or takes longer than `ms`. */
  prazo<T>(p: T | PromiseLike<T>, ms: number): Promise<T | undefined>;
  readonly nativo: boolean;
  readonly so: Sistema;
  readonly desktop: boolean;
  /** "neste aparelho", "neste computador" or "neste navegador". */
  readonly ondeSalva: string;
  readonly pc: OpcoesDoComputador | null;
  iniciar(): Promise<void>;
  escondeBarras(): Promise<void>;
  /** Mirrors one key of the local store into the phone's own; null removes it. */
  espelha(k: string, v: string | null): void;
  vibra(tipo?: "leve" | "forte" | "medio"): void;
  telaAcesa(liga: boolean): Promise<void>;
  online(): boolean;
  /** True when offline, after telling the player that `oQue` needs the network. */
  semInternet(oQue: string): boolean;
  guardaSome(): boolean;
  avisoGuardaSome(): void;
  siteJogar(): string;
  abrirLink(url: string): void;
  /** The back action, installed by the shell. */
  voltar: (() => void) | null;
}

export const Plataforma: PlataformaDoJogo = {
  prazo: async (p) => p,
  nativo: false,
  so: "web",
  desktop: false,
  ondeSalva: "neste navegador",
  pc: null,
  iniciar: async () => {},
  escondeBarras: async () => {},
  espelha() {},
  vibra() {},
  telaAcesa: async () => {},
  online: () => true,
  semInternet: () => false,
  guardaSome: () => false,
  avisoGuardaSome() {},
  siteJogar: () => "",
  abrirLink() {},
  voltar: null,
};
