/** What other rooms ask of `dyno`. Optional: without it the caller goes on with its default. */
export interface GanchosDyno {
  /** The engine of the car on the manual dyno; null when the session is closed. */
  motorDoDino?(): { vtec?: { rpm: number } | null } | null;
  /** The pull report is shown: its close button, or null. */
  fechaRelatorioDino?(): HTMLElement | null;
  /** Closes the pull report without a redraw. */
  largaRelatorioDino?(): void;
  /** Ends a running automatic pull and puts its needles at rest. */
  paraDino?(): void;
  /** Forgets the reference maps of the engine-module editor. */
  ecuRefZera?(): void;
  /** Redraws the module editor when it is open as its own view; true when it did. */
  refazModuloExp?(): boolean;
  /** Lets go of the touch clutch and brake of a running manual dyno. */
  soltaPedaisDino?(): void;
  /** Draws the engine-module editor into an element. */
  renderModulo?(onde: HTMLElement): void;
}
