import { previewCarroEmPartes } from "../../art";
import { type Build, deUmaVez, S } from "../../core";
import { RIVAIS, rivalComNome } from "../../rules";
import { erroQuadro } from "../../shell";
import { copia } from "../../sim";
import type { CenaAtual } from "../stage/current-scene";
import type { CarroEmCena } from "../../characters";
import { ADESIVO_ZARDEL, ehZardel, zardelDe } from "./ladder-table";

/** What only the eye sees of a member's car, besides his helmet: finish, stance, wing. */
const ZARDEL_SO_DESENHO: Readonly<Record<string, Partial<Pick<Build, "acab" | "altVis" | "asaVis">>>> = {
  zd_nivel2: { altVis: [-13, -11] },
  zd_nivel3: { acab: "metal", altVis: [-5.4, -7] },
  zd_nivel4: { altVis: [-17, -14] },
  zd_sublider: { altVis: [-1, -5] },
  zd_lider: { acab: "metal", asaVis: "promod", altVis: [0, -5] },
};

/** Dresses the car of a member; what it wears already stays. */
export function olharZardel(id: string, b: Build): Build {
  if (ehZardel(id)) Object.assign(b, { capacete: RIVAIS[id].build.capacete, ...copia(ZARDEL_SO_DESENHO[id]), ...b });
  return b;
}

/** One shown car a member, for the race entry that it was made from. */
const CACHE_CARRO_ZD = new Map<string, { de: Build; carro: CarroEmCena }>();

/** What a member races with; null for a car that can't be set up. */
function* montado(id: string): Generator<void, Build | null> {
  try {
    return (yield* rivalComNome(id)).b;
  } catch (e) {
    erroQuadro(e, "zardel: carro");
    return null;
  }
}

/** The car of a member as scenes and the board show it, in parts; null for everybody else. */
function* carroEmPartes(id: string): Generator<void, CarroEmCena | null> {
  const d = zardelDe(id);
  if (!d) return null;
  const { build } = RIVAIS[id];
  const pronto = CACHE_CARRO_ZD.get(id);
  if (pronto?.de === build) return pronto.carro;
  const b = (yield* montado(id)) ?? { ...build, paint: d.paint, num: d.num };
  const carro: CarroEmCena = { id: d.car, b: olharZardel(id, { ...b, catFixa: d.cat }) };
  CACHE_CARRO_ZD.set(id, { de: build, carro });
  return carro;
}

export const carroZardel = (id: string): CarroEmCena | null => deUmaVez(carroEmPartes(id));

/** Address of a picture of the car, painted in parts; "" while it can't be drawn. */
export function* miniZardel(id: string): Generator<void, string> {
  const carro = yield* carroEmPartes(id);
  return carro ? yield* previewCarroEmPartes(carro.id, carro.b) : "";
}

const OY = -18;

/** The big tyres need the ground in sight. */
export const oyCenaZardel = ({ cena, carro, palco }: CenaAtual): number | null =>
  cena === "autodromo" && carro && palco.some(ehZardel) ? OY : null;

export const temAdesivoZardel = (): boolean => !!S?.adesivos?.includes(ADESIVO_ZARDEL);
