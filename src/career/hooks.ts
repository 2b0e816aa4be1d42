import type { AjusteRival } from "../rules";
import type { ArEChao, Sim } from "../sim";
import type { Corrida, Race, Save } from "../core/records";
import type { ProvaDaAgenda } from "../story";
import type { Peca } from "../catalogue";
import type { modal } from "../shell";
import type { conquistaEvento } from "./achievements/achievements";
import type { AgendaDoGuia } from "./agenda/week";
import type { diarioEvento } from "./daily/challenges";

/** What other rooms ask of `career`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Phases of the circuit, by id "f1" to "f12"; stories may add more. */
    FASES?: readonly { id: string; nome: string; tipo?: string; insc?: number; missao?: string }[];
    /** The phase that the player has reached, the races won in one, and whether its boss is beaten. */
    faseAtual?(): { id: string; degraus?: readonly [de: number, ate: number] } | null;
    vitoriasFase?(fase: string): number;
    circFase?(fase: string): { chefe?: boolean };
    /** The weekly agenda: invitation points, and the competitions that it offers. */
    agendaSave?(): { convite?: number };
    /** This week's agenda: invitation points, and the competition that the player chose or still can. */
    gerarAgenda?(): AgendaDoGuia;
    COMPETICOES?: ProvaDaAgenda[];
    /** Books the result of a competition that the agenda offered, by offer id; its result lines. */
    agendaResultado?(oferta: string, venceu: boolean): string[];
    /** Adds the exclusive paints to the manifest. */
    aplicarExclusivos?(): void;
    /** Completes the weekly agenda of a save. */
    migrarAgenda?(s: Save): Save;
    /** Exclusive paints by paint id, with their price in diamonds; 0: not for sale. */
    PINTURAS_EXCL?: Readonly<Record<string, readonly [nome: string, cor: string, preco: number]>>;
    /** Buys one of them, or says why not. */
    comprarPintura?(tinta: string): void;
    /** Tests the achievements of one kind of event. */
    conquistaEvento?: typeof conquistaEvento;
    /** Scores what the player did against the challenges of a game day, today's without one. */
    diarioEvento?: typeof diarioEvento;
    /** Experience, by what earned it. */
    ganharXp?(pontos: number, fonte: string): void;
    /** How a rival drives today: factor on its target time, reaction in s, whether it errs and jumps the start. */
    ajusteRival?(r: NonNullable<Corrida["rival"]>): AjusteRival;
    /** The record run of the current car at a place. */
    fantasmaDe?(local: string): Race["fantasma"];
    /** Where a record run is at a time of it, m. */
    posFantasma?(f: NonNullable<Race["fantasma"]>, t: number): number;
    /** Keeps a record run as the ghost of the car at its place. */
    salvarFantasma?(R: Race, s: Sim, rt: number | null): void;
    /** Settles a career race, `folga` s ahead of the rival; its result lines. */
    circuitoResultado?(
      c: Corrida,
      r: { venceu: boolean; rt: number | null; et: number | null; folga: number },
    ): string[];
    /** Pays what a run of the game day `dia` earns besides its prize; its result lines. */
    bonusPassada?(
      c: Corrida,
      R: Race,
      s: Sim,
      venceu: boolean,
      rt: number | null,
      et: number | null,
      recorde: boolean,
      dia?: number,
    ): string[];
    /** Chance of beating a rival of the circuit, 0..1, and what it is called. */
    chanceVitoria?(r: NonNullable<Corrida["rival"]>, local: string, ar?: ArEChao | null, dist?: number): number;
    /** What that chance counts, in words. */
    contaDaChance?(r: NonNullable<Corrida["rival"]>, local: string, ar?: ArEChao | null, dist?: number): HTMLElement;
    rotuloChance?(chance: number): [rotulo: string, tom: "ok" | "al" | "pe"];
    /** The pass bought with diamonds runs. */
    vipAtivo?(): boolean;
    /** Balance of the diamond wallet. */
    diamantes?(): number;
    /** Gives diamonds; the player is told how many, and what for, unless `quieto`. */
    ganharDiamantes?(n: number, motivo?: string, quieto?: boolean): void;
    /** Spends diamonds; when they are short it says so, opens the diamond window and gives false. */
    gastarDiamantes?(n: number): boolean;
    /** Diamonds that release a part ahead of the garage level, and the dialog that does it. */
    diamantesLiberar?(peca: { preco: number }): number;
    liberarComDiamantes?(cat: string, peca: Pick<Peca, "id" | "nome" | "preco" | "nv">): void;
    /** Reais of repair that one diamond pays for. */
    DIA_CONSERTO?: number;
    /** Who waits in a race of the circuit; running it charges the fee. */
    entrarCircuito?(fase: string, slot: number | "chefe"): void;
    /** The car is too strong for the 201 m, and the notice that says so. */
    acimaDe201?(unidade: string): boolean;
    // ── the hub's top bar and windows ──
    botaoDiamantes?(): HTMLElement;
    blocoNivel?(): HTMLElement;
    botaoDesafios?(): HTMLElement;
    /** The weekly agenda is open. */
    agendaLiberada?(): boolean;
    /** The competition that the player entered can be run today. */
    agendaHoje?(): boolean;
    /** What it has to say on the event board. */
    avisoAgenda?(): HTMLElement | null;
    renderPremium?(onde: HTMLElement): void;
    renderCircuito?(onde: HTMLElement): void;
    /** The daily prize may be offered. */
    loginLiberado?(): boolean;
    /** Offers today's prize, when it is still there. */
    modalLogin?(mostra?: typeof modal): void;
    /** The server told its time. */
    notaHoraServidor?(iso: string): void;
    Direitos?: {
      /** Applies what was granted to the player's account; `quieto`: without telling. */
      sincronizar?(o?: { quieto?: boolean }): Promise<unknown>;
    };
    /** The current sponsor. */
    patroAtual?(): { nome: string; semana: number; bonus?: number } | null;
    renderCarreira?(onde: HTMLElement): void;
  }
}
