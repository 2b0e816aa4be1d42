import type { Build } from "../records";

/** What other rooms ask of `story`. Optional: without it the caller goes on with its default. */
export interface GanchosStory {
  /** The word for the player's gender. */
  oa?(ele: string, ela: string): string;
  /** The night avenue behind the title screens. */
  drawTitulo?(dt: number): void;
  /** Draws the scene being played; `t` in seconds. Nothing outside scenes. */
  desenhaCenaAtual?(t: number): void;
  renderCenaUI?(): void;
  /** Shows a caption over the scene; nothing removes it. */
  letreiroCena?(texto?: string | null): void;
  chuvaNaTela?(intensidade: number, dt: number): void;
  /** Opens a mission; silently, its opening scene isn't queued. */
  ativarMissao?(id: string, silencio?: boolean): void;
  /** Puts a scene made on the spot at the end of the queue. */
  enfileiraCena?(linhas: readonly object[]): void;
  /** Another game was loaded: scenes that wait belong to the old one. */
  esqueceCenas?(): void;
  /** Tells the open missions what the player just did. */
  progresso?(tipo: string, evento: object): void;
  /** Copies a cast member's looks into a build. */
  olharZardel?(char: string, b: Build): void;
  /** Scenes waiting to be played, the next one first: keys, or scenes made on the spot. */
  fila?: unknown[];
  /** Plays the waiting scenes, then goes on. */
  tocarFila?(depois?: () => void): void;
  /** Brings the story up to date when a game is entered: new act, new missions and their scenes. */
  novidadesHistoria?(): void;
  /** Starts the opening sequence, which ends in the game. */
  comecarAbertura?(): void;
  /** Starts an interrupted opening again; false when none is under way. */
  retomarAbertura?(): boolean;
  /** The missions under way. */
  ativas?(): readonly { id: string; obj: readonly { tipo: string }[] }[];
}
