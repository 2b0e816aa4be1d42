import type { EstadoDesenho, Race } from "../core";
import type { Contexto } from "../platform";
import type { Clima, MotorBurnout, Sim } from "../sim";
import type { DesenhoDoRival } from "./rival/rival-smoke";
import type { RivalDoTicket, TipoCorrida } from "../rules";
import type { ItemSeg } from "../workshop";
import type { GotaNaTela } from "./scene/wet-track";

// The records of the race. Fields that one file alone works with are declared beside that file:
//     declare module "./types" { interface Rival { _burn?: … } }
//     declare module "../core/records" { interface Race { … } }

export type LocalCorrida = "pista" | "rua";

export type FaseCorrida = "lobby" | "burnout" | "rolando" | "tree" | "run" | "fim";

/**
 * Lamps of the start tree: 0 dark, 1 pre-stage, 2 staged, 3 to 5 the ambers one by one, 6 green, 7 red, 8 all three
 * ambers at once (pro tree).
 */
export type LuzArvore = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

/** Race clock at the first, second and third amber and at green. */
export type TemposArvore = [amarela1: number, amarela2: number, amarela3: number, verde: number];

/** Handicap race. */
export interface Bracket {
  /** The player's dial-in, s. */
  dial: number;
  /** The rival's; null until the race draws it. */
  rival?: number | null;
  /** Index race: both dials are the index. */
  indice?: boolean;
  /** Index race won by the run that stays closer above the index. */
  perto?: boolean;
}

declare module "../rules/rivals/ticket-rival" {
  interface RivalDoTicket {
    /** Live position of a remote car. */
    posAgora?: (R: Race) => { x: number; st: EstadoDesenho };
    /** Draws what surrounds the car, before ("atras") and after ("frente") it. */
    extras?: (g: Contexto, fase: "atras" | "frente", o: DesenhoDoRival) => void;
  }
}

/** The opponent on the track. */
export interface Rival extends RivalDoTicket {
  et: number;
  rt: number;
  /** What the driver's reaction really was, s: for the time slip. */
  reacao: number;
  /** Position in m, written while the race is drawn. */
  x: number;
  /** Dial-in of a handicap race, s. */
  dial?: number;
  /** It makes a mistake in this run. */
  erra?: boolean;
  /** Somebody's recorded run: it shifts where its driver did. */
  gravado?: boolean;
}

/** The player's record run, shown in the far lane. */
export interface Fantasma {
  rt: number;
  et: number;
  /** [time, position]. */
  pts: [number, number][];
}

/** What `aoResultado` receives: it may add to the body and the footer. */
export interface ResultadoCorrida {
  R: Race;
  s: Sim;
  venceu: boolean;
  rt: number | null;
  et: number | null;
  corpo: HTMLElement;
  foot: HTMLElement;
  linhaRes: string;
}

/** A message that rises from the car. */
export interface Aviso {
  txt: string;
  cor: string;
  /** Age, s. */
  t: number;
}

/** One gear change of the run. */
export interface Troca {
  /** Run time, s. */
  t: number;
  rpm: number;
  /** The lower of engine speed and what the wheels' road speed gives: below `rpm` while the tyres spin. */
  rl?: number;
  /** With the foot down: the engine revved up. */
  flare?: boolean;
  perf?: boolean;
  /** The shift light had come on: not too early, however far the engine fell before the gear went in. */
  luz?: boolean;
  /** As soon after the shift light as a thumb can. */
  logo?: boolean;
  /** A downshift. */
  baixo?: boolean;
}

/** One row of the datalog. */
export interface LinhaLog {
  t: number;
  x: number;
  rpm: number;
  boost: number;
  lam: number;
  slip: number;
  v: number;
  /** 1 = first gear, 0 = reverse. */
  g: number;
  duty: number;
  adv: number;
  pComb?: number;
}

export type FaseBurnout = "entrando" | "agua" | "parando" | "re" | "alinhado";

/** What the burnout visuals, the offline rival and the online race know of a burnout. */
export interface Burn {
  /** Written by the burnout itself, not guessed from outside. */
  jogo: boolean;
  fase: FaseBurnout | "seco";
  /** m from the start line. */
  xm: number;
  /** Surface speed of the driven tyre, and speed of the car, m/s. */
  vRoda: number;
  vCarro: number;
  tPneu: number;
  /** 0..1. */
  molhado: number;
  giro: number;
}

export type AbaBox = "pneu" | "alim" | "largada";

/** One free-drive outing; its fields are declared beside its code. */
export interface Livre {
  /** The car stands armed at the meter. */
  parado: boolean;
}

/** The engine blow-up being shown; its fields are declared beside its code. */
export interface QuebraVista {}

/** A puff of tyre smoke, in screen pixels. */
export interface Fumaca {
  x: number;
  y: number;
  r: number;
  rMax: number;
  a: number;
  vida: number;
  t: number;
  vx: number;
  vy: number;
  tom: number;
  /** Burnout colour; "" outside burnouts. */
  cor: string;
}

declare module "../core/records" {
  interface Corrida {
    tipo: TipoCorrida;
    titulo?: string;
    /** Class rule; absent = "livre". */
    regras?: string;
    /** Label of the result's main button. */
    voltarTxt?: string;
    /** Title, body and confirm label of the question before leaving. */
    avisoSair?: [titulo: string, texto: string, sair?: string];
    /** Replaces the tip under the race. */
    dica?: (R: Race) => string | null;

    local: LocalCorrida;
    /** 402 asks for the quarter mile; absent = 201 m. */
    dist?: number;
    noprep?: boolean;
    /** Fixed weather; absent = the day's. */
    clima?: Clima;
    /** Wet whatever the day. */
    molhada?: boolean;
    cenario?: string;
    noite?: boolean;
    /** "pro", or the sportsman tree. */
    arvore?: string;
    /** Rolling start, and its speed in m/s. */
    rolando?: boolean;
    vRola?: number;

    rival?: RivalDoTicket | null;
    /** The rival jumps the start. */
    rivalQueima?: boolean;
    bracket?: Bracket | null;
    /** Online race: what both devices made of it, and the line that says so; without a winner `venceu` is null. */
    decidida?: { venceu: boolean | null; linha: string };

    premio?: number;
    /** Stake held for this race; only `apostaDaCorrida` writes it. */
    aposta?: number;
    /** The pre-race card offers a stake. */
    apostaLivre?: boolean;
    famaRua?: number;
    famaPista?: number;
    /** Story championship: prize and track fame of its last heat. */
    premioFinal?: number;
    famaFinal?: number;
    /** Entry of the event board, marked as done on a win. */
    item?: { feito?: boolean } | null;

    /** The day doesn't pass after this race. */
    semDia?: boolean;
    /** Where leaving the race leads. */
    destino?: () => void;
    /** Runs in place of the end of the run. */
    aoTerminar?: () => void;
    aoResultado?: (r: ResultadoCorrida) => void;
    /** Track lesson, who presents it and its caption. */
    aula?: boolean;
    aulaQuem?: string;
    aulaRot?: string;
    /** Live online race: never paused. */
    online?: boolean;

    // What the competition that built the ticket finds it by; the race changes none of it.
    ev?: string;
    antes?: string;
    vitoria?: string;
    derrota?: string;
    camp?: string;
    round?: number;
    serie?: boolean;
    etapa?: boolean;
    gc?: { k: string; tipo: string };
    campOnline?: boolean;
    agenda?: string;
    elim?: string;
    lista?: number;
    prova?: string;
    revanche?: string;
    tier?: number;
    fase?: string;
    slot?: number | "chefe";
    abertura?: boolean;
    fantasmaOnline?: boolean;
    livre?: boolean;
    /** Result lines of the career, written by the end of the run. */
    resCirc?: string[];
  }

  interface Race {
    /** The player's car. */
    s: Sim;
    rival: Rival | null;
    local: LocalCorrida;
    fase: FaseCorrida;
    /** Clock of the phase, s. */
    clock: number;
    tree: LuzArvore;
    /** Clock at green and when the car was let go. */
    greenAt: number | null;
    released: number | null;
    /** The run is over, its end is on its way. */
    done: boolean;
    foul: boolean;
    /** Assisted gearbox. */
    auto: boolean;
    log: LinhaLog[];
    logT: number;
    trocas: Troca[];
    /** Driven with a finger too low on the throttle, s. */
    pedalBaixo: number;
    /** Gearbox risk at the start. */
    riscoCx0: number;
    /** Screen shake left, s. */
    tremor: number;
    picoBoost: number;
    picoDuty: number;
    lamMax: number;
    slipMax: number;
    picoRpm: number;
    wheelieMax: number;
    /** The car ran into the end of the escape area. */
    escape: boolean;
    /** Length of the run and of the escape area behind it, m. */
    dist: number;
    escapeM: number;
    rolando: boolean;
    fantasma: Fantasma | null;
    clima: Clima;
    /** Drops on the wet screen. */
    gotas: GotaNaTela[];
    /** Angle after which the picture of the driven wheel repeats, in the burnout. */
    perTr: number;
    /** Rising messages. */
    pops: Aviso[];
    /** Smoke still to spawn. */
    acumFum: number;
    /** The result panel, and the banner that stands before it. */
    resultado: HTMLElement | null;
    faixa?: HTMLElement | null;

    /** Open tab of the pit box. */
    box?: AbaBox | null;
    boxVisto?: boolean;

    // ── burnout ──
    /** Position, m from the start line. */
    x0: number;
    alinhando: boolean;
    burnAng: number;
    freeAng: number;
    burnRpm: number;
    burnV: number;
    quente: boolean;
    corteT: number;
    bovArmado: boolean;
    noCorte: boolean;
    fritando: number;
    /** Tyre heat reached in the burnout; null without one. */
    temp: number | null;
    /** Its engine, from the first step on. */
    bm: MotorBurnout | null;
    bf: FaseBurnout;
    /** A burnout was done; s off the throttle since; the tyres dried. */
    burnFez: boolean;
    burnSolta: number;
    /** s of full throttle so far. */
    burnFundo: number;
    burnSeco: boolean;
    bPausa: number;
    xPara: number;
    molhado: number;
    bT: number;
    /** Clutch burnout: held on the last step, held and let go on the throttle, reached the limiter. */
    embAnt: boolean;
    embSegurou: boolean;
    embSoltou: boolean;
    embCorte: boolean;
    burn: Burn | null;
    /** Race clock of a tyre burst in the burnout, 0 without one, and s since. */
    pneuFora: number;
    pneuForaT: number;
    /** s since the tip was last refreshed. */
    bDica: number;
    /** Tyre wear of the burnout that the save doesn't know yet, in points. */
    gastoBurn: Record<string, number>;

    // ── tree ──
    pro: boolean;
    armadoEm: number | null;
    /** s of ready engine. */
    armT: number;
    /** The player's lane; null until the car is armed. */
    treeTimes: TemposArvore | null;
    /** The far lane, where the dials give it a start of its own. */
    treeTimesRival: TemposArvore | null;
    /** Engine speed that arms the car; online races replace it. */
    rpmArme: (s: Sim) => number;
    /** The car crept over the line. */
    empurrou: boolean;
    quebrouStage: number | null;
    /** The run ended without a start. */
    semLargada: boolean;
    /** Phase and build-up of the 2-step at the release. */
    fase2sLargada: number;
    f2sLargada: number;
    /** Start flash left, s. */
    flash: number;
    /** The warning to lift the foot on shifts was shown. */
    avisouPe: boolean;

    // ── written by the end of the run ──
    /** Safety items that the run's time asks for and the car lacks. */
    segFalta?: ItemSeg[];
    empFora?: boolean;

    quebra?: QuebraVista | null;
    livre?: Livre | null;
    rebocando?: { id: string; kg: number } | null;
  }

  interface Save {
    /** The intercooler ice of one day: 1 bought, 0 not paid, per car. */
    gelo?: { dia: number; carros: Record<string, 0 | 1> };
    /** Best times of one ranking week, s, by "unit:place:class". */
    recSemana?: { semana: string; t: Record<string, number> };
  }
}
