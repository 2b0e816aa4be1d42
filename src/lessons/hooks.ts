import type { Degrau } from "../rules";
import type { BotaoModal } from "../shell";
import type { CarroDaBancada, Encomenda } from "../save";
import type { Sim } from "../sim";
import type { Build, Corrida, Race, Tune } from "../core/records";
import type { EstadoServico, FalhaConfirma } from "./bench/service-steps";
import type { Janela } from "../dyno";

export interface ServicoGerado {
  tune: Tune;
  alvo: { cv: number; limpo: boolean };
  defeito: string;
  sintoma: string;
}

export interface ItemListaZe {
  cat: string;
  id: string;
  nome: string;
  preco: number;
  /** Another part of the list needs it first. */
  dep: boolean;
  estado: "instalado" | "estoque" | "pedido" | "carrinho" | "comprar";
}

/** What other rooms ask of `lessons`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Shows the hints due on the current screen. */
    dicasDaTela?(): void;
    /** Another game was loaded: hints that wait belong to the old one. */
    esqueceDicas?(): void;
    /** A hint is on the screen or waits for its turn. */
    dicaNaTela?(): boolean;
    /** Queues a hint that a save shows once, pointing at the element of a selector. */
    ensina?(id: string, alvo: string | null, titulo: string, texto: string): void;
    /** Price of the mechanic's hour for one service. */
    precoMecanico?(servico: "susp" | "modulo" | "step3", unidade: string, b: Build, t: Tune): number;
    /** The job on the bench, step by step; null outside a job. */
    cartaoServico?(onde: "dyno" | "oficina"): HTMLElement | null;
    /** What a customer pays to have swapped in a category. */
    pecasCliente?(c: CarroDaBancada, cat: string): HTMLElement | null;
    /** The jets that lie on the bench for a job, by size. */
    gicleursBancada?(servico: Encomenda | null): number[];
    /** What the lesson on the bench asks to be set: a jet, or the timing between two values. */
    alvoAulaCofre?(): { gic?: number; ponto?: Janela } | null;
    /** The jet that the lesson has the player try on his own car. */
    gicleurParaProvar?(c: CarroDaBancada): number | undefined;
    /** A mission waits for a change of the player's own setup. */
    aulaAcertoAtiva?(): boolean;
    /** Where a job stands; null while that is being worked out. */
    passosServico?(servico: Encomenda): EstadoServico | null;
    /** What still keeps a fresh pull from its target, and where that is set. */
    falhaConfirma?(servico: Encomenda, estado: EstadoServico): FalhaConfirma | null;
    /** Queues what the mentor has to say about a pull; `aviso`: the report warns of something. */
    dicasPuxada?(unidade: string, b: Build, pico: { cv: number; lam: number }, ef: number, aviso: boolean): void;
    /** Offers the tuning lessons again. */
    pedirReverAula?(): void;
    /** The mentor names numbers for the customer's car, or for the player's. */
    zeDaNumero?(cliente: boolean): boolean;
    /** Hints beside jets and timing. */
    dicaGicleur?(c: CarroDaBancada): HTMLElement | null;
    dicaPonto?(c: CarroDaBancada): HTMLElement | null;
    /** In the engine module: the current step of the job on the bench; null outside a job. */
    notaServicoModulo?(): HTMLElement | null;
    /** Opens the track lesson. */
    entrarAula?(): void;
    /** One frame of the track lesson. */
    aulaTick?(): void;
    /** The track lesson is over; its result lines. */
    aulaFim?(c: Corrida): string[];
    /** The same practice goes on with another run. */
    depoisDaAula?(c: Corrida): void;
    /** Why a race was lost, line by line. */
    oQueFaltou?(R: Race, s: Sim, rt: number | null, et: number | null): string[] | null;
    /** Progress dots of a job: the current step, from 0, and how many there are. */
    barraPassos?(prog: readonly [passo: number, total: number]): HTMLElement;
    /** Buttons that bring tomorrow's deliveries now. */
    botoesMotoboy?(): BotaoModal[];
    /** What the mentor wants for the main mission. */
    itensListaZe?(): readonly ItemListaZe[];
    /** His box in the parts shop, and the seals of product cards by "category:part". */
    blocoListaZe?(): HTMLElement | null;
    selosLista?(): ReadonlyMap<string, string>;
    porquesLista?(): ReadonlyMap<string, string>;
    renderGuia?(onde: HTMLElement): void;
    /** What the mentor names once no part is worth its money any more: the licence, another car, a class. */
    outraPorta?(): HTMLElement | null;
    /** The next thing to pay for, a repair or a part of the story, costs more than the player has. */
    faltaDinheiro?(): boolean;
    /**
     * Makes a bench job out of a car with a good tune: the faulty tune, what to reach and what the customer notices.
     * May fit another fuel pump to the build. Null when no fault suits the car.
     */
    gerarServico?(degrau: Degrau, b: Build, boa: Tune): ServicoGerado | null;
    /** The dyno shop's offer to set up the player's car. */
    caixaAcertoVorara?(): HTMLElement | null;
  }
}
