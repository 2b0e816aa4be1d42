import * as v from "valibot";
import { CARS, defaultBuild, MOTORES, part, PARTS } from "../../catalogue";
import type { Build, Save, Tune } from "../../core";
import type { Registro } from "../../core/kinds";
import type { MotorTido } from "../cars/engine-stock";
import type { Quebra } from "../records";
import {
  completa,
  entre,
  feito,
  ficha,
  type Forma,
  fileira,
  le,
  lista,
  mapa,
  numero,
  ou,
  ouNada,
  registro,
  sim,
  texto,
  um,
} from "./reading";

export const carro = v.pipe(
  texto,
  v.check((id) => id in CARS),
);

export const desgaste = mapa(entre(0, 100));

export const quebra = completa<Quebra>({ motivo: ou(texto, "motor"), custo: ou(entre(0, 1e7), 0) });

// ── parts ──

/** Parts that left the game: the repairs of older games still exchange or refund them. */
const SAIRAM: Readonly<Record<string, readonly string[]>> = {
  bicos: ["b16x160"],
  fibra: ["funnycar"],
  saida: ["paralama", "parachoque", "paracima"],
};

const ehPeca = (cat: string, id: string): boolean =>
  cat === "motor" ? Object.hasOwn(MOTORES, id) : !!part(cat, id) || !!SAIRAM[cat]?.includes(id);

const peca = (cat: string): Forma<string> =>
  v.pipe(
    texto,
    v.check((id) => ehPeca(cat, id)),
  );

/** A place on the car's art, in sprite pixels. */
const pixel = entre(-1000, 1000);
const medida = ficha<NonNullable<Build["medT"]>>(
  { larg: entre(50, 600), aro: entre(8, 30) },
  { perfil: entre(10, 100), diam: entre(10, 50), c: texto },
);

/** The fields that hold no text, without those that only a copy of a build carries. */
type SemTexto = keyof { [K in keyof Build as string extends Build[K] ? never : K extends `_${string}` ? never : K]: 1 };

/** What a build holds besides the ids of its parts. */
const NO_CARRO: { [K in SemTexto]-?: Forma<Exclude<Build[K], undefined>> } & { [K in keyof Build]?: Forma<unknown> } = {
  medT: medida,
  medL: medida,
  kits: lista(texto),
  kitsCx: lista(texto),
  falta: lista(texto),
  cmdAdm: entre(-6, 6),
  cmdEsc: entre(-6, 6),
  vtecRpm: v.nullable(entre(0, 15_000)),
  nmPct: entre(0, 100),
  saidaXY: v.union([um("alto", "baixo", "frente"), v.tuple([pixel, pixel])]),
  saidaPonta: v.union([um("reto"), entre(-90, 90)]),
  saidaPos: v.unknown(),
  altVis: v.tuple([entre(-50, 50), entre(-50, 50)]),
  estado: entre(0, 1),
  plot: v.unknown(),
  num: v.union([um(" "), entre(0, 999)]),
  adesivos: mapa(texto),
  nomePorta: sim,
  pressCor: v.nullable(texto),
  luvaCor: v.nullable(texto),
  bead: sim,

  // Street tyres, and the thin ones that only a free axle takes.
  pneuL: v.union([um("magrela"), peca("pneu")]),
  rodaL: peca("roda"),
  cinto: texto,
  banco: texto,
  extintor: texto,
  chave: texto,
  susp: texto,
  roupa: texto,
  paint: texto,
  corRoda: texto,
  corTampa: texto,
  corPolia: texto,
  corFlauta: texto,
  corCabo: texto,
  corGaiola: texto,
  corFibra: texto,
  corMangueira: texto,
  pressCaminho: texto,
  garrafaPos: texto,
  acab: texto,
  nomeP: texto,
  placa: texto,
  asaVis: texto,
  capacete: texto,
  catFixa: texto,
};

/**
 * Reads the parts of a car. A wrong one gives way to the factory's; a missing one is left to the repairs that know why
 * older games lack it.
 */
function lePecas(car: string, b: Registro): void {
  for (const k of Object.keys(b)) {
    const forma = Object.hasOwn(PARTS, k) ? peca(k) : NO_CARRO[k as keyof Build];
    if (!forma) continue;
    let lida = le(forma, b[k]);
    if (lida === undefined) lida = (defaultBuild(car in CARS ? car : "fernao") as unknown as Registro)[k];
    if (lida === undefined) delete b[k];
    else if (lida !== b[k]) b[k] = lida;
  }
}

export const montagens = v.pipe(
  mapa(registro),
  v.check((builds) => {
    for (const [car, b] of Object.entries(builds)) lePecas(car, b);
    return true;
  }),
) as unknown as Forma<Save["builds"]>;

/** A car that isn't the player's, with its parts. */
export const comPecas = <T>(forma: Forma<T>): Forma<T> =>
  v.pipe(
    forma,
    v.check((o) => {
      const { car, b } = o as { car: string; b: Registro };
      if (b) lePecas(car, b);
      return true;
    }),
  ) as unknown as Forma<T>;

export const pecas = registro as unknown as Forma<Build>;

// ── settings ──

const numeros = mapa(numero);

type SemNumero = "sig" | "malha" | "lastroPos" | "corte2s" | "corte3s" | "corteFim" | "compAr" | "semGelo";

/** The settings that are no numbers: `limpaAcerto` has the limits of those, for the cars of others too. */
export const acerto = ficha<Partial<Pick<Tune, SemNumero | "cx" | "sus" | "nitro">>>(
  {},
  {
    sig: texto,
    malha: sim,
    lastroPos: texto,
    corte2s: texto,
    corte3s: texto,
    corteFim: texto,
    compAr: sim,
    semGelo: sim,
    cx: ficha({}, { rel: mapa(fileira(entre(0.1, 15), 1, 10)), prim: entre(0.1, 15), conv: texto }),
    sus: numeros as Forma<NonNullable<Tune["sus"]>>,
    nitro: ficha(
      {},
      {
        shot: entre(0, 2000),
        comb: entre(0, 1000),
        atraso: entre(0, 60),
        rpmMin: entre(0, 15_000),
        ini: entre(0, 100),
        rampa: entre(0, 60),
        retardo: entre(-90, 90),
        aqPsi: entre(0, 2000),
        modo: um("auto", "botao"),
        porMarcha: fileira(entre(0, 1000), 1, 10),
        ligado: sim,
        purgaAuto: sim,
      },
    ),
  },
) as unknown as Forma<Tune>;

// ── engines outside a car ──

const pago = completa({ id: texto, v: entre(0, 1e9) });
export const pagos = mapa(pago);

const familia = peca("motor");
const daFabrica = (cat: string, padrao: string): Forma<string> => ou(peca(cat), padrao);

const motorInteiro = {
  uid: texto,
  fam: familia,
  // Without a block of its own the engine has the family's.
  bloco: texto,
  cabecote: daFabrica("cabecote", "serie"),
  internos: daFabrica("internos", "serie"),
  comando: daFabrica("comando", "serie"),
  tampa: daFabrica("tampa", "original"),
  polias: daFabrica("polias", "serie"),
  coletor: daFabrica("coletor", "original"),
  cond: ou(desgaste, () => ({})),
  quebrado: ouNada(quebra),
  origem: ou(um("novo", "loja", "usado", "retirado"), "usado"),
};
const comMotor = {
  correia: peca("correia"),
  de: texto,
  cmd: completa<NonNullable<MotorTido["cmd"]>>({
    adm: ou(entre(-6, 6), 0),
    esc: ou(entre(-6, 6), 0),
    vtec: ouNada(entre(0, 15_000)),
  }),
  pago: entre(0, 1e9),
  pagos,
};
export const motorTido = ficha<MotorTido>(motorInteiro, comMotor);
export const motorUsado = ficha<NonNullable<NonNullable<Save["desm"]>["motores"]>[number]>(
  { ...motorInteiro, preco: entre(0, 1e9) },
  { ...comMotor, vendido: feito },
);
