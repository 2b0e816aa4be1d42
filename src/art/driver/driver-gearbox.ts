import { CAIXAS, CARS, caixaCambio, nivelDoModulo } from "../../catalogue";
import type { Build } from "../../core";
import { type Cx, TROCA, TROCA_FISICA, tempoDeTroca } from "../../sim";

/** How the driver changes gear: H pattern, pulled lever, button or paddle, automatic left in drive. */
export type CambioPiloto = "h" | "seq" | "botao" | "auto";

/** Seconds that the hand is busy with a shift, however short the shift itself. */
export const GESTO_PILOTO: Readonly<Record<CambioPiloto, number>> = { h: 0.3, seq: 0.16, botao: 0.12, auto: 0 };

/** `modo` is the selector of an automatic. */
export function cambioPiloto(
  cx: Partial<Pick<Cx, "botao" | "tipo" | "trava">> | null | undefined,
  modo: string | undefined,
): CambioPiloto {
  if (cx?.botao) return "botao";
  if (!cx?.tipo || cx.tipo === "manual") return "h";
  if (cx.tipo === "dog") return "seq";
  return cx.trava || modo === "M" ? "botao" : "auto";
}

export function cambioDoBuild(b: Build, modo: string, car: string): CambioPiloto {
  const k = caixaCambio(b);
  if (k !== "serie") return cambioPiloto({ tipo: CAIXAS[k].tipo, trava: CAIXAS[k].trava }, modo);
  return cambioPiloto({ botao: !!CARS[car]?.trocaBotao }, modo);
}

/** Only gearboxes that shift fast are cut, once the engine physics of a shift are on. */
function moduloCorta(b: Build): boolean {
  if (nivelDoModulo(b.ecu) < 3) return false;
  const k = caixaCambio(b);
  const tipo = k === "serie" ? "manual" : CAIXAS[k].tipo;
  return !TROCA_FISICA.ligado || tipo === "dog" || (tipo === "manual" && b.cambio === "competicao");
}

/** Shift time of a build, s. */
export const duracaoTrocaDe = (b: Build | null | undefined): number =>
  b ? tempoDeTroca(b, moduloCorta(b)) : TROCA.serie;

/** The steering wheel has a button that holds the car on its launch limiter. */
export const botaoLargadaDe = (b: Build): boolean => {
  const k = caixaCambio(b);
  return nivelDoModulo(b.ecu) >= 2 || (!!b.step3 && b.step3 !== "nao") || (k !== "serie" && !!CAIXAS[k].trava);
};
