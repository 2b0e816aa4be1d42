import type { OpcoesDaCena } from "./stage/stage";
import type { ItemFila, LinhaCena } from "../characters";
import type { Tela } from "../platform/canvas/canvas";
import type { Build, Corrida } from "../core/records";
import type { EventoHistoria } from "../events";
import type { ObjetivoMissao } from "../rules";
import type { CaminhoDoNivel } from "./missions/garage-level";
import type { DadosDeProgresso, TipoDeProgresso } from "./missions/progress-events";

type Rival = NonNullable<Corrida["rival"]>;

/** What other rooms ask of `story`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The word for the player's gender. */
    oa?(ele: string, ela: string): string;
    /** The night avenue behind the title screens. */
    drawTitulo?(dt: number): void;
    /** Draws the scene being played; `t` in seconds. Nothing outside scenes. */
    desenhaCenaAtual?(t: number): void;
    renderCenaUI?(): void;
    chuvaNaTela?(intensidade: number, dt: number): void;
    /** Opens a mission; silently, its opening scene isn't queued. */
    ativarMissao?(id: string, silencio?: boolean): void;
    /** Puts a scene made on the spot at the end of the queue. */
    enfileiraCena?(linhas: readonly LinhaCena[]): void;
    /** Another game was loaded: scenes that wait belong to the old one. */
    esqueceCenas?(): void;
    /** Tells the open missions what the player just did. */
    progresso?<T extends TipoDeProgresso>(tipo: T, dados: DadosDeProgresso[T]): void;
    /** Copies a cast member's looks into a build. */
    olharZardel?(char: string, b: Build): void;
    /** Scenes waiting to be played, the next one first: keys, or scenes made on the spot. */
    fila?: ItemFila[];
    /** Plays the waiting scenes, then goes on. */
    tocarFila?(depois?: () => void): void;
    /** Starts the opening sequence, which ends in the game. */
    comecarAbertura?(): void;
    /** Starts an interrupted opening again; false when none is under way. */
    retomarAbertura?(): boolean;
    /** Takes the hub's place while the opening runs; true when it did. */
    semHubNaAbertura?(): boolean;
    /** The missions under way. */
    ativas?(): readonly { id: string; titulo?: string; obj: readonly ObjetivoMissao[] }[];
    /** How the garage reaches a level, in a sentence, and the way to the missions; null for one that it has. */
    caminhoDoNivel?(nivel: number): CaminhoDoNivel | null;
    /** The one that leads the story on, or null. */
    missaoPrincipal?(): { id: string; obj: readonly ObjetivoMissao[] } | null;

    // ── scenes ──
    /** Draws a sticker of the rival team on a canvas of its own, at the size that the sticker table gives. */
    telaAdesivoZardel?(id: string): Tela;
    /** Name of a member of the rival team; null for everybody else. */
    nomeZardel?(id: string): string | null;

    // ── races ──
    /** Takes over a story race that has a format of its own, or a scene still to be played; true when it did. */
    entrarEventoHist?(id: string): boolean;
    /** The rival of a story race with a target time, for that ticket. */
    rivalHist?(ev: EventoHistoria, c: Corrida): Rival;
    /** A story time over 201 m as this rival runs it on that ticket, s. */
    etAlvoHist?(r: Rival, c: Corrida, alvo: number): number;

    // ── the event board ──
    /** The card of the rival team's ladder, and whether the board shows it. */
    cartaoZardel?(): HTMLElement | null;
    zardelNoQuadro?(): boolean;
    /** Prepares that card in parts. */
    carrosParaZardel?(): Generator<void>;
    /** Enters a night of eight drivers that the story leads to. */
    entrarElimHist?(id: string): void;
    /** Tells a driver on the podium of the wrong class which one the mission asks for. */
    avisoPodioFora?(cat: string, pos: number): void;
    /** What an open mission wants from a stage of the national series in this class. */
    pedePodio?(cat: string): ObjetivoMissao | undefined;
    /** Draws a place, or the backdrop of a scene. */
    desenharCena?(cena: string, o?: OpcoesDaCena): void;
  }
}
