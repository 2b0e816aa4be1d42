import type { ArteDoCarro } from "../catalogue";
import type { Vidros } from "../art";
import type { Contexto, Tela } from "../platform/canvas/canvas";
import type { Build } from "../core/records";
import type { FUMACA_DZ, fumacaDaMontagem, fumacaDiesel } from "./fx/diesel-smoke";
import type { chamasEscape } from "./fx/flames";
import type { pontaNaPose } from "./fx/outlet-pose";
import type {
  estadoFaisca,
  FAISCA_ESTADOS,
  faiscasCarro,
  faiscasRaspando,
  faiscasResto,
  soltaFaiscas,
} from "./fx/sparks";
import type { desenhaPneuDeformado, desenhaPneuEstourado } from "./wheels/deformed-tyre";
import type { danosPneuVis, PNEU_MOLE, pneuPadraoVis, pneusParadosVis } from "./wheels/tyre-look";
import type { geoPneuVis } from "./wheels/tyre-shape";

/**
 * The mouth of an exhaust pipe: art pixels from the body's top-left corner, direction of the gas in rad (0 towards the
 * front, −π/2 up), radius.
 */
export interface BocaEscape {
  x: number;
  y: number;
  ang: number;
  r: number;
  /** Exhaust gas, or what a wastegate lets go. */
  tipo?: "escape" | "wg";
  /** Under the body; flush with its side; the factory's tailpipe. */
  baixo?: true;
  reto?: true;
  tras?: true;
  /** Under the body: what hides the gas, one circle a wheel, and the road's row. */
  rodas?: [cx: number, cy: number, R: number][];
  chao?: number;
  /** Under the body and at the tail: what is seen below and behind the sheet metal, to clip with. */
  sobLata?: Path2D;
  /** On the record of a whole car: every mouth. */
  todas?: BocaEscape[];
}

/** A wheel on the screen: place of its hub, radius of tyre and rim, scene units. */
export interface RodaNaTela {
  pos: "f" | "r";
  x: number;
  Rt: number;
  Ri: number;
}

/** What other rooms ask of `exhaust_wheels`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Whether a rim takes a beadlock ring. */
    temBeadlock?(roda: string): boolean;

    // ── tyres out of shape ──
    pneusParadosVis?: typeof pneusParadosVis;
    pneuPadraoVis?: typeof pneuPadraoVis;
    geoPneuVis?: typeof geoPneuVis;
    PNEU_MOLE?: typeof PNEU_MOLE;
    danosPneuVis?: typeof danosPneuVis;
    desenhaPneuEstourado?: typeof desenhaPneuEstourado;
    desenhaPneuDeformado?: typeof desenhaPneuDeformado;

    // ── exhaust ──
    pontaEscape?(id: string, b: Build): BocaEscape;
    pontaNaPose?: typeof pontaNaPose;
    chamasEscape?: typeof chamasEscape;
    faiscasResto?: typeof faiscasResto;
    fumacaDiesel?: typeof fumacaDiesel;
    fumacaDaMontagem?: typeof fumacaDaMontagem;
    FUMACA_DZ?: typeof FUMACA_DZ;
    /** Pipes on the outside of the body, whose top-left corner is (x, y). */
    desenhaSaidaEscape?(g: Contexto, id: string, b: Build, x: number, y: number): boolean;

    // ── painters of the body sprite ──
    acrilicoNaJanela?(c: Tela, g: Contexto, v: Vidros): void;
    rebitesNaJanela?(c: Tela, g: Contexto, v: Vidros): void;
    lenteXenon?(c: Tela, g: Contexto, meta: ArteDoCarro, b: Build): void;

    /** Colour of the fitted headlamps. */
    corFarol?(b: Build): string;

    // ── sparks ──
    faiscasRaspando?: typeof faiscasRaspando;
    FAISCA_ESTADOS?: typeof FAISCA_ESTADOS;
    estadoFaisca?: typeof estadoFaisca;
    soltaFaiscas?: typeof soltaFaiscas;
    faiscasCarro?: typeof faiscasCarro;
  }
}
