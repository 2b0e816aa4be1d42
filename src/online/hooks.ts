import type { Sim } from "../sim";
import type { Race } from "../core/records";

/** The part of the service's client that other rooms call. */
export interface ClienteNuvem {
  /** Rows of a table, as far as the signed-in account may read them. */
  from(tabela: string): {
    select(colunas: string): {
      order(
        coluna: string,
        o: { ascending: boolean },
      ): PromiseLike<{ data: unknown; error: { message: string } | null }>;
    };
  };
  rpc(nome: string, args: object): PromiseLike<{ data: unknown; error: { message: string } | null }>;
}

/** What other rooms ask of `online`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The cloud client. */
    Nuvem?: {
      iniciar?(): void;
      /** Sends what is waiting. */
      descarregar?(): void;
      /** Marks the active profile as changed. */
      agendar?(): void;
      /** The account's box in the profiles window. */
      painel?(): HTMLElement;
      /** The signed-in player. */
      readonly usuario?: { readonly id: string } | null;
      /** The service's client while connected. */
      readonly sb?: ClienteNuvem | null;
      /** Hears of every change of account and state; the result ends it. */
      ouvir?(fn: () => void): () => void;
      /** Uploads what has changed at once; false when signed out or failed. */
      salvarJa?(): Promise<boolean>;
      /** This build knows an online service. */
      ligado?(): boolean;
      /** The service's client; null without a network. */
      conectar?(): Promise<ClienteNuvem | null>;
      /** What an error means, for the player. */
      msgErro?(e: unknown): string;
    };
    /** The online area opened from the title. */
    renderOnline?(): void;
    Online?: {
      /** Opens the online area. */
      abrir?(aba?: string): void;
      /** Offers a record run to the ranking, which checks it itself. */
      recorde?(R: Race, s: Sim, rt: number | null): void;
      /** Its hub window. */
      render?(onde: HTMLElement): void;
    };
    /** The online championships: their page in the championships' window, and the account's trophies. */
    CampOnline?: {
      vista(): HTMLElement;
      /** Null while nobody is signed in. */
      trofeus(): HTMLElement | null;
    };
    Chat?: {
      desligar?(): void;
      /** How many drivers are muted on this device. */
      silenciados?(): number;
      desfazerSilencio?(): void;
    };
    /** What the desktop's chat service shows of the game. */
    PresencaDiscord?: {
      reenviar?(): void;
    };
    Beta?: {
      /** The closed beta drew its gate in place of the title's menu. */
      noTitulo?(): boolean;
    };
    /** Invitation to the community; "" without one. */
    linkDiscord?(): string;
    /** Walks into the club building. */
    irAoClube?(): void;
  }
}
