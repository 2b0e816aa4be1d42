import type { MotivoDesligado, SituacaoOta } from "./status";

/** How new versions reach the host that runs the game: phone app, desktop shell or browser. */
export interface CaminhoDaAtualizacao {
  readonly plataforma: "pc" | "ios" | "android" | "web";
  /** Why this host's build doesn't update itself; null when it does. */
  motivoDesligado(): MotivoDesligado | null;
  /** Holds the start back while another version may still take over; soon settled. */
  antesDeAbrir(): Promise<void>;
  /** Null keeps the status. A failure ends the search. */
  procura(manual: boolean): Promise<SituacaoOta | null>;
  /** The title was reached; the status that follows, if any. */
  chegou(): Promise<SituacaoOta | null>;
  /** The game failed before its title. */
  falhou(motivo: string): void;
  /** Opens the ready version. */
  troca(): void;
}

/** What a path may do to the status. */
export interface QuadroDaAtualizacao {
  readonly situacao: SituacaoOta;
  muda(s: SituacaoOta): void;
}
