import { type ArteDoCarro, CARS } from "../catalogue";
import { K } from "../platform";
import { modeloDe, porModelo, MAN, carMetaKey, V2 } from "../core";
import type { Build, Manifesto } from "../core/records";
import { RODAS_ARTE, RODAS_IMG } from "./wheels/rim-designs";
import { img } from "../shell";
import type { RodaPx } from "./measure/pixels";

/** A point of the exhaust, art pixels: where the pipe ends, its direction (rad) and its course. */
export interface PontoEscape {
  x: number;
  y: number;
  ang: number;
  cano: [x: number, y: number][];
  /** Slope of the bonnet there, rad. */
  inc?: number;
}

/** Where exhausts leave a body, and where parts stand on its bonnet. */
export interface EscapeDaArte {
  traseira?: PontoEscape;
  lateral?: Record<string, PontoEscape>;
  capo?: { tras?: PontoEscape; meio?: PontoEscape; frente?: PontoEscape; tampa?: PontoEscape };
}

/** One car of the shipped art, art pixels. */
export interface CarroDaArte {
  w: number;
  h: number;
  /** Row of the road. */
  chao: number;
  /** Rear wheel first. */
  rodas: [RodaPx, RodaPx];
  /** Paint colour that it was drawn in. */
  base: [r: number, g: number, b: number];
  esc?: EscapeDaArte;
  /** It has a three-quarter view. */
  v34?: boolean;
  tampaPneu?: boolean;
  arco?: number;
  sobe?: number;
  /** Engine and cockpit in the open: only the dragster has them. */
  motor?: MotorAberto;
  cockpit?: CockpitAberto;
  /** Size of the engine's details. */
  escala?: number;
  /** Open pipes: their roots, direction (rad), length and radius. */
  zoom?: [x: number, y: number][];
  zoomAng?: number;
  zoomL?: number;
  zoomR?: number;
}

export interface MotorAberto {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Box of the supercharger belt. */
  correia: [x0: number, y0: number, x1: number, y1: number];
  /** Mouth of the blower: centre and half sizes. */
  boca: [x: number, y: number, rx: number, ry: number];
  /** Top line of the engine: x, y, x, y… */
  tampa: number[];
  /** Inductions with art of their own, and where it goes. */
  artes?: Record<string, [x: number, y: number]>;
}

export interface CockpitAberto {
  /** Outline of the opening. */
  pol: [x: number, y: number][];
  /** Row of the rim. */
  linha: number;
  cabeca: [x: number, y: number];
  /** Driver scale. */
  e: number;
}

/** Art of the dragster, whose engine is a layer of its own. */
export type ArteDragster = CarroDaArte & { motor: MotorAberto; cockpit: CockpitAberto };

declare module "../core/records" {
  interface Manifesto {
    v2?: { carros: Record<string, CarroDaArte> };
  }
}

/** Models with art, in the order of the manifest. */
export let MODELOS: string[] = [];

/** Whether a model has a three-quarter view; any car id reads its model's answer. */
export let COM_34: Record<string, boolean> = {};

const CARROS_COM_34 = ["fernao", "fernao_sedan", "imperial_cupe", "imperial_rural"];

export const arteLateral = (modelo: string): string => `${V2}carros/${modelo}.png`;
export const mascaraLateral = (modelo: string): string => `${V2}carros/${modelo}_m.png`;
export const arte34 = (modelo: string): string => `${V2}carros/${modelo}_34.png`;
export const mascara34 = (modelo: string): string => `${V2}carros/${modelo}_34_m.png`;

/** Engine of an open car, by what feeds it. */
export const arteMotor = (modelo: string, variacao: string): string => `${V2}carros/${modelo}_motor_${variacao}.png`;

/** Art record of a car with a build; undefined without a manifest or without art. */
export const arteDe = (id: string, b?: Partial<Build> | null): ArteDoCarro | undefined =>
  MAN?.cars?.[carMetaKey(id, b)];

/** Entry of a car's model in the manifest's art table. */
export function carroDaArte(id: string): CarroDaArte | undefined {
  const carros = MAN?.v2?.carros;
  const modelo = modeloDe(id);
  return carros && Object.hasOwn(carros, modelo) ? carros[modelo] : undefined;
}

/** The dragster's art; null for every other car: this is how all rooms tell a dragster. */
export function dadosDrg(id: string): ArteDragster | null {
  const c = carroDaArte(id);
  return c?.motor && c.cockpit ? (c as ArteDragster) : null;
}

/** The car's pictures belong to the shipped art. */
export const carroPronto = (id: string): boolean => !!MAN?.v2?.carros && !!arteDe(id);

/** The manifest's colour of a paint; white for one that it lacks. */
export function corDaPintura(pintura: string | undefined): string {
  const cores = MAN?.paints ?? {};
  return pintura && Object.hasOwn(cores, pintura) ? cores[pintura] : cores.branco;
}

function registro(modelo: string, c: CarroDaArte, prep: boolean): ArteDoCarro {
  const roda = (pos: "r" | "f", { cx, cy, r }: RodaPx): ArteDoCarro["wheels"][number] => ({
    pos,
    cx: cx / K,
    cy: cy / K,
    r: r / K,
  });
  return {
    model: modelo,
    label: CARS[modelo].nome,
    kind: CARS[modelo].kind,
    size: [c.w / K, c.h / K],
    ground: c.chao / K,
    base: c.base,
    arco: c.arco ?? 0,
    sobe: c.sobe ?? 0,
    tampaPneu: !!c.tampaPneu,
    wheels: [roda("r", c.rodas[0]), roda("f", c.rodas[1])],
    prep,
  };
}

/** Pictures that the title waits for. */
function precarga(): string[] {
  const lista: string[] = [];
  for (const m of MODELOS) {
    lista.push(arteLateral(m), mascaraLateral(m), `${V2}rodas/orig_${m}.png`);
    const calota = RODAS_ARTE.serie[m]?.[0];
    if (calota) lista.push(`${V2}rodas/serie/${calota}.png`);
    if (COM_34[m]) lista.push(arte34(m), mascara34(m));
    if (dadosDrg(m)) lista.push(arteMotor(m, "blower"));
  }
  for (const k of RODAS_ARTE.arte) {
    lista.push(`${V2}rodas/arte/${k}.png`);
    if (RODAS_ARTE.pintaveis.includes(k)) lista.push(`${V2}rodas/arte/${k}_m.png`);
  }
  lista.push(`${V2}rodas/serie/fusca_m.png`);
  for (const m of MODELOS) {
    const { roda, rodaL } = CARS[m].serie ?? {};
    for (const r of [roda, rodaL]) if (r && RODAS_IMG.includes(r)) lista.push(`${V2}rodas/cat/${r}.png`);
  }
  return [...new Set(lista)];
}

/** Settles when the picture has loaded or failed. */
const chegou = (caminho: string): Promise<void> =>
  new Promise((pronto) => {
    const i = img(caminho);
    if (i.complete) pronto();
    else for (const fim of ["load", "error"]) i.addEventListener(fim, () => pronto(), { once: true });
  });

/** Rebuilds the manifest's car table from the shipped art: two records a model, the second for the drag-strip look. */
export function montaTabelaDeCarros(m: Manifesto): void {
  const carros = m.v2?.carros;
  if (!carros) throw new Error("manifesto sem a tabela de carros");
  MODELOS = Object.keys(carros).filter((id) => id in CARS);
  const com34: Record<string, boolean> = {};
  const cars: Record<string, ArteDoCarro> = {};
  for (const id of MODELOS) {
    com34[id] = carros[id].v34 ?? CARROS_COM_34.includes(id);
    cars[id] = registro(id, carros[id], false);
    cars[id + "_prep"] = registro(id, carros[id], true);
  }
  COM_34 = porModelo(com34);
  m.cars = porModelo(cars);
}

/**
 * Settles when every picture of the cars has loaded or failed. A manifest without cars throws at once: the start only
 * waits for the promise, and goes on without it.
 */
export function prepararV2(m: Manifesto): Promise<unknown> {
  montaTabelaDeCarros(m);
  return Promise.all(precarga().map(chegou));
}
