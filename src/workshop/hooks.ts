import type { Filho } from "../platform";
import type { Sim } from "../sim";
import type { Build, Save, Tune } from "../core/records";

/** One step of an install plan; `preco` is what it costs to buy, 0 when the part is at hand. */
export interface PassoDoPlano {
  cat: string;
  id: string;
  compra: boolean;
  preco: number;
  nome: string;
}

/** What the workshop does to fit one part. */
export interface PlanoInstalar {
  erro: string | null;
  passos: PassoDoPlano[];
  /** Every step but the last, and those that are bought. */
  extras: PassoDoPlano[];
  compras: PassoDoPlano[];
  custo: number;
  /** Consequences that are no steps. */
  efeitos: { cat: string; id: string; nome: string; nota?: string; doEstoque?: boolean; sai?: boolean }[];
  /** Axle of a tyre, with four-wheel drive. */
  eixo?: "T" | "L" | "ambos";
}

/** What the live bay reads of the free-revving engine. */
export interface MotorLivreVivo {
  ativo: boolean;
  /** Its car. */
  id: string;
  rpm: number;
  carga: number;
  /** bar; vacuum is negative. */
  boost: number;
  bov: number;
  s: Sim;
}

/** What other rooms ask of `workshop`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** By which rules the story races next: of several any will do. */
    regrasPedidas?(): readonly string[];
    /** The bodywork jobs advance by a day. */
    obrasDoDia?(): void;
    /** Advances the free-revving engine of the workshop. */
    tickMotorLivre?(dt: number): void;
    /** The cart of the parts shop is open. */
    carrinhoAberto?(): boolean;
    fecharCarrinho?(): void;
    /** What the garage pays for a car of the loaded game. */
    valorVendaCarro?(unidade: string): number;
    /** The paid amount that leaves a car with one of its parts; the car's record of it is removed. */
    pagoQueSai?(unidade: string, cat: string, id: string): { pago?: number };
    /** Garage slots bought with diamonds. */
    vagasExtra?(): number;
    /** Turns the loose safety items of an older save into kits. */
    migrarKits?(s: Save): Save;
    /** Scene lines that explain the new kits. */
    falasKits?(aviso: { din: number; carros: string[] }): { q: string; t: string }[];
    /** The exhaust header that a build should carry. */
    coletorEscAuto?(unidade: string, b: Build, o?: { estoque?: boolean }): string;
    /** Writes one part into a build and its tune, with all its side effects. */
    aplicaPeca?(unidade: string, b: Build, t: Tune, cat: string, id: string, o?: { simula?: boolean }): unknown;
    /** The free-revving engine of the workshop; null while it is off. */
    motorLivreAtivo?(): MotorLivreVivo | null;
    /** Adapts a tune to a changed build: which settings it redid, or null. */
    recalibra?(
      unidade: string,
      antes: Build,
      depois: Build,
      t: Tune,
      o?: { simula?: boolean },
    ): "base" | "mapa" | "carb" | null;
    /** Notes what was paid for the part now fitted. */
    marcaPago?(unidade: string, cat: string, id: string, pago: number): void;
    /** Turns the workshop to a tab, and to a part category in it. */
    mostraNaOficina?(aba: string, cat?: string): void;
    /** The choice of the cage's colour, empty without a cage; class "pint" lays it out as the paint shop's swatches. */
    coresGaiolaUi?(b: Build, redesenha: () => void, classe?: string): Filho;
    // ── hub windows ──
    renderInternet?(onde: HTMLElement): void;
    renderOficina?(onde: HTMLElement): void;
    renderGaragem?(onde: HTMLElement): void;
    renderConcessionaria?(onde: HTMLElement): void;
    renderDesmanche?(onde: HTMLElement): void;
  }
}
