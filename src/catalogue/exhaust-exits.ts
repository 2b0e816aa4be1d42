import type { Build } from "../core/records";
import type { PontoSaida } from "./build-record";
import { tipoSobre, valvDoCabecote } from "./car-kind";
import { CARS } from "./car-models";
import { famDe, motorDeFam, motorDo } from "./engine-of-car";
import { type FimDoEscape, part, type PecaSaida } from "./parts";

export type MontagemMotor = "traseiro" | "transversal" | "longitudinal";
export type LadoQuente = "direito" | "esquerdo" | "ambos" | "frente" | "tras";
export type PosTurbo = "frente" | "meio" | "tras" | "tampa";

/** The side of the car that the side view shows. */
export const LADO_VISIVEL = "direito";

/** Named points of the side exit. */
export const PONTOS_LATERAL = ["alto", "baixo", "frente"];
export const posLateralPadrao = "alto";

/** Exits of old saves that became "lateral" with a point. */
export const SAIDA_VELHA = ["paralama", "parachoque"];
/** Refund of the exit that left the game. */
export const PRECO_PARACIMA = 650;

export function montagemMotor(id: string): MontagemMotor {
  const modelo = CARS[id];
  if (modelo?.pos === "traseira") return "traseiro";
  return modelo?.transversal ? "transversal" : "longitudinal";
}

/** Exhaust side of the family with the engine in front, lengthwise: the crossflow heads move only the intake. */
export const ladoQuenteFam = (fam: string, _b?: Partial<Build>): LadoQuente => motorDeFam(fam).ladoQuente ?? "esquerdo";

/** Where the exhaust manifold ends up in this car. */
export function ladoQuenteDe(id: string, b: Partial<Build>): LadoQuente {
  const lado = ladoQuenteFam(famDe(id, b), b);
  if (lado === "ambos") return "ambos";
  switch (montagemMotor(id)) {
    case "transversal":
      return lado === "esquerdo" ? "frente" : "tras";
    case "traseiro":
      return lado === "esquerdo" ? "direito" : "esquerdo";
    default:
      return lado;
  }
}

export const lateralPermitida = (id: string, b: Partial<Build>): boolean => ladoQuenteDe(id, b) !== "esquerdo";

export function motivoSemLateral(id: string, b: Partial<Build>): string | null {
  if (lateralPermitida(id, b)) return null;
  const ap = `AP ${4 * (valvDoCabecote(b.cabecote) ?? 2)}V`;
  const motor = famDe(id, b) === "ap" ? ap : motorDo(id, b).nome;
  return `No ${CARS[id]?.curto ?? id} o coletor do ${motor} fica do lado do motorista: a saída lateral ficaria do outro lado.`;
}

export function motivoSemZoomies(id: string, b: Partial<Build>): string | null {
  if (famDe(id, b) !== "v8") return "Só no V8: são os quatro tubos de cada bancada saindo embaixo da porta.";
  const tipo = tipoSobre(b);
  if (tipo && tipo !== "blower" && tipo !== "centr") {
    return "Com turbina o gás vai para ela: os zoomies são do V8 aspirado ou com blower ou centrífugo.";
  }
  return null;
}

/** Where a turbo sits in this car. */
export function turboPosDe(id: string, b: Partial<Build>): PosTurbo {
  const montagem = montagemMotor(id);
  if (montagem === "traseiro") return "tampa";
  if (montagem === "transversal") return ladoQuenteDe(id, b) === "tras" ? "tras" : "frente";
  return motorDo(id, b).turbo;
}

export function saidaXYValida(v: unknown): v is PontoSaida {
  if (typeof v === "string") return PONTOS_LATERAL.includes(v);
  return Array.isArray(v) && v.length === 2 && v.every(Number.isFinite);
}

/** The exhaust exit of a build; the factory's where it names none that exists. */
export const saidaDoEscape = (b: Partial<Build> | null | undefined): PecaSaida =>
  part("saida", b?.saida) ?? part("saida", "traseira")!;

/** Why a car can't carry an exhaust that ends there. */
const SEM_SAIDA: Partial<Record<FimDoEscape, (id: string, b: Partial<Build>) => string | null>> = {
  lateral: motivoSemLateral,
  zoomies: motivoSemZoomies,
};

export const motivoSemSaida = (id: string, b: Partial<Build>, { fim }: PecaSaida): string | null =>
  SEM_SAIDA[fim]?.(id, b) ?? null;

/** Makes the exhaust exit of a build one that the car can carry. */
export function normSaida<B extends Partial<Build> | null | undefined>(id: string, b: B): B {
  if (!b || !CARS[id]) return b;
  if (SAIDA_VELHA.includes(b.saida ?? "")) b.saida = "lateral";
  if (b.saida === "paracima") b.saida = "traseira";
  const peca = saidaDoEscape(b);
  if (motivoSemSaida(id, b, peca)) b.saida = peca.fim === "lateral" ? "capo" : "traseira";
  if (!part("saida", b.saida)) b.saida = "traseira";
  if (saidaDoEscape(b).fim === "lateral" && !saidaXYValida(b.saidaXY)) b.saidaXY = posLateralPadrao;
  delete b.saidaPos;
  return b;
}
