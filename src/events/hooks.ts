import type { AjusteRival } from "../rules";
import type { ArteDoCarro } from "../catalogue";
import type { Contexto, Tela } from "../platform/canvas/canvas";
import type { OpcoesCorridaAuto, Passada } from "../sim";
import type { Build, Corrida, Race, Tune } from "../core/records";
import type { ItemQuadro } from "../save";
import type { RivalNaCena } from "../race";
import type { EncomendaHistoria } from "./story-tables/client-cars";

/** What other rooms ask of `events`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    tabelaFaixasCat?(): HTMLElement;
    /** The code of a class in its colours; null for none. */
    chipCategoria?(cat: { cod: string } | string | null | undefined): HTMLElement | null;
    /** The class that a part would move the car into, as a chip; null when it stays. */
    chipCatDepois?(
      unidade: string,
      b: Build,
      t: Tune,
      cat: string,
      id: string,
      plano?: { erro: string | null; passos: readonly { cat: string; id: string }[] } | null,
    ): HTMLElement | null;
    /** The class in the workshop's car sheet; tells of a change since it was shown last. */
    fichaCategoria?(unidade: string, b: Build, t: Tune): HTMLElement | null;
    /** Class code on the car's window; "" for none. */
    catDoSprite?(unidade: string, b: Build): string;
    /** Works that out in parts; null when it is known. */
    preparaCatDoSprite?(unidade: string, b: Build): Generator<void> | null;
    /** Paints the class sticker into a body sprite. */
    adesivoCategoria?(c: Tela, g: Contexto, m: Uint8ClampedArray, meta: ArteDoCarro, unidade: string, b: Build): void;
    /** Centre of the class sticker, art pixels; null while the car's art isn't loaded. */
    posAdesivoCat?(unidade: string, meta?: ArteDoCarro): { x: number; y: number } | null;
    /** Gives the ticket's rival a time to aim at, by the level. */
    ajustaRivalDificuldade?(c: Corrida): Generator<void>;
    /** The rival's run of a rolling start; writes the rolling speed into the ticket. */
    rolagemRival?(
      r: NonNullable<Corrida["rival"]>,
      c: Corrida,
      o: OpcoesCorridaAuto,
    ): Generator<void, { run: Passada; rt: number; aj: AjusteRival | null; base: number | null }>;
    /** From the lobby into a rolling start. */
    irRolando?(): void;
    /** Its tip, by the horns heard so far. */
    textoRolando?(R: Race): string;
    /** Starts the rolling phase of a race, and its step. */
    iniciarRolando?(R: Race): void;
    tickRolando?(dt: number): void;
    /** The rival of a rolling start: its place in m and how its car is drawn. */
    posRivalRolando?(R: Race): RivalNaCena;
    /** Draws the horn lamps of a rolling start. */
    buzinasHud?(g: Contexto, R: Race, lugar: (largura: number) => { x: number; y: number }): number | null;
    /** Keeps a time that beats the record of the car's class at a place; true when it did. */
    recordeCategoria?(unidade: string, local: string, et: number, b: Build, t: Tune): boolean;
    /** Books a run of a national series stage. */
    etapaPassada?(
      c: Corrida,
      r: {
        venceu: boolean;
        rt: number | null;
        et: number | null;
        total: number | null;
        foul: boolean;
        broke: string | null;
        /** The inspection after the run took it out. */
        segDq: boolean;
      },
    ): void;
    /** Books a challenge of the street list. */
    listaResultado?(c: Corrida, venceu: boolean): void;
    /** The championship that opens on a game day, if the current car may enter it. */
    campeonatoQueAbre?(dia: number): string | undefined;
    /** The daily board, and the window of a national series stage. */
    renderQuadro?(onde: HTMLElement): void;
    renderEtapa?(onde: HTMLElement): void;
    /** Race class of the series stage under way; null for none. */
    etapaCat?(): string | null;
    /** Free practice at the track, and the one over the quarter mile. */
    entrarTreino?(): void;
    entrarTreino402?(): void;
    /** Puts a customer's car on the bench; `gerada`: the daily board offered it. */
    aceitarEnc?(chave: string, e: EncomendaHistoria | ItemQuadro, gerada: boolean): void;
    /** Hands the finished customer's car over, and gives it back as it is. */
    entregarEnc?(): void;
    desistirEnc?(): void;
    /** The choice between the player's car and the customer's; null without a job. */
    blocoBancada?(): HTMLElement | null;
    /** Goes to the customer's car on the bench. */
    irBancada?(): void;
  }
}
