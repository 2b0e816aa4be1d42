import type { Tela } from "../platform/canvas/canvas";
import type { Build, Save } from "../core/records";

export interface EstadoCorrida {
  fase: string;
  /** The pit box is open. */
  box: boolean;
  /** A free drive. */
  livre: boolean;
  /** The result banner waits to be opened. */
  faixa: boolean;
  /** There is a result to show. */
  resultado: boolean;
}

/** What other rooms ask of `race`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Wear of one full run: tyres in % by compound. */
    DESGASTE?: { pneu: Readonly<Record<string, number>> };
    /** What the shell needs to know of the race being run; null outside races. */
    estadoCorrida?(): EstadoCorrida | null;
    /** Advances and draws the race by one frame; `quadro` is the real time that the frame covers, in ms. */
    tickCorrida?(dt: number, quadro: { ini: number; fim: number }): void;
    renderCorridaUI?(): void;
    /** The engine of the player's car in the race; null outside races. */
    motorDaCorrida?(): { vtec?: { rpm: number } | null } | null;
    /** Leaves free drive. */
    sairLivre?(): void;
    /** Closes the pit box. */
    fecharBox?(): void;
    /** Gives the race up, after asking where the race demands it. */
    desistir?(): void;
    /** Ends the race on the screen without a result; its stake goes back. */
    interrompeCorrida?(): void;
    /** Gives back the stake of a race that a loaded game never ran. */
    devolveDaMesa?(s: Save): void;
    /** Sheet of oil runs over a body sprite, 0..1 full. */
    oleoNaLata?(unidade: string, b: Build, corpo: Tela, quanto: number): Tela;
    /** Takes a car of the garage for a drive; `onde` is the window to come back to. */
    botaoLivre?(car?: string, onde?: string): HTMLElement;
  }
}
