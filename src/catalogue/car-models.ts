import type { Build } from "../core/records";
import type { TamanhoPneu } from "./build-record";
import { TABELA_CARROS } from "./car-table";
import { porModelo } from "../core/unit-ids";

/** One car model. Shared by all its units and read-only once the catalogue is installed. */
export interface Modelo {
  nome: string;
  /** Short name used inside sentences. */
  curto: string;
  real?: string;
  fic?: string;
  desc: string;
  preco: number;
  /** Unlock rule for `liberaOk`. */
  libera: string | null;
  /** Factory paint. */
  paint?: string;
  /** Instrument cluster; absent: chosen by the instruments. */
  quadro?: string;

  /** Factory engine: family, block and cylinders. */
  motor: string;
  bloco: string;
  cil: number;
  /** Families that fit with an adaptation kit, in the order in which the workshop offers them. */
  swaps: string[];

  /** Driven axle of the factory car; the four-wheel-drive kit stands in the build. */
  kind: "fwd" | "rwd";
  transversal?: boolean;
  pos: "frente" | "traseira" | "central";
  gears: number[];
  final: number;

  /** kg without the driver, and the share of it on the front axle. */
  massa: number;
  frente: number;
  /** Wheelbase and height of the centre of gravity, m. */
  ent: number;
  cg: number;
  /** Drag coefficient × frontal area, m². */
  cda: number;

  pneuSerie: { larg: number; perfil: number; aro: number };
  /** Factory tyre diameter, mm; `diamL` that of the thin front wheel of the track-only cars. */
  diam: number;
  diamL?: number;
  /** kg that a tow hitch may pull; absent: none. */
  reboque?: number;
  picape?: boolean;
  /** Factory parts that differ from the common defaults. */
  serie?: Partial<Build>;

  /** Races only on the 402 m track. */
  soPista?: boolean;
  classe?: "FC" | "DRG";
  /** The tube chassis is the car itself. */
  chassiProprio?: boolean;
  /** Funny Car bodies, the factory one first. */
  carrocerias?: string[];
  medFixa?: { T: TamanhoPneu; L: TamanhoPneu };
  /** Minimum weight of the rules in kg, with the driver. */
  pesoMin?: number;
  /** Lift coefficient × area on the rear and front axle in m²; push of the zoomies in N per kW and its rear share. */
  aero?: { clT: number; clF: number; zoom: number; zoomT?: number };
  /** How many times better than in a street car the clutch holds. */
  embK?: number;
  /** Gears change by a button on the steering wheel. */
  trocaBotao?: boolean;
  semSusp?: boolean;
  /** The engine is part of the body art. */
  motorNaArte?: boolean;
}

export type LinhaModelo = Omit<Modelo, "nome" | "curto" | "pos"> & Partial<Pick<Modelo, "nome" | "curto" | "pos">>;

/** Short names of the oldest models. */
const NOME_CURTO: Record<string, string> = {
  fernao: "Fernão",
  fernao_sedan: "Fernão Sedan",
  imperial_cupe: "Imperial",
  imperial_rural: "Imperial Rural",
  fusca: "Besouro",
  chevette: "Cometa",
  astra: "Órbita",
};

function nomesDe(id: string, m: LinhaModelo, reais: boolean): { nome: string; curto: string } {
  const nome = (reais ? m.real : undefined) ?? m.fic ?? m.nome ?? id;
  return { nome, curto: NOME_CURTO[id] ?? m.curto ?? nome };
}

const modelos: Record<string, Modelo> = {};
for (const [id, linha] of Object.entries(TABELA_CARROS)) {
  modelos[id] = { ...linha, pos: linha.pos ?? "frente", ...nomesDe(id, linha, false) };
}
// A further Funny Car body reads its model's record, but stays out of every list of cars.
for (const modelo of Object.values(modelos)) {
  for (const corpo of modelo.carrocerias?.slice(1) ?? []) {
    if (!Object.hasOwn(modelos, corpo)) Object.defineProperty(modelos, corpo, { value: modelo, enumerable: false });
  }
}

/** The 42 car models. Any car id reads its model's record; `in` tells whether there is one. */
export const CARS = porModelo(modelos);

/** What a car is called within a sentence; an id that no model has stays as it is. */
export const carroCurto = (id: string): string => CARS[id]?.curto ?? id;

/** Gives every model the names that this build of the game shows: the game's own wherever there is no real one. */
export function nomeiaCarros(reais: boolean): void {
  for (const [id, linha] of Object.entries(TABELA_CARROS)) Object.assign(modelos[id], nomesDe(id, linha, reais));
}

/**
 * What the side art of a model changes for its drawer: parachute point [x, y, recess] and the band of heights
 * that centres it, the driver's head, in art pixels, and whether the body has a rear hatch.
 */
export const VISUAL_CARRO = porModelo<{
  para?: [number, number, number];
  tras?: [number, number];
  piloto?: [number, number];
  hatch: boolean;
}>({
  fusca: { hatch: false },
  corisco: { para: [58, 110, 2], tras: [98, 126], hatch: false },
  vendaval: { para: [58, 110, 2], tras: [98, 126], hatch: false },
  flecha: { para: [87, 130, 2], tras: [118, 141], hatch: false },
});
