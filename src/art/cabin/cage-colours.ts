import { ehTubular } from "../../catalogue";
import { type Build, linha } from "../../core";
import { hexRgb } from "../../platform";
import { CORES_RODA } from "../wheels/stock-wheels";
import { pagar, salvar } from "../../save";
import { tem } from "../car/body-key";
import type { Rgb } from "../driver/driver-record";
import { CORES_PECA } from "../car/engine-colours";

/** Colours that a cage can be painted in. */
export const CORES_GAIOLA: Readonly<Record<string, string>> = {
  preto: "#1d1d22",
  grafite: "#4a4c55",
  dourado: "#d6a72e",
  bronze: "#a2703a",
  vermelho: "#c8201a",
  azul: "#1f60c8",
  branco: "#e8e6e0",
  laranja: "#ff8c00",
  verde: "#2f8a55",
  roxo: "#7a3aa8",
  cromado: "#dfe4ec",
  aluminio: "#a8aeb8",
};

export const NOMES_COR_GAIOLA: Readonly<Record<string, string>> = {
  preto: "Preto",
  grafite: "Grafite",
  dourado: "Dourado",
  bronze: "Bronze",
  vermelho: "Vermelho",
  azul: "Azul",
  branco: "Branco",
  laranja: "Laranja",
  verde: "Verde",
  roxo: "Roxo",
  cromado: "Cromado",
  aluminio: "Alumínio natural",
};

/** Bare metal. */
export const GAIOLA_ACAB: Readonly<Record<string, string>> = {
  aco: "#c2c7d0",
  cromo: "#dfe4ec",
  aluminio: "#a9aeb7",
};

export const PRECO_COR_GAIOLA = 350;

type Acabamento = [acabamento: string, cor: string];

export const corGaiolaValida = (cor: unknown): cor is string =>
  typeof cor === "string" && Object.hasOwn(CORES_GAIOLA, cor);

/** Finish and colour of a build's cage. Cars of others may wear wheel or part colours, or one of their own. */
export function corGaiolaVis({ corGaiola: cor }: Partial<Build>): Acabamento {
  if (!cor) return ["aco", GAIOLA_ACAB["aco"]];
  if (cor === "cromado") return ["cromo", GAIOLA_ACAB["cromo"]];
  const achada =
    linha(CORES_GAIOLA, cor) ??
    linha(GAIOLA_ACAB, cor) ??
    linha(CORES_RODA, cor) ??
    linha(CORES_PECA, cor) ??
    (/^#[0-9a-f]{6}$/i.test(cor) ? cor : undefined);
  return achada ? [cor, achada] : ["aco", GAIOLA_ACAB["aco"]];
}

/** Tones of a tube: light, body, shade and outline. */
export interface TonsGaiola {
  luz: Rgb;
  cor: Rgb;
  sombra: Rgb;
  cont: Rgb;
  /** It mirrors like chrome. */
  cromo: boolean;
}

const TONS_GAIOLA_MEMO = new Map<string, TonsGaiola>();

/** The far side of a cage is in the dark of the cabin. */
const ESCURO_LONGE = 0.56;

export function tonsGaiola(b: Partial<Build>, longe: boolean): TonsGaiola {
  const [acab, hex] = corGaiolaVis(b);
  const chave = acab + hex + (longe ? "L" : "");
  const pronto = TONS_GAIOLA_MEMO.get(chave);
  if (pronto) return pronto;
  const k = longe ? ESCURO_LONGE : 1;
  const cromo = acab === "cromo";
  const rgb = hexRgb(hex);
  const mistura = (alvo: number, t: number): Rgb => {
    const [r, g, b] = rgb.map((c) => Math.round((c + (alvo - c) * t) * k));
    return [r, g, b];
  };
  const tons: TonsGaiola = {
    luz: mistura(255, cromo ? 0.8 : 0.42),
    cor: mistura(0, cromo ? 0.24 : 0),
    sombra: mistura(0, cromo ? 0.62 : 0.4),
    cont: mistura(0, 0.86),
    cromo,
  };
  TONS_GAIOLA_MEMO.set(chave, tons);
  return tons;
}

/** A roll bar, a cage or a tubular chassis surrounds the driver. */
export const temGaiola = (b: Build): boolean => tem(b.gaiola) || ehTubular(b);

/**
 * Paints the cage, or takes its paint off for nothing. True when the build changed; a refused payment changes nothing.
 */
export function pintarGaiola(b: Build, cor?: string | null): boolean {
  if (!cor) {
    if (!b.corGaiola) return false;
    delete b.corGaiola;
    salvar();
    return true;
  }
  if (!corGaiolaValida(cor) || cor === b.corGaiola || !pagar(PRECO_COR_GAIOLA)) return false;
  b.corGaiola = cor;
  salvar();
  return true;
}
