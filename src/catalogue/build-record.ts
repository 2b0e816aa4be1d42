/** A tyre size as the owner chose it: by profile, or by the overall diameter in inches (slicks). */
export interface TamanhoPneu {
  /** Section width, mm. */
  larg: number;
  /** Aspect ratio, %. */
  perfil?: number;
  /** Overall diameter, inches. */
  diam?: number;
  /** Rim, inches. */
  aro: number;
}

/** A custom size counts only while the axle runs the compound it was chosen for. */
export interface TamanhoEscolhido extends TamanhoPneu {
  c?: string;
}

/** Where a side exhaust exit leaves the body: a named point, or [x, y] on the side art. */
export type PontoSaida = "alto" | "baixo" | "frente" | [number, number];

declare module "../core/records" {
  /** Every field named after a part category holds the id of the part fitted there. */
  interface Build {
    bloco: string;
    internos: string;
    comando: string;
    alim: string;
    turbo: string;
    wg: string;
    wgSaida: string;
    ic: string;
    bomba: string;
    reserv: string;
    bicos: string;
    saida: string;
    comb: string;
    nitro: string;
    aqNitro: string;
    ign: string;
    step3: string;
    ecu: string;
    emb: string;
    caixa: string;
    cambio: string;
    dif: string;
    tracao: string;
    ampIgn: string;
    kitSeg: string;
    cinto: string;
    banco: string;
    volanteDir: string;
    painelInt: string;
    alivioCab: string;
    extintor: string;
    chave: string;
    /** Tyre compound of the driven axle. */
    pneu: string;
    roda: string;
    suspF: string;
    suspR: string;
    caixaAr: string;
    chassi: string;
    engate: string;
    farol: string;
    vidro: string;
    para: string;
    gaiola: string;
    carroceria: string;
    fibra: string;
    cabecote: string;
    freio: string;
    peso: string;
    visual: string;
    asa: string;
    spoiler: string;
    saia: string;
    tomada: string;
    volante: string;
    barra: string;
    tampa: string;
    polias: string;
    coletor: string;
    coletorEsc: string;
    relTurbo: string;
    relOleo: string;
    relComb: string;
    relLambda: string;
    relGiro: string;
    modDiesel: string;
    avanco: string;
    aguaMet: string;
    paint: string;
    /** Engine family fitted. */
    motor: string;

    // Categories that their owners fill when first read or fitted.
    correia?: string;
    lata?: string;
    estepe?: string;
    press?: string;
    radiador?: string;
    ventoinha?: string;
    liquido?: string;
    mangueiras?: string;
    bombaAgua?: string;
    oleo?: string;
    bombaOleo?: string;
    carter?: string;
    radOleo?: string;
    respiro?: string;

    /** Compound of the other axle; absent means street tyres. */
    pneuL?: string;
    /** Wheels of the other axle; absent means `roda`. */
    rodaL?: string;
    /** Chosen tyre sizes of the driven and of the other axle. */
    medT?: TamanhoEscolhido;
    medL?: TamanhoEscolhido;
    /** Engine families whose adaptation kit was paid for this car. */
    kits?: string[];
    /** Gearboxes whose adaptation kit was paid. */
    kitsCx?: string[];
    /** What the car lacks, such as "motor", in the order in which it was recorded. */
    falta?: string[];
    /** Offsets of the adjustable cam pulleys, −6..+6 degrees: inlet and exhaust. */
    cmdAdm?: number;
    cmdEsc?: number;
    /** Switch-over speed of a variable cam, set in the module. */
    vtecRpm?: number | null;
    /** Share of nitromethane in the fuel, %. */
    nmPct?: number;
    /** Where the "lateral" exit leaves the body. */
    saidaXY?: PontoSaida;
    /** Colours of the valve cover, the pulleys and the fuel rail. */
    corTampa?: string;
    corPolia?: string;
    corFlauta?: string;

    // Left in builds of old saves; the accessors and `mkBuild` take them away.
    roupa?: string;
    susp?: string;
    saidaPos?: unknown;
    carretinha?: string;
    /** Racing number, " " for none; absent: the player's. */
    num?: number | " ";
    /** Finish of the paint; absent: gloss. */
    acab?: string;
    /**
     * The wrap over the paint of the drag-strip look: layers, their compact form on the cars of others, or the single
     * pattern of older saves. Absent: a pattern by the car's number. Read through `camadasDe` only.
     */
    plot?: unknown;
    /** Colour of silicone radiator hoses. */
    corMangueira?: string;
  }

  interface Tune {
    /** Carburettor main jet and air corrector. */
    gic: number;
    ar: number;
    /** Base advance of the distributor, degrees. */
    ponto: number;
    /** Turns of the wastegate screw, 0.1 bar each. */
    parafuso: number;
    /** Per gear: boost target in bar and ignition offset in degrees. */
    boostGear: number[];
    ignGear: number[];
    /** Seconds in which the boost target grows after the launch; 0 = off. */
    rampaBoost: number;
    /** Closed-loop lambda correction. */
    malha: boolean;
    /** Advance while the 2-step holds the engine. */
    ponto2s: number;
    /** Idle: target rpm (0 = the engine's own) and mixture step −4..+4. */
    lentaRpm: number;
    lentaMist: number;
    /** Burnout limiter of the module, rpm; 0 = off. */
    burnMod: number;
    twostep: number;
    /** Wheel slip in % above which traction control cuts torque; 0 = off. */
    tc: number;
    /** Clutch ramp after the launch, tenths of a second. */
    rampa: number;
    /** Front rebound and rear compression of adjustable dampers, 1..10. */
    suspD: number;
    suspT: number;
    /** Launch rpm. */
    largada: number;
    /** Ratios with the competition gear set, and with the others. */
    gearsComp: number[];
    gears: number[];
    final: number;
    /** Tyre pressure of the driven axle. */
    psi: number;
    limiter: number;
    shift: number;

    // Engine-management maps: 14 manifold-pressure points, 8 rpm bands.
    injMap: number[];
    ignMap: number[];
    lamAlvo: number[];
    injRpm: number[];
    ignRpm: number[];
    injVtec: number;
    /** Signature of the build that the maps were made for. */
    sig: string;

    /** Diesel: fuel delivery in % and injection advance in degrees. */
    debito?: number;
    avancoD?: number;
    /** Limit of the 3-step during the burnout, rpm. */
    burn3?: number;
    /** Ballast in kg, on the front axle with "frente", on the rear one otherwise. */
    lastro?: number;
    lastroPos?: string;
    /** Ride heights of old saves, cm. */
    altD?: number;
    altT?: number;
    /** Tyre pressure of the other axle. */
    psiL?: number;
    /** Nitromethane share that the maps were set for. */
    nmPct?: number;
    /** Kind of cut of the 2-step, the 3-step and the rev limiter. */
    corte2s?: string;
    corte3s?: string;
    corteFim?: string;
    /** Compensation by air temperature (6 values); `compAr` false switches it off. */
    compTemp?: number[];
    compAr?: boolean;
    /** Supercharger pulleys. */
    polCima?: number;
    polBaixo?: number;
  }
}
