import type { Filho } from "../platform";
import type { stepper } from "../shell";
import type { Vidros } from "../art";
import type { Contexto, Tela } from "../platform/canvas/canvas";
import type { Build, Race, Save, Tune } from "../core/records";
import type { Familia } from "../catalogue";
import type { CarroDaBancada } from "../save";
import type { ContextoOficina } from "./workshop-context";
import type { SomCambio } from "./gearbox/gearbox-sound";
import type { EstadoNitro } from "./nitrous/race-state";
import type { Clima, E, LeituraTorque, Passo, PontoDeTorque, Sim } from "../sim";

/** Cooling and oil parts of a build. */
export interface PecasArref {
  radiador: string;
  ventoinha: string;
  liquido: string;
  mangueiras: string;
  corMangueira: string;
  bombaAgua: string;
  oleo: string;
  bombaOleo: string;
  carter: string;
  radOleo: string;
  respiro: string;
}

/** The way out of a warning: what has to be fitted elsewhere, and a button for what can be done on the spot. */
export interface SaidaDoAviso {
  nota?: string;
  t?: string;
  fn?(): void;
}

/** A warning of the pre-race card: "pe" danger, "al" attention, "" a tip. */
export type AvisoPre = readonly [tom: "pe" | "al" | "", conteudo: Filho, saida?: SaidaDoAviso | null];

/** What other rooms ask of `powertrain`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Completes the engine of a diesel family, which runs as a petrol engine without it. */
    especDiesel?(e: E, id: string, b: Build, M: Familia): E;
    /** What a diesel gives at a point, written into `saida`. */
    torqueDiesel?(e: E, t: Tune, p: PontoDeTorque, saida: LeituraTorque): LeituraTorque;
    /** Fuel delivery, injection advance and launch speeds of a diesel; a petrol tune stays as it is. */
    tuneDiesel?(id: string, b: Build, t: Tune, e?: E): Tune;
    /** Fuel quantity and injection advance that keep the exhaust of a diesel under its limit. */
    acertoSeguroDiesel?(id: string, b: Build, t: Tune, e?: E): Tune;
    /** Drag of cooling and oil parts on positive torque. */
    kAcessorios?(id: string, b: Build): number;
    /** kg that the radiator adds on the front axle. */
    kgArref?(id: string, b: Build): number;
    /** Cooling and oil step of the player's car. */
    termoDepois?(s: Sim, p: Passo): void;
    /** Timing-belt step of the player's car. */
    correiaDepois?(s: Sim, p: Passo): void;
    /** Exhaust temperature and smoke of a diesel. */
    dieselDepois?(s: Sim, p: Passo): void;
    /** The diesel's own cause of a breakage, or null. */
    quebraDiesel?(s: Sim): string | null;
    /** Moves gearbox breakdowns out of the list of broken cars. */
    normQuebraCambio?(s: Save): void;
    /** Makes pump and injectors of a diesel build valid. */
    normDiesel?(b: Build): Build;
    /** Timing-belt level that the engine needs. */
    correiaPara?(id: string, b: Build): string;
    /** Completes the cooling and oil parts of a build. */
    padraoArref?(id: string, b: Build): Build;
    /** Radiator that the build needs. */
    radiadorPara?(id: string, b: Build): string;
    /** Categories that only a water-cooled engine has. */
    CATS_SO_AGUA?: readonly string[];
    /** Why a part doesn't suit a diesel engine, or a gearbox the car; null when it does. */
    motivoDiesel?(unidade: string, cat: string, peca: { id: string }, b: Build, M: Familia): string | null;
    motivoCaixa?(unidade: string, caixa: string, b: Build): string | null;
    /** The build races in a Street class. */
    categoriaStreet?(unidade: string, b: Build): boolean;
    /** The workshop doesn't list the category for this build. */
    catEscondida?(unidade: string, b: Build, cat: string): boolean;
    /** What a part just written into a build does to nitrous and nitromethane; `antes` is the build without it. */
    nitroAoInstalar?(
      unidade: string,
      b: Build,
      t: Tune,
      cat: string,
      id: string,
      antes: Build,
      o: { simula?: boolean },
    ): void;
    /** Why a broken gearbox keeps the car from running, or null. */
    motivoCambio?(unidade: string): string | null;
    /** Adapts a build to the fuel of another engine family; the names of the parts that went to the stock. */
    acertaDieselNaTroca?(unidade: string, b: Build, fam: string): string[];
    /** Paints the nitrous bottle behind the glass of a body sprite. */
    garrafaNaJanela?(c: Tela, g: Contexto, m: Uint8ClampedArray, b: Build, v: Vidros): void;
    /** Prepares the cooling of the day before a run. */
    preparaTermo?(unidade: string): void;
    /** Gearbox risk with which a run starts, %. */
    riscoInicialCx?(unidade: string): number;
    /** Picture of a nitrous kit, a bottle heater and a gearbox. */
    iconeNitro?(cat: "nitro" | "aqNitro", id: string): string;
    iconeCaixa?(id: string): string;
    /** Loads the nitrous bottle into a simulated car. */
    nitroPreparaCorrida?(s: Sim, clima: Clima): void;
    /** Setup controls of a diesel, made with the given stepper, and the reading beside them. */
    controlesDiesel?(unidade: string, b: Build, t: Tune, passo: typeof stepper): Filho;
    avisoDiesel?(unidade: string, b: Build, t: Tune): Filho;
    // ── what the pre-race card warns of ──
    avisosCorreia?(unidade: string, b: Build, t: Tune): readonly AvisoPre[];
    avisosArref?(unidade: string, b: Build): readonly AvisoPre[];
    avisosNitro?(unidade: string, b: Build, t: Tune): readonly AvisoPre[];
    avisoCambioLobby?(unidade: string, b: Build, t: Tune): AvisoPre | null;
    // ── what the instruments show ──
    /** How the gearbox sounds, for the voice of its engine. */
    somCambioDe?(s: Sim): SomCambio;
    /** The nitrous display, 24 scene units high; the state is null without nitrous. */
    estadoNitro?(R: Race): EstadoNitro | null;
    /** Fuel delivery of a diesel; 1 = factory. */
    debitoDe?(e: E, t: Tune): number;
    /** °C under the exhaust limit from which a diesel warns. */
    DIESEL?: { aviso: number };
    /** °C from which the coolant counts as hot. */
    ARREF?: { quente: number };
    // ── end of a run; `k` is its weight: 1 for a race, the share of the distance in free drive ──
    correiaFimPassada?(unidade: string, s: Sim, k: number): void;
    /** Result lines; an official run at the track is fined for spilt oil. */
    termoFimPassada?(unidade: string, s: Sim, k: number, o?: { oficial?: boolean }): string[];
    nitroFimPassada?(R: Race, s: Sim): string[];
    cambioFimPassada?(R: Race, s: Sim): string[];
    /** The engine drives its camshaft by a toothed belt. */
    temCorreia?(unidade: string, b: Build): boolean;
    /** The engine is cooled by air. */
    motorAr?(unidade: string, b: Build): boolean;
    /** The car's cooling record, made when it is missing. */
    termoDe?(unidade: string): { mang: boolean };
    /** Copies the coolant level into what the cooling reads. */
    sincAgua?(unidade: string): void;
    // ── what the engine bay shows ──
    /** Cooling and oil parts in force, each the build's or its default. */
    arrefDe?(unidade: string, b: Build): PecasArref;
    /** Coolant level 0..1. */
    nivelAgua?(unidade: string): number;
    /** State of the car's cooling, with a running simulation or from its record. */
    estadoArref?(unidade: string, s?: Sim | null): { mangueira: string; fervendo: boolean; vazando: boolean };
    /** Looks of the charge pipes: kind, and colour names of pipes and couplers; null where the kind has its own. */
    pressDe?(b: Build): { press: string; pressCor: string | null; luvaCor: string | null };

    // ── gearboxes and belt in the workshop ──
    /** Books a broken gearbox; the price of its repair. */
    registraQuebraCambio?(unidade: string, b: Build, motivo: string): number;
    /** The gearbox among the warnings of the player's car. */
    avisoCambio?(unidade: string, b: Build, t: Tune): HTMLElement | null;
    /** Boxes beside the part list of the categories "emb", "cambio" and "caixa". */
    caixasCambio?(c: CarroDaBancada, cat: string): HTMLElement[];
    /** Boxes beside the part list of the categories "nitro", "aqNitro" and "comb". */
    caixasNitro?(c: CarroDaBancada, cat: string): HTMLElement[];
    /** Box of the category "correia", for cars with a toothed belt. */
    caixaCorreia?(c: ContextoOficina): HTMLElement;
  }
}
