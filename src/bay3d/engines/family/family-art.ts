/** Half width and half height of a cylinder head. */
type Cabecote = readonly [meiaLarg: number, meiaAlt: number];

/**
 * How an engine family looks. Lengths are model units in the engine's own frame: x across, y up from the block deck,
 * z along the crankshaft with the timing end at +z.
 */
export interface ArteFamilia {
  /** Half length and half width of the block. */
  L?: number;
  bw?: number;
  /** Heads with two valves per cylinder and with more, and the half widths of their covers. */
  cab8?: Cabecote;
  cab16?: Cabecote;
  tw8?: number;
  tw16?: number;
  grande?: true;

  // ── kind of engine ──
  boxer?: true;
  /** Two banks; `v6` on top of it for the V6 diesel. */
  v8?: true;
  v6?: true;
  /** Camshaft in the block. */
  ohv?: true;
  /** Two camshafts in the head. */
  dohc?: true;
  /** Intake opposite the exhaust. */
  cruz?: true;
  corrente?: true;

  // ── ignition ──
  /** Beside the block; lying behind the head, or there but towards the exhaust; upright above the head's rear end. */
  dist?: "bloco" | "horiz" | "horizE" | "cabeca";
  distZ?: number;
  /** Distributor at the timing end of the head. */
  distFrente?: true;
  /** Coil block at the flywheel end, no distributor. */
  velasFrente?: true;
  caboPreto?: true;
  /** Coils in a row on the cover's exhaust side. */
  bobinasTampa?: true;
  /** Round coil on the bay wall. */
  bobinaLata?: true;

  // ── valve cover ──
  tampa?: "ap" | "ohc" | "fam2" | "xe";
  corTampa?: string;
  /** Block and sump in the cover's colour. */
  pintado?: true;
  cabMat?: string;
  tampaOhc?: true;
  tampaPlana?: true;
  tampaVale?: true;
  tampaRedonda?: true;
  tampaBaixa?: true;
  tampinhas?: true;
  aletas?: true;
  tampaLisa?: true;
  /** Raised characters. */
  relevo?: string;
  capa?: true;
  capaDz?: true;
  placaBobinas?: true;
  /** Cast ribs across the humps of a twin-cam cover. */
  ondasNervuradas?: true;
  /** A pressed cover, held by nuts down its middle. */
  porcasTampa?: true;
  /** Name plate; breather pipe that ends beside the block. */
  placaNome?: true;
  respiroTubo?: true;
  tres?: true;

  // ── timing end ──
  rCam?: number;
  frenteZ?: number;
  polCopo?: true;
  capaNervurada?: true;
  capaZ?: number;
  capaLarga?: true;
  engrenagens?: true;
  compressorAr?: true;
  /** Radius of the fan on the water pump. */
  helice?: number;
  capaHelice?: true;
  mangCima?: true;

  // ── intake ──
  /** Throttle at the flywheel end of the plenum. */
  borbTras?: true;
  c4?: true;
  plenumAl?: true;
  plenumLonge?: number;
  colMat?: string;
  plenumCaixa?: true;
  dutosC?: true;
  porCima?: true;
  panelao?: true;
  panR?: number;
  panBocal?: "escape";
  cornetas?: true;

  // ── exhaust ──
  escUm?: true;
  escMat?: string;
  escDesce?: number;
  escAba?: true;
  manta?: true;

  /** Factory injection pump of a mechanical diesel: in line or rotary. */
  bombaDz?: "linha" | "rot";
}

/** The 25 engine families. */
export const ARTE_FAM: Readonly<Record<string, ArteFamilia>> = {
  ap: {
    L: 23,
    bw: 13,
    cab8: [12, 5.5],
    cab16: [14, 6.5],
    tw8: 8.5,
    tw16: 12.5,
    dist: "bloco",
    distZ: 11,
    tampa: "ap",
    plenumAl: true,
    plenumLonge: 2.5,
    borbTras: true,
    c4: true,
  },
  ohc: {
    L: 21.5,
    bw: 10.8,
    cab8: [9.8, 5],
    tw8: 9,
    dist: "cabeca",
    tampa: "ohc",
    helice: 12.5,
    cruz: true,
    rCam: 7,
    cabMat: "#676b74",
    corTampa: "#2a8db3",
    pintado: true,
    tampaOhc: true,
    panelao: true,
    panR: 12.5,
    panBocal: "escape",
    distFrente: true,
    caboPreto: true,
    bobinasTampa: true,
    escUm: true,
    escMat: "#7b5441",
    cornetas: true,
    capaHelice: true,
    mangCima: true,
    bobinaLata: true,
    polCopo: true,
    frenteZ: 1.6,
  },
  fam2: {
    L: 23.5,
    bw: 13.2,
    cab8: [12.5, 6],
    cab16: [14, 6.5],
    tw8: 10,
    tw16: 12.5,
    dist: "horiz",
    tampa: "fam2",
    cruz: true,
  },
  fam1: {
    L: 23.5,
    bw: 13.2,
    cab8: [12.5, 6],
    tw8: 10,
    dist: "horiz",
    tampa: "fam2",
    cruz: true,
    relevo: "2.0",
    panelao: true,
    capaNervurada: true,
  },
  c20xe: {
    L: 23.5,
    bw: 13.2,
    cab16: [14, 7],
    tw16: 13,
    dist: "horizE",
    tampa: "xe",
    cruz: true,
    dohc: true,
    corTampa: "prata",
    tampaPlana: true,
    plenumCaixa: true,
  },
  s250: {
    L: 40,
    bw: 13,
    cab8: [12, 5.5],
    tw8: 9,
    dist: "bloco",
    distZ: 6,
    tampa: "ap",
    helice: 18,
    ohv: true,
    grande: true,
    aletas: true,
    tampaRedonda: true,
    plenumAl: true,
    plenumLonge: 2.5,
    colMat: "#5b5f6b",
    manta: true,
  },
  s151: {
    L: 26,
    bw: 13,
    cab8: [12, 5.5],
    tw8: 8.5,
    dist: "bloco",
    distZ: 2,
    tampa: "ap",
    helice: 18,
    ohv: true,
    grande: true,
  },
  boxer: { boxer: true },
  v8: { L: 25, helice: 19, v8: true, grande: true },
  ea888: {
    L: 22.5,
    bw: 12.6,
    cab16: [13.5, 7],
    tw16: 12.8,
    dist: "horizE",
    tampa: "xe",
    cruz: true,
    dohc: true,
    capa: true,
  },
  k20: {
    L: 22,
    bw: 12.4,
    cab16: [13.5, 7],
    tw16: 12.6,
    dist: "horizE",
    tampa: "xe",
    cruz: true,
    dohc: true,
    placaBobinas: true,
    plenumAl: true,
    corrente: true,
    dutosC: true,
    compressorAr: true,
    borbTras: true,
  },
  fire: { L: 19.5, bw: 10.8, cab8: [10, 5], tw8: 7.8, dist: "horiz", tampa: "ohc", cruz: true, rCam: 5.8 },
  vhc: {
    L: 20.5,
    bw: 11.2,
    cab8: [10.5, 5],
    tw8: 8.4,
    dist: "horiz",
    tampa: "fam2",
    cruz: true,
    porCima: true,
    plenumAl: true,
    tampaBaixa: true,
    velasFrente: true,
  },
  mod5: {
    L: 28,
    bw: 12.6,
    cab16: [13.5, 7],
    tw16: 12.8,
    dist: "horizE",
    tampa: "xe",
    cruz: true,
    dohc: true,
    capaZ: 2.6,
    tampaVale: true,
    plenumAl: true,
    dutosC: true,
    borbTras: true,
    escUm: true,
    escMat: "#84685a",
    escDesce: 3.6,
    escAba: true,
    capaLarga: true,
  },
  tc16: {
    L: 23.5,
    bw: 13,
    cab16: [14, 7],
    tw16: 13,
    dist: "horizE",
    tampa: "xe",
    cruz: true,
    dohc: true,
    ondasNervuradas: true,
  },
  c16: { L: 21, bw: 12, cab16: [13, 6.5], tw16: 12, dist: "horizE", tampa: "xe", cruz: true, dohc: true },
  fs8: {
    L: 19.5,
    bw: 10.8,
    cab8: [10, 5],
    tw8: 7.8,
    dist: "horiz",
    tampa: "ohc",
    cruz: true,
    rCam: 5.8,
    porcasTampa: true,
  },
  ea211: {
    L: 16.5,
    bw: 11.2,
    cab16: [12.5, 6.5],
    tw16: 11.5,
    dist: "horizE",
    tampa: "xe",
    cruz: true,
    dohc: true,
    tres: true,
  },
  ea189: {
    L: 22.5,
    bw: 12.8,
    cab16: [13.5, 7],
    tw16: 12.8,
    dist: "horizE",
    tampa: "xe",
    cruz: true,
    dohc: true,
    capaDz: true,
  },
  ea897: { L: 19.5, helice: 19, v8: true, v6: true, grande: true },
  d607: {
    L: 41,
    bw: 14,
    cab8: [12.5, 6],
    tw8: 9.5,
    dist: "bloco",
    distZ: 6,
    tampa: "ap",
    helice: 19,
    ohv: true,
    grande: true,
    cruz: true,
    bombaDz: "linha",
  },
  s4t: {
    L: 29,
    bw: 14.5,
    cab8: [12.5, 6],
    tw8: 9.5,
    dist: "bloco",
    distZ: 2,
    tampa: "ap",
    helice: 19,
    ohv: true,
    grande: true,
    bombaDz: "rot",
    placaNome: true,
  },
  d4bt: {
    L: 29,
    bw: 14.5,
    cab8: [12.5, 6],
    tw8: 9.5,
    dist: "bloco",
    distZ: 2,
    tampa: "ap",
    helice: 19,
    ohv: true,
    grande: true,
    cruz: true,
    bombaDz: "linha",
    tampinhas: true,
    engrenagens: true,
  },
  q20b: {
    L: 29,
    bw: 14.5,
    cab8: [12.5, 6],
    tw8: 9.5,
    dist: "bloco",
    distZ: 2,
    tampa: "ap",
    helice: 19,
    ohv: true,
    grande: true,
    bombaDz: "rot",
    porcasTampa: true,
    respiroTubo: true,
  },
  d407: {
    L: 24,
    bw: 13.2,
    cab8: [12.5, 6],
    tw8: 10,
    dist: "horiz",
    tampa: "fam2",
    cruz: true,
    bombaDz: "rot",
    tampaLisa: true,
  },
};
