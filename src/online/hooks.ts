import type { Chama, MensagemDeCaixa } from "../contract";
import type { Sim } from "../sim";
import type { Race } from "../core/records";

type SemRemetente = Omit<MensagemDeCaixa, "de">;

/** The part of the server's client that rooms below this one call. It throws what went wrong. */
export interface ClienteNuvem {
  readonly chama: Chama;
}

/** What other rooms ask of `online`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The cloud client. */
    Nuvem?: {
      iniciar?(): void;
      /** Sends what is waiting. */
      descarregar?(): Promise<boolean>;
      /** The active profile's game is about to be opened. */
      abriu?(): void;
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
    Online?: {
      /** Opens the Online window, on a tab or where it was. */
      abrir?(aba?: string): void;
      /** Draws the window as a screen of its own, from the title. */
      renderTitulo?(): void;
      /** The server no longer counts the player as online. */
      sairOnline?(): Promise<void>;
      /** Offers a record run to the ranking, which checks it itself. */
      recorde?(R: Race, s: Sim, rt: number | null): void;
      /** Sends a message to another driver's inbox; false when it didn't get there. */
      mandarPara?(conta: string, m: SemRemetente): Promise<"ok" | "erro" | "limite">;
      /** The account's scoreboard of races is out of date. */
      placarVelho?(): void;
    };
    /** The online championships: their page in the championships' window, and the account's trophies. */
    CampOnline?: {
      vista(): HTMLElement;
      /** Null while nobody is signed in. */
      trofeus(): HTMLElement | null;
    };
    /** Tags of the drivers' teams. */
    Equipes?: {
      /** The chip before a name; nothing for who has no team. */
      tagDe(conta: string, classe?: string): HTMLElement | null;
      comSigla(conta: string, apelido: string): string;
      /** Remembers a team that came along with a driver; anything else stands for none. */
      guarda(conta: string, equipe: unknown): void;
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
      /** The account hasn't been let in yet: its games stay where they are. */
      esperaNuvem?(): boolean;
    };
    /** Walks into the club building. */
    irAoClube?(): void;
  }
}
