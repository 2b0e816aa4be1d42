import type { CorteSom } from "../sim";
import type { Troca, ContextoCarb, CanalLog } from "../race";

/** A car that lends itself to the pages of its module in the dashboard. */
export interface HospedeModulo extends Pick<ContextoCarb, "id" | "s" | "b" | "t" | "E" | "ligado" | "layQ"> {
  /** 0 is neutral. */
  readonly marcha: number | "R";
  /** Without these, the manual dyno's own are meant. */
  livre?: boolean;
  aviso?(texto: string, tipo?: string): void;
  aposAjuste?(host: HospedeModulo): void;
  vivo?(): boolean;
}

/** A log with its gear changes. */
export interface LogDatalog {
  nome: string;
  log: readonly object[];
  trocas: readonly Pick<Troca, "t" | "baixo">[];
}

/** What a datalog chart is drawn from. */
export interface OpcoesDatalog {
  titulo?: string;
  resumo?: string;
  /** What a screen reader calls the chart. */
  aria?: string;
  /** Samples: `t` in s, `rpm`, `g` (1 = first gear, 0 = neutral) and one field a channel. */
  log: readonly object[];
  trocas?: readonly Pick<Troca, "t" | "baixo">[];
  /** What the log is called beside the one that it is compared with. */
  nomeA?: string;
  comp?: LogDatalog | null;
  /** Over engine speed instead of time. */
  eixo?: "t" | "rpm";
  /** Canvas pixels. */
  w?: number;
  h?: number;
  canais: readonly CanalLog[];
  /** Channels that are shown: the legend's ticks write into it. */
  on: Record<string, boolean>;
}

/** The engine on the dyno, as the live bay shows it. */
export interface MotorNoDino {
  /** 0 while the dyno is idle. */
  rpm: number;
  /** Load 0..1, boost in bar, blow-off valve above 0 when open. */
  carga: number;
  boost: number;
  bov: number;
  /** How a cut of the ignition sounds; 0 without one. */
  corte: CorteSom;
  /** Rev limit. */
  lim: number;
  /** Manual mode: is the engine on, does its coolant boil; null in automatic mode. */
  manual: { ligado: boolean; fervendo: boolean } | null;
}

/** What other rooms ask of `dyno`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The engine of the car on the manual dyno; null when the session is closed. */
    motorDoDino?(): { vtec?: { rpm: number } | null } | null;
    /** The pull report is shown: its close button, or null. */
    fechaRelatorioDino?(): HTMLElement | null;
    /** Closes the pull report without a redraw. */
    largaRelatorioDino?(): void;
    /** The main jet that the car on the bench asks for and the jet box lacks; null when there is none. */
    gicleurQueFalta?(): number | null;
    /** A pull runs, or the car is driven on the roller. */
    puxando?(): boolean;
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

    // ── the engine-module editor as a dialog of its own ──
    /** Opens it, growing from a rectangle; an open one stays as it is. */
    abreModuloExp?(de: DOMRect | null, aoFechar: () => void, o?: { semAnimacao?: boolean }): HTMLElement;
    fechaModuloExp?(quieto?: boolean): void;
    /** Open and not closing. */
    moduloExpAberto?(): boolean;
    /** Moves the selected cell of the open map editor by one step; false without one. */
    mexeEcu?(passo: 1 | -1): boolean;
    /** The car on the rollers of the manual dyno; null while none is there. */
    carroNoRolo?(): HospedeModulo | null;
    /** Back to the normal screen of the module in the dashboard. */
    zeraModRolo?(): void;
    /** Jets, distributor and limiter of a carburettor engine, or null. */
    painelCarbDino?(c: ContextoCarb): (HTMLElement & { atualiza(): void }) | null;

    // ── datalog ──
    graficoDatalog?(o: OpcoesDatalog): HTMLElement;
    /** The fuel-pressure channel. */
    CANAL_P_COMB?: Pick<CanalLog, "k" | "nome" | "max" | "fmt">;
    renderDyno?(onde: HTMLElement): void;
    /** Live values of the dyno: angle of its rollers in rad, engine speed, 0 at rest. */
    dinoVivo?(): { giro: number; rpm: number };
    /** Live values of the engine on the dyno. */
    motorNoDino?(): MotorNoDino;
  }
}
