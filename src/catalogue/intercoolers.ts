import type { Build } from "../core/records";
import { COFRE_CARRO, type CantoCofre } from "./engine-bays";
import { porModelo } from "../core/unit-ids";

/** Where each kind of intercooler fits in a model. */
export interface LugaresIC {
  /** Corner of the bay for the in-bay kind; null where there is none. */
  cofre: CantoCofre | null;
  front: boolean;
  /** Water-to-air. */
  aragua: boolean;
  /** Place of the factory one; null on cars without it. */
  fabrica: "front" | null;
}

/** Factors on the heating of the charge and on the knock that boost brings. */
export interface FatoresIC {
  calor: number;
  knock: number;
}

export interface TipoIC extends FatoresIC {
  /** Factor on the turbo's response time. */
  resp: number;
  /** Share of heat soak once it is hot. */
  soak: number;
  kg: number;
  /** Price of the ice charge, and the factors without ice. */
  gelo: number;
  semGelo: FatoresIC | null;
  /** Capacity factor of the factory core, and the factors that it tends to beyond it. */
  capFab: number;
  apertado: FatoresIC | null;
}

/** Every row is laid out alike, whatever its kind tells: the torque model reads them faster so. */
const tipo = (p: Partial<TipoIC>): TipoIC => ({
  calor: p.calor ?? 1,
  knock: p.knock ?? 1,
  resp: p.resp ?? 1,
  soak: p.soak ?? 0,
  kg: p.kg ?? 0,
  gelo: p.gelo ?? 0,
  semGelo: p.semGelo ?? null,
  capFab: p.capFab ?? 0,
  apertado: p.apertado ?? null,
});

export const IC_TIPO: Record<string, TipoIC> = {
  none: tipo({}),
  front: tipo({ calor: 0.35, knock: 0.78 }),
  cofre: tipo({ calor: 0.5, knock: 0.86, resp: 0.85, soak: 0.25, kg: -3 }),
  aragua: tipo({ calor: 0.2, knock: 0.7, resp: 0.92, kg: 22, gelo: 20, semGelo: { calor: 0.55, knock: 0.9 } }),
  fabrica: tipo({ calor: 0.35, knock: 0.78, capFab: 1.2, apertado: { calor: 0.7, knock: 0.95 } }),
};

const DE_FABRICA = ["varsa", "marola", "pipo", "jaguatirica", "jaguatirica_v6"];

function lugarNoCofre(classe: string, apertado: boolean): CantoCofre | null {
  if (classe === "traseiro") return "te";
  if (classe === "compactoL") return "fd";
  return apertado ? null : "fe";
}

export const IC_CARRO = porModelo<LugaresIC>(
  Object.fromEntries(
    Object.entries(COFRE_CARRO).map(([id, { classe, aperto }]) => {
      const apertado = aperto === "apertado";
      return [
        id,
        {
          cofre: lugarNoCofre(classe, apertado),
          front: classe !== "traseiro",
          aragua: !apertado || classe === "traseiro",
          fabrica: DE_FABRICA.includes(id) ? "front" : null,
        },
      ];
    }),
  ),
);

export const icCarro = (id: string): LugaresIC => IC_CARRO[id] ?? IC_CARRO.fernao;

export const icTipo = (b: Partial<Build>): TipoIC =>
  b.ic && Object.hasOwn(IC_TIPO, b.ic) ? IC_TIPO[b.ic] : IC_TIPO.none;

export const temIC = (b: Partial<Build>): boolean => !!b.ic && b.ic !== "none";
