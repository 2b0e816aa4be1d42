import { CARS, pneuSeparado, soPista, carroCurto } from "../../catalogue";
import { ganchos, S } from "../../core";
import { buildOf, condDe, salvar, setCond } from "../../save";
import { refresh, toast } from "../../shell";
import { cenaChegada } from "./arrival-scene";
import { motivoNaoLeva, pesoRebocado, rebocadorPara, taraCarretinha } from "./towing-rules";

/** How a car gets to the track or the meet. */
export interface PlanoDeViagem {
  /** On the crew's truck, on the trailer, or driven. */
  modo: "carreta" | "reboque" | "rodando";
  /** The car that tows. */
  com: string | null;
  /** Wear on the way, points of the tyres' condition: the car's, and those of its other axle. */
  gasto: number;
  gastoL: number;
}

declare module "../../core/records" {
  interface Save {
    /** Today's trips by destination and car. */
    viagem?: { dia: number; foi: Record<string, PlanoDeViagem["modo"]> };
    /** The player prefers to drive; the car that rides along on the trailer in free drive. */
    reboque?: { rodando?: boolean; passeio?: string | null };
  }
}

/** Soft tyres wear on the road. */
const DESGASTE_CAMINHO: ReadonlyMap<string | undefined, number> = new Map([
  ["drag_radial", 0.6],
  ["slick", 1],
]);

const NOME_DESTINO = { pista: "o Autódromo", patio: "o Pátio do Posto Brasil" } as const;
export type Destino = keyof typeof NOME_DESTINO;

export const querRebocar = (): boolean => !S.reboque?.rodando;

function muda(o: NonNullable<typeof S.reboque>): void {
  S.reboque = { ...S.reboque, ...o };
  salvar();
  ganchos.somUi?.("ok");
  refresh();
}

/** Towed or driven, for every car and trip. */
export const alternaReboque = (): void => muda({ rodando: querRebocar() });

/** The car that rides along in free drive; null: none. */
export const escolhePasseio = (id: string | null): void => muda({ passeio: id });

export const gastaNoCaminho = (pneu: string | undefined): number => DESGASTE_CAMINHO.get(pneu) ?? 0;

export function planoViagem(id = S.cur): PlanoDeViagem {
  if (soPista(id)) return { modo: "carreta", com: null, gasto: 0, gastoL: 0 };
  const com = querRebocar() ? rebocadorPara(id) : null;
  if (com) return { modo: "reboque", com, gasto: 0, gastoL: 0 };
  const b = buildOf(id);
  const gastoL = pneuSeparado(b) ? gastaNoCaminho(b.pneuL) : 0;
  return { modo: "rodando", com: null, gasto: gastaNoCaminho(b.pneu), gastoL };
}

/** Today's trips; those of an earlier day are forgotten. */
function viagensDeHoje(): Record<string, PlanoDeViagem["modo"]> {
  const { dia } = S;
  if (S.viagem?.dia !== dia) S.viagem = { dia, foi: {} };
  return S.viagem.foi;
}

/** The current car goes to the track or the meet, once a day to each. */
export function viagemDoDia(destino: string, { aula }: { aula?: boolean } = {}): PlanoDeViagem | null {
  const id = S?.cur;
  if (!id || aula || !Object.hasOwn(NOME_DESTINO, destino)) return null;
  const foi = viagensDeHoje();
  const chave = `${destino}:${id}`;
  if (Object.hasOwn(foi, chave)) return null;
  const onde = destino as Destino;
  const plano = planoViagem(id);
  foi[chave] = plano.modo;
  const { com, gasto, gastoL } = plano;
  if (com) {
    cenaChegada(onde, com, id);
    toast(
      `O ${carroCurto(id)} foi para ${NOME_DESTINO[onde]} na carretinha do ${carroCurto(com)}: chegou sem gastar o pneu.`,
      "ok",
    );
  } else if (gasto || gastoL) {
    if (gasto) setCond(id, "pneu", condDe(id, "pneu") - gasto);
    if (gastoL) setCond(id, "pneuL", condDe(id, "pneuL") - gastoL);
    toast(
      `O ${carroCurto(id)} foi rodando até ${NOME_DESTINO[onde]} com pneu de arrancada: gastou ` +
        `${String(Math.max(gasto, gastoL)).replace(".", ",")}% do pneu no caminho. Na carretinha ele chega inteiro.`,
      "al",
    );
  }
  salvar();
  return plano;
}

/** The car on the trailer in free drive, and what it adds to the car that pulls; null: none, or it can't be taken. */
export function cargaPasseio(rb: string): { id: string; kg: number } | null {
  const id = S.reboque?.passeio;
  if (!id || !S.owned.includes(id) || !Object.hasOwn(CARS, id) || motivoNaoLeva(rb, id)) return null;
  return { id, kg: taraCarretinha() + pesoRebocado(id) };
}
