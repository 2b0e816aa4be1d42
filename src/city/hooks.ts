import type { Contexto } from "../platform/canvas/canvas";
import type { Build, Save } from "../core/records";
import type { Missao } from "../rules/mission-record";
import type { PassoGuia } from "./hub/step";

/** What other rooms ask of `city`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The hub's current place. */
    local?(): string;
    desenhaLugar?(lugar: string, t: number): void;
    /** The day's rain in front of an outdoor place. */
    chuvaNoLugar?(lugar: string, dt: number): void;
    renderHub?(): void;
    /** From the title into the loaded game. */
    entrarJogo?(): void;
    /** Paints the garage, for whoever is likely to go there next. */
    aqueceGaragem?(numero: number, nivel?: number, dia?: number): void;
    menuJogo?(): void;
    /** Drops the cached base layer of the city map. */
    invalidaMapa?(): void;
    /** A place's art for the current screen width, painted once per width. */
    arteDoLugar?(lugar: "posto" | "desmanche", largura: number): CanvasImageSource | null;
    /** Live details over that art; `ox` centres the 640 px composition. */
    piscaLampadaPosto?(g: Contexto, ox: number): void;
    vivoDesmancheHub?(g: Contexto, ox: number): void;
    /** Refreshes the hub's day and cash. */
    atualizaHud?(): void;
    /** Hub objects that an older save counts as used. */
    usoObjDoSave?(s: Save): Record<string, 1>;
    /** The day's trip with the current car: it wears the tyres on the road, or the car is towed. */
    viagemDoDia?(destino: "pista", o: { aula: boolean }): unknown;
    /** The build has a tow hitch. */
    temEngate?(b: Build): boolean;
    /** Why a car takes no tow hitch, or null. */
    motivoSemEngate?(unidade: string, b: Build): string | null;
    /** Hitch and trailer of a car, in the garage. */
    painelReboque?(unidade: string): HTMLElement | null;
    /** What the car takes along on its trailer. */
    cargaPasseio?(unidade: string): { id: string; kg: number } | null;

    // ── what the city itself still gets ──
    renderMissoes?(onde: HTMLElement): void;
    renderGaleria?(onde: HTMLElement): void;
    /** Missions that the player hasn't looked at. */
    missoesNovas?(): readonly unknown[];
    /** The next thing to do, the way there, and the object of this place that leads to it. */
    proximoPasso?(): PassoGuia;
    preparaPasso?(espera: () => boolean): void;
    irAoPasso?(pp: PassoGuia): void;
    /** Goes to where a mission is done. */
    irAMissao?(m: Missao): void;
    alvoGuia?(pp: PassoGuia | null | undefined): string | null;
    /** What whoever goes to sleep would miss; "" for nothing. */
    avisoDaProva?(): string;
  }
}
